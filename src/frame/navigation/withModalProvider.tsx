import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import type { ComponentType } from 'react';

const wrapped = new WeakMap<ComponentType<object>, ComponentType<object>>();

/** The screen with a layer of its own for the sheets that it opens: they go and stay with it. */
export function withModalProvider(Screen: ComponentType<object>): ComponentType<object> {
  let WithModalProvider = wrapped.get(Screen);
  if (!WithModalProvider) {
    // One for each screen, or every new render of the navigator would build the screen anew.
    WithModalProvider = (props) => (
      <BottomSheetModalProvider>
        <Screen {...props} />
      </BottomSheetModalProvider>
    );
    wrapped.set(Screen, WithModalProvider);
  }
  return WithModalProvider;
}
