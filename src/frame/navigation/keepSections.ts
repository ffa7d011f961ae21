import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/**
 * For the navigators of the sections: one that is opened again is as it was left. Its first parameters would
 * otherwise be handed over anew, and a screen starts afresh with those.
 */
export function keepSections<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction: (state, action, options) =>
      router.getStateForAction(state, action, { ...options, routeParamList: {} }),
  };
}
