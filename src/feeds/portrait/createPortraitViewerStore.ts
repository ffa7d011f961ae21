import { makeAutoObservable } from 'mobx';

import { isGone, PortraitBarBoostItem, type PortraitBarItem } from './PortraitBarItem';

export interface PortraitViewerOptions {
  /** As they stand in the bar. The viewer keeps this order while the bar sorts itself anew. */
  items: readonly PortraitBarItem[];
  /** Of the channel to begin with. */
  guid?: string;
  close: () => void;
}

/** Whose moments the viewer shows, and who comes next. */
export function createPortraitViewerStore({ items, guid, close }: PortraitViewerOptions) {
  const isBoost = (item: PortraitBarItem): boolean => item instanceof PortraitBarBoostItem;
  const found = items.findIndex((item) => !isBoost(item) && item.user.guid === guid);
  const first = Math.max(0, found);
  const shown = new Set(items.slice(first, first + 1));
  /** The others keep their places, but are passed over. */
  const isLeft = ({ activities }: PortraitBarItem) => !activities.every(isGone);
  /** Boosts never count as seen, and the viewer would go back to them for ever. */
  const isWanted = (item: PortraitBarItem) =>
    item.unseen && isLeft(item) && !(isBoost(item) && shown.has(item));

  return makeAutoObservable(
    {
      index: first,
      /** Passes over the channels whose moments were all seen. */
      unseenMode: Boolean(items[first]?.unseen),

      /** The carousel has come to rest. */
      setIndex(index: number) {
        if (items[index] && index !== this.index) this.show(index);
      },

      nextIndex() {
        const next = this.unseenMode
          ? this.findUnseen()
          : items.findIndex((item, place) => place > this.index && isLeft(item));
        if (items[next]) this.turnTo(next);
        else close();
      },

      prevIndex() {
        const previous = items.findLastIndex((item, place) => place < this.index && isLeft(item));
        if (previous >= 0) this.turnTo(previous);
      },

      /** The nearest one further on, or else the first; -1 when all were seen. */
      findUnseen(): number {
        const { index } = this;
        const next = items.findIndex((item, place) => place > index && isWanted(item));
        if (next >= 0) return next;
        return items.findIndex((item, place) => place < index && isWanted(item));
      },

      turnTo(index: number) {
        this.show(index);
        this.preloadImages();
      },

      show(index: number) {
        const item = items[index]!;
        // Asked before the page marks its post.
        if (!item.unseen) this.unseenMode = false;
        this.index = index;
        shown.add(item);
      },

      /** Of the channel in view and its neighbours. */
      preloadImages() {
        for (const item of items.slice(Math.max(0, this.index - 1), this.index + 2)) {
          if (!item.imagesPreloaded) item.preloadImages();
        }
      },
    },
    {},
    { autoBind: true },
  );
}
