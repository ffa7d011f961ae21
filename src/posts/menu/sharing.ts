import { Linking } from 'react-native';

import { ANDROID_CHAT_APP, APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { isAppInstalled } from '@/platform/installedApps';
import { sendText } from '@/platform/sendText';

import { pushShareSheet } from './pushShareSheet';

/** Where a post is found on the web; a comment is found under its post. */
export function getLink({ type, guid, entity_guid, urn }: ActivityModel): string {
  return type === 'comment'
    ? `${APP_URI}newsfeed/${entity_guid}?focusedCommentUrn=${urn}`
    : `${APP_URI}newsfeed/${guid}`;
}

/** Lets the member pass the link of a post or a comment on to others. */
export function share(
  entity: ActivityModel,
  trackClick?: (choice: 'share' | 'sendTo') => void,
): void {
  const link = getLink(entity);
  const title = entity.type === 'comment' ? '' : decodeText(entity.text);
  pushShareSheet({
    onShare: () => {
      trackClick?.('share');
      return serviceLocator.resolve('share').share(title, link);
    },
    onSendTo: () => {
      trackClick?.('sendTo');
      return sendToChat(link);
    },
  });
}

/** To the network's separate chat app, or to the page where the member can get it. */
async function sendToChat(link: string): Promise<void> {
  try {
    if (await isAppInstalled(ANDROID_CHAT_APP)) await sendText(link, ANDROID_CHAT_APP);
    else await Linking.openURL(`market://details?id=${ANDROID_CHAT_APP}`);
  } catch (failure) {
    serviceLocator.log.exception('[Share] send to', failure);
  }
}
