import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';

export interface VideoRecord {
  /** "completed" once the video is ready; missing for old ones. */
  entity?: { transcoding_status?: string };
  /** The same video in several forms. */
  sources?: { type: string; src: string }[];
}

/** Brings pictures and videos to the server, and tells where they are. */
export class AttachmentService {
  constructor(private readonly api: ApiService) {}

  /** By the guid of the video or of its post. */
  getVideo(guid: string): Promise<VideoRecord> {
    return this.api.get(path`api/v2/media/video/${guid}`);
  }
}
