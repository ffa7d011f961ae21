import axios from 'axios';

import { NETWORK_TIMEOUT } from '@/foundation/config/constants';
import { networkHosts, streamHost } from '../../../build.config';

export interface Playback {
  /** A live stream that is not on the air. */
  isOffline: boolean;
  /** Of what can be played; nothing if there is nothing yet. */
  url?: string;
}

/** What the streaming service says of it. */
interface PlaybackInfo {
  type: string;
  meta: { live?: boolean | 0 | 1; source?: { url: string }[] };
}

export interface Recording {
  /** "ready" once it can be played. */
  status: string;
  playbackId: string;
}

/** Asks the streaming service how a stream or a recording can be played now. */
export async function fetchPlayback(id: string, apiKey: string): Promise<Playback> {
  const { type, meta } = await fetchJson<PlaybackInfo>(
    `${streamHost}api/playback/${encodeURIComponent(id)}`,
    { Authorization: `Bearer ${apiKey}` },
  );
  const isOffline = type === 'live' && (meta.live === false || meta.live === 0);
  return { isOffline, url: meta.source?.[0]?.url };
}

/** Asks the web player of the network for what was recorded of a stream. */
export function fetchRecording(id: string): Promise<Recording | null> {
  const [player] = networkHosts.streamPlayers;
  return fetchJson(`${player}api/stream?playbackId=${encodeURIComponent(id)}`);
}

async function fetchJson<Reply>(url: string, headers?: Record<string, string>): Promise<Reply> {
  const { data } = await axios.get<Reply>(url, { headers, timeout: NETWORK_TIMEOUT });
  return data;
}
