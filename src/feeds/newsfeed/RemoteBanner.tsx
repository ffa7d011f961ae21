/*
 * Shows a banner from the content system if it is switched on and its time has come. The reply
 * persisted last is drawn first, and a fresh one replaces it and is persisted in turn. Closing is
 * left to ActionBanner, which is given the banner's identifier.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import { APP_SCHEME_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { isWebAddress } from '@/foundation/text/isWebAddress';
import { openLinkInSystem } from '@/frame/links/openLinkInSystem';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MarkDown } from '@/kit/text/MarkDown';
import { type RemoteBannerQuery, useRemoteBannerQuery } from '@/network/cms/generated';
import { getPersistedReply, persistReply } from '@/network/rest/persistedReplies';

import { ActionBanner } from '../lists/ActionBanner';

const styles = themedStyleSheet({
  // The last paragraph leaves room for another.
  message: [{ marginBottom: -UNIT.M }],
  text: ['colorPrimaryText', 'fontLM'],
  link: ['colorLink', 'bold'],
});

const REPLY = 'RemoteBanner';

/** Begins with what was said last: a banner that comes later pushes down the posts that are being read. */
function useAlert() {
  const { data, isFetchedAfterMount } = useRemoteBannerQuery(undefined, {
    initialData: () => getPersistedReply<RemoteBannerQuery>(REPLY),
  });
  // Only a reply fetched since mounting is written; the initial data came from the same storage.
  useEffect(() => {
    if (data && isFetchedAfterMount) persistReply(REPLY, data);
  }, [data, isFetchedAfterMount]);
  return data?.topbarAlert?.data?.attributes;
}

/** What the network's editors want everybody to know. */
export function RemoteBanner() {
  const alert = useAlert();
  if (!alert?.enabled || isYetToCome(alert.onlyDisplayAfter)) return null;

  const { message, url } = alert;
  // For 'news' this gives 'banner:news', and a press is counted as 'banner:news:action'. A banner
  // with a new identifier is not covered by an earlier dismissal.
  const identifier = `banner:${alert.identifier}`;
  const open = (address: string) => {
    serviceLocator.resolve('analytics').trackClick(`${identifier}:action`);
    // Web addresses and the app's own scheme are opened. Another scheme does nothing here, though
    // the press has been counted.
    if (isWebAddress(address) || address.startsWith(APP_SCHEME_URI)) void openLinkInSystem(address);
  };
  return (
    <ActionBanner
      dismissIdentifier={identifier}
      onPress={url ? () => open(url) : undefined}
      text={
        <View style={styles.message}>
          <MarkDown linkStyle={styles.link} textStyle={styles.text}>
            {message}
          </MarkDown>
        </View>
      }
    />
  );
}

/**
 * Null means no starting time, so the banner may show at once. A time equal to now has come, and
 * an unreadable one gives NaN, which compares as false and does not hold the banner back.
 */
const isYetToCome = (time: string | null) => time !== null && new Date(time).getTime() > Date.now();
