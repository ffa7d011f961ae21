import type { ActivityModel } from '@/models/entities/ActivityModel';
import { saveToGallery } from '@/platform/mediaLibrary';

/** Saves pictures of the network on the device. */
export class DownloadService {
  /** Fails if the picture is not there in the end: who asks for it tells the member. */
  async downloadToGallery(url: string, post?: ActivityModel, name = 'untitled'): Promise<void> {
    await saveToGallery(url, `${post?.guid || name}.${this.isGif(post) ? 'gif' : 'jpg'}`);
  }

  isGif(post?: ActivityModel): boolean {
    return post?.isGif() ?? false;
  }
}
