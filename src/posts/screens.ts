/*
 * Registers the screens for posts with the navigation: their params are merged into the shared
 * `Screens` interface, and their code is loaded by dynamic imports only when a loader is called.
 * Names in the interface and in `postsScreens` must match.
 */
import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';

declare module '@/frame/navigation/routes' {
  interface Screens {
    Activity: {
      entity?: ActivityModel | EntityRecord;
      guid?: string;
      focusedCommentUrn?: string;
      scrollToBottom?: boolean;
      noBottomInset?: boolean;
      group?: GroupModel;
      hydrate?: boolean;
    };
    /**
     * A full model is needed here, since the gallery calls its methods at the first render.
     */
    ImageGallery: { entity: ActivityModel; initialIndex?: number };
  }
}

export const postsScreens = {
  Activity: () => import('./single/ActivityScreen'),
  ImageGallery: () => import('./pictures/ImageGalleryScreen'),
} satisfies ScreenLoaders;
