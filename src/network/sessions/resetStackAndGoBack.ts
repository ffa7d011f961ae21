import { CommonActions } from '@react-navigation/native';

import type { NavigationService } from '@/foundation/navigation/NavigationService';

/** Leaves the new screens time to draw behind the one that goes. */
const GO_BACK_AFTER = 300;

/** Builds the app anew for another account behind the screen the member stands on, then shows it. */
export function resetStackAndGoBack(navigation: NavigationService): void {
  // A notification may switch accounts before there is a screen.
  if (!navigation.getCurrentState()) return;
  setTimeout(() => navigation.goBack(), GO_BACK_AFTER);
  navigation.dispatch((state) =>
    CommonActions.reset({
      ...state,
      index: 1,
      routes: [{ name: 'App' }, ...state.routes.slice(-1)],
    }),
  );
}
