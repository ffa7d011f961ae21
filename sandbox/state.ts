import { EventEmitter } from 'node:events';

import { fill, type SampleOptions } from './data/fill';
import { addNetworkChannels } from './data/network';
import type {
  Activity,
  Comment,
  Guid,
  Notification,
  PostAlerts,
  Report,
  Seconds,
  VoteDirection,
} from './data/records';
import { Boosts } from './state/Boosts';
import { Cards } from './state/Cards';
import { Chats } from './state/Chats';
import { Comments } from './state/Comments';
import { GiftCards } from './state/GiftCards';
import { Groups } from './state/Groups';
import { MediaLibrary } from './state/MediaLibrary';
import { Members } from './state/Members';
import { Memberships } from './state/Memberships';
import { Notifications } from './state/Notifications';
import { PayoutAccounts } from './state/PayoutAccounts';
import { PerMember } from './state/PerMember';
import { Posts } from './state/Posts';
import { RssFeeds } from './state/RssFeeds';
import { Supervelms } from './state/Supervelms';
import { SupportTiers } from './state/SupportTiers';
import { TokenLedger } from './state/TokenLedger';
import { Wires } from './state/Wires';
import { Withdrawals } from './state/Withdrawals';

/** What happened, for the sockets to pass on. */
export interface StateEvents {
  comment: [comment: Comment];
  commentGone: [comment: Comment, actor: Guid];
  vote: [entity: Activity | Comment, voter: Guid, direction: VoteDirection, cast: boolean];
  chat: [room: Guid, type: 'NEW_MESSAGE' | 'MESSAGE_DELETED', sender: Guid, message: Guid];
  notification: [notification: Notification];
}

/**
 * All data of the network, in memory. The tables keep the rules: they refuse (see Refusal)
 * what the real server refuses. In every change the acting member comes first.
 */
export class SandboxState {
  readonly events = new EventEmitter<StateEvents>();
  readonly members = new Members(this);
  readonly media = new MediaLibrary(this);
  readonly posts = new Posts(this);
  readonly comments = new Comments(this);
  readonly groups = new Groups(this);
  readonly chats = new Chats(this);
  readonly boosts = new Boosts(this);
  readonly notifications = new Notifications(this);
  readonly supervelms = new Supervelms(this);
  readonly tiers = new SupportTiers(this);
  readonly wires = new Wires(this);
  readonly withdrawals = new Withdrawals('Withdrawal');
  readonly tokenLedger = new TokenLedger(this);
  readonly payoutAccounts = new PayoutAccounts(this);
  readonly cards = new Cards(this);
  readonly giftCards = new GiftCards(this);
  readonly memberships = new Memberships(this);
  readonly rssFeeds = new RssFeeds(this);
  readonly reports: Report[] = [];
  /** When a member closed an explainer, by its key. */
  readonly dismissals = new PerMember<Seconds>();
  /** How much of a channel's new posts a member wants to be told, by the channel's guid. */
  readonly postAlerts = new PerMember<PostAlerts>();
  /** What a member likes to read, by question. */
  readonly socialCompass = new PerMember<number>();
  /** Where a tenant's members can sign in on the web; none unless a test adds one. */
  readonly oidcProviders: { id: number; name: string; loginUrl: string }[] = [];
  /** The network's policies. One without a text has not been written yet. */
  readonly customPages = new Map<string, { defaultContent?: string; externalLink?: string }>([
    [
      'privacy_policy',
      {
        defaultContent:
          '### Privacy\n\nWhat you write here is kept on this machine, and only until it stops.',
      },
    ],
    ['terms', { defaultContent: '### Terms of service\n\nBe kind to the sample members.' }],
    ['community_guidelines', {}],
  ]);
  /** Where a member receives Bitcoin. */
  readonly btcAddresses = new Map<Guid, string>();
  readonly onboarding = new Map<Guid, { started: Seconds; completed: Seconds | null }>();

  private lastGuid = 160_000_000_000_000_000n;

  now(): Seconds {
    return Math.floor(Date.now() / 1000);
  }

  newGuid(): Guid {
    this.lastGuid += 1n;
    return String(this.lastGuid);
  }

  /** A second vote in the same direction takes it back; one in the other direction replaces it. */
  vote(voter: Guid, guid: Guid, direction: VoteDirection): void {
    const entity = this.comments.find(guid) ?? this.posts.getVisible(guid, voter);
    const opposite = direction === 'up' ? 'down' : 'up';
    const cast = !entity.votes[direction].includes(voter);
    if (entity.votes[opposite].includes(voter)) this.setVote(entity, voter, opposite, false);
    this.setVote(entity, voter, direction, cast);
    if (cast) {
      this.notifications.send({
        type: `vote_${direction}`,
        from: voter,
        to: entity.owner_guid,
        about: guid,
      });
    }
  }

  private setVote(
    entity: Activity | Comment,
    voter: Guid,
    direction: VoteDirection,
    cast: boolean,
  ): void {
    const others = entity.votes[direction].filter((guid) => guid !== voter);
    entity.votes[direction] = cast ? [voter, ...others] : others;
    this.events.emit('vote', entity, voter, direction, cast);
  }
}

export function createState(options: SampleOptions = {}): SandboxState {
  const state = new SandboxState();
  addNetworkChannels(state);
  fill(state, options);
  return state;
}
