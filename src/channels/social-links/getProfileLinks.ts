import { compact } from 'es-toolkit/array/compact';

import type { SocialProfile } from '@/models/entities/records';
import { getSocialProfileMeta, type SocialNetwork } from './socialProfileMeta';

export interface ProfileLink extends Pick<SocialNetwork, 'label' | 'icon'> {
  url: string;
  isVerified: boolean;
}

const ENDS_PATH = /[?#%\\]/g;
const SCHEME = /^https?:\/\//i;
const HOST_LABEL = /^[a-z\d](?:[a-z\d-]*[a-z\d])?$/i;

/** Where the profiles are found. Those that lead nowhere are left out. */
export function getProfileLinks(profiles: readonly SocialProfile[]): ProfileLink[] {
  return compact(
    profiles.map(({ key, value, verified = false }) => {
      const url = key && value && getAddress(key, dropDoubledScheme(value.trim()));
      const { label, icon } = getSocialProfileMeta(key);
      return url ? { url, label, icon, isVerified: verified } : undefined;
    }),
  );
}

/** Whoever pastes an address behind the start of one has that twice. */
export function dropDoubledScheme(link: string): string {
  return link.replace(/^(https?:\/\/)+(?=https?:\/\/)/i, '');
}

/** An address as people read it. */
export function shortenLink(link: string): string {
  return link.replace(/https?:\/\/(www\.)?/gi, '').replace(/\?.*$/s, '');
}

/** What members write is a handle or an address. A handle must not lead away from its network. */
function getAddress(key: string, value: string): string | undefined {
  const isHandle = key !== 'other' && !value.includes('/');
  const address = isHandle ? fill(getSocialProfileMeta(key).linkFormat, value) : value;
  if (!address) return undefined;
  const url = SCHEME.test(address) ? address : `https://${address}`;
  return URL.canParse(url) ? url : undefined;
}

function fill(linkFormat: string, handle: string): string | undefined {
  if (linkFormat.startsWith('https://:value')) {
    return HOST_LABEL.test(handle) ? linkFormat.replace(':value', handle) : undefined;
  }
  return linkFormat.replace(':value', () => handle.replace(ENDS_PATH, encodeURIComponent));
}
