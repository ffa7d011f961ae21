/*
 * Keeps what a member writes under a post or a comment and carries it to the server. Text,
 * selection and media live in a draft that is looked up by place, so the getters follow whichever
 * level or edited comment is current. The input handlers fill that draft; `post` turns it into a
 * body and either publishes it or hands it to `updateComment`. An answer may be lost after the
 * server has acted, so writes go through `deliver` with a second function that looks for the
 * result. Methods that wait for the network take the draft into a local first, because the member
 * may move on meanwhile.
 */
import { encode } from 'html-entities';
import { action, makeObservable, observable, observableRef } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { decodeText } from '@/foundation/text/decodeText';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AnalyticsContext } from '@/frame/analytics/AnalyticsService';
import type { AttachmentStore } from '@/media/attachments/AttachmentStore';
import type { RichEmbedStore } from '@/media/linkPreview/RichEmbedStore';
import type { MediaObject } from '@/media/services/MediaObject';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { ofField } from '@/models/entities/changeables';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { change, updateAll } from '@/models/entities/viewerChanges';
import { deliver } from '@/network/changes/deliver';
import { isUnanswered } from '@/network/changes/isUnanswered';
import { mayAnswerLater } from '@/network/changes/mayAnswerLater';
import { useSetCommentPinnedStateMutation } from '@/network/graphql/generated';

import type { TextSelection } from '../autocomplete/typedTag';
import type { CommentDraft } from './CommentDraft';
import { dropDraft, getDraft } from './commentDrafts';
import { CommentListing, isOlder, MOST_READ_ANEW } from './CommentListing';
import { CommentModel } from './CommentModel';
import {
  deleteComment,
  fetchComments,
  getComment,
  postComment,
  updateComment,
  type CommentBody,
  type CommentRecord,
} from './commentsApi';

/** For everybody, by the owner of the post. */
const pinned = ofField<CommentModel>('pinned', ({ guid: commentGuid }, isPinned) =>
  useSetCommentPinnedStateMutation.fetcher({ commentGuid, pinned: isPinned })(),
);

/** One level of a thread, and what the member writes there. */
export class CommentsStore extends CommentListing {
  showInput = false;
  /** The published comment that is being written anew. */
  edit?: CommentModel = undefined;
  /** What the member chooses is yet to come, some of it from the cloud. */
  private isPicking = false;

  constructor(
    entity: ActivityModel,
    readonly analyticContexts: AnalyticsContext[] = [],
  ) {
    super(entity);
    makeObservable(this, {
      showInput: observable,
      edit: observableRef,
      setShowInput: action,
      pushComment: action,
    });
  }

  getAnalyticContexts(): AnalyticsContext[] {
    return this.analyticContexts;
  }

  get text(): string {
    return this.draft.text;
  }

  get selection(): TextSelection {
    return this.draft.selection;
  }

  get saving(): boolean {
    return this.draft.saving;
  }

  get attachment(): AttachmentStore {
    return this.draft.attachment;
  }

  get embed(): RichEmbedStore {
    return this.draft.embed;
  }

  /** Whether what is being written is marked as explicit. */
  get mature(): 0 | 1 {
    // An edited comment carries its own mark, which `toggleMature` changes on the comment at once;
    // the mark of a new one waits in the draft until it is posted.
    return (this.edit ?? this.draft).mature ? 1 : 0;
  }

  setText(text: string, mature?: 0 | 1): void {
    this.draft.setText(text);
    // The test is against undefined, so 0 takes the mark away while a missing argument leaves it
    // as it is.
    if (mature !== undefined) this.draft.setMature(mature);
  }

  setSelection(selection: TextSelection): void {
    this.draft.setSelection(selection);
  }

  override async loadComments(earlier?: boolean): Promise<void> {
    await super.loadComments(earlier);
    // Read after the page has come, so this is the draft of the place that is current by then.
    // Without `sentAfter` no comment matches and the draft stays. If `sentAfter` holds A and B, an
    // own comment with the same words clears the draft only when it is newer than both.
    const { draft, edit } = this;
    const { sentAfter } = draft;
    const isOut = (comment: CommentModel) =>
      comment.isOwner() &&
      toWords(decodeText(comment.description)) === toWords(draft.text) &&
      sentAfter?.every((earlier) => isOlder(earlier, comment));
    // What has arrived after all is not there to be sent again.
    if (!edit && this.held.some(isOut)) draft.clear();
  }

