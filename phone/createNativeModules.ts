import { WINDOW } from './Screen';

/**
 * Native modules of React Native and of its libraries that may keep quiet while a member signs in. What
 * is neither here nor below is missing, as on a phone without it: a new library's module is added.
 */
const QUIET = [
  'AccessibilityInfo',
  'BlobModule',
  'DeviceEventManager',
  'FileReaderModule',
  'I18nManager',
  'KeyboardController',
  'NativeAnimatedModule',
  'NativeDOMCxx',
  'NativeReactNativeFeatureFlagsCxx',
  'RNCSafeAreaContext',
  'RNGestureHandlerModule',
  'RNSModule',
  'ReanimatedModule',
  'SoundManager',
  'SourceCode',
  'StatusBarManager',
  'VolumeManager',
  'VolumeManagerSilentListener',
  'WebSocketModule',
];

const DISPLAY = { ...WINDOW, scale: 2, fontScale: 1 };

interface Exception {
  message: string;
  stack: { methodName: string; lineNumber: number | null }[];
}

/** The app does not come as far as the newsfeed without these answers. */
const ANSWERING = {
  AppState: { getConstants: () => ({ initialAppState: 'active' }) },
  DeviceInfo: { getConstants: () => ({ Dimensions: { window: DISPLAY, screen: DISPLAY } }) },
  /** Hears of whatever React or the app itself logs as an error. Here each of them ends the run. */
  ExceptionsManager: {
    reportException({ message, stack }: Exception) {
      const places = stack.map(
        ({ methodName, lineNumber }) => `    at ${methodName}:${lineNumber}`,
      );
      // Thrown where nothing in the app can catch it.
      setImmediate(() => {
        throw new Error([message, ...places].join('\n'));
      });
    },
  },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (work: (deadline: object) => void) =>
      setImmediate(work, { didTimeout: false, timeRemaining: () => 50 }),
  },
  NativeMicrotasksCxx: { queueMicrotask },
  RNCNetInfo: { getCurrentState: async () => ({ isConnected: true, isInternetReachable: true }) },
};

export function createNativeModules(others: Record<string, object>): Record<string, object> {
  const quiet = QUIET.map((name) => [name, {}] as const);
  const modules = Object.entries({ ...Object.fromEntries(quiet), ...ANSWERING, ...others });
  return Object.fromEntries(modules.map(([name, answers]) => [name, createQuietModule(answers)]));
}

/** Does nothing at all when it is asked for more than the given answers. */
export function createQuietModule(answers: object): object {
  const doNothing = () => undefined;
  return new Proxy(
    { getConstants: () => ({}), ...answers },
    { get: (known, name) => Reflect.get(known, name) ?? doNothing },
  );
}
