import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Closes this screen, whatever lies on top of it by then. Answers false when it is gone already: what was
 * waited for comes too late, and no other screen is closed in its place.
 */
export function useCloseOnce(): () => boolean {
  const navigation = useNavigation();
  const { key } = useRoute();
  return useCallback(() => {
    const stack = navigation.getState();
    if (!stack?.routes.some((route) => route.key === key)) return false;
    navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
    return true;
  }, [navigation, key]);
}
