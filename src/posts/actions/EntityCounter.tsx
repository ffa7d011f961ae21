import type { ActivityModel } from '@/models/entities/ActivityModel';
import { toCount } from '@/models/entities/toCount';

import { Counter, type CounterProps } from './Counter';

export interface EntityCounterProps extends Omit<CounterProps, 'count' | 'spaced'> {
  entity: ActivityModel;
  countProperty: 'thumbs:up:count' | 'thumbs:down:count' | 'comments:count' | 'revelms';
}

/**
 * A count of a post. The buttons, which watch the post themselves, call it: as a component it would have to
 * watch too.
 */
export function EntityCounter({ entity, countProperty, ...counterProps }: EntityCounterProps) {
  return <Counter {...counterProps} count={toCount(entity[countProperty])} spaced />;
}
