import './registerServices';
import './registerScreens';

import { registerRootComponent } from 'expo';
import { Platform } from 'react-native';

import { serviceLocator } from './foundation/container/serviceLocator';
import { App } from './App';

if (__DEV__ && Platform.OS === 'web' && window.location.pathname === '/gallery') {
  // The pieces of the kit in all their states, without the app around them.
  void import('./kit/gallery/Gallery').then(({ Gallery }) => registerRootComponent(Gallery));
} else {
  void serviceLocator.session.init();
  registerRootComponent(App);
}
