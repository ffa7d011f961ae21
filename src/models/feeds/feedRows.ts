import type { BaseModel } from '../entities/BaseModel';
import { InjectItem } from './InjectItem';

export type FeedRow = BaseModel | InjectItem;

/** Appends models, and between them the injected items whose place comes up. */
export function appendRows(
  rows: readonly FeedRow[],
  models: readonly BaseModel[],
  injectItems: readonly InjectItem[] = [],
): FeedRow[] {
  const appended = [...rows];
  const findInjected = () =>
    injectItems.find(
      // One that stood at the end may have moved up, and its place come up again.
      (item) => item.indexes === appended.length && !appended.includes(item),
    );
  for (const model of models) {
    for (let item = findInjected(); item; item = findInjected()) appended.push(item);
    appended.push(model);
  }
  return numberRows(appended, rows.length);
}

/** Puts a model in front, behind a header. */
export function prependRow(rows: readonly FeedRow[], model: BaseModel): FeedRow[] {
  const first = rows.findIndex((row) => !(row instanceof InjectItem));
  const index = first < 0 ? rows.length : first;
  const changed = [...rows];
  changed.splice(index, 0, model);
  // Injected items keep their places: those behind have moved one down, and move up again.
  for (let place = index + 1; place < changed.length; place++) {
    if (changed[place] instanceof InjectItem) swap(changed, place - 1);
  }
  return numberRows(changed, index);
}

export function removeRow(rows: readonly FeedRow[], index: number): FeedRow[] {
  const changed = [...rows];
  changed.splice(index, 1);
  // Injected items keep their places, but for one at the end, behind which there is nothing any more.
  for (let place = changed.length - 2; place >= index; place--) {
    const isInjected = changed[place] instanceof InjectItem;
    if (isInjected && !(changed[place + 1] instanceof InjectItem)) swap(changed, place);
  }
  return numberRows(changed, index);
}

/** Tells the models their places, from there on. */
export function numberRows(rows: FeedRow[], from = 0): FeedRow[] {
  for (let index = from; index < rows.length; index++) {
    const row = rows[index];
    if (row && !(row instanceof InjectItem)) row.position = index + 1;
  }
  return rows;
}

/** Exchanges a row and the one behind it. */
function swap(rows: FeedRow[], index: number): void {
  rows.splice(index, 2, rows[index + 1]!, rows[index]!);
}
