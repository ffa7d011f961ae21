/*
 * Draws one moment as a full page: the owner on top, the post in the middle, the actions below,
 * and two unseen tap zones behind the post. Touches that the post does not take fall through to
 * the zones, which hand them to the caller's callbacks. The media ref is shared: Media starts and
 * pauses the video through it, and VolumeButton toggles its sound. Playback depends on the
 * carousel's focus context, which is false by default, so outside a carousel page the video is not
 * started here.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect, useRef } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FloatingBackButton } from '@/kit/screens/FloatingBackButton';
import { MText } from '@/kit/typography/MText';
import { B3 } from '@/kit/typography/texts';
import { MediaView, type MediaViewHandle } from '@/media/MediaView';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { Actions } from '@/posts/actions/Actions';
import { Activity } from '@/posts/activity/Activity';
import { LockOverlay } from '@/posts/activity/LockOverlay';
import { QuotedPost } from '@/posts/activity/QuotedPost';
import { withPostContexts } from '@/posts/contexts/withPostContexts';
import { useComments } from '@/posts/footer/useComments';
import { ActivityActionSheet } from '@/posts/menu/ActivityActionSheet';
import { ExplicitOverlay } from '@/posts/overlays/ExplicitOverlay';
import OwnerBlock from '@/posts/owner/OwnerBlock';
import { useIsAppInUse } from '@/platform/useIsAppInUse';

import { useCarouselFocus } from './CarouselFocusContext';

/** A finger that rests this long wants time, and no other moment, in milliseconds. */
const HOLD = 100;

/** What the tap zones leave free, in points. */
const ZONES_TOP = 90;
/**
 * Covers both ends together: of these 230 points 90 lie above the zones, which leaves 140 below
 * them.
 */
const ZONES_REST = 230;

/**
 * With box-none a view ignores touches but its children still get them; with none the children are
 * shut out as well. A wrapper over the zones that has neither would swallow the taps meant for
 * them.
 */
