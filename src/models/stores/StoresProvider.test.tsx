/*
 * Tests the provider with three stores of its own: one whose `reset` throws, a counter, and one
 * that nobody reads. `Count` shows the counter and also hands it to the test through a variable.
 * The stores have to be registered before the first render, because the provider takes their names
 * when it mounts.
 */
import { act, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { registerStores, StoresProvider } from './StoresProvider';
import { useStores } from './useStores';

interface Counter {
  count: number;
  add(): void;
  reset(): void;
}

const { session } = serviceLocator;
const createUnread = jest.fn();
const createCounter = (): Counter => ({
  count: 0,
  add() {
    this.count += 1;
  },
  reset() {
    this.count = 0;
  },
});
let counter: Counter;

const Count = observer(function Count() {
  ({ counter } = useStores() as object as { counter: Counter });
  return <View aria-label={`Unread: ${counter.count}`} />;
});

test('stores are built when they are read, observed, and emptied at every sign-out', () => {
  const broken = () => ({
    reset() {
      throw new Error('broken');
    },
  });
  registerStores({ broken, counter: createCounter, unread: createUnread } as object);
  const Both = () => {
    // Read before the counter, so it is also reset first, and its failure must not keep the
    // counter from being emptied.
    void (useStores() as object as { broken: object }).broken;
    return <Count />;
  };
  const { rerender } = render(<Both />, { wrapper: StoresProvider });
  act(() =>
    runInAction(() => {
      session.userLoggedIn = true;
    }),
  );
  // Taken off its store, `add` still finds `this` only because stores are made with `autoBind`.
  const { add } = counter;
  act(() => add());
  // Another render must keep the same stores; a new counter would show 0.
  rerender(<Both />);
  expect(screen.getByLabelText('Unread: 1')).toBeVisible();

  act(() => session.logout(false));
  expect(screen.getByLabelText('Unread: 0')).toBeVisible();
  expect(createUnread).not.toHaveBeenCalled();
});

test('there are none outside of the provider', () => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => render(<Count />)).toThrow('useStores must be used within a StoreProvider.');
});
