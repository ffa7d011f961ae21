/*
 * Answers whether an action is allowed, and on request tells the member why it is not. The
 * configuration is read anew at each question and nothing is kept here, so an answer holds only
 * until the configuration changes. The methods named after an action each pass one permission to
 * can or shouldHide. A grant outweighs any intent, which is looked up only after a refusal.
 */
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import type { LogService } from '@/foundation/log/LogService';
import { showNotification } from '@/foundation/toasts/showNotification';
import { PermissionIntentTypeEnum, PermissionsEnum } from '../graphql/enumerations';
import { showUpgradeModal } from './upgradeModal';
import type { VelmsConfigService } from './VelmsConfigService';

/**
 * A permission without an entry here is still refused in words: getMessage falls back to the
 * general text.
 */
const REFUSALS: Partial<Record<PermissionsEnum, TranslationKey>> = {
  CAN_CREATE_POST: 'permissions.notAllowed.create_post',
  CAN_COMMENT: 'permissions.notAllowed.create_comment',
  CAN_UPLOAD_VIDEO: 'permissions.notAllowed.upload_video',
  CAN_INTERACT: 'permissions.notAllowed.interact',
  CAN_CREATE_GROUP: 'permissions.notAllowed.create_group',
  CAN_BOOST: 'permissions.notAllowed.boost',
  CAN_CREATE_CHAT_ROOM: 'permissions.notAllowed.create_chat',
  CAN_UPLOAD_CHAT_MEDIA: 'permissions.notAllowed.upload_chat_media',
};

/**
 * What the network lets the member do. Each action can be asked in two ways: `canX` when it is about to
 * happen, with `showIntent` to tell the member why not, and `shouldHideX` when its control is drawn.
 */
export class PermissionsService {
  constructor(
    private readonly i18n: Pick<I18nService, 't'>,
    private readonly config: Pick<VelmsConfigService, 'hasPermission' | 'getPermissionIntent'>,
    private readonly log: Pick<LogService, 'warn'>,
  ) {}

  /**
   * These are fields with arrow functions and not methods, so they can be taken off the service or
   * passed as callbacks without losing this.
   */
  canCreatePost = (showIntent = false) => this.can(PermissionsEnum.CanCreatePost, showIntent);
  canComment = (showIntent = false) => this.can(PermissionsEnum.CanComment, showIntent);
  canUploadVideo = (showIntent = false) => this.can(PermissionsEnum.CanUploadVideo, showIntent);
  canInteract = (showIntent = false) => this.can(PermissionsEnum.CanInteract, showIntent);
  canCreateGroup = (showIntent = false) => this.can(PermissionsEnum.CanCreateGroup, showIntent);
  canBoost = (showIntent = false) => this.can(PermissionsEnum.CanBoost, showIntent);
  canCreateChatRoom = (showIntent = false) =>
    this.can(PermissionsEnum.CanCreateChatRoom, showIntent);
  canUploadChatMedia = (showIntent = false) =>
    this.can(PermissionsEnum.CanUploadChatMedia, showIntent);

  /**
   * Not the opposite of canCreatePost: a refused action is hidden only if its intent says HIDE.
   * With any other intent, or none, the control stays and the attempt is refused.
   */
  shouldHideCreatePost = () => this.shouldHide(PermissionsEnum.CanCreatePost);
  shouldHideComment = () => this.shouldHide(PermissionsEnum.CanComment);
  shouldHideUploadVideo = () => this.shouldHide(PermissionsEnum.CanUploadVideo);
  shouldHideInteract = () => this.shouldHide(PermissionsEnum.CanInteract);
  shouldHideCreateGroup = () => this.shouldHide(PermissionsEnum.CanCreateGroup);
  shouldHideBoost = () => this.shouldHide(PermissionsEnum.CanBoost);
  shouldHideCreateChatRoom = () => this.shouldHide(PermissionsEnum.CanCreateChatRoom);
  shouldHideUploadChatMedia = () => this.shouldHide(PermissionsEnum.CanUploadChatMedia);

  /** True while the network has not told what is granted. */
  hasPermission(permission: PermissionsEnum): boolean {
    return this.config.hasPermission(permission);
  }

  shouldHide(permission: PermissionsEnum): boolean {
    return this.isRefusedWith(PermissionIntentTypeEnum.Hide, permission);
  }

  shouldShowWarningMessage(permission: PermissionsEnum): boolean {
    return this.isRefusedWith(PermissionIntentTypeEnum.WarningMessage, permission);
  }

  /** Why the action is refused, in words for the member. */
  getMessage(permission: PermissionsEnum): string {
    return this.i18n.t(REFUSALS[permission] ?? 'notAllowed');
  }

  /**
   * The intent is shown only on refusal, and the answer stays false even when a modal has opened,
   * so the caller must stop either way.
   */
  private can(permission: PermissionsEnum, showIntent: boolean): boolean {
    if (this.hasPermission(permission)) return true;
    if (showIntent) this.showIntent(permission);
    return false;
  }

  private showIntent(permission: PermissionsEnum): void {
    const intent = this.config.getPermissionIntent(permission);
    if (intent?.intent_type === PermissionIntentTypeEnum.Upgrade) {
      // Returns here so that the modal is not joined by a toast.
      if (intent.membership_guid) return showUpgradeModal(intent.membership_guid);
      // Goes on to the toast below, so an upgrade without a membership to offer still gives the
      // member an answer.
      this.log.warn('No membership guid found in permission intent', intent);
    } else if (intent?.intent_type !== PermissionIntentTypeEnum.WarningMessage) {
      // HIDE, an unfamiliar intent or none at all: the attempt fails without a word.
      return;
    }
    showNotification(this.getMessage(permission), 'info');
  }

  /**
   * Needs both the refusal and the matching intent, as the server may send an intent for a
   * permission that is granted. With CAN_COMMENT granted and its intent HIDE, this gives false.
   */
  private isRefusedWith(intent: PermissionIntentTypeEnum, permission: PermissionsEnum): boolean {
    return (
      !this.hasPermission(permission) &&
      this.config.getPermissionIntent(permission)?.intent_type === intent
    );
  }
}
