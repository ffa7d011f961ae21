import { reaction } from 'mobx';
import { type RefObject, useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import type { MediaViewHandle } from '@/media/MediaView';
import type { ActivityModel } from '@/models/entities/ActivityModel';

/** Plays the video of a post while the post is on the screen: with sound on the post's own screen. */
export function useAutoplay(
  post: ActivityModel,
  navigation: AppNavigation | undefined,
  player: RefObject<MediaViewHandle | null>,
): void {
  const isVideo = post.hasVideo();
  useEffect(() => {
    if (!isVideo) return undefined;
    return reaction(
      () => post.is_visible,
      (isVisible) => {
        if (!isVisible) player.current?.pauseVideo();
        else if (mayStartAlone(post))
          player.current?.playVideo(isPostScreen(navigation) || undefined);
      },
      { fireImmediately: true },
    );
  }, [post, isVideo, navigation, player]);
}

function mayStartAlone(post: ActivityModel): boolean {
  const { disable_autoplay_videos, zuro } = serviceLocator.session.getUser();
  if (disable_autoplay_videos || serviceLocator.resolve('settings').dataSaverEnabled) return false;
  return zuro || post.getLockType() !== 'zuro';
}

function isPostScreen(navigation?: AppNavigation): boolean {
  const state = navigation?.getState();
  return state?.routes[state.index]?.name === 'Activity';
}
