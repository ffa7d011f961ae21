import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';

import { createExpo } from './createExpo';
import { createNativeModules } from './createNativeModules';
import { createNetwork } from './createNetwork';
import { createStores } from './createStores';
import { hermes, UNKNOWN_TO_HERMES } from './hermes';
import { Screen } from './Screen';
import { animations, worklets } from './stillAnimations';
import type { System } from './systems';

/** The parts of the app that a phone calls, each by its name. */
interface Callables {
  AppRegistry: { runApplication(name: string, options: object): void };
  RCTDeviceEventEmitter: { emit(event: string, message: unknown): void };
}

/** Starts an exported script as a phone does. Whatever the app asks of the network, the server answers. */
export function startApp(system: System, script: string, serverUrl: string): Screen {
  const screen = new Screen();
  const loaders = {} as { [Name in keyof Callables]: () => Callables[Name] };
  const sendRequest = createNetwork(serverUrl, (event, message) =>
    loaders.RCTDeviceEventEmitter().emit(event, message),
  );
  const nativeModules = createNativeModules({
    ...system.modules,
    Networking: { sendRequest: system.takeRequest(sendRequest) },
  });
  const phone = createContext({
    ...hermes,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: keyof Callables, load: () => never) => {
      loaders[name] = load;
    },
    nativeModuleProxy: nativeModules,
    nativeFabricUIManager: screen.canvas,
    // On Android views may still be described by their native side.
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    expo: createExpo(system),
    NitroModulesProxy: createStores(),
    __workletsModuleProxy: worklets,
    __reanimatedModuleProxy: animations,
  });
  for (const feature of UNKNOWN_TO_HERMES) runInContext(`delete ${feature}`, phone);
  runInContext(readFileSync(script, 'utf8'), phone, { filename: script });
  // Not at once: a script that fails is to be heard of first.
  setImmediate(() => loaders.AppRegistry().runApplication('main', { rootTag: 1, fabric: true }));
  return screen;
}
