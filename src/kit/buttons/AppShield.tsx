import { action, observable } from 'mobx';
import { observer } from 'mobx-react-lite';

import { DoubleTapShield } from './DoubleTapShield';

const closings = observable.box(0);

/**
 * For what goes away at a tap: the second of two quick taps is meant neither for what else moves through that
 * place on its way out, nor for what lay below.
 */
export const shieldApp = action(() => closings.set(closings.get() + 1));

/** Lies over the whole app for a moment then. */
export const AppShield = observer(function AppShield() {
  const count = closings.get();
  return count > 0 && <DoubleTapShield key={count} />;
});
