import {
  CommonActions,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';

type Navigation = Pick<NavigationProp<ParamListBase>, 'dispatch' | 'getParent'> & {
  getState(): NavigationState | undefined;
};

/**
 * Takes a screen out of its stack, wherever it stands there by then. A stack that holds nothing else, as one
 * that has opened above a card, goes with it. Answers false when the screen is gone already.
 */
export function removeRoute(navigation: Navigation, key: string): boolean {
  const stack = navigation.getState();
  const place = stack?.routes.findIndex((route) => route.key === key) ?? -1;
  if (!stack || place < 0) return false;

  const parent = navigation.getParent();
  if (place > 0 || !parent) {
    navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
  } else if (stack.routes.length > 1) {
    // No stack lets go of its first screen by itself.
    const [, ...routes] = stack.routes;
    navigation.dispatch(CommonActions.reset({ ...stack, routes, index: stack.index - 1 }));
  } else {
    parent.dispatch({ ...StackActions.pop(), target: parent.getState().key });
  }
  return true;
}
