import type { SendRequest } from './createNetwork';

/** What sets one phone's native side apart from another's. */
export interface System {
  /** Where Expo's packages define their modules, and in which language. */
  definitions: string;
  language: '.kt' | '.swift';
  /** Modules of React Native that only it has, with the answers without which the app does not start. */
  modules: Record<string, object>;
  /** How React Native hands a request over. */
  takeRequest: (send: SendRequest) => (...request: never[]) => void;
}

const android: System = {
  definitions: 'android/src/main',
  language: '.kt',
  modules: { IntentAndroid: {}, PlatformConstants: { getConstants: () => ({ Version: 36 }) } },
  takeRequest:
    (send) =>
    (
      method: string,
      address: string,
      id: number,
      headers: [string, string][],
      { string: body }: { string?: string },
    ) =>
      void send(id, method, address, headers, body),
};

interface RequestOfIOS {
  method: string;
  url: string;
  headers: Record<string, string>;
  data: { string?: string };
}

let lastRequest = 0;

const ios: System = {
  definitions: 'ios',
  language: '.swift',
  modules: {
    KeyboardObserver: {},
    LinkingManager: {},
    NativeAnimatedTurboModule: {},
    PlatformConstants: { getConstants: () => ({ interfaceIdiom: 'phone', osVersion: '26.0' }) },
  },
  takeRequest:
    (send) =>
    ({ method, url, headers, data }: RequestOfIOS, tellId: (id: number) => void) => {
      const id = ++lastRequest;
      tellId(id);
      void send(id, method, url, headers, data.string);
    },
};

export const SYSTEMS = { android, ios };