  toggleMature(): void {
    if (this.edit) void this.commentToggleExplicit(this.edit.guid);
    else this.draft.setMature(this.draft.mature ? 0 : 1);
  }

  /**
   * Opens or closes the input. What was typed stays: for the listing, and for each comment that is
   * being edited.
   *
   * @param prefill a mention to begin the text with
   */
  setShowInput(show: boolean, edit?: CommentModel, prefill?: string): void {
    // Only opening is refused; closing works on a post that takes no comments too.
    if (show && !this.entity.allow_comments) return;
    this.showInput = show;
    // Has to run before `edit` is replaced, since `place` and `draft` still point to the comment
    // being left. Its draft goes only if it equals the comment; changed text is kept for the next
    // time.
    if (this.edit && this.edit !== edit && this.draft.equals(this.edit)) dropDraft(this.place);
    // From here on `draft` is the one of the new place, which the lines below fill.
    this.edit = edit;
    if (edit) this.draft.fillFrom(edit);
    else if (prefill) this.draft.prefill(prefill);
    else this.draft.dropPrefill();
    // Writing goes on at the end of what is there.
    const { length } = this.text;
    this.setSelection({ start: length, end: length });
  }

  async post(): Promise<void> {
    const { draft, edit, entity, parent } = this;
    const { i18n, log, permissions } = serviceLocator;
    if (draft.saving || (!edit && !permissions.canComment(true))) return;
    if (this.isPicking || draft.attachment.isPending) {
      showNotification(i18n.t('uploading'), 'info', 3000);
      return;
    }
    const body = draft.toBody();
    // Either words or an attachment are enough to send.
    if (!body.comment && !body.attachment_guid) {
      showNotification(i18n.t('messenger.typeYourMessage'), 'info', 3000);
      return;
    }
    if (edit) {
      await this.updateComment(body);
      return;
    }
    const { sentAfter } = draft;
    // The comments that a newly sent one must be newer than. A second attempt keeps the list of
    // the first, so that a comment which arrived late from that attempt still counts as sent.
    const before = sentAfter ?? this.held;
    const repliesBefore = parent?.replies_count;
    const newBody = {
      ...body,
      mature: draft.mature,
      parent_path: this.getParentPath(),
      ...entity.getClientMetadata(),
    };
    const findSent = () => this.findSent(body, before);
    let wasOut = false;
    let record: CommentRecord | undefined;
    draft.setSaving(true);
    try {
      record = await deliver(async () => {
        // After an attempt with an open outcome the server is asked first, so a comment that did
        // arrive is taken over and not published twice.
        const earlier = sentAfter && (await findSent());
        wasOut = earlier !== undefined;
        return earlier ?? postComment(this.guid, newBody);
      }, findSent);
    } catch (failure) {
      if (isHandled(failure)) return;
      if (mayAnswerLater(failure)) {
        // A server that breaks down may do so after it has published the comment.
        if (!isUnanswered(failure)) record = await findSent().catch(() => undefined);
        // It may still arrive.
        draft.sentAfter = before;
      }
      // A record found by the search is treated like a normal success from here on. Without one
      // the draft is not cleared, so the member can send it again.
      if (!record) {
        log.exception('[CommentsStore] post', failure);
        showNotification(getErrorMessage(failure) || 'Error sending comment');
        return;
      }
    } finally {
      // Runs after the early returns above as well, so the draft does not stay locked.
      draft.setSaving(false);
    }
    draft.clear();
    // What came in live, or with a page, may have been faster.
    const isCounted =
      wasOut || (parent ? parent.replies_count !== repliesBefore : this.find(record._guid));
    // Must come after `isCounted` is worked out: once the record is inserted, `find` would come
    // upon it and the comment would seem to be counted already.
    this.pushComment(record);
    // The input closes only if the member is still at the place the comment was sent from.
    if (this.draft === draft) this.setShowInput(false);
    // If the parent had 4 replies before sending and has 5 now, something else has counted
    // already, and adding one would count twice. If it still has 4, the parent and the total are
    // raised here.
    if (isCounted) {
      void this.readTotal();
    } else {
      parent?.increaseReply();
      this.countTotal(1);
    }
    serviceLocator.resolve('storeRating').track('comment', true);
    serviceLocator.resolve('analytics').trackClick('comment', this.analyticContexts);
  }

