import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useEffect, useMemo } from 'react';
import type { FocusEvent } from 'react-native';

/** What a text field in a sheet takes, so that the sheet makes room for the keyboard. */
export function useSheetKeyboard() {
  const { animatedKeyboardState } = useBottomSheetInternal();
  const handlers = useMemo(() => {
    const setTarget = (target: FocusEvent['nativeEvent']['target'] | undefined) =>
      animatedKeyboardState.set((state) => ({ ...state, target: target as number | undefined }));
    return {
      onFocus: ({ nativeEvent }: FocusEvent) => setTarget(nativeEvent.target),
      onBlur: () => setTarget(undefined),
    };
  }, [animatedKeyboardState]);
  // A field that goes away with the focus says nothing.
  useEffect(() => handlers.onBlur, [handlers]);
  return handlers;
}
