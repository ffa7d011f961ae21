import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation, AppRoute } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { FadeView } from '@/kit/status/FadeView';
import { MediaView, type MediaViewHandle } from '@/media/MediaView';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { Actions } from '../actions/Actions';
import { Activity, type ActivityHandle } from '../activity/Activity';
import { BoostCTA } from '../activity/BoostCTA';
import { copyText } from '../activity/copyText';
import { LockOverlay } from '../activity/LockOverlay';
import { QuotedPost } from '../activity/QuotedPost';
import { withAnalyticsContext } from '../contexts/AnalyticsContext';
import { ActivityMetrics } from '../footer/ActivityMetrics';
import { BottomContent } from '../footer/BottomContent';
import { useComments } from '../footer/useComments';
import { DeletedRevelm } from '../overlays/DeletedRevelm';
import { ExplicitOverlay } from '../overlays/ExplicitOverlay';
import { ExplicitText } from '../text/ExplicitText';
import { TranslateView, type TranslateViewHandle } from '../text/TranslateView';
import { ActivityOwner } from './ActivityOwner';
import { InteractionsBar } from './InteractionsBar';
import { openInteractions } from './openInteractions';

/** A text that stands alone is written larger the shorter it is, in characters. */
const SHORT_TEXT = 110;
const MEDIUM_TEXT = 300;

/** Content that is taller by no more than this is not worth a hint that there is more, in points. */
const FIT_TOLERANCE = 50;

const styles = themedStyleSheet({
  scroll: ['flexContainer'],
  content: [{ flexGrow: 1, justifyContent: 'center' }],
  locked: [{ minHeight: 150 }],
  words: ['paddingHorizontal4x', 'paddingVertical3x'],
  shortText: ['colorPrimaryText', 'fontXXXL', 'fontMedium'],
  mediumText: ['colorPrimaryText', 'fontXXL', 'fontMedium'],
  text: ['colorPrimaryText', 'fontLM', { lineHeight: 24 }],
  bottomBar: ['bgPrimaryBackground'],
});

interface ActivityScreenContentProps {
  entity: ActivityModel;
}

/** What is clicked on the screen counts for the post, and as seen by itself. */
function useScreenContexts({ entity }: ActivityScreenContentProps) {
  return useMemo(() => {
    const analytics = serviceLocator.resolve('analytics');
    const metadata = {
      medium: 'single',
      source: 'single',
      position: 1,
      campaign: entity.boosted_guid ? entity.urn : undefined,
      served_by_guid: entity.ownerObj.guid,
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
    const [height, setHeight] = useState(0);
    const [contentHeight, setContentHeight] = useState(0);
    const media = useRef<MediaViewHandle>(null);
    const translation = useRef<TranslateViewHandle>(null);
    const quote = useRef<ActivityHandle>(null);

    const openComments = useComments(entity);
    const onOpen = useEffectEvent(() => {
      if (params.focusedCommentUrn || params.scrollToBottom) void openComments();
    });
    useEffect(() => onOpen(), [params]);
    useVideoOnOpen(media);

    const translate = async () => {
      const { current: view } = translation;
      if (!view || (await view.show())) await quote.current?.showTranslate();
    };
    const isCovered = entity.shouldBeBlured() && !entity.mature_visibility;
    const fits = height > 0 && contentHeight > 0 && height + FIT_TOLERANCE > contentHeight;

    return (
      <Screen onlyTopEdge safe>
        <ActivityOwner entity={entity} navigation={navigation} onTranslate={translate} />
        <FadeView
          backgroundColor={serviceLocator.styles.getColor('SecondaryBackground')}
          fadeLength={40}
          fades={fits ? [] : ['bottom']}
          style={styles.scroll}
        >
          <ScrollView
            contentContainerStyle={styles.content}
            onContentSizeChange={(_, newHeight) => setContentHeight(newHeight)}
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          >
            {isCovered ? (
              <ExplicitOverlay entity={entity} />
            ) : (
              <Content {...{ entity, media, navigation, quote, translation }} />
            )}
            <BottomContent entity={entity} hideActions />
          </ScrollView>
        </FadeView>
        <View
          style={[
            styles.bottomBar,
            !params.noBottomInset && { paddingBottom: Math.max(0, bottom - 10) },
          ]}
        >
          <InteractionsBar
            entity={entity}
            onShowDownVotesPress={openInteractions(entity, 'downVotes')}
            onShowQuotesPress={openInteractions(entity, 'quotes')}
            onShowRevelmsPress={openInteractions(entity, 'revelms')}
            onShowUpVotesPress={openInteractions(entity, 'upVotes')}
          />
          <Actions entity={entity} hideCount onPressComment={openComments} />
        </View>
      </Screen>
    );
  }),
);

interface ContentProps {
  entity: ActivityModel;
  navigation: AppNavigation;
  media: RefObject<MediaViewHandle | null>;
  translation: RefObject<TranslateViewHandle | null>;
  quote: RefObject<ActivityHandle | null>;
}

/** Everything that an explicit post hides until it is revealed. */
const Content = observer(function Content({
  entity,
  navigation,
  media,
  translation,
  quote,
}: ContentProps) {
  const quoted = entity.revelm_object;
  const hasWords = Boolean(entity.text || entity.title || entity.link_title);
  const style = getTextStyle(entity);
  return (
    <>
      <View style={!!entity.paywall && styles.locked}>
        {!!entity.paywall && <LockOverlay entity={entity} />}
        {entity.hasMedia() && <MediaView ref={media} autoHeight entity={entity} ignoreDataSaver />}
      </View>
      <Pressable
        accessibilityRole="none"
        // A screen reader has to reach the links and buttons inside.
        accessible={false}
        onLongPress={() => copyText(entity)}
      >
        {hasWords && (
          <View style={styles.words}>
            <ExplicitText
              entity={entity}
              navigation={navigation}
              noTruncate
              selectable
              style={style}
            />
            <TranslateView
              ref={translation}
              entity={entity}
              navigation={navigation}
              style={style}
            />
          </View>
        )}
        <BoostCTA entity={entity} />
        <ActivityMetrics entity={entity} />
      </Pressable>
      {quoted && (
        <QuotedPost entity={entity} navigation={navigation} quoted={quoted}>
          <Activity
            ref={quote}
            entity={quoted}
            hideTabs
            hydrateOnNav
            isRevelmed
            navigation={navigation}
          />
        </QuotedPost>
      )}
      {!!entity.revelm_deleted && <DeletedRevelm />}
    </>
  );
});

function getTextStyle(post: ActivityModel) {
  const standsAlone = !post.hasMedia() && !post.revelm_object;
  if (standsAlone && post.text.length < SHORT_TEXT) return styles.shortText;
  return standsAlone && post.text.length < MEDIUM_TEXT ? styles.mediumText : styles.text;
}

/** Plays the post's video with sound, from where it was seen last. */
function useVideoOnOpen(media: RefObject<MediaViewHandle | null>): void {
  useEffect(() => {
    const players = serviceLocator.resolve('videoPlayer');
    players.setCurrent();
    if (serviceLocator.session.getUser().disable_autoplay_videos) return;
    media.current?.playVideo(players.isSilent ? undefined : true);
  }, [media]);
}
