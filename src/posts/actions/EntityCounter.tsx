import { observer } from 'mobx-react-lite';

import type { ActivityModel } from '@/models/entities/ActivityModel';
import { toCount } from '@/models/entities/toCount';

import { Counter, type CounterProps } from './Counter';

export interface EntityCounterProps extends Omit<CounterProps, 'count' | 'spaced'> {
  entity: ActivityModel;
  countProperty: 'thumbs:up:count' | 'thumbs:down:count' | 'comments:count' | 'revelms';
}

/** A count of a post. Draws itself anew when it changes, and nothing around it. */
export const EntityCounter = observer(function EntityCounter({
  entity,
  countProperty,
  ...counterProps
}: EntityCounterProps) {
  return <Counter {...counterProps} count={toCount(entity[countProperty])} spaced />;
});
