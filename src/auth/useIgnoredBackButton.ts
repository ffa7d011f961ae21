import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { onBackPress } from '@/platform/backButton';

/** For a screen with an answer to give: the back button does nothing while it is in view. */
export function useIgnoredBackButton(): void {
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? onBackPress(() => true) : undefined), [isFocused]);
}
