/** Points, a share of the window such as "90%", or the height of the handle and the content. */
export type SnapPoint = number | `${number}%` | 'CONTENT_HEIGHT';

export const FIT_CONTENT: readonly SnapPoint[] = ['CONTENT_HEIGHT'];

/** What the bottom-sheet package takes: it adds the height of the content by itself. */
export function resolveSnapPoints(points: readonly SnapPoint[]) {
  return {
    enableDynamicSizing: points.includes('CONTENT_HEIGHT'),
    snapPoints: points.filter((point) => point !== 'CONTENT_HEIGHT'),
  };
}
