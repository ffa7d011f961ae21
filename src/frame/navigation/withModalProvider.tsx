import type { ComponentType } from 'react';
import { Platform } from 'react-native';

import { ModalProvider } from '@/kit/sheets/ModalLayer';

const wrapped = new WeakMap<ComponentType<object>, ComponentType<object>>();

/** The screen with a layer of its own for the sheets that it opens: they go and stay with it. */
export function withModalProvider(Screen: ComponentType<object>): ComponentType<object> {
  // In a browser all layers of the package take the height of the one that was laid out last, which is
  // none once its screen is covered. The layer of the app has to do there.
  if (Platform.OS === 'web') return Screen;
  let WithModalProvider = wrapped.get(Screen);
  if (!WithModalProvider) {
    // One for each screen, or every new render of the navigator would build the screen anew.
    WithModalProvider = (props) => (
      <ModalProvider>
        <Screen {...props} />
      </ModalProvider>
    );
    wrapped.set(Screen, WithModalProvider);
  }
  return WithModalProvider;
}
