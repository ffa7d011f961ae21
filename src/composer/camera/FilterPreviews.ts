import { minBy } from 'es-toolkit/array/minBy';
import { makeAutoObservable, observableRef, runInAction, when } from 'mobx';
import { Dimensions, PixelRatio } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { MediaObject } from '@/media/services/MediaObject';
import { ImageManipulatorService, type WrittenPicture } from '@/platform/ImageManipulatorService';
import { discardFile } from '@/platform/localFile';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { IMAGE_FILTERS } from './IMAGE_FILTERS';
import { openPhoto } from './openPhoto';

/** In pixels. Larger ones would not be seen sharper. */
const LARGEST_PAGE = 1440;
const THUMB_WIDTH = 320;

/**
 * A photo with each filter, small for the strip and as large as the screen for the pages. They are drawn
 * once, so that nothing but pictures moves while the member swipes.
 */
export class FilterPreviews {
  private readonly thumbs = new Map<number, string>();
  private readonly pages = new Map<number, string>();
  private readonly files: string[] = [];
  private present = 0;
  private isGone = false;

  constructor(private readonly media: MediaObject) {
    makeAutoObservable<this, 'files' | 'media'>(this, { files: false, media: observableRef });
    // The photo itself comes first.
    runAfterInteractions(() => void this.draw());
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

  /** The member is at this filter now: what is near it is drawn first. */
  moveTo(index: number): void {
    this.present = index;
  }

  discard(): void {
    this.isGone = true;
    this.files.forEach((uri) => void discardFile(uri));
  }

  private async draw(): Promise<void> {
    try {
      const page = await this.shrink(this.media.uri, getPageWidth(this.media));
      const thumb = await this.shrink(page.uri, THUMB_WIDTH);
      runInAction(() => this.thumbs.set(0, thumb.uri));
      await this.drawAll(thumb, this.thumbs);
      // Few members look at all of them.
      await this.drawAll(page, this.pages, 1);
    } catch (failure) {
      // A file that is gone with them is no fault.
      if (!this.isGone) serviceLocator.log.exception('[FilterPreviews]', failure);
    }
  }

  private async shrink(uri: string, width: number): Promise<WrittenPicture> {
    return this.keep(await ImageManipulatorService.resize(uri, width));
  }

  /**
   * The nearest filters come first.
   *
   * @param reach those that are farther away wait until the member comes nearer
   */
  private async drawAll(
    picture: WrittenPicture,
    drawn: Map<number, string>,
    reach = Infinity,
  ): Promise<void> {
    if (this.isGone) return;
    const photo = await openPhoto(picture);
    try {
      while (this.findNearest(drawn) !== undefined) {
        await when(() => this.isGone || this.findNearest(drawn, reach) !== undefined);
        if (this.isGone) return;
        const index = this.findNearest(drawn, reach)!;
        const { uri } = this.keep(await photo.write(IMAGE_FILTERS[index]!.look!));
        runInAction(() => drawn.set(index, uri));
      }
    } finally {
      photo.release();
    }
  }

  /** Of those that are not drawn yet. */
  private findNearest(drawn: Map<number, string>, reach = Infinity): number | undefined {
    const getDistance = (index: number) => Math.abs(index - this.present);
    const missing = [...IMAGE_FILTERS.keys()].filter(
      (index) => IMAGE_FILTERS[index]!.look && !drawn.has(index) && getDistance(index) <= reach,
    );
    return minBy(missing, getDistance);
  }

  private keep(written: WrittenPicture): WrittenPicture {
    if (this.isGone) void discardFile(written.uri);
    else this.files.push(written.uri);
    return written;
  }
}

/** In pixels: as wide as the photo is seen, or as it is. */
function getPageWidth({ width = LARGEST_PAGE, height = width }: MediaObject): number {
  const screen = Dimensions.get('window');
  const seen = width > height ? 0 : (screen.height * width) / height;
  const pixels = PixelRatio.getPixelSizeForLayoutSize(Math.max(screen.width, seen));
  return Math.min(pixels, width, LARGEST_PAGE);
}
