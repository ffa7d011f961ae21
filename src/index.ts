import './registerServices';
import './registerScreens';

import { registerRootComponent } from 'expo';

import { serviceLocator } from './foundation/container/serviceLocator';
import { App } from './App';

void serviceLocator.session.init();
registerRootComponent(App);
