import { randomUUID } from 'node:crypto';
import { createWriteStream, mkdtempSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';

import type { Guid, Media } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

export interface MediaFile {
  /** A name in sandbox/media/files, the path of an upload, or the bytes themselves. */
  content: string | Uint8Array;
  mime: string;
}

const files = join(__dirname, '..', 'media', 'files');

export class MediaLibrary extends Table<Media> {
  /** Of the uploads. */
  private folder?: string;

  constructor(private readonly state: SandboxState) {
    super('Media');
  }

  /** Writes an upload to a file, since a large one would fill the memory. If it breaks off, none is left. */
  async receive(upload: Readable): Promise<string> {
    this.folder ??= mkdtempSync(join(tmpdir(), 'sandbox-'));
    const file = join(this.folder, randomUUID());
    try {
      await pipeline(upload, createWriteStream(file));
      return file;
    } catch {
      await rm(file, { force: true });
      throw new Refusal(400, 'The file has not arrived');
    }
  }

  upload(
    owner: Guid,
    file: { content: string; mime: string; width?: number; height?: number; seconds?: number },
  ): Media {
    const kind = file.mime.split('/')[0];
    if (kind !== 'image' && kind !== 'video' && kind !== 'audio') {
      throw new Refusal(400, 'This type of file is not supported');
    }
    return this.add({
      guid: this.state.newGuid(),
      owner_guid: owner,
      kind,
      content: file.content,
      mime: file.mime,
      poster: null,
      veil: '',
      width: file.width ?? 0,
      height: file.height ?? 0,
      blurhash: '',
      seconds: file.seconds ?? 0,
      time_created: this.state.now(),
    });
  }

  getOwn(viewer: Guid, guid: Guid): Media {
    const media = this.get(guid);
    if (media.owner_guid !== viewer) throw new Refusal(403, 'This is not your file');
    return media;
  }

  delete(viewer: Guid, guid: Guid): void {
    const { content } = this.getOwn(viewer, guid);
    this.rows.delete(guid);
    void this.discard(content);
  }

  /** Deletes the file of an upload. Those in sandbox/media/files stay. */
  async discard(content: MediaFile['content']): Promise<void> {
    if (this.isUpload(content)) await rm(content, { force: true });
  }

  async close(): Promise<void> {
    if (this.folder) await rm(this.folder, { recursive: true, force: true });
  }

  /**
   * The picture that stands for a media item, or for a post's first one. Pictures are asked for
   * without a sign-in, so those of paid posts stay veiled unless the address says otherwise.
   */
  still(guid: Guid, unlocked = false): MediaFile | undefined {
    const media = this.find(this.state.posts.find(guid)?.attachment_guids[0] ?? guid);
    if (!media) return undefined;
    if (!unlocked && this.state.posts.isPaid(media.guid)) {
      return media.veil
        ? { content: Buffer.from(media.veil, 'base64'), mime: 'image/webp' }
        : undefined;
    }
    if (media.kind === 'image') return media;
    return media.poster ? { content: media.poster, mime: mimeOf(media.poster) } : undefined;
  }

  face(guid: Guid): MediaFile | undefined {
    const owner = this.state.members.find(guid) ?? this.state.groups.find(guid);
    return owner?.avatar_guid ? this.find(owner.avatar_guid) : undefined;
  }

  banner(guid: Guid): MediaFile | undefined {
    const owner = this.state.members.find(guid) ?? this.state.groups.find(guid);
    return owner?.banner_guid ? this.find(owner.banner_guid) : undefined;
  }

  /** Where a file lies. Refuses names that lead elsewhere. */
  pathOf(name: string): string {
    if (this.isUpload(name)) return name;
    if (!/^[\w-]+\.\w+$/.test(name)) throw new Refusal(404, 'Media not found');
    return join(files, name);
  }

  private isUpload(content: MediaFile['content']): content is string {
    return typeof content === 'string' && dirname(content) === this.folder;
  }
}

const mimes: Record<string, string> = {
  jpg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  gif: 'image/gif',
  mp4: 'video/mp4',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
};

export function mimeOf(name: string): string {
  return mimes[name.split('.').pop() ?? ''] ?? 'application/octet-stream';
}
