import type { SandboxState } from '../state';
import type { Member } from './records';

const DAY = 86_400;

/** Every sample member signs in with this. */
export const SAMPLE_PASSWORD = 'Sandbox1!';

export function addMembers(state: SandboxState): void {
  const now = state.now();
  for (const [username, name, fields] of members) {
    const time_created = now - 900 * DAY;
    state.members.add({
      guid: state.newGuid(),
      username,
      name,
      email: `${username}@example.com`,
      password: SAMPLE_PASSWORD,
      email_confirmed: true,
      totp: null,
      briefdescription: '',
      city: '',
      dob: '',
      tags: [],
      social_profiles: [],
      time_created,
      icontime: time_created,
      avatar_guid: null,
      banner_guid: null,
      mode: 0,
      mature: false,
      is_mature: false,
      nsfw: [],
      is_admin: false,
      canary: false,
      verified: false,
      founder: false,
      rewards: false,
      zuro: false,
      pro: false,
      merchant: false,
      banned: false,
      disabled_boost: false,
      disable_autoplay_videos: false,
      liquidity_spot_opt_out: false,
      last_accepted_tos: now,
      eth_wallet: '',
      impressions: 0,
      crowd: 0,
      ...fields,
    });
  }
}

const members: [username: string, name: string, fields: Partial<Member>][] = [
  ['ada', 'Ada Lindqvist', {}],
  ['grace', 'Grace Okafor', { totp: { code: '123456', recovery_code: 'recovery-code' } }],
  ['linus', 'Linus Berg', { email_confirmed: false }],
];
