import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

/** Fetches again whenever the screen comes into view, unless that is under way. */
export function useRefetchOnFocus(
  refetch?: (options: { cancelRefetch: boolean }) => unknown,
): void {
  useFocusEffect(useCallback(() => void refetch?.({ cancelRefetch: false }), [refetch]));
}
