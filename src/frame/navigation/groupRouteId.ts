import type { RouteParams } from './routes';

/** Tells the screens of different groups apart, so that one which is open already is gone back to. */
export function groupRouteId({ params }: { params?: object }): string | undefined {
  const { group, guid } = (params ?? {}) as RouteParams['GroupView'];
  return guid || group?.guid;
}
