import { serviceLocator } from '@/foundation/container/serviceLocator';
import { mayLeave } from '@/network/sessions/unsavedWork';

/** Lets another account of this device use the app, after its member has signed in again if need be. */
export function switchAccount(guid: string): void {
  const { log, navigation, resolve, session } = serviceLocator;
  const index = session.getIndexSessionFromGuid(guid);
  if (index === false || index === session.activeIndex) return;
  if (session.getSessionForIndex(index)?.sessionExpired) {
    navigation.navigate('RelogScreen', {
      sessionIndex: index,
      onLogin: () => switchAccount(guid),
    });
    return;
  }
  mayLeave()
    .then((isAllowed) => (isAllowed ? resolve('auth').loginWithGuid(guid, () => {}) : undefined))
    .catch((failure: unknown) => log.exception('[MultiUserScreen] switching accounts', failure));
}
