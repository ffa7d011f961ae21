import { StackActions } from '@react-navigation/native';
import { once } from 'es-toolkit/function/once';
import { delay } from 'es-toolkit/promise/delay';
import { compareStructural, makeAutoObservable, observableRef, runInAction } from 'mobx';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation, RouteParams } from '@/frame/navigation/routes';
import { MultiAttachmentStore } from '@/media/attachments/MultiAttachmentStore';
import { RichEmbedStore } from '@/media/linkPreview/RichEmbedStore';
import { isVideo, type MediaObject } from '@/media/services/MediaObject';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { SupportTier } from '@/models/entities/records';
import { PaymentError } from '@/models/services/payOnce';
import { askServer } from '@/network/changes/askServer';
import type { UploadFields } from '@/network/rest/sendForm';
import { removeRoute } from '@/kit/sheets/removeRoute';
import { measureHeights } from '@/kit/text/TextMeasurer';
import { findTypedTag, type TextSelection } from '@/posts/autocomplete/typedTag';

import { pushAudienceSelector } from '../audience/pushAudienceSelector';
import { type Audience, isPaying } from './Audience';
import { attach } from './attach';
import { buildPostBody, type PostBody } from './buildPostBody';
import { confirmSupervelmReply } from './confirmSupervelmReply';
import { fillFromParams } from './fillFromParams';
import { fillFromPost } from './fillFromPost';
import { findRefusal } from './findRefusal';
import { findSentPost } from './findSentPost';
import { checkTagCount, findHashtags } from './hashtags';
import { createOpenPaywall, createPaywall, isPaywalled } from './Paywall';
import { openFirstQuestion } from './openFirstQuestion';
import { getPlace, keepDraft } from './postDrafts';
import { refuse } from './refuse';
import { sendPost } from './sendPost';
import { getZuroTier } from './getZuroTier';
import type { SupervelmOffer, SupervelmRequest } from './SupervelmOffer';

type ComposeParams = NonNullable<RouteParams['Compose']>;

export type CreateMode = NonNullable<ComposeParams['createMode']>;

/** What the screen of the post is given; read anew whenever it is needed. */
export interface ComposeProps {
  readonly navigation?: Pick<
    AppNavigation,
    | 'navigate'
    | 'push'
    | 'goBack'
    | 'popToTop'
    | 'setParams'
    | 'dispatch'
    | 'isFocused'
    | 'getState'
    | 'getParent'
  >;
  readonly route?: { readonly key: string; readonly params?: ComposeParams };
}

const PUBLIC = 2;

/** What the completion panel takes the first line for, in points. */
const LOWEST_TEXT = 26;

