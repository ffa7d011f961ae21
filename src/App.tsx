import { lazy, Suspense } from 'react';
import { View } from 'react-native';

const FirstScreen = lazy(() => import('./frame/start/FirstScreen'));

export function App() {
  return (
    <Suspense fallback={<View />}>
      <FirstScreen />
    </Suspense>
  );
}
