import { observable, runInAction, when } from 'mobx';
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** What the navigators can open at the moment. A sign-in shows in them a little later than in the session. */
const shown = observable({ hasNavigator: false, apps: 0 });

/** The navigation container has its first screen. */
export function setNavigatorReady(): void {
  runInAction(() => {
    shown.hasNavigator = true;
  });
}

/** Tells that the screens of a signed-in member are there for as long as the component is. */
export function useAppIsOpen(): void {
  useEffect(() => {
    const count = (change: number) => runInAction(() => (shown.apps += change));
    count(1);
    return () => void count(-1);
  }, []);
}

/** Resolves once there is a screen to navigate from, and no account is giving way to another. */
export function whenNavigatorIsReady(): Promise<void> {
  return when(() => shown.hasNavigator && !serviceLocator.session.switchingAccount);
}

/**
 * Resolves once a member is signed in, past the first steps, and has the app on the screen: a navigation
 * that comes earlier is lost without a word. While nobody signs in it waits, also for whoever has to do so
 * again after a long time.
 */
export function whenAppIsOpen(): Promise<void> {
  return when(() => {
    const { sessionExpired, userLoggedIn } = serviceLocator.session;
    return shown.hasNavigator && shown.apps > 0 && userLoggedIn && !sessionExpired;
  });
}
