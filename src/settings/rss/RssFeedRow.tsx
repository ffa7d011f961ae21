/*
 * Shows one feed with its title, address and last fetch time, and lets the member refresh or
 * remove it on the server. Both actions send their mutation through deliver, together with a
 * second function that finds out what became of it when the answer is lost. After a success they
 * tell the member and call the list's reload, so the row keeps no state of its own about the feed.
 * A button gives way to a spinner while its action is under way.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { SmallCircleButton } from '@/kit/buttons/SmallCircleButton';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { Column } from '@/kit/layout/Column';
import { Item } from '@/kit/layout/Item';
import { Row } from '@/kit/layout/Row';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { B1, B2 } from '@/kit/typography/texts';
import { deliver } from '@/network/changes/deliver';
import { useRefreshRssFeedMutation, useRemoveRssFeedMutation } from '@/network/graphql/generated';
import type { ReloadRssFeeds, RssFeed } from './useRssFeeds';

/** As wide as the button in whose place it stands. */
const spinner = { width: 44 };

interface RssFeedRowProps {
  feed: RssFeed;
  reload: ReloadRssFeeds;
}

export function RssFeedRow({ feed, reload }: RssFeedRowProps) {
  const { i18n, log } = serviceLocator;
  // The timestamp counts seconds and is multiplied by 1000 for i18n.date, so 1700000000 becomes
  // 1700000000000. A null or 0 reads as not synced yet.
  const { feedId, lastFetchAtTimestamp } = feed;

  const refresh = async () => {
    const send = useRefreshRssFeedMutation.fetcher({ feedId });
    try {
      // A second time does no harm, so that is how to find out.
      await deliver(send, send);
    } catch (failure) {
      // Returning here keeps the toast about a success from showing after a failure.
      log.exception('[RssScreen] refresh feed error', failure);
      return;
    }
    showNotification(i18n.t('settings.rssScreen.feedRefreshed'));
    // The refresh is already done and told, so a reload that fails must not turn it into an error.
    await reload().catch(() => undefined);
  };

  const remove = async () => {
    try {
      // The check reads the list anew: true once the feed is gone from it, undefined while it is
      // still there. As reload rejects when the server cannot be asked, a dead connection is not
      // mistaken for a list without the feed.
      await deliver<unknown>(useRemoveRssFeedMutation.fetcher({ feedId }), async () =>
        (await reload()).some((each) => each.feedId === feedId) ? undefined : true,
      );
    } catch (failure) {
      // A failure that counts as handled ends here with neither a log entry nor a second message.
      if (isHandled(failure)) return;
      log.exception('[RssScreen] delete feed error', failure);
      showNotification('Error deleting feed. Please try again');
      return;
    }
    showNotification(i18n.t('settings.rssScreen.feedRemoved'));
    await reload().catch(() => undefined);
  };

  return (
    <Item noPadding>
      <Column flex right="M" vertical="M">
        <B1 font="medium">{feed.title}</B1>
        <B2 color="secondary">{feed.url}</B2>
        <B2 color="secondary">
          {lastFetchAtTimestamp
            ? i18n.t('settings.rssScreen.updated', {
                date: i18n.date(lastFetchAtTimestamp * 1000, 'friendly', undefined, true),
              })
            : i18n.t('settings.rssScreen.notSynced')}
        </B2>
      </Column>
      <Row space="XS">
        <FeedButton label={`Refresh ${feed.title}`} name="refresh" onPress={refresh} />
        <FeedButton label={`${i18n.t('delete')} ${feed.title}`} name="close" onPress={remove} />
      </Row>
    </Item>
  );
}

interface FeedButtonProps {
  label: string;
  name: 'refresh' | 'close';
  onPress: () => Promise<void>;
}

/**
 * The busy state belongs to the single button, so refreshing a feed leaves its remove button in
 * place.
 */
function FeedButton({ label, name, onPress }: FeedButtonProps) {
  const { isBusy, press } = useBusyTap(onPress);
  if (isBusy) return <ActivityIndicator style={spinner} />;
  return (
    <SmallCircleButton
      accessibilityLabel={label}
      color={serviceLocator.styles.getColor('TertiaryBackground')}
      name={name}
      onPress={press}
      raised={false}
    />
  );
}
