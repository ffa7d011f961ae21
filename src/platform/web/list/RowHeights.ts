/** How high rows are, in points: as measured, or like the others for those that have not been in the page. */
export class RowHeights {
  private readonly heights = new WeakMap<object, number>();
  private count = 0;
  private total = 0;

  set(row: object, height: number): void {
    const before = this.heights.get(row);
    if (before === undefined) this.count += 1;
    this.total += height - (before ?? 0);
    this.heights.set(row, height);
  }

  get(row: object): number {
    return this.heights.get(row) ?? this.total / (this.count || 1);
  }

  sum(rows: readonly object[], from: number, to: number): number {
    let sum = 0;
    for (let index = from; index < to; index++) sum += this.get(rows[index]!);
    return sum;
  }
}
