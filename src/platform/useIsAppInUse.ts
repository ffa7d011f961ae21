import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** False while the member is in another app. */
export const useIsAppInUse = (): boolean => useSyncExternalStore(subscribe, getIsInUse);

/** Waits for the member to come back from another app, if they are in one. */
export function whenAppIsInUse(): Promise<void> {
  return new Promise((resolve) => {
    if (getIsInUse()) {
      resolve();
      return;
    }
    const unsubscribe = subscribe(() => {
      if (!getIsInUse()) return;
      unsubscribe();
      resolve();
    });
  });
}

function subscribe(onChange: () => void): () => void {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

const getIsInUse = () => AppState.currentState !== 'background';
