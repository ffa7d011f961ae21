/** A picture or video on the device that the member took, chose or pasted. */
export interface MediaObject {
  uri: string;
  /** "image/jpeg", "video/mp4" and the like, or only "image" or "video". */
  type: string;
  path?: string;
  filename?: string;
  /** What the pickers call the same. */
  fileName?: string | null;
  width?: number;
  height?: number;
  /** Of a video, in milliseconds. */
  duration?: number | null;
  /** By which the gallery of the device knows it. */
  assetId?: string | null;
  /** The file itself, in browsers. */
  file?: Blob;
}

export function isVideo({ type }: Pick<MediaObject, 'type'>): boolean {
  return type.startsWith('video');
}
