import { makeAutoObservable, observableRef, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { MediaObject } from '@/media/services/MediaObject';
import { ImageManipulatorService, type WrittenPicture } from '@/platform/ImageManipulatorService';
import { discardFile } from '@/platform/localFile';

import { IMAGE_FILTERS } from './IMAGE_FILTERS';
import { openPhoto } from './openPhoto';

/** In pixels. Larger ones would not be seen sharper. */
const PAGE_WIDTH = 1440;
const THUMB_WIDTH = 320;

/**
 * A photo with each filter, small for the strip and as large as the screen for the pages. They are drawn
 * once, so that nothing but pictures moves while the member swipes.
 */
export class FilterPreviews {
  private readonly thumbs = new Map<number, string>();
  private readonly pages = new Map<number, string>();
  private readonly files: string[] = [];
  private isGone = false;

  constructor(private readonly media: MediaObject) {
    makeAutoObservable<this, 'files' | 'isGone' | 'media'>(this, {
      files: false,
      isGone: false,
      media: observableRef,
    });
    void this.draw();
  }

  /** Without the filter until it is drawn. */
  getThumb(index: number): string | undefined {
    return this.thumbs.get(index) ?? this.thumbs.get(0);
  }

  /** The small one until the other is there. */
  getPage(index: number): string {
    const drawn = index > 0 && (this.pages.get(index) ?? this.thumbs.get(index));
    return drawn || this.media.uri;
  }

  discard(): void {
    this.isGone = true;
    this.files.forEach((uri) => void discardFile(uri));
  }

  private async draw(): Promise<void> {
    const { uri, width = PAGE_WIDTH } = this.media;
    try {
      const page = await this.shrink(uri, Math.min(PAGE_WIDTH, width));
      const thumb = await this.shrink(page.uri, THUMB_WIDTH);
      runInAction(() => this.thumbs.set(0, thumb.uri));
      await this.drawAll(thumb, this.thumbs);
      await this.drawAll(page, this.pages);
    } catch (failure) {
      // A file that is gone with them is no fault.
      if (!this.isGone) serviceLocator.log.exception('[FilterPreviews]', failure);
    }
  }

  private async shrink(uri: string, width: number): Promise<WrittenPicture> {
    return this.keep(await ImageManipulatorService.resize(uri, width));
  }

  private async drawAll(picture: WrittenPicture, drawn: Map<number, string>): Promise<void> {
    if (this.isGone) return;
    const photo = await openPhoto(picture);
    try {
      for (const [index, { look }] of IMAGE_FILTERS.entries()) {
        if (this.isGone) return;
        if (!look) continue;
        const { uri } = this.keep(await photo.write(look));
        runInAction(() => drawn.set(index, uri));
      }
    } finally {
      photo.release();
    }
  }

  private keep(written: WrittenPicture): WrittenPicture {
    if (this.isGone) void discardFile(written.uri);
    else this.files.push(written.uri);
    return written;
  }
}
