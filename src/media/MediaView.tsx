import type { ImageSource } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { lazy, type ReactNode, type Ref, Suspense, useImperativeHandle, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { MediaData } from '@/models/entities/records';

import { EmbedLink } from './embeds/EmbedLink';
import { MediaViewImage } from './images/MediaViewImage';
import { MediaViewMultiImage } from './images/MediaViewMultiImage';
import { getPictures } from './images/pictures';
import { offerDownload } from './offerDownload';
import type { VelmsVideoStore } from './video/createVelmsVideoStore';
import { PostVideo } from './video/PostVideo';

const InlineAudioPlayer = lazy(() => import('./audio/InlineAudioPlayer'));

/** As high as the player that is on its way. */
const { sound } = StyleSheet.create({ sound: { minHeight: 178, cursor: 'auto' } });

/** What those around it can do with a video. Without one nothing happens. */
export interface MediaViewHandle {
  pauseVideo(): void;
  /** With sound, muted, or as the member has left the sound. */
  playVideo(sound?: boolean): void;
  toggleSound(): void;
  setForceHideOverlay(isHidden: boolean): void;
  setShowOverlay(isShown: boolean): void;
}

export interface MediaViewProps {
  /** A post or a comment. */
  entity: ActivityModel & { attachment_guid?: string };
  /** A tap on a picture that leads nowhere itself. */
  onPress?: () => void;
  /** Shows a tall picture whole, up to four windows high. */
  autoHeight?: boolean;
  /** Loads pictures although the data saver is on. */
  ignoreDataSaver?: boolean;
  /** Of a single picture. */
  imageStyle?: StyleProp<object>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Shows a link as comments do. */
  smallEmbed?: boolean;
  /** Shows a video without controls. */
  hideOverlay?: boolean;
  /** Gets the part of the video that has been played, from 0 to 1. */
  onVideoProgress?: (part: number) => void;
  /** Takes the place of showing the video's controls. */
  onVideoOverlayPress?: () => void;
  ref?: Ref<MediaViewHandle>;
}

/** The pictures, video, sound or link of a post or a comment. Draws nothing where there is none. */
export const MediaView = observer(function MediaView({
  containerStyle,
  ref,
  ...props
}: MediaViewProps) {
  const video = useRef<VelmsVideoStore>(null);
  useImperativeHandle(ref, () => ({
    pauseVideo: () => video.current?.pause(),
    playVideo: (sound) => void video.current?.play(sound),
    toggleSound: () => video.current?.toggleVolume(),
    setForceHideOverlay: (isHidden) => video.current?.setForceHideOverlay(isHidden),
    setShowOverlay: (isShown) => video.current?.setShowOverlay(isShown),
  }));

  // Nothing else tells that a post was unlocked, or that a comment was given another attachment.
  void [props.entity.paywall, props.entity.attachment_guid];
  const media = drawMedia(props, video);
  return media && containerStyle ? <View style={containerStyle}>{media}</View> : media;
});

function drawMedia(props: MediaViewProps, video: Ref<VelmsVideoStore>): ReactNode {
  const { entity, ignoreDataSaver } = props;
  const openLink = () => serviceLocator.resolve('openURL').open(entity.perma_url!);
  const pictureProps = {
    entity,
    onImagePress: entity.perma_url ? openLink : props.onPress,
    onImageLongPress: () => offerDownload(entity),
  };
  switch (getMediaKind(entity)) {
    case 'batch':
      return (
        <MediaViewMultiImage
          entity={entity}
          ignoreDataSaver={ignoreDataSaver}
          onImageLongPress={(source: ImageSource) => offerDownload(entity, source)}
          onImagePress={(initialIndex) => {
            // The gallery would close at once.
            if (entity.isOnlyForMembers) props.onPress?.();
            else serviceLocator.navigation.push('ImageGallery', { entity, initialIndex });
          }}
        />
      );
    case 'image':
      return (
        <MediaViewImage
          key={entity.attachment_guid}
          {...pictureProps}
          autoHeight={props.autoHeight}
          ignoreDataSaver={ignoreDataSaver}
          style={props.imageStyle}
        />
      );
    case 'video':
      return (
        <PostVideo
          key={entity.attachment_guid}
          ref={video}
          entity={entity}
          hideOverlay={props.hideOverlay}
          ignoreDataSaver={ignoreDataSaver}
          onOverlayPress={props.onVideoOverlayPress}
          onProgress={props.onVideoProgress}
        />
      );
    case 'audio':
      // Of a locked sound there is a picture alone.
      return (entity.custom_data as MediaData | undefined)?.src ? (
        // A tap beside the play button must not open the post around the player.
        <Pressable accessible={false} style={sound} tabIndex={-1}>
          <Suspense>
            <InlineAudioPlayer entity={entity} />
          </Suspense>
        </Pressable>
      ) : (
        <MediaViewImage {...pictureProps} ignoreDataSaver={ignoreDataSaver} mode="cover" />
      );
    default:
      return (
        entity.perma_url && (
          <EmbedLink {...pictureProps} openLink={openLink} small={props.smallEmbed} />
        )
      );
  }
}

/** Old posts do not say what they hold. */
function getMediaKind(post: ActivityModel): string | undefined {
  const kind = post.custom_type || post.subtype;
  if (kind === 'batch') {
    const isGrid = getPictures(post).length > 1 && !post.hasSiteMembershipPaywallThumbnail;
    return isGrid ? kind : 'image';
  }
  if (kind || post.type === 'comment') return kind;
  const isPicture =
    (post.hasThumbnails() && !post.perma_url) || post.hasSiteMembershipPaywallThumbnail;
  return isPicture ? 'image' : undefined;
}