/** A mention or a hashtag at the end. Only suggestions for one have to know how far down it stands. */
const BEGUN_TAG = /(?:^|\s)[@#]\S*$/;

/** Measuring lays out the whole text once more: whoever types on is not held up by it. In milliseconds. */
const TYPING_PAUSE = 100;

/** Longer texts, and those beside media, are written smaller. */
const LONGEST_LARGE_TEXT = 85;

/** Nobody is to read these again. */
const TAKEN = {
  group: undefined,
  entity: undefined,
  media: undefined,
  mode: undefined,
  isRevelm: undefined,
  text: undefined,
  portrait: undefined,
  noText: undefined,
};

/** What the gallery is asked for. */
const GALLERY_KINDS = { photo: 'Images', video: 'Videos' } as const;

type PickedMedia = MediaObject & { mime: string };

export type ComposeStore = ReturnType<typeof createComposeStore>;

/** A post that is being written: a new one, an edit, a quote, or the answer to an offer. */
export function createComposeStore(props: ComposeProps = {}) {
  /** The tags that only the text has brought: they go when they leave it. */
  let written: string[] = [];
  /** The edited post as it is. */
  let edited: PostBody | undefined;
  let isSubmitting = false;

  const confirmAnswer = ({ twitter_required }: SupervelmRequest) =>
    props.navigation ? confirmSupervelmReply(props.navigation, twitter_required) : false;

  return makeAutoObservable(
    {
      text: '',
      title: '',
      isTitleOpen: false,
      selection: { start: 0, end: 0 } as TextSelection,
      /** Of what stands before the caret, in points. Kept up while a mention or a hashtag is written. */
      textHeight: LOWEST_TEXT,
      /** Of the text input, in points. */
      textWidth: 326,
      scrollOffset: 0,
      /** The post has neither title nor text. */
      noText: false,
      /** Media have to be upright. */
      portraitMode: false,
      /** The post quotes `entity`. */
      isRevelm: false,
      /** The post takes the place of `entity`. */
      isEdit: false,
      entity: undefined as ActivityModel | undefined,
      /** The only kind of media that the post may have. */
      allowedMode: undefined as ComposeParams['allowedMode'],
      /** Who can see it: a value of ACCESS, or what an edited post has. */
      accessId: PUBLIC as number | string,
      audience: { type: 'public' } as Audience,
      group: undefined as GroupModel | undefined,
      attachments: new MultiAttachmentStore(),
      embed: new RichEmbedStore(serviceLocator.resolve('richEmbed')),
      /** The reasons for which the post is explicit. */
      nsfw: [] as number[],
      tags: [] as string[],
      wire_threshold: createOpenPaywall(),
      /** When the post appears, in milliseconds; of an edited one, when it did. */
      time_created: undefined as number | undefined,
      /** Sent with each picture. */
      extra: null as UploadFields | null,
      /** What the member chooses is yet to come, some of it from the cloud. */
      picking: undefined as Promise<unknown> | undefined,
      /** On its way to the server. */
      posting: false,
      /** Since when, in seconds. */
      sentAt: undefined as number | undefined,
      initialized: false,
      createMode: 'post' as CreateMode,
      /** What the post offers for a reply. */
      supervelmRequest: undefined as SupervelmOffer | undefined,
      /** The offer that the post answers. */
      supervelmObject: undefined as SupervelmRequest | undefined,
      onSaveCallback: undefined as ((post: ActivityModel) => void) | undefined,

      /** There is something to publish. */
      get isValid(): boolean {
        return (
          this.attachments.hasAttachment ||
          this.text !== '' ||
          Boolean(this.embed.meta?.url) ||
          this.isRevelm ||
          // Its sound is none of the attachments, and stays.
          (this.isEdit && this.entity?.custom_type === 'audio')
        );
      },
      get haveSupportTier(): boolean {
        return Boolean(this.wire_threshold.support_tier?.urn);
      },
      get paywalled(): boolean {
        return isPaywalled(this.wire_threshold);
      },
      get isSupervelmReply(): boolean {
        return this.supervelmObject !== undefined;
      },
      /** A post that offers money for a reply, or earns it as one, is not sold as well. */
      get canBeSold(): boolean {
        return !this.supervelmRequest && !this.isSupervelmReply;
      },
      /** A mention or a hashtag, for which there may be suggestions. */
      get isWritingTag(): boolean {
        return findTypedTag(this.text, this.selection) !== undefined;
      },
      /** In points, for the text input and what measures it. */
      get fontSize(): number {
        return this.attachments.hasAttachment || this.text.length > LONGEST_LARGE_TEXT ? 18 : 22;
      },

      /** The screen has come into view. What it was opened with counts the first time only. */
      onScreenFocused(): void {
        if (this.initialized) return;
        this.initialized = true;
        const { params } = props.route ?? {};
        if (params) {
          fillFromParams(this, params);
          props.navigation?.setParams(TAKEN);
        }
        const draft = keepDraft(this, getPlace(params));
        written = findHashtags(this.text);
        if (params) openFirstQuestion(this, params);
        if (draft?.sentAt) void this.findOut(draft.sentAt);
      },

      /** True if the mode was taken; some ask the member for more first. */
      async setCreateMode(mode: CreateMode, closeComposerOnClear = false): Promise<boolean> {
        if (mode === 'supervelm') {
          if (!(await this.openSupervelmModal(undefined, closeComposerOnClear))) return false;
        } else {
          this.supervelmRequest = undefined;
        }
        if (mode === 'monetizedPost') {
          if (!this.canBeSold) return false;
          await pushAudienceSelector({ store: this, mode: 'monetized' });
          if (!isPaying(this.audience)) return false;
        }
        runInAction(() => (this.createMode = mode));
        return true;
      },

      /**
       * Has the member make an offer for a reply. Answers with nothing if they drop it, and never if they
       * leave it as it is.
       */
      openSupervelmModal(
        data?: Partial<SupervelmOffer>,
        closeComposerOnClear = false,
      ): Promise<SupervelmOffer | undefined> {
        return new Promise((resolve) => {
          const keep = (offer?: SupervelmOffer) => {
            runInAction(() => {
              this.supervelmRequest = offer;
              if (!offer) return;
              this.createMode = 'supervelm';
              if (isPaying(this.audience)) this.setAudience({ type: 'public' });
            });
            resolve(offer);
          };
          props.navigation?.navigate('SupervelmCompose', {
            data: data ?? this.supervelmRequest,
            closeComposerOnClear,
            onSave: keep,
            onClear: () => keep(),
          });
        });
      },

      /** Says whom the post is for. Its group and its paywall follow, so that none says otherwise. */
      setAudience(audience: Audience): void {
        this.audience = audience;
        this.group = audience.type === 'group' ? audience.group : undefined;
        this.wire_threshold = createPaywall(audience, getZuroTier());
      },
      setGroup(group: GroupModel | undefined): void {
        if (group) this.setAudience({ type: 'group', value: group.guid, group });
        else if (this.group) this.setAudience({ type: 'public' });
      },
      setAccessId(accessId: number): void {
        this.accessId = accessId;
      },
      setTimeCreated(time: number | undefined): void {
        this.time_created = time;
      },
      /** 0 takes all reasons away. */
      toggleNsfw(reason: number): void {
        if (reason === 0) this.nsfw = [];
        else if (this.nsfw.includes(reason))
          this.nsfw = this.nsfw.filter((each) => each !== reason);
        else this.nsfw = [...this.nsfw, reason];
      },

      /** Answers whether the post has got the tag. */
      addTag(tag: string): boolean {
        if (!checkTagCount(this.tags.length + 1) || this.tags.includes(tag)) return false;
        this.tags = [...this.tags, tag];
        return true;
      },
      removeTag(tag: string): void {
        this.tags = this.tags.filter((each) => each !== tag);
      },
      /** Adds the tags of the text. False if there are too many, which the member is told. */
      parseTags(): boolean {
        const found = findHashtags(this.text);
        const chosen = this.tags.filter((tag) => !written.includes(tag));
        const tags = [...new Set([...found, ...chosen])];
        if (found.length > 0 && !checkTagCount(tags.length)) return false;
        written = found.filter((tag) => !chosen.includes(tag));
        this.tags = tags;
        return true;
      },

      setText(text: string): void {
        this.text = text;
        if (!this.attachments.hasAttachment && !this.isRevelm) this.embed.richEmbedCheck(text);
      },
      setTitle(title: string): void {
        this.title = title;
      },
      toggleTitle(): void {
        if (this.isTitleOpen) this.title = '';
        this.isTitleOpen = !this.isTitleOpen;
      },
      setSelection(selection: TextSelection): void {
        this.selection = selection;
      },
      /** The caret has moved in the text input. */
      async selectionChanged(event: { nativeEvent: { selection: TextSelection } }): Promise<void> {
        const { selection } = event.nativeEvent;
        this.selection = selection;
        const text = this.text.slice(0, selection.start);
        if (!BEGUN_TAG.test(text)) return;
        await delay(TYPING_PAUSE);
        if (this.selection !== selection) return;
        try {
          const [height = 0] = await measureHeights({
            texts: [text],
            width: this.textWidth,
            fontFamily: 'Roboto_400Regular',
            fontSize: this.fontSize,
          });
          // The caret may have moved on.
          if (this.selection !== selection) return;
          runInAction(() => (this.textHeight = Math.max(height, LOWEST_TEXT)));
        } catch (failure) {
          serviceLocator.log.exception('[ComposeStore] measuring the text', failure);
        }
      },
      setTextWidth(width: number): void {
        this.textWidth = width;
      },
      setScrollOffset(offset: number): void {
        this.scrollOffset = offset;
      },
      setPosting(isPosting: boolean, sentAt = Math.floor(Date.now() / 1000)): void {
        this.posting = isPosting;
        this.sentAt = isPosting ? sentAt : undefined;
      },

      async selectFromGallery(kind?: ComposeParams['allowedMode']): Promise<void> {
        if (this.picking) return;
        const free = this.attachments.max - this.attachments.length;
        if (free <= 0) {
          showNotification(serviceLocator.i18n.t('capture.max4Images'));
          return;
        }
        const choice = serviceLocator
          .resolve('attachment')
          .gallery(kind ? GALLERY_KINDS[kind] : 'All', false, free);
        this.picking = choice;
        const picked = await choice;
        if (this.picking !== choice) return;
        this.stopPicking();
        if (picked) await this.onMediaFromGallery(picked);
      },
      /** Leaves out what has not come yet. */
      stopPicking(): void {
        this.picking = undefined;
      },

      /** Takes what was picked or pasted. Each medium is uploaded by itself. */
      async onMediaFromGallery(picked: PickedMedia | PickedMedia[]): Promise<void> {
        const { i18n, permissions } = serviceLocator;
        // Whoever may not is told once, however many they picked.
        const canUploadVideo = once(() => permissions.canUploadVideo(true));
        for (const media of [picked].flat()) {
          if (this.portraitMode && (media.height ?? 0) < (media.width ?? 0)) {
            showNotification(i18n.t('capture.mediaPortraitError'), 'danger', 3000);
          } else if (!isVideo(media) || canUploadVideo()) {
            void attach(this.attachments, { ...media, type: media.mime }, this.extra);
          }
        }
      },

      /** Two pictures from the camera are never the same. */
      onMediaFromCamera(media: MediaObject): void {
        void attach(this.attachments, media, this.extra, true);
      },

      setRevelmEntity(entity: ActivityModel): void {
        this.entity = entity;
        this.isRevelm = true;
      },

      /** Takes over the post that is being edited. */
      hydrateFromEntity(): void {
        if (!this.entity) {
          serviceLocator.log.error("[ComposeStore] Entity doesn't exist");
          return;
        }
        fillFromPost(this, this.entity);
        edited = buildPostBody(this);
      },
      /** Whether an edit has changed anything yet. */
      isUnchanged(): boolean {
        return this.isEdit && compareStructural(edited, buildPostBody(this));
      },

      saveZuroMonetize(): void {
        this.setAudience({ type: 'zuro' });
      },
      // The name is spelled so by all who call it.
      saveMembsershipMonetize(tier: SupportTier): void {
        this.setAudience({ type: 'membership', value: tier.guid, tier });
      },
      clearWireThreshold(): void {
        if (isPaying(this.audience)) this.setAudience({ type: 'public' });
        else this.wire_threshold = createOpenPaywall();
      },

      /** The minute in which a time lies, in seconds. */
      buildTimestamp(time: number): number {
        return Math.floor(time / 60_000) * 60;
      },

      /**
       * Publishes the post. Answers with it; with null if the server has said nothing, and with false or
       * nothing if it did not go out, which the member has been told.
       */
      async submit(): Promise<ActivityModel | null | false | undefined> {
        if (!this.isEdit && !serviceLocator.permissions.canCreatePost(true)) return undefined;
        if (this.isEdit && !this.entity) {
          serviceLocator.log.error("[ComposeStore] Entity isn't available");
          return undefined;
        }
        if (isSubmitting || this.posting) return undefined;
        isSubmitting = true;
        try {
          if (!this.parseTags()) return false;
          const refusal = findRefusal(this, getZuroTier());
          if (refusal) {
            refuse(serviceLocator.i18n.t(refusal));
            return false;
          }
          // A time that has passed meanwhile is now.
          if (!this.isEdit && !ActivityModel.isScheduled(this.time_created)) {
            this.time_created = undefined;
          }
          const body = buildPostBody(this);
          const { supervelmObject, supervelmRequest } = this;
          if (supervelmObject && !(await confirmAnswer(supervelmObject))) return undefined;
          this.setPosting(true);
          const post = await sendPost(body, this.isEdit ? this.entity : undefined);
          if (post && !this.isEdit) noteNewPost(Boolean(supervelmRequest));
          return post;
        } catch (failure) {
          if (isHandled(failure)) return undefined;
          serviceLocator.log.exception('Error submitting post', failure);
          showNotification(describeFailure(failure), 'danger', 3000);
          return undefined;
        } finally {
          isSubmitting = false;
          this.setPosting(false);
        }
      },

      /** Nobody knows whether the post has arrived that was on its way when the app ended. */
      async findOut(sentAt: number): Promise<void> {
        this.setPosting(true, sentAt);
        try {
          const record = await askServer(() => findSentPost(buildPostBody(this), sentAt));
          if (record) this.onPost(ActivityModel.create(record), false);
        } catch (failure) {
          serviceLocator.log.exception('[ComposeStore] looking for the post', failure);
        } finally {
          this.setPosting(false);
        }
      },

      /** The post is published: the member goes on elsewhere. */
      onPost(post: ActivityModel, wasEdit: boolean): void {
        const { createMode, onSaveCallback, time_created } = this;
        const { navigation, route } = props;
        // Before its screen closes, which would ask what is to become of the post.
        this.clear(false);
        try {
          onSaveCallback?.(post);
        } catch (failure) {
          serviceLocator.log.exception('[ComposeStore] onSave', failure);
        }
        if (createMode === 'boost') {
          const params = { entity: post, boostType: 'post' };
          navigation?.dispatch(StackActions.replace('BoostScreenV2', params));
        } else if (navigation?.isFocused()) {
          navigation.popToTop();
        } else if (navigation && route) {
          // What a link has opened above it meanwhile stays.
          removeRoute(navigation, route.key);
        }
        ActivityModel.events.emit(wasEdit || time_created ? 'edited' : 'newPost', post);
      },

      /** Leaves nothing of the post. What was uploaded for a published one belongs to it. */
      clear(deleteUploads = true): void {
        if (this.attachments.hasAttachment) this.attachments.clear(deleteUploads);
        this.embed.clearRichEmbedAction();
        this.text = '';
        this.title = '';
        this.extra = null;
        this.stopPicking();
        this.setPosting(false);
        this.entity = undefined;
        this.isRevelm = false;
        this.isEdit = false;
        this.nsfw = [];
        this.setAudience({ type: 'public' });
        this.tags = [];
        this.createMode = 'post';
      },
    },
    {
      entity: observableRef,
      audience: observableRef,
      group: observableRef,
      attachments: false,
      embed: false,
      selection: observableRef,
      nsfw: observableRef,
      tags: observableRef,
      wire_threshold: observableRef,
      extra: observableRef,
      picking: observableRef,
      supervelmRequest: observableRef,
      supervelmObject: observableRef,
      onSaveCallback: observableRef,
    },
  );
}

function noteNewPost(makesOffer: boolean): void {
  const { i18n, resolve } = serviceLocator;
  resolve('storeRating').track('createPost', true);
  if (makesOffer) showNotification(i18n.t('supervelm.requestSubmitted'), 'success');
}

function describeFailure(failure: unknown): string {
  const { i18n } = serviceLocator;
  if (failure instanceof PaymentError) return failure.message;
  return getErrorMessage(failure) || `${i18n.t('errorMessage')}\n${i18n.t('pleaseTryAgain')}`;
}
