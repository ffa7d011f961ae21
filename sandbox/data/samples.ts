import type catalogue from '../media/catalogue.json';
import type { Activity } from './records';

/** How long before the start of the sandbox, or with "in" how long after it. */
export type Ago = `${'' | 'in '}${number}${'m' | 'h' | 'd'}`;

export type MediaName = keyof typeof catalogue;

/** Who, what, and the replies to it; three levels at most. A text may begin with a "[picture]". */
export type SampleComment = [by: string, text: string, replies?: SampleComment[]];

export interface SamplePost {
  by: string;
  ago: Ago;
  message?: string;
  title?: string;
  /** One to five pictures, or one clip or sound. */
  media?: MediaName[];
  /** The clip has not arrived whole, and never will. */
  isUploading?: boolean;
  /** Without a host it leads to the network itself. */
  link?: { url: string; title: string; description: string; picture?: MediaName };
  /** A name for other samples to refer to. */
  key?: string;
  /** The key of the quoted post. */
  quotes?: string;
  /** The name of the group. */
  group?: string;
  likes?: number;
  views?: number;
  thread?: SampleComment[];
  /** The name of the author's tier that unlocks the post. */
  tier?: string;
  more?: Partial<Activity>;
}

const SECONDS = { m: 60, h: 3600, d: 86_400 };

/** Negative for the time to come. */
export function secondsAgo(ago: Ago): number {
  const amount = parseFloat(ago.replace('in ', ''));
  const seconds = amount * SECONDS[ago.slice(-1) as keyof typeof SECONDS];
  return ago.startsWith('in ') ? -seconds : seconds;
}
