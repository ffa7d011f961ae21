import { makeAutoObservable, observableRef } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { LinkPreview, RichEmbedService } from '@/models/services/RichEmbedService';

import { findLink } from './findLink';

const PAUSE = 750;

/** The preview of the first link in a text, fetched once the member pauses. */
export class RichEmbedStore {
  /** A preview is there or on its way. */
  hasRichEmbed = false;
  meta?: LinkPreview = undefined;
  /** The address that was asked for last. */
  richEmbedUrl = '';

  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly service: Pick<RichEmbedService, 'getMeta'>) {
    makeAutoObservable<this, 'service' | 'timer'>(this, {
      service: false,
      timer: false,
      richEmbedUrl: false,
      meta: observableRef,
    });
  }

  /** To be called whenever the text has changed. */
  richEmbedCheck(text: string): void {
    clearTimeout(this.timer);
    const link = findLink(text);
    if (!link) {
      // A card that is there stays until it is removed.
      if (!this.meta) this.clearRichEmbed();
      return;
    }
    const url = /^https?:\/\//.test(link) ? link : `https://${link}`;
    if (this.hasRichEmbed && url.toLowerCase() === this.richEmbedUrl.toLowerCase()) return;
    this.timer = setTimeout(() => void this.setRichEmbed(url), PAUSE);
  }

  async setRichEmbed(url: string): Promise<void> {
    this.hasRichEmbed = true;
    this.richEmbedUrl = url;
    this.meta = undefined;
    let meta: LinkPreview | undefined;
    try {
      meta = await this.service.getMeta(url);
    } catch (failure) {
      serviceLocator.log.exception('[RichEmbedStore]', failure);
    }
    // Removed, or replaced by another, in the meantime.
    if (!this.hasRichEmbed || this.richEmbedUrl !== url) return;
    if (meta) this.setMeta(meta);
    else this.clearRichEmbed();
  }

  /** Holds a preview that is already known, such as that of a post that is edited. */
  setMeta(meta: LinkPreview | undefined): void {
    this.meta = meta;
    this.hasRichEmbed = Boolean(meta);
  }

  clearRichEmbed(): void {
    this.setMeta(undefined);
    this.richEmbedUrl = '';
  }

  /** Gives up a link too that was typed a moment ago. */
  clearRichEmbedAction(): void {
    clearTimeout(this.timer);
    this.clearRichEmbed();
  }
}
