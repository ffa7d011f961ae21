import { networkHosts } from '../../../build.config';

export type RecognizedLink =
  | { kind: 'stream'; playbackId: string }
  | { kind: 'youtube'; videoId: string }
  | { kind: 'vimeo'; videoId: string; hash: string };

/** Links come with and without the slash that ends the address of a host. */
const STREAM_PREFIXES = networkHosts.streamPlayers.flatMap((player) => [
  `${player}?v=`,
  `${player.slice(0, -1)}?v=`,
]);

const YOUTUBE =
  /^(?:https?:\/\/)?(?:www\.)?(?:youtu\.be\/|youtube\.com\/(?:embed\/|v\/|watch\?v=|watch\?\S+&v=))([\w-]{11})\S*$/i;
const VIMEO = /^(?:https?:\/\/)?(?:www\.)?vimeo\.com\/(\d+)(?:\/([\da-f]+))?(?:\?.*)?$/i;

/** Finds out whether the app can play what a link leads to. */
export function recognizeLink(url: string): RecognizedLink | undefined {
  const prefix = STREAM_PREFIXES.find((start) => url.startsWith(start));
  if (prefix) return { kind: 'stream', playbackId: url.slice(prefix.length) };
  const [, youtubeId] = YOUTUBE.exec(url) ?? [];
  if (youtubeId) return { kind: 'youtube', videoId: youtubeId };
  const [, vimeoId, hash = ''] = VIMEO.exec(url) ?? [];
  return vimeoId ? { kind: 'vimeo', videoId: vimeoId, hash } : undefined;
}
