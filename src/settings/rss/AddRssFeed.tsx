/*
 * Takes the address of a feed, has the server create it and reloads the list. The field is emptied
 * only once the feed has been delivered, so after a failure the address is still there to be tried
 * again.
 */
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { Button } from '@/kit/buttons/Button';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { ThemedTextInput } from '@/kit/inputs/ThemedTextInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { deliver } from '@/network/changes/deliver';
import { useCreateRssFeedMutation } from '@/network/graphql/generated';
import type { ReloadRssFeeds } from './useRssFeeds';

const styles = themedStyleSheet({
  input: [
    'colorPrimaryText',
    'bcolorPrimaryBorder',
    'fontM',
    { minHeight: 40, borderWidth: 1, borderRadius: 20, paddingHorizontal: 16 },
  ],
});

export function AddRssFeed({ reload }: { reload: ReloadRssFeeds }) {
  const { i18n, log } = serviceLocator;
  const [url, setUrl] = useState('');

  const { isBusy, press } = useBusyTap(async () => {
    if (!url) {
      showNotification('Please enter a valid URL');
      return;
    }
    try {
      // The second function is how deliver finds out whether the feed exists after all: it reloads
      // the list and looks for exactly the address that was typed.
      await deliver<unknown>(
        () => useCreateRssFeedMutation.fetcher({ url })(),
        async () => (await reload()).find((feed) => feed.url === url),
      );
      setUrl('');
      // The feed exists by now, so a failed reload is swallowed; otherwise the catch below would
      // report that adding it had failed.
      await reload().catch(() => undefined);
    } catch (failure) {
      if (isHandled(failure)) return;
      log.exception('[RssScreen] add feed error', failure);
      // Anything that is not an Error, or has an empty message, gets the general text.
      showNotification((failure instanceof Error && failure.message) || 'Error adding feed');
    }
  });
  return (
    <>
      <ThemedTextInput
        accessibilityLabel={i18n.t('settings.rssScreen.addFeedTitle')}
        autoCapitalize="none"
        autoCorrect={false}
        inputMode="url"
        onChangeText={setUrl}
        style={styles.input}
        value={url}
      />
      <Button disabled={isBusy} mode="outline" onPress={press} top="L" type="action">
        {i18n.t('settings.rssScreen.addFeed')}
      </Button>
    </>
  );
}
