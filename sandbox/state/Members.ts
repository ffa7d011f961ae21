/*
 * Keeps the accounts and, beside them, three relations: who subscribes to whom, who blocks whom
 * and who follows which tags. Subscribing and blocking depend on each other, since a block ends
 * subscriptions and stops the blocked member from making a new one. Registration goes through
 * lookUp, so names are compared there in the same way as when a member is searched by name or
 * guid.
 */
import type { Guid, Member } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Relation } from './Relation';
import { Table } from './Table';

export class Members extends Table<Member> {
  /** Who subscribes to whom. */
  readonly subscriptions = new Relation();
  /** Who blocks whom. */
  readonly blocks = new Relation();
  /** Which tags they follow. */
  readonly followedTags = new Relation();

  constructor(private readonly state: SandboxState) {
    super('Channel');
  }

  /** By guid, or by user name in any case. */
  lookUp(guidOrUsername: string): Member | undefined {
    const name = guidOrUsername.toLowerCase();
    // A matching guid wins over a user name; only without one are all members gone through.
    return (
      this.find(guidOrUsername) ??
      this.all().find((member) => member.username.toLowerCase() === name)
    );
  }

  hasInterests({ guid, tags }: Member): boolean {
    // Either is enough: tags on the member's own record, or tags followed through the relation.
    return tags.length > 0 || this.followedTags.from(guid).length > 0;
  }

  search(text: string): Member[] {
    const wanted = text.toLowerCase();
    return this.all().filter(
      ({ username, name }) =>
        username.toLowerCase().includes(wanted) || name.toLowerCase().includes(wanted),
    );
  }

  register({ username, email, password }: Pick<Member, 'username' | 'email' | 'password'>): Member {
    // Allows ASCII letters, digits and underscores, and at least one of them.
    if (!/^\w+$/.test(username)) throw new Refusal(400, 'The username has invalid characters');
    // If Sky exists, sky is refused. So is a name equal to an existing guid, which lookUp would
    // otherwise resolve to the other member.
    if (this.lookUp(username)) throw new Refusal(400, 'This username is already taken');
    const blank = blankMember(this.state.newGuid(), username, this.state.now());
    return this.add({ ...blank, email, password });
  }

  subscribe(viewer: Guid, channel: Guid, on: boolean): void {
    this.get(channel);
    if (viewer === channel) throw new Refusal(400, 'You can not subscribe to yourself');
    // Only a block by the channel counts here, and only for subscribing; ending a subscription
    // stays possible.
    if (on && this.blocks.has(channel, viewer)) {
      throw new Refusal(403, 'You are not allowed to subscribe to this channel');
    }
    // The call to set has to stand first: after a false flag it would be skipped, and
    // unsubscribing would do nothing.
    if (this.subscriptions.set(viewer, channel, on) && on) {
      this.state.notifications.send({
        type: 'subscribe',
        from: viewer,
        to: channel,
        about: channel,
      });
    }
  }

  /** Blocking ends the subscriptions in both directions. */
  block(viewer: Guid, channel: Guid, on: boolean): void {
    this.get(channel);
    if (viewer === channel) throw new Refusal(400, 'You can not block yourself');
    this.blocks.set(viewer, channel, on);
    // Lifting a block does not bring the ended subscriptions back.
    if (on) {
      this.subscriptions.set(viewer, channel, false);
      this.subscriptions.set(channel, viewer, false);
    }
  }

  /** Neither sees what the other writes. */
  areApart(one: Guid, other: Guid): boolean {
    // Asks in both directions, so the order of the two does not matter and one block is enough.
    return this.blocks.has(one, other) || this.blocks.has(other, one);
  }
}

/**
 * Builds new arrays and settings on each call, so no two members share them. The user name also
 * serves as the display name, and the one time fills creation, icon and accepted terms.
 */
export function blankMember(guid: Guid, username: string, time: number): Member {
  return {
    guid,
    username,
    name: username,
    email: '',
    password: '',
    email_confirmed: false,
    totp: null,
    sms: false,
    briefdescription: '',
    city: '',
    dob: '',
    tags: [],
    social_profiles: [],
    source: '',
    time_created: time,
    icontime: time,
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
    supervelm_settings: { min_cash: 10, min_offchain_tokens: 1 },
    banned: false,
    disabled_boost: false,
    disable_autoplay_videos: false,
    liquidity_spot_opt_out: false,
    last_accepted_tos: time,
    eth_wallet: '',
    impressions: 0,
    crowd: 0,
  };
}
