import { makeAutoObservable } from 'mobx';

import { CHAR_LIMIT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import { AttachmentStore } from '@/media/attachments/AttachmentStore';
import { RichEmbedStore } from '@/media/linkPreview/RichEmbedStore';
import type { TextSelection } from '../autocomplete/typedTag';
import type { CommentModel } from './CommentModel';
import type { CommentBody } from './commentsApi';

/** A comment that is being written, or written anew. */
export class CommentDraft {
  selection: TextSelection = { start: 0, end: 0 };
  mature: 0 | 1 = 0;
  /** On its way to the server. */
  saving = false;
  /**
   * Nobody knows whether the comment has arrived: what was there before it was sent. Nothing of that is known after the
   * app has ended.
   */
  sentAfter?: readonly CommentModel[];
  readonly attachment = new AttachmentStore();
  readonly embed = new RichEmbedStore(serviceLocator.resolve('richEmbed'));
  /** What the app has written into the field, not the member. */
  private prefilled = '';

  /** @param onWritten takes what the member has written so far; nothing once it is out */
  constructor(
    public text = '',
    private readonly onWritten: (text: string) => void = () => {},
  ) {
    this.sentAfter = text ? [] : undefined;
    makeAutoObservable<this, 'onWritten'>(this, {
      sentAfter: false,
      embed: false,
      attachment: false,
      onWritten: false,
    });
    if (text) this.embed.richEmbedCheck(text);
  }

  setText(text: string): void {
    this.text = text;
    this.sentAfter = undefined;
    this.embed.richEmbedCheck(text);
    this.onWritten(text === this.prefilled ? '' : text);
  }

  setSelection(selection: TextSelection): void {
    this.selection = selection;
  }

  setMature(mature: 0 | 1): void {
    this.mature = mature;
  }

  setSaving(saving: boolean): void {
    this.saving = saving;
  }

  /** Begins the text with a mention, and keeps what the member has typed. */
  prefill(mention: string): void {
    this.dropPrefill();
    if (this.text.startsWith(mention) || mention.length + this.text.length > CHAR_LIMIT) return;
    if (!this.text) this.prefilled = mention;
    this.setText(mention + this.text);
  }

  /** A mention that nobody has written anything to is no draft. */
  dropPrefill(): void {
    if (this.prefilled && this.text === this.prefilled) this.setText('');
    this.prefilled = '';
  }

  /** Begins with a published comment, unless the member has been writing it anew before. */
  fillFrom(comment: CommentModel): void {
    this.text ||= textOf(comment);
    const type = mediaTypeOf(comment);
    if (type && !this.attachment.hasAttachment) {
      this.attachment.setMedia(type, comment.attachment_guid, comment.getThumbSource('large').uri);
    }
  }

  /** Whether it says what the published comment says. */
  equals(comment: CommentModel): boolean {
    const mediaGuid = mediaTypeOf(comment) ? comment.attachment_guid : '';
    const { isPending, guid } = this.attachment;
    return this.text === textOf(comment) && !isPending && guid === mediaGuid;
  }

  clear(): void {
    this.text = '';
    this.sentAfter = undefined;
    this.onWritten('');
    this.mature = 0;
    this.prefilled = '';
    this.selection = { start: 0, end: 0 };
    this.embed.clearRichEmbedAction();
    // The media belongs to the comment now.
    this.attachment.delete(false);
  }

  toBody(): CommentBody {
    const { attachment, embed, text } = this;
    return {
      comment: text.trim(),
      ...(attachment.hasAttachment ? { attachment_guid: attachment.guid } : embed.meta),
    };
  }
}

function textOf({ description }: CommentModel): string {
  return decodeText(description ?? '');
}

function mediaTypeOf({ custom_type }: CommentModel): 'image' | 'video' | undefined {
  if (custom_type === 'video') return 'video';
  return custom_type === 'image' || custom_type === 'batch' ? 'image' : undefined;
}
