import type { ReactNode } from 'react';

/** What a list passes on of the row that it draws. */
export interface InjectedRow {
  item: InjectItem;
  index: number;
}

/** A row that the owner of a feed puts among the posts: a header, a recommendation. */
export class InjectItem {
  /**
   * @param indexes the place in the list, from 0
   * @param type the kind of row; lists reuse the views of rows of one kind
   * @param component draws the row
   * @param onViewed called when the row has come into view
   */
  constructor(
    readonly indexes: number,
    readonly type: string,
    readonly component: (row: InjectedRow) => ReactNode,
    readonly onViewed?: () => void,
  ) {}

  sendViewed(): void {
    this.onViewed?.();
  }
}
