/*
 * Makes the app's state a value for React, which reads it again at each change and renders only if
 * the boolean differs.
 */
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

/** False while the member is in another app. */
export const useIsAppInUse = (): boolean => useSyncExternalStore(subscribe, getIsInUse);

function subscribe(onChange: () => void): () => void {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/**
 * `inactive` still counts as in use, so going from `active` to it renders nothing.
 */
const getIsInUse = () => AppState.currentState !== 'background';
