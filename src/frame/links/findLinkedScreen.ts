import type { RouteParams } from '../navigation/routes';
import { decode } from './decode';
import { type LinkRow, VELMS_DEEPLINK } from './VELMS_DEEPLINK';

/** A screen that a link leads to. The path names the navigators around it, and then itself. */
export interface LinkedScreen {
  path: string[];
  type: 'push' | 'navigate';
  params: object;
}

type LastName<Path> = Path extends `${string}/${infer Rest}` ? LastName<Rest> : Path;
type LinkedRoute = LastName<(typeof VELMS_DEEPLINK)[number][1]> & keyof RouteParams;
type NotTextIn<Params> = Params extends object
  ? { [Name in keyof Params]-?: string extends Params[Name] ? never : Name }[keyof Params]
  : never;

/**
 * What no link may hand over: the screens expect an object, a function or a yes or no there, and the
 * navigators expect orders. The compiler keeps the list complete. Links to the composer do say `noText`.
 */
const NOT_TEXT: Record<Exclude<NotTextIn<RouteParams[LinkedRoute]>, 'noText'> | 'path', true> = {
  allowedMode: true,
  audience: true,
  backEnable: true,
  blog: true,
  createMode: true,
  entity: true,
  group: true,
  hideBack: true,
  hydrate: true,
  initial: true,
  isEdit: true,
  isRequest: true,
  isRevelm: true,
  media: true,
  members: true,
  merge: true,
  noBottomInset: true,
  onSave: true,
  openSupervelmModal: true,
  params: true,
  path: true,
  pop: true,
  portrait: true,
  screen: true,
  scrollToBottom: true,
  showTopBar: true,
  state: true,
  supervelmObject: true,
  supervelmRequest: true,
  supervelmTargetChannel: true,
  unlock: true,
};

const routes = VELMS_DEEPLINK.map(([pattern, screen, type = 'push', routeParams]: LinkRow) => ({
  screen,
  type,
  routeParams,
  params: [...pattern.matchAll(/:(\w+)/g)].map(([, name]) => name!),
  re: new RegExp(`^${pattern.replace(/:\w+/g, '([^/]+)')}/?$`),
}));

/**
 * The screen that shows what the web site has at a path. Nothing where only the site can show it, or
 * where the path holds what is no name or guid.
 */
export function findLinkedScreen(
  path: string,
  query: Iterable<readonly [name: string, value: string]>,
): LinkedScreen | undefined {
  for (const { screen, type, routeParams, params: names, re } of routes) {
    const match = re.exec(path);
    if (!match) continue;
    if (screen === 'Redirect') return undefined;

    const params = new Map<string, string>();
    for (const [index, name] of names.entries()) {
      const value = decode(match[index + 1]!);
      if (!isSafe(name, value)) return undefined;
      params.set(name, value);
    }
    for (const [name, value] of query) {
      if (!Object.hasOwn(NOT_TEXT, name) && isSafe(name, value)) params.set(name, value);
    }
    return {
      path: screen.split('/'),
      type,
      params: { ...Object.fromEntries(params), ...routeParams },
    };
  }
  return undefined;
}

/** Guids and names end up in the paths of requests; other texts are only shown or searched for. */
function isSafe(name: string, value: string | undefined): value is string {
  if (value === undefined) return false;
  if (/guid$/i.test(name)) return /^\d{1,20}$/.test(value);
  return !/^(user|username|slug)$/.test(name) || !/^\.*$|[/\\\0]/.test(value);
}
