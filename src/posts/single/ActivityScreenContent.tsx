/*
 * Lays out one post in full, with its owner above, a scrolling body and a bar of counts and
 * actions that stays below. The screen holds the refs to the media, the translation and the quoted
 * post; the body fills them, and the effects and the translate handler here call through them. On
 * opening it may bring up the comments, keeps the post's live counts going and starts its video.
 * The post is observed, so covering, revealing or deleting it redraws the screen at once.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation, AppRoute } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { FadeView } from '@/kit/status/FadeView';
import type { MediaViewHandle } from '@/media/MediaView';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { Actions } from '../actions/Actions';
import type { ActivityHandle } from '../activity/Activity';
import { withAnalyticsContext } from '../contexts/AnalyticsContext';
import { BottomContent } from '../footer/BottomContent';
import { useComments } from '../footer/useComments';
import { ExplicitOverlay } from '../overlays/ExplicitOverlay';
import type { TranslateViewHandle } from '../text/TranslateView';
import { ActivityOwner } from './ActivityOwner';
import { InteractionsBar } from './InteractionsBar';
import { PostInFull } from './PostInFull';
import { type Interaction, pushInteractionsScreen } from './pushInteractionsScreen';

/** Content that is taller by no more than this is not worth a hint that there is more, in points. */
const FIT_TOLERANCE = 50;

/**
 * `leaving` both dims a part and stops its touches, so a post that is being deleted can't be acted
 * on.
 */
const styles = themedStyleSheet({
  scroll: ['flexContainer'],
  content: [{ flexGrow: 1, justifyContent: 'center' }],
  bottomBar: ['bgPrimaryBackground'],
  leaving: [{ opacity: 0.4, pointerEvents: 'none' }],
});

interface ActivityScreenContentProps {
  entity: ActivityModel;
}

/** What is clicked on the screen counts for the post, and as seen by itself. */
function useScreenContexts({ entity }: ActivityScreenContentProps) {
  // Built anew only for another post object: a field that changes later, such as `boosted_guid`,
  // does not alter the contexts. A post that is not boosted has no campaign, and one without an
  // owner is served by nobody.
  return useMemo(() => {
    const analytics = serviceLocator.resolve('analytics');
    const metadata = {
      medium: 'single',
      source: 'single',
      position: 1,
      campaign: entity.boosted_guid ? entity.urn : undefined,
      served_by_guid: entity.getOwner()?.guid,
    };
    return [analytics.buildEntityContext(entity), analytics.buildClientMetaContext(metadata)];
  }, [entity]);
}

