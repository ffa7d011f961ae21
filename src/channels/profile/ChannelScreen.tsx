/*
 * Gives each channel a store of its own, loads it from the route's params and draws whatever state
 * the store is in. The checks run in a fixed order: failed load, still loading, not found or
 * closed, blocked, masked, and last the open channel with its feed. Both inner components are
 * observers, so a change in the store or in the channel model moves the screen from one state to
 * another without a new navigation. While the feed scrolls, the offset stays in a shared value,
 * and React hears of it just when the top bar has to gain or lose its background.
 */
import { useIsFocused } from '@react-navigation/native';
import type { FlashListProps, ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { FeedList, type FeedListHandle } from '@/feeds/lists/FeedList';
import { useModelEvent } from '@/feeds/useModelEvent';
import { IS_IPAD } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { channelRouteId } from '@/frame/navigation/channelRouteId';
import { Part } from '@/frame/navigation/parts';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Column } from '@/kit/layout/Column';
import { useIsDarkTheme } from '@/kit/layout/useIsDarkTheme';
import { BELOW_BUTTON } from '@/kit/lists/BELOW_BUTTON';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { UserModel } from '@/models/entities/UserModel';
import type { FeedRow } from '@/models/feeds/feedRows';
import { ChannelContext } from '@/posts/contexts/ChannelContext';
import { ExplicitOverlay } from '@/posts/overlays/ExplicitOverlay';
import { type Interaction, pushInteractionsScreen } from '@/posts/single/pushInteractionsScreen';
import { BlogRow } from '../blogs/BlogRow';
import { AnimatedBanner } from './AnimatedBanner';
import { BlockedChannel } from './BlockedChannel';
import { ChannelHeader } from './ChannelHeader';
import { ChannelTopBar } from './ChannelTopBar';
import { type ChannelStore, createChannelStore } from './createChannelStore';
import { EmptyChannelFeed } from './EmptyChannelFeed';
import { offerOtherChannels } from './offerOtherChannels';
import { isLight, useBannerColor } from './useBannerColor';
import { UserNotFound } from './UserNotFound';

/** Scrolled so far, the bar lies over the posts, in points. */
const BAR_FILLS = 110;

/** Somebody's posts, and who they are. */
export default function ChannelScreen(props: RouteScreenProps<'Channel'>) {
  // Nothing of one channel is left when the screen shows another.
  return <OneChannel key={channelRouteId(props.route)} {...props} />;
}

const OneChannel = observer(function OneChannel(props: RouteScreenProps<'Channel'>) {
  const { navigation, route } = props;
  const { params } = route;
  // Something else may lie over it by the time that the channel turns out to be banned.
  const close = useCloseOnce();
  // The initialiser runs once per mount, so renders share one store, and the key on OneChannel is
  // what brings a new one. The store also keeps the `close` of that first render.
  const [store] = useState(() => offerOtherChannels(createChannelStore(close)));
  // New params under the same key load into the same store. The later call to initialLoad makes
  // the earlier one stale, so two answers cannot compete.
  useEffect(() => {
    if (params) void store.initialLoad(params);
  }, [store, params]);
  // The effect does nothing but return its cleanup. Once the screen is gone, a load that is still
  // waiting must not show the notice of a ban or call `close`.
  useEffect(() => () => store.cancelLoads(), [store]);
  // The event may come for a post made anywhere in the app. addNewPost itself drops it unless this
  // is the member's own channel and the post fits the filters.
  useModelEvent(ActivityModel, 'newPost', (post) => store.addNewPost(post));
  // An edit can concern a scheduled post, so the count is read again, and the feed too if it is
  // showing the scheduled ones.
  useModelEvent(ActivityModel, 'edited', () => store.updateScheduled());

  const { channel, errorLoading, loaded } = store;
  // This has to come before the check of `loaded`: a failed load leaves `loaded` false, and the
  // spinner would hide the error and its button to try again. Trying again resets `errorLoading`
  // first, which brings the spinner back.
  if (errorLoading) {
    return (
      <Column align="centerBoth" background="primary">
        <ErrorLoading
          message={serviceLocator.i18n.t('cantLoad')}
          tryAgain={() => params && void store.initialLoad(params)}
        />
        <ChannelTopBar hideBack={params?.hideBack} navigation={navigation} store={store} />
      </Column>
    );
  }
  if (!loaded) {
    return (
      <Column background="primary">
        <CenteredLoading />
        <ChannelTopBar hideBack={params?.hideBack} navigation={navigation} store={store} />
      </Column>
    );
  }
  // Here `loaded` is true, so a missing channel means that the server knows none, not that it is
  // still on its way.
  if (!channel || channel.isClosed()) return <UserNotFound {...props} store={store} />;
  // The store holds the feed back while `blocked` is true and starts it after the unblocking. This
  // line reads the same flag, so the screen changes over by itself.
  if (channel.blocked) {
    return <BlockedChannel channel={channel} onPressBack={() => navigation.goBack()} />;
  }
  // The header stays in a reduced form, and the overlay takes the place of the feed until the
  // channel no longer asks for the mask.
  if (channel.shouldShowMaskNSFW()) {
    return (
      <Column background="primary">
        <ChannelHeader
          hideButtons
          hideDescription
          hideImages
          hideTabs
          navigation={navigation}
          route={route}
          store={store}
        />
        <ExplicitOverlay entity={channel} />
        <ChannelTopBar
          hideButtons
          hideInput
          hideBack={params?.hideBack}
          navigation={navigation}
          store={store}
        />
      </Column>
    );
  }
  // A component of its own, because its hooks need a channel and hooks may not follow the early
  // returns above.
  return <OpenChannel {...props} channel={channel} store={store} />;
});

