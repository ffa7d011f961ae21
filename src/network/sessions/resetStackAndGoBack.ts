import { CommonActions, StackActions } from '@react-navigation/native';

import type { NavigationService } from '@/foundation/navigation/NavigationService';

/** Leaves the new screens time to draw behind the one that goes. */
const GO_BACK_AFTER = 300;

/** Builds the app anew for another account behind the screen the member stands on, then shows it. */
export function resetStackAndGoBack(navigation: NavigationService): void {
  const getRoot = () => navigation.navigationRef.getRootState();
  // A notification may switch accounts before there is a screen.
  const root = navigation.getCurrentState() && getRoot();
  const inView = root?.routes.at(-1);
  if (!root || !inView) return;
  // The old app would otherwise be drawn for the new account too, only to go.
  const routes = inView.name === 'App' ? [{ name: 'App' }] : [{ name: 'App' }, inView];
  navigation.dispatch({
    ...CommonActions.reset({ ...root, index: routes.length - 1, routes }),
    target: root.key,
  });
  setTimeout(() => {
    // By then something else may lie on top of it, or the member has closed it.
    if (!getRoot()?.routes.some(({ key }) => key === inView.key)) return;
    navigation.dispatch({ ...StackActions.pop(), source: inView.key, target: root.key });
  }, GO_BACK_AFTER);
}
