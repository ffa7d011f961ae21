/*
 * Declares the parameters of two media screens, and maps each name to a loader that imports the
 * screen only when called.
 */
import type { ScreenLoaders } from '@/frame/navigation/screens';

declare module '@/frame/navigation/routes' {
  interface Screens {
    YoutubePlayer: { videoId: string; title?: string };
    DownloadedAudioScreen: undefined;
  }
}

export const mediaScreens = {
  DownloadedAudioScreen: () => import('./audio/DownloadedAudioScreen'),
  YoutubePlayer: () => import('./embeds/YoutubePlayerScreen'),
} satisfies ScreenLoaders;
