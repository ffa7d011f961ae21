import { lazy, Suspense } from 'react';
import { Platform, View } from 'react-native';

const FirstScreen = lazy(() => import('./frame/start/FirstScreen'));

/** The pieces of the kit in all their states, at /gallery in the browser's development build. */
const Gallery =
  __DEV__ && Platform.OS === 'web' && window.location.pathname === '/gallery'
    ? lazy(() => import('./kit/gallery/Gallery'))
    : undefined;

const Screen = Gallery ?? FirstScreen;

export function App() {
  return (
    <Suspense fallback={<View />}>
      <Screen />
    </Suspense>
  );
}