interface OpenChannelProps extends RouteScreenProps<'Channel'> {
  /**
   * The same model as `store.channel`, passed on its own because the checks above have shown that
   * it is there.
   */
  channel: UserModel;
  store: ChannelStore;
}

const OpenChannel = observer(function OpenChannel({
  channel,
  navigation,
  route,
  store,
}: OpenChannelProps) {
  const list = useRef<FeedListHandle>(null);
  const scrollOffset = useSharedValue(0);
  const [withBg, setWithBg] = useState(false);
  // Runs on the UI thread for each scroll event and calls into React only when the threshold is
  // crossed. From 90 to 130 the old side is false and the new one true, so `withBg` is set; from
  // 130 to 200 both are true and nothing is scheduled. The offset must be stored last, since the
  // comparison needs the previous one.
  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y } }) => {
    const isFilled = y >= BAR_FILLS;
    if (isFilled !== scrollOffset.value >= BAR_FILLS) scheduleOnRN(setWithBg, isFilled);
    scrollOffset.value = y;
  });

  const banner = channel.getBannerSource();
  const backgroundColor = useBannerColor(banner);
  const isDark = useIsDarkTheme();
  // Without a colour from the banner the theme decides: a dark theme counts as a dark bar and gets
  // white text.
  const hasLightBar = backgroundColor ? isLight(backgroundColor) : !isDark;
  // A screen can stay mounted beneath another one. Dropping its StatusBar then leaves the style to
  // the screen in front.
  const isFocused = useIsFocused();
  // Keeps its identity while the channel is the same, so a change of `withBg` does not render the
  // readers of the context again.
  const context = useMemo(() => ({ channel }), [channel]);
  const renderBlog = useCallback<ListRenderItem<FeedRow>>(
    ({ item, index }) => <BlogRow index={index} item={item} navigation={navigation} />,
    [navigation],
  );
  // Returns a handler, so calling it during render opens nothing; the screen is pushed on the
  // press.
  const openList = (interaction: Interaction) => () =>
    pushInteractionsScreen({ entity: channel, interaction });

  // The list stays mounted on the other tabs, because the header that holds them is part of it;
  // `hideContent` takes away the posts alone. Rows are drawn by `renderBlog` for the blogs filter,
  // and FeedList uses its own way for the rest.
  return (
    <ChannelContext value={context}>
      {isFocused && backgroundColor && (
        <StatusBar barStyle={hasLightBar ? 'dark-content' : 'light-content'} />
      )}
      <Column background="primary">
        <AnimatedBanner bannerSource={banner} parentScrollOffset={scrollOffset} />
        <FeedList
          ref={list}
          contentContainerStyle={BELOW_BUTTON}
          displayBoosts="distinct"
          emptyMessage={<EmptyChannelFeed channel={channel} store={store} />}
          feedStore={store.feedStore}
          header={
            <ChannelHeader
              navigation={navigation}
              onOpenSubscribers={openList('channelSubscribers')}
              onOpenSubscribersYouKnow={openList('subscribersYouKnow')}
              onOpenSubscriptions={openList('channelSubscriptions')}
              route={route}
              store={store}
            />
          }
          hideContent={store.tab !== 'feed'}
          navigation={navigation}
          // Over the banner, clear of the phone's notch.
          progressViewOffset={80}
          onScroll={onScroll as FlashListProps<FeedRow>['onScroll']}
          renderActivity={store.filter === 'blogs' ? renderBlog : undefined}
        />
        <ChannelTopBar
          backgroundColor={backgroundColor}
          hideBack={route.params?.hideBack}
          navigation={navigation}
          onPress={() => list.current?.scrollToTop()}
          store={store}
          textColor={hasLightBar ? 'black' : 'white'}
          withBg={withBg}
        />
        {!IS_IPAD && <Part name="CaptureFab" />}
      </Column>
    </ChannelContext>
  );
});