const styles = themedStyleSheet({
  page: ['flexContainer', 'bgSecondaryBackground'],
  header: ['bgPrimaryBackground', { zIndex: 1, boxShadow: '0 1px 5px rgba(0, 0, 0, 0.12)' }],
  back: [{ position: 'relative', top: 0, marginLeft: -8 }],
  edited: ['fontXS', 'colorSecondaryText'],
  zones: [{ position: 'absolute', left: 0, right: 0, flexDirection: 'row' }],
  zone: ['flexContainer'],
  // Taps go through to the zones, except on what uncovers or unlocks the post.
  content: [
    'flexContainer',
    { justifyContent: 'center', overflow: 'hidden', pointerEvents: 'box-none' },
  ],
  locked: [{ minHeight: 150, pointerEvents: 'box-none' }],
  passive: [{ pointerEvents: 'box-none' }],
  still: [{ pointerEvents: 'none' }],
  volume: [
    // Beside the video the page may be as light as the icon.
    { padding: 6, borderRadius: 22, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
    { position: 'absolute', right: 12, bottom: 12, opacity: 0.75 },
  ],
  actions: ['bgPrimaryBackground'],
});

interface TapZonesProps {
  onPressNext: () => void;
  onPressPrev: () => void;
  /** A finger rests on the post. */
  onLongPress: () => void;
  /** It has left. */
  onPressOut: () => void;
}

export interface PortraitActivityProps extends TapZonesProps {
  entity: ActivityModel;
  /** Gets the part of the video that has been played, from 0 to 1. */
  onVideoProgress: (part: number) => void;
}

/** A moment on the whole screen. */
export const PortraitActivity = withErrorBoundary(
  withPostContexts(
    observer(function PortraitActivity({
      entity,
      onVideoProgress,
      ...zonesProps
    }: PortraitActivityProps) {
      const navigation = useNavigation<AppNavigation>();
      // A top inset of 47 gives the header a padding of 67, and no inset gives 28. At the foot, an
      // inset of 34 gives 24, and anything up to 10 gives 0.
      const { top, bottom } = useSafeAreaInsets();
      // Stays null while the post is covered, because MediaView is not mounted then. Whoever uses
      // it has to allow for that.
      const media = useRef<MediaViewHandle>(null);
      const openComments = useComments(entity);
      // The zones come before the content, so the content lies on top and is offered touches
      // first. The other way round, the zones would cover the overlays, the volume button and a
      // video that can be tried again.
      return (
        <View style={styles.page}>
          <View style={[styles.header, { paddingTop: top ? top + 20 : 28 }]}>
            <OwnerBlock
              entity={entity}
              leftToolbar={
                <FloatingBackButton onPress={navigation.goBack} size={35} style={styles.back} />
              }
              navigation={navigation}
              rightToolbar={<ActivityActionSheet entity={entity} navigation={navigation} />}
            >
              <Age entity={entity} />
            </OwnerBlock>
          </View>
          <TapZones {...zonesProps} />
          <View style={styles.content}>
            {entity.isCovered() ? (
              <ExplicitOverlay entity={entity} />
            ) : (
              <>
                <View style={entity.paywall ? styles.locked : styles.passive}>
                  {!!entity.paywall && (
                    <LockOverlay containerStyle={styles.passive} entity={entity} />
                  )}
                  <Media entity={entity} media={media} onVideoProgress={onVideoProgress} />
                </View>
                <Quote entity={entity} navigation={navigation} />
                {entity.hasVideo() && <VolumeButton media={media} />}
              </>
            )}
          </View>
          <View style={[styles.actions, { paddingBottom: Math.max(0, bottom - 10) }]}>
            <Actions entity={entity} onPressComment={openComments} />
          </View>
        </View>
      );
    }),
  ),
);

interface MediaProps extends Pick<PortraitActivityProps, 'entity' | 'onVideoProgress'> {
  media: RefObject<MediaViewHandle | null>;
}

/** Its video plays as long as the member sees it. */
function Media({ entity, media, onVideoProgress }: MediaProps) {
  const isPageFocused = useCarouselFocus();
  const isScreenFocused = useIsFocused();
  // Both kinds of focus are needed: a page can still be the carousel's current one while another
  // screen lies over the viewer.
  const plays = entity.hasVideo() && isPageFocused && isScreenFocused;
  // A phone pauses it while the member is in another app, and there is no button to go on.
  const isInUse = useIsAppInUse();
  // Runs on mount too, when the ref is already set, so a video starts as soon as its post is
  // uncovered on the page in view. It runs again when isInUse turns true, which resumes the video
  // after a visit to another app.
  useEffect(() => {
    if (plays && isInUse) media.current?.playVideo();
  }, [plays, isInUse, media]);
  // The player is kept in a variable because React has emptied the ref by the time this cleanup
  // runs on unmount; reading media.current there would pause nothing. The cleanup also runs when
  // the page or the screen loses focus.
  useEffect(() => {
    const { current: player } = media;
    return plays ? () => player?.pauseVideo() : undefined;
  }, [plays, media]);
  return (
    // A video that failed can be tried again.
    <View style={entity.hasVideo() ? styles.passive : styles.still}>
      <MediaView
        ref={media}
        autoHeight
        entity={entity}
        hideOverlay
        ignoreDataSaver
        onVideoProgress={onVideoProgress}
      />
    </View>
  );
}

const Age = observer(function Age({ entity }: { entity: ActivityModel }) {
  // The creation time is in seconds and is multiplied by 1000 for the date, so 1700000000 becomes
  // 1700000000000. The edited flag is the string '1', not a number or a boolean.
  const { i18n } = serviceLocator;
  return (
    <B3 color="secondary">
      {i18n.date(Number(entity.time_created) * 1000, 'friendly')}
      {entity.edited === '1' && (
        <MText style={styles.edited}> · {i18n.t('edited').toUpperCase()}</MText>
      )}
    </B3>
  );
});

interface QuoteProps {
  entity: ActivityModel;
  navigation: AppNavigation;
}

const Quote = observer(function Quote({ entity, navigation }: QuoteProps) {
  const quoted = entity.revelm_object;
  if (!quoted) return null;
  // The quoted post takes no touches at all, so a tap on it reaches the zones and turns to another
  // moment instead of opening the post.
  return (
    <View style={styles.still}>
      <QuotedPost entity={entity} navigation={navigation} quoted={quoted}>
        <Activity entity={quoted} hideTabs hydrateOnNav isRevelmed navigation={navigation} />
      </QuotedPost>
    </View>
  );
});

const VolumeButton = observer(function VolumeButton({
  media,
}: {
  media: RefObject<MediaViewHandle | null>;
}) {
  // The icon follows the volume of the shared player, since a change behind a ref would not cause
  // a render. The press goes to the handle of this page's media.
  const isMuted = serviceLocator.resolve('videoPlayer').currentVolume === 0;
  return (
    <IconButton
      accessibilityLabel={isMuted ? 'Turn sound on' : 'Turn sound off'}
      color="White"
      name={isMuted ? 'volume-mute' : 'volume-high'}
      onPress={() => media.current?.toggleSound()}
      size={26}
      style={styles.volume}
    />
  );
});

function TapZones({ onPressNext, onPressPrev, onLongPress, onPressOut }: TapZonesProps) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // In a window 800 high with insets of 47 and 34, the zones start at 137 and are 489 high, so
  // they end at 626, which is 174 above the lower edge.
  const place = { top: ZONES_TOP + top, height: height - ZONES_REST - top - bottom };
  // Both zones share the hold and the release. After a long press Pressable does not call onPress,
  // so resting a finger does not turn the page. onPressOut also follows a short tap, so the caller
  // gets it without a long press before it.
  const press = {
    accessibilityRole: 'button',
    delayLongPress: HOLD,
    onLongPress,
    onPressOut,
    style: styles.zone,
  } as const;
  return (
    <View style={[styles.zones, place]}>
      <Pressable accessibilityLabel="Previous moment" onPress={onPressPrev} {...press} />
      <Pressable accessibilityLabel="Next moment" onPress={onPressNext} {...press} />
    </View>
  );
}