  async updateComment(body: CommentBody): Promise<void> {
    // `place` is kept because closing the input resets `edit`; looked up later, it would name the
    // draft of the listing instead of the comment's.
    const { draft, edit, place } = this;
    if (!edit) return;
    const hadMedia = Boolean(edit.attachment_guid);
    // Without a new attachment the field is sent only if the comment had media before; otherwise
    // it is left out of the request.
    const attachment_guid = body.attachment_guid ?? (hadMedia ? '' : undefined);
    const newBody = { ...body, ...(attachment_guid !== undefined && { attachment_guid }) };
    draft.setSaving(true);
    try {
      await deliver(
        () => updateComment(edit.guid, newBody),
        async () => {
          // The change counts as made once the stored comment has the same words and the same
          // attachment.
          const record = await this.fetchComment(edit);
          return record && isSaying(record, newBody) ? record : undefined;
        },
      );
    } catch (failure) {
      if (isHandled(failure)) return;
      serviceLocator.log.exception('[CommentsStore] updateComment', failure);
      showNotification('Oops there was an error updating the comment\nPlease try again.');
      return;
    } finally {
      draft.setSaving(false);
    }
    // Descriptions are held encoded, which is why comparisons in this class decode them first.
    updateAll(edit, { description: encode(body.comment) });
    if (this.edit === edit) this.setShowInput(false);
    dropDraft(place);
    // `edit` was given only a new description above, so its former attachment can still be
    // compared here.
    if (body.url || (attachment_guid ?? '') !== edit.attachment_guid) {
      await this.readBack(edit, attachment_guid ?? '');
    }
  }

  /**
   * A failure reaches the caller, and the comment then stays in the listing; the leaving mark is
   * taken off either way.
   */
  async delete(guid: string): Promise<void> {
    const comment = this.findByGuid(guid);
    if (!comment) return;
    comment.is_leaving = true;
    try {
      // If the answer is lost, a comment that can no longer be read counts as deleted.
      await deliver(
        () => deleteComment(comment.guid),
        async () => ((await this.fetchComment(comment)) ? undefined : true),
      );
    } finally {
      comment.is_leaving = false;
    }
    serviceLocator.resolve('commentsStorage').forget(comment.guid);
    this.drop(comment._guid);
  }

  /**
   * A failed toggle does not reject, so `toggleMature` can leave the promise unawaited. An unknown
   * guid does nothing.
   */
  async commentToggleExplicit(guid: string): Promise<void> {
    // The comment has logged the failure and taken the mark back.
    await this.findByGuid(guid)
      ?.toggleExplicit()
      .catch(() => {});
  }

  async setPinned(guid: string, isPinned: boolean): Promise<void> {
    const comment = this.findByGuid(guid);
    if (!comment) return;
    try {
      await change(comment, pinned, isPinned);
    } catch (failure) {
      serviceLocator.log.exception('Error setting comment pinned state', failure);
    }
  }

  pushComment(record: CommentRecord): void {
    this.insert(CommentModel.create(record));
  }

  async onAttachedMedia(media: MediaObject): Promise<void> {
    try {
      await this.attach(media);
    } catch (failure) {
      serviceLocator.log.exception('[CommentsStore] onAttachedMedia', failure);
      // If the text found equals the failure's own message, nothing more is shown; a translated
      // text or the fallback differs and is shown.
      const message = getErrorMessage(failure) || 'Oops caught upload error.';
      // The attachment has shown the words of the failure itself.
      if (message !== (failure as Error).message) showNotification(message);
    }
  }

