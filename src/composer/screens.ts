/*
 * Ties the composer's screens to the app's navigation: the params of its routes are merged into
 * the shared `Screens` interface, and a table maps the same route names to loaders. A screen's
 * module is imported when its loader is called. Results go back to the opener through callbacks in
 * the params.
 */
import type { ScreenLoaders } from '@/frame/navigation/screens';
import type { MediaObject } from '@/media/services/MediaObject';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { UserModel } from '@/models/entities/UserModel';
import type { Audience } from './store/Audience';
import type { SupervelmOffer, SupervelmRequest } from './store/SupervelmOffer';

declare module '@/frame/navigation/routes' {
  interface Screens {
    Compose: ComposeParams | undefined;
    Capture:
      | {
          mode?: 'photo' | 'video';
          portrait?: boolean;
          onMediaConfirmed?: (media: MediaObject) => void;
        }
      | undefined;
    SupervelmCompose:
      | {
          data?: Partial<SupervelmOffer>;
          onSave?: (offer: SupervelmOffer) => void;
          onClear?: () => void;
          closeComposerOnClear?: boolean;
        }
      | undefined;
    SupervelmConfirmation: {
      requiresTwitter?: boolean;
      onConfirm: () => void;
      onDismiss?: () => void;
    };
    ChannelSelectScreen: { username?: string; onSelect: (channel: UserModel) => void };
  }
}

/**
 * `entity` is the post to change with `isEdit`, and the quoted one with `isRevelm`. `getPlace`
 * builds the key of a draft from several of these fields, so another `text` or `media` means
 * another draft.
 */
interface ComposeParams {
  mode?: string;
  createMode?: 'post' | 'monetizedPost' | 'boost' | 'supervelm';
  group?: GroupModel;
  audience?: Audience;
  entity?: ActivityModel;
  isRevelm?: boolean;
  isEdit?: boolean;
  supervelmObject?: SupervelmRequest;
  openSupervelmModal?: boolean;
  supervelmTargetChannel?: UserModel;
  allowedMode?: 'photo' | 'video' | null;
  media?: MediaObject;
  portrait?: boolean;
  text?: string;
  noText?: boolean;
  onSave?: (post: ActivityModel) => void;
}

/**
 * `satisfies` checks the table and still keeps its exact keys and the type of each import.
 */
export const composerScreens = {
  Capture: () => import('./camera/CameraScreen'),
  ChannelSelectScreen: () => import('./offer/ChannelSelectScreen'),
  Compose: () => import('./screen/ComposerStack'),
  SupervelmCompose: () => import('./offer/SupervelmComposeScreen'),
  SupervelmConfirmation: () => import('./screen/SupervelmConfirmation'),
} satisfies ScreenLoaders;
