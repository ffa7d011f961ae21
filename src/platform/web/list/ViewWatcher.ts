/*
 * Rows are registered with the observer through watch, and its callback turns each batch of
 * changes into a new list of elements in sight. Every such change starts a timer, and what is
 * still in sight when it ends is compared with the last report, so the list hears only of
 * differences. While the watcher waits for a first interaction, elements are gathered but no timer
 * starts.
 */
import type { FlashListProps, ViewToken } from '@shopify/flash-list';

export type Reports<Row> = Pick<
  FlashListProps<Row>,
  'viewabilityConfig' | 'onViewableItemsChanged' | 'viewabilityConfigCallbackPairs'
>;

type Report<Row> = NonNullable<Reports<Row>['viewabilityConfigCallbackPairs']>[number];

export type PlacedRow<Row> = Pick<ViewToken<Row>, 'item' | 'index' | 'key'>;

/** So long a row must be in sight, unless the list says otherwise, in milliseconds. */
const VIEW_TIME = 250;

/** Tells a list which rows the member has had before their eyes for a while. */
export class ViewWatcher<Row> {
  private readonly observer: IntersectionObserver;
  private readonly rows = new Map<Element, PlacedRow<Row>>();
  private inSight: Element[] = [];
  private reported: PlacedRow<Row>[] = [];
  private isWaiting: boolean;

  constructor(private readonly report: Report<Row>) {
    const { itemVisiblePercentThreshold, waitForInteraction } = report.viewabilityConfig;
    // A percentage becomes a ratio: 50 gives 0.5. At 0 a row counts as soon as it touches the
    // view.
    const threshold = (itemVisiblePercentThreshold ?? 0) / 100;
    this.isWaiting = waitForInteraction ?? false;
    this.observer = new IntersectionObserver(
      (changes) => {
        const changed = new Set(changes.map(({ target }) => target));
        // A row on its way out may still intersect: at a threshold of 0.5, one that is down to 0.4
        // no longer counts.
        const come = changes.filter(
          ({ isIntersecting, intersectionRatio }) =>
            isIntersecting && intersectionRatio >= threshold,
        );
        // A batch names only the elements that changed, so the others are carried over.
        this.setInSight([
          ...this.inSight.filter((element) => !changed.has(element)),
          ...come.map(({ target }) => target),
        ]);
      },
      { threshold },
    );
  }

  /** Follows a row until the answer is called. */
  watch(element: Element, row: PlacedRow<Row>): () => void {
    this.rows.set(element, row);
    this.observer.observe(element);
    return () => {
      // Forgotten first, so that a timer already under way finds no row for this element. If it
      // was in sight, a new timer reports it as gone.
      this.rows.delete(element);
      this.observer.unobserve(element);
      if (this.inSight.includes(element)) {
        this.setInSight(this.inSight.filter((other) => other !== element));
      }
    };
  }

  /** The member has moved the list. */
  interact(): void {
    if (!this.isWaiting) return;
    this.isWaiting = false;
    // Starts the time for rows that came into sight during the wait. The flag must be down before,
    // or this would return early.
    this.setInSight(this.inSight);
  }

  private setInSight(seen: Element[]): void {
    this.inSight = seen;
    if (this.isWaiting) return;
    // Timers are not cancelled; the filter makes up for it. With 250, a row that comes at 0 and
    // goes at 100 is missing from the list at 250 and is not reported.
    setTimeout(() => {
      this.reportChanges(seen.filter((element) => this.inSight.includes(element)));
    }, this.report.viewabilityConfig.minimumViewTime ?? VIEW_TIME);
  }

  private reportChanges(seen: Element[]): void {
    const before = this.reported;
    const now = seen.flatMap((element) => this.rows.get(element) ?? []);
    // Rows are compared by identity, so an element watched again with a new row object counts as
    // one gone and one come.
    const come = now.filter((row) => !before.includes(row));
    const gone = before.filter((row) => !now.includes(row));
    if (come.length === 0 && gone.length === 0) return;
    this.reported = now;
    this.report.onViewableItemsChanged?.({
      viewableItems: now.map((row) => describe(row, true)),
      changed: [
        ...come.map((row) => describe(row, true)),
        ...gone.map((row) => describe(row, false)),
      ],
    });
  }
}

const describe = <Row>(row: PlacedRow<Row>, isViewable: boolean): ViewToken<Row> => ({
  ...row,
  isViewable,
  timestamp: Date.now(),
});