  /** @param onPicked runs once the camera has closed */
  async photo(onPicked?: () => void): Promise<void> {
    try {
      const picture = await serviceLocator.resolve('attachment').photo();
      onPicked?.();
      // `onAttachedMedia` deals with its own failures, so the catch below is left with those of
      // the camera and of `onPicked`.
      if (picture) await this.onAttachedMedia(picture);
    } catch (failure) {
      if (isHandled(failure)) return;
      serviceLocator.log.exception('[CommentsStore] photo', failure);
      if (failure instanceof Error) showNotification(failure.message);
    }
  }

  /** @param onPicked runs once the library has closed */
  async gallery(onPicked?: () => void): Promise<void> {
    const kind = serviceLocator.permissions.shouldHideUploadVideo() ? 'Images' : 'All';
    try {
      this.isPicking = true;
      const picked = await serviceLocator.resolve('attachment').gallery(kind, false);
      this.isPicking = false;
      onPicked?.();
      const media = Array.isArray(picked) ? picked[0] : picked;
      // `attach` tells a video by the start of `type`, so the mime type, such as video/mp4, is put
      // there.
      if (media) await this.attach({ ...media, type: media.mime });
    } catch (failure) {
      serviceLocator.log.exception('[CommentsStore] gallery', failure);
    }
  }

  private async attach(media: MediaObject): Promise<void> {
    // Held across the upload, so the result is judged on the store it began with. The uri is
    // compared afterwards because other media may have been chosen there in the meantime, which
    // must not be removed.
    const { attachment } = this;
    const { i18n, permissions } = serviceLocator;
    if (media.type.startsWith('video') && !permissions.canUploadVideo(true)) {
      showNotification(i18n.t('composer.create.mediaVideoError'));
      return;
    }
    const guid = await attachment.attachMedia(media);
    // The server had no use for it. What stays in its place could never be sent.
    if (!guid && attachment.isPending && attachment.uri === media.uri) attachment.delete();
  }

  /** The member's comment, if the server has taken it and only the answer was lost. */
  private async findSent(body: CommentBody, before: readonly CommentModel[]) {
    const { comments = [] } = await fetchComments({ ...this.query, limit: MOST_READ_ANEW });
    // Words alone would also match an older comment that says the same, hence the test of age
    // against each one in `before`. With an empty list, words, attachment and owner decide.
    return comments.findLast(
      (record) =>
        record.owner_guid === serviceLocator.session.guid &&
        isSaying(record, body) &&
        before.every((comment) => isOlder(comment, record)),
    );
  }

  /**
   * `delete` takes null to mean that the comment is gone.
   */
  private fetchComment({ _guid }: CommentModel): Promise<CommentRecord | null> {
    return getComment(this.guid, _guid, this.getParentPath());
  }

  private get draft(): CommentDraft {
    return getDraft(this.place);
  }

  /** Where the draft waits. */
  private get place(): string {
    // With guid 10 and parent path p the key is 10:p; while comment 77 is edited it is 77. Each
    // level and each edited comment thus keeps its own text.
    return this.edit ? this.edit.guid : `${this.guid}:${this.getParentPath()}`;
  }

  /** The media or the link of an edited comment may be another: only the server knows how it looks. */
  private async readBack(comment: CommentModel, attachment_guid: string): Promise<void> {
    const record = await this.fetchComment(comment).catch(() => null);
    // The attachment is spread last, so the value just sent wins over the one in the record. If
    // the reading fails, the other fields stay as they are, apart from `custom_type`.
    comment.update({ ...(record ?? { custom_type: '' }), attachment_guid });
  }
}

/** The server may store other spaces than were typed. */
const toWords = (text = '') => text.split(/\s+/).filter(Boolean).join(' ');

/**
 * Spaces are evened out on both sides, so two spaces between words equal one, and a missing
 * attachment equals an empty one. The explicit mark is not compared.
 */
function isSaying(record: CommentRecord, { comment, attachment_guid }: CommentBody): boolean {
  const { description = '', attachment_guid: mediaGuid } = record as Partial<CommentModel>;
  return (
    toWords(decodeText(description)) === toWords(comment) &&
    (mediaGuid || '') === (attachment_guid || '')
  );
}
