import type { ApiService } from '@/network/rest/ApiService';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { saveToGallery } from '@/platform/mediaLibrary';

/** Saves pictures of the network on the device. */
export class DownloadService {
  constructor(private readonly api: Pick<ApiService, 'mediaSource'>) {}

  /** Fails if the picture is not there in the end: who asks for it tells the member. */
  async downloadToGallery(url: string, post?: ActivityModel, name = 'untitled'): Promise<void> {
    const { uri, headers } = this.api.mediaSource(url);
    await saveToGallery(uri, `${post?.guid || name}.${this.isGif(post) ? 'gif' : 'jpg'}`, headers);
  }

  isGif(post?: ActivityModel): boolean {
    return post?.isGif() ?? false;
  }
}
