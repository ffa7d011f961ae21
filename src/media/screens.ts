import type { ScreenLoaders } from '@/frame/navigation/screens';

export const mediaScreens: ScreenLoaders = {
  DownloadedAudioScreen: () => import('./audio/DownloadedAudioScreen'),
  YoutubePlayerScreen: () => import('./embeds/YoutubePlayerScreen'),
};
