import type { ActivityModel } from '@/models/entities/ActivityModel';
import { abbrev } from '@/kit/controls/abbrev';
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
  return (
    <Counter
      {...counterProps}
      count={toCount(entity[countProperty])}
      // There is a row of them: larger ones would cover the icons.
      maxFontSizeMultiplier={1.5}
      spaced
    />
  );
}

/** What a screen reader calls a button that shows a count: its name hides what stands in it. */
export function nameWithCount(
  name: string,
  counter: Pick<EntityCounterProps, 'entity' | 'countProperty'> | false,
): string {
  const count = counter ? toCount(counter.entity[counter.countProperty]) : 0;
  return count > 0 ? `${name}, ${abbrev(count, 1)}` : name;
}