/** A post on its own screen, with what can be done with it below. */
export const ActivityScreenContent = withAnalyticsContext<ActivityScreenContentProps>(
  useScreenContexts,
)(
  observer(function ActivityScreenContent({ entity }: ActivityScreenContentProps) {
    const navigation = useNavigation<AppNavigation>();
    const { params } = useRoute<AppRoute<'Activity'>>();
    const { bottom } = useSafeAreaInsets();
    // Zero means not measured yet, for this height and for that of the content.
    const [height, setHeight] = useState(0);
    const [contentHeight, setContentHeight] = useState(0);
    // These three are null while the part they point to is not mounted, as for a covered post, so
    // each use has to allow for that.
    const media = useRef<MediaViewHandle>(null);
    const translation = useRef<TranslateViewHandle>(null);
    const quote = useRef<ActivityHandle>(null);

    const openComments = useComments(entity);
    // Keeps one identity while calling the newest closure. The effect below therefore runs on
    // mount and when the route gets other params, not on each render.
    const onOpen = useLatestCallback(() => {
      if (params.focusedCommentUrn || params.scrollToBottom) void openComments();
    });
    useEffect(() => onOpen(), [params, onOpen]);
    useLiveCounts(entity);
    useVideoOnOpen(media);

    // The post's own words come first. The quoted post is asked when there are no such words, and
    // so no view, or when `show` resolves to something truthy.
    const translate = async () => {
      const { current: view } = translation;
      if (!view || (await view.show())) await quote.current?.showTranslate();
    };
    // Makes one press handler for each kind of interaction, bound to this post.
    const show = (interaction: Interaction) => () =>
      pushInteractionsScreen({ entity, interaction });
    // What was hidden, or reposted no more, can be read on.
    const isBeingDeleted = entity.is_leaving && !entity.boosted && !entity.revelm_users;
    // Until both heights are known the content counts as too tall, so the fade is there from the
    // start. With a height of 600, content of 649 still fits, since 650 is greater; content of 650
    // does not, and the lower edge fades.
    const fits = height > 0 && contentHeight > 0 && height + FIT_TOLERANCE > contentHeight;

    return (
      <Screen edges={['top']} safe>
        <ActivityOwner entity={entity} navigation={navigation} onTranslate={translate} />
        <FadeView
          backgroundColor={serviceLocator.styles.getColor('SecondaryBackground')}
          fadeLength={40}
          fades={fits ? [] : ['bottom']}
          style={[styles.scroll, isBeingDeleted && styles.leaving]}
        >
          <ScrollView
            contentContainerStyle={styles.content}
            onContentSizeChange={(_, newHeight) => setContentHeight(newHeight)}
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          >
            {entity.isCovered() ? (
              <ExplicitOverlay entity={entity} />
            ) : (
              <PostInFull {...{ entity, media, navigation, quote, translation }} />
            )}
            <BottomContent entity={entity} hideActions />
          </ScrollView>
        </FadeView>
        <View
          style={[
            styles.bottomBar,
            isBeingDeleted && styles.leaving,
            !params.noBottomInset && { paddingBottom: Math.max(0, bottom - 10) },
          ]}
        >
          <InteractionsBar
            entity={entity}
            onShowDownVotesPress={show('downVotes')}
            onShowQuotesPress={show('quotes')}
            onShowRevelmsPress={show('revelms')}
            onShowUpVotesPress={show('upVotes')}
          />
          <Actions entity={entity} hideCount onPressComment={openComments} />
        </View>
      </Screen>
    );
  }),
);

/**
 * A list tells its posts when they are on the screen. One that a link has opened is in no list, and one that
 * the member passes on here leaves its place in the list below.
 */
function useLiveCounts(post: ActivityModel): void {
  // Tied to the post, so that another one on the same screen first gives up the state of the last.
  useEffect(() => {
    // Turns false at the first moment the post is found invisible, and decides who has to hide it
    // in the end.
    let isInList = true;
    // Fires at once as well, which covers a post that was in no list to begin with. Later runs
    // catch the list hiding it while this screen is open.
    const stop = reaction(
      () => post.is_visible,
      (isVisible) => {
        // `setVisible(true)` below changes the watched value and brings the reaction back here;
        // this return ends that second run.
        if (isVisible) return;
        isInList = false;
        post.setVisible(true);
      },
      { fireImmediately: true },
    );
    return () => {
      // The reaction has to stop first, or hiding the post on the next line would make it visible
      // again. A post that was visible all along is left as it is, for the list to look after.
      stop();
      if (!isInList) post.setVisible(false);
    };
  }, [post]);
}

/** Plays the post's video with sound, from where it was seen last. */
function useVideoOnOpen(media: RefObject<MediaViewHandle | null>): void {
  useEffect(() => {
    const players = serviceLocator.resolve('videoPlayer');
    // Comes before the check of the member's setting, so it happens even where videos don't start
    // by themselves.
    players.setCurrent();
    if (serviceLocator.session.getUser().disable_autoplay_videos) return;
    // Effects run after the children are mounted, so the handle is set by now if the media is
    // shown. For a covered post it is null and nothing plays; as the ref object stays the same,
    // revealing the post later does not start the video either.
    media.current?.playVideo(players.isSilent ? undefined : true);
  }, [media]);
}
