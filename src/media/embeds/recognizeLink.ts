import { networkHosts } from '../../../build.config';

export type RecognizedLink =
  | { kind: 'stream'; playbackId: string }
  | { kind: 'youtube'; videoId: string }
  | { kind: 'vimeo'; videoId: string; hash: string };

const YOUTUBE =
  /^(?:https?:\/\/)?(?:www\.)?(?:youtu\.be\/|youtube\.com\/(?:embed\/|v\/|watch\?v=|watch\?\S+&v=))([\w-]{11})\S*$/i;
const VIMEO = /^(?:https?:\/\/)?(?:www\.)?vimeo\.com\/(\d+)(?:\/([\da-f]+))?(?:\?.*)?$/i;

/** Finds out whether the app can play what a link leads to. */
export function recognizeLink(url: string): RecognizedLink | undefined {
  for (const player of networkHosts.streamPlayers) {
    const prefix = `${player}?v=`;
    if (url.startsWith(prefix)) return { kind: 'stream', playbackId: url.slice(prefix.length) };
  }
  const [, youtubeId] = YOUTUBE.exec(url) ?? [];
  if (youtubeId) return { kind: 'youtube', videoId: youtubeId };
  const [, vimeoId, hash = ''] = VIMEO.exec(url) ?? [];
  return vimeoId ? { kind: 'vimeo', videoId: vimeoId, hash } : undefined;
}
