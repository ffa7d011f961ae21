import flags from 'react-native-reanimated/src/featureFlags/staticFlags.json';

import { createQuietModule } from './createNativeModules';

/**
 * Animations run on a thread of their own, with an engine of its own, which has no stand-in: all that
 * moves stays where it begins. These take what is meant for that thread.
 */
export const worklets = new Proxy(
  {},
  { get: (_, name: string) => () => (name.startsWith('create') ? {} : undefined) },
);

export const animations = createQuietModule({
  getStaticFeatureFlag: (name: keyof typeof flags) => flags[name],
  getSettledUpdates: () => [],
});
