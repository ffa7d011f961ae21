import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { ANDROID_CHAT_APP, CHAT_ENABLED } from '@/foundation/config/constants';
import { useFeature } from '@/network/config/featureFlags';
import { isAppInstalled } from '@/platform/installedApps';

/** Whether the network's separate chat app has to be reckoned with; so taken until the device answers. */
export function useHasChatApp(): boolean {
  const isChatBuiltIn = Boolean(useFeature('epic-358-chat-mob'));
  const mayHaveApp = CHAT_ENABLED && !isChatBuiltIn;
  const [hasApp, setHasApp] = useState(mayHaveApp && Platform.OS === 'android');
  useEffect(() => {
    if (mayHaveApp) void isAppInstalled(ANDROID_CHAT_APP).then(setHasApp);
  }, [mayHaveApp]);
  return hasApp;
}
