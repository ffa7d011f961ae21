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
        else if (isInFront(navigation) && mayStartAlone(post))
          player.current?.playVideo(getSound(navigation));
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

/** The lists below the screen that has just opened still tell their posts what can be seen. */
function isInFront(navigation?: AppNavigation): boolean {
  return navigation?.isFocused() ?? true;
}

/** Nothing means: as the member has left it in the app. */
function getSound(navigation?: AppNavigation): boolean | undefined {
  const state = navigation?.getState();
  if (state?.routes[state.index]?.name === 'Activity') return true;
  // A song does not stop for a video that nobody asked for.
  return serviceLocator.resolve('audioPlayer').player.isPlaying ? false : undefined;
}
