import type { RouteParams } from './routes';

/** Tells the screens of different channels apart, so that one which is open already is gone back to. */
export function channelRouteId({ params }: { params?: object }): string | undefined {
  const { entity, guid, username } = (params ?? {}) as RouteParams['Channel'];
  const id = entity?.guid || guid || (username && `@${username.toLowerCase()}`);
  return id ? `Channel${id}` : undefined;
}
