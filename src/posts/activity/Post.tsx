import { observer } from 'mobx-react-lite';
import { type Ref, useCallback, useImperativeHandle, useRef } from 'react';
import { Platform, Pressable, View, type ViewStyle } from 'react-native';

import type { AppNavigation } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MediaView, type MediaViewHandle } from '@/media/MediaView';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { showUpgradeModal } from '@/network/config/upgradeModal';

import { ActivityMetrics } from '../footer/ActivityMetrics';
import { BottomContent } from '../footer/BottomContent';
import { ActivityActionSheet } from '../menu/ActivityActionSheet';
import { DeletedRevelm } from '../overlays/DeletedRevelm';
import { ExplicitOverlay } from '../overlays/ExplicitOverlay';
import { Pinned } from '../overlays/Pinned';
import OwnerBlock from '../owner/OwnerBlock';
import type { TranslateViewHandle } from '../text/TranslateView';
import { BoostCTA } from './BoostCTA';
import { copyText } from './copyText';
import { LockOverlay } from './LockOverlay';
import { PostText } from './PostText';
import { QuotedPost } from './QuotedPost';
import { useAutoplay } from './useAutoplay';

/** Otherwise a browser looks at every part of every post in the list whenever that scrolls. */
const paintedApart = Platform.OS === 'web' && ({ contain: 'paint' } as ViewStyle);

const styles = themedStyleSheet({
  frame: ['alignSelfCenterMaxWidth', 'bgPrimaryBackground', paintedApart],
  contentFrame: ['borderHair', 'bcolorBaseBackground'],
  separated: ['borderBottom6x', 'bcolorBaseBackground'],
  body: [{ minHeight: 150, justifyContent: 'center' }],
});

/** What those around a post can have it do. */
export interface ActivityHandle {
  /** Translates its text, and that of the post it quotes. */
  showTranslate(): Promise<void>;
  /** With sound, muted, or as the member has left the sound. */
  playVideo(sound?: boolean): void;
  pauseVideo(): void;
}

export interface PostProps {
  entity: ActivityModel;
  /** Of the screen. Without it a tap opens nothing. */
  navigation?: AppNavigation;
  /** Leaves out the buttons below it. */
  hideTabs?: boolean;
  /** Leaves out the row with views and age. */
  hideMetrics?: boolean;
  /** Neither owner nor anything below the content. */
  showOnlyContent?: boolean;
  /** No line between this post and the next. */
  borderless?: boolean;
  /** Stands inside the post that quotes it. */
  isRevelmed?: boolean;
  /** Leaves out the post that this one quotes. */
  hideRevelm?: boolean;
  /** Its record may not be whole. The post's own screen is told so, but reads every post anew. */
  hydrateOnNav?: boolean;
  /** The post around this one is explicit, and covers both. */
  parentMature?: boolean;
  /** Shows tall pictures whole. */
  autoHeight?: boolean;
  /** How a boosted post is marked: not at all, under a header of its own, or by a row above it. */
  displayBoosts?: 'none' | 'distinct';
  /** Shows the group before the owner. */
  emphasizeGroup?: boolean;
  /** Keeps an owner who is tapped in the search history. */
  storeUserTap?: boolean;
  ref?: Ref<ActivityHandle>;
}

/** The post itself, without the contexts that it gives to its parts: one that is quoted shares them. */
export const Post = observer(function Post({ ref, ...props }: PostProps) {
  const { entity, navigation, showOnlyContent, borderless, isRevelmed } = props;
  const media = useRef<MediaViewHandle>(null);
  const translation = useRef<TranslateViewHandle>(null);
  const quote = useRef<ActivityHandle>(null);
  useAutoplay(entity, navigation, media);

  const showTranslate = useCallback(async () => {
    const { current: view } = translation;
    if (!view || (await view.show())) await quote.current?.showTranslate();
  }, []);
  useImperativeHandle(ref, () => ({
    showTranslate,
    playVideo: (sound) => media.current?.playVideo(sound),
    pauseVideo: () => media.current?.pauseVideo(),
  }));

  // Whoever quotes it still has to see it.
  if (entity.is_leaving && !isRevelmed) return null;
  const isCovered = !props.parentMature && entity.isCovered();
  const frame = showOnlyContent ? styles.contentFrame : !borderless && styles.separated;

  return (
    <View style={[styles.frame, !isRevelmed && frame]} testID={isRevelmed ? 'quote' : 'post'}>
      {!!entity.pinned && <Pinned />}
      {!showOnlyContent && entity.getOwner() && (
        <OwnerBlock
          displayBoosts={props.displayBoosts}
          emphasizeGroup={props.emphasizeGroup}
          entity={entity}
          navigation={navigation}
          rightToolbar={
            !props.hideTabs && (
              <ActivityActionSheet
                entity={entity}
                navigation={navigation}
                onTranslate={showTranslate}
              />
            )
          }
          storeUserTap={props.storeUserTap}
        />
      )}
      {isCovered ? (
        <ExplicitOverlay entity={entity} />
      ) : (
        <Content {...props} media={media} quote={quote} translation={translation} />
      )}
    </View>
  );
});

interface ContentProps extends Omit<PostProps, 'ref'> {
  media: Ref<MediaViewHandle>;
  translation: Ref<TranslateViewHandle>;
  quote: Ref<ActivityHandle>;
}

/** Everything below the owner. */
const Content = observer(function Content({
  entity,
  navigation,
  autoHeight,
  hideTabs,
  hideMetrics,
  hideRevelm,
  hydrateOnNav = false,
  showOnlyContent,
  media,
  translation,
  quote,
}: ContentProps) {
  const quoted = entity.revelm_object;
  const isGone = Boolean(entity.revelm_deleted);
  const isAboveMedia = Boolean(entity.perma_url || quoted) || entity.custom_type === 'audio';
  const text = <PostText entity={entity} navigation={navigation} translation={translation} />;

  const open = useSingleTap(() => {
    if (isGone) return;
    navigation?.push('Activity', { entity, hydrate: Boolean(quoted) || hydrateOnNav });
  });
  const pressMedia = () => {
    if (entity.isOnlyForMembers) showUpgradeModal();
    else if (entity.custom_type !== 'audio') void open();
  };
  const canCopy = !isGone && !entity.hasSiteMembershipPaywallThumbnail;

  return (
    <>
      <Pressable
        accessibilityRole="none"
        // A screen reader has to reach the links and buttons inside.
        accessible={false}
        onLongPress={canCopy ? () => copyText(entity) : undefined}
        onPress={open}
      >
        <View style={!showOnlyContent && styles.body}>
          {!!entity.paywall && <LockOverlay entity={entity} />}
          {isAboveMedia && text}
          <MediaView ref={media} autoHeight={autoHeight} entity={entity} onPress={pressMedia} />
          {quoted && !hideRevelm && (
            <QuotedPost entity={entity} navigation={navigation} quoted={quoted}>
              <Post
                ref={quote}
                entity={quoted}
                hideTabs
                hydrateOnNav
                isRevelmed
                navigation={navigation}
                parentMature={entity.shouldBeBlured()}
                showOnlyContent={showOnlyContent}
              />
            </QuotedPost>
          )}
          {isGone && <DeletedRevelm />}
          {!isAboveMedia && !isGone && text}
        </View>
        {!!entity.goal_button_text && <BoostCTA entity={entity} />}
        {!hideMetrics && <ActivityMetrics entity={entity} hideSupervelmLabel={hideTabs} />}
      </Pressable>
      <BottomContent entity={entity} hideTabs={hideTabs} showOnlyContent={showOnlyContent} />
    </>
  );
});
