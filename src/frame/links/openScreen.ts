import { CommonActions, StackActions } from '@react-navigation/native';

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

  const section = SECTIONS.find(({ tab }) => tab?.route === name);
  if (section) {
    void openSection(IS_IPAD ? section.drawer.route : name, ownParams);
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

/** What the outermost route is given to open the innermost one. */
function nest([navigator, ...inner]: string[], params: object): object {
  const [screen] = inner;
  if (!screen) return params;
  const nested = { screen, params: nest(inner, params) };
  return KEEPS_FIRST_SCREEN.has(navigator) ? { ...nested, initial: false } : nested;
}
