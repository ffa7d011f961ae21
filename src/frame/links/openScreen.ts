import { CommonActions, type NavigationState, StackActions } from '@react-navigation/native';

import { IS_IPAD } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { mayLeave } from '@/network/sessions/unsavedWork';
import { SECTIONS } from '../navigation/sections';
import type { LinkedScreen } from './findLinkedScreen';

/** Their first screen stays below the others, to go back to. */
const KEEPS_FIRST_SCREEN = new Set<string | undefined>(['Discovery', 'More']);

/** Opens a screen wherever the member is at the moment: in another section, or on a card above the app. */
export function openScreen({ path, type, params }: LinkedScreen): void {
  const { navigation } = serviceLocator;
  const open = type === 'push' ? StackActions.push : CommonActions.navigate;
  const [name = ''] = path;
  const ownParams = nest(path, params);

  const root = navigation.navigationRef.getRootState();
  const section = SECTIONS.find(({ tab }) => tab?.route === name);
  if (section) {
    void openSection(IS_IPAD ? section.drawer.route : name, ownParams);
  } else if (isCovered(name, root)) {
    // The screen goes on top of the card that covers the app, and leads back to it.
    navigation.dispatch(StackActions.push('App', { screen: name, params: ownParams }));
  } else {
    navigation.dispatch(open(name, ownParams));
  }
}

async function openSection(screen: string, params: object): Promise<void> {
  const { navigation } = serviceLocator;
  const root = navigation.navigationRef.getRootState();
  if (root?.index) {
    if (!(await mayLeave())) return;
    // An app that lies on top of the first one has no sections.
    navigation.dispatch({ ...StackActions.popToTop(), target: root.key });
  }
  const tabs = { screen: 'Tabs', pop: true, params: { screen, params } };
  navigation.dispatch(CommonActions.navigate('App', tabs));
}

/** Whether the app has the screen, but not where the member is. */
function isCovered(name: string, root?: NavigationState): boolean {
  const app = root?.routes.find((route) => route.name === 'App')?.state as
    NavigationState | undefined;
  return !isWithinReach(name, root) && Boolean(app?.routeNames.includes(name));
}

/** Whether one of the navigators around the screen in view has the route: no other is asked. */
function isWithinReach(name: string, navigator?: NavigationState): boolean {
  if (!navigator) return false;
  const inView = navigator.routes[navigator.index]?.state as NavigationState | undefined;
  return navigator.routeNames.includes(name) || isWithinReach(name, inView);
}

/** What the outermost route is given to open the innermost one. */
function nest([navigator, ...inner]: string[], params: object): object {
  const [screen] = inner;
  if (!screen) return params;
  const nested = { screen, params: nest(inner, params) };
  return KEEPS_FIRST_SCREEN.has(navigator) ? { ...nested, initial: false } : nested;
}
