/*
 * Builds the JSON that the app receives from the sandbox's records, as seen by one viewer:
 * relations, memberships, votes and paywalls are looked up in `state` at each call. The methods
 * nest each other's results, so that a notification may hold a post, which holds its owner and the
 * post it quotes. A bare guid goes through `entity`, which finds the kind of record and hands it
 * to the matching method. Posts pass through `activity`, which resolves reposts, before
 * `ownActivity` fills in the fields, with `mediaFields` supplying pictures, sounds, clips and
 * links.
 */
import type {
  Activity,
  ActivityRecord,
  Boost,
  BoostRecord,
  Comment,
  CommentRecord,
  Group,
  GroupRecord,
  Guid,
  Link,
  Media,
  MediaFields,
  Member,
  Notification,
  NotificationRecord,
  SupervelmRecord,
  UserRecord,
} from './data/records';
import type { SandboxState } from './state';
import { childPathOf, urnOf } from './state/Comments';
import type { Supervelm } from './state/Supervelms';

/** How a paid post stands to the viewer; most posts are free. */
type Lock = 'none' | 'locked' | 'unlocked';

/**
 * One object serves every post or comment without attachment and link, so it must be spread into a
 * record and never changed.
 */
const blankMedia: MediaFields = {
  custom_type: '',
  custom_data: [],
  thumbnails: [],
  thumbnail_src: '',
  perma_url: '',
  blurhash: '',
};

/**
 * Puts the records together as one viewer is sent them. `baseUrl` is the address of the
 * sandbox with a closing slash; media addresses in the records begin with it.
 */
export class Presenter {
  constructor(
    private readonly state: SandboxState,
    private readonly baseUrl: string,
    private readonly viewer: Guid | null,
  ) {}

  user(member: Member): UserRecord {
    const { guid } = member;
    const { subscriptions, blocks } = this.state.members;
    const payouts = this.state.payoutAccounts.find(guid);
    const viewer = this.viewer ?? '';
    // Relations run both ways: `subscribed` says that the viewer follows this member, `subscriber`
    // that this member follows the viewer. `crowd` adds followers who have no subscription in the
    // state, so 3 subscriptions and a crowd of 1200 make 1203. The settings at the end are sent
    // only to the member they belong to.
    return {
      guid,
      urn: `urn:user:${guid}`,
      type: 'user',
      subtype: '',
      username: member.username,
      name: member.name,
      briefdescription: escapeHtml(member.briefdescription),
      city: member.city,
      dob: member.dob,
      tags: member.tags,
      social_profiles: member.social_profiles,
      ...(member.source && { source: member.source }),
      time_created: String(member.time_created),
      icontime: String(member.icontime),
      carousels: member.banner_guid
        ? [{ src: `${this.baseUrl}fs/v1/banners/${guid}/fat/` }]
        : false,
      mode: member.mode,
      is_mature: member.is_mature,
      nsfw: member.nsfw,
      is_admin: member.is_admin,
      canary: member.canary,
      verified: member.verified,
      founder: member.founder,
      rewards: member.rewards,
      zuro: member.zuro,
      pro: member.pro,
      supervelm_settings: member.supervelm_settings,
      merchant: payouts ? { service: 'stripe', id: payouts.id } : false,
      banned: member.banned ? 'yes' : 'no',
      eth_wallet: member.eth_wallet,
      impressions: member.impressions,
      subscribers_count: subscriptions.to(guid).length + member.crowd,
      subscriptions_count: subscriptions.from(guid).length,
      subscribed: subscriptions.has(viewer, guid),
      subscriber: subscriptions.has(guid, viewer),
      blocked: blocks.has(viewer, guid),
      ...(guid === viewer && {
        mature: member.mature,
        email_confirmed: member.email_confirmed,
        disabled_boost: member.disabled_boost,
        disable_autoplay_videos: member.disable_autoplay_videos,
        liquidity_spot_opt_out: member.liquidity_spot_opt_out,
        last_accepted_tos: member.last_accepted_tos,
      }),
    };
  }

  /** A repost comes as the post itself, with the member who passed it on. */
  activity(post: Activity): ActivityRecord {
    // When the original is gone, the repost is sent as a post of its own, and `ownActivity` marks
    // it with `revelm_deleted`.
    const original = post.is_revelm && post.revelm_guid && this.state.posts.find(post.revelm_guid);
    if (!original) return this.ownActivity(post);
    const { guid, username } = this.state.members.get(post.owner_guid);
    // Everything but `revelm_users` is the original's, its guid included, so two reposts of one
    // post come with the same guid. Going to `ownActivity` directly means that a repost is
    // followed one step and no further.
    return { ...this.ownActivity(original), revelm_users: [{ guid, username }] };
  }

  comment(comment: Comment): CommentRecord {
    // The path under which this comment's own replies are filed, needed below to count them.
    const childPath = childPathOf(comment);
    const media = comment.attachment_guid ? this.state.media.find(comment.attachment_guid) : null;
    // A comment has one attachment at most and no paywall, hence the short list and the lock
    // 'none'. `can_reply` ends the nesting: once `parent_guid_l2` names a comment, nothing more
    // can be hung below this one.
    return {
      ...this.mediaFields(media ? [media] : [], comment.link, 'none', comment.mature),
      ...this.votes(comment),
      guid: comment.guid,
      _guid: comment._guid,
      urn: urnOf(comment),
      type: 'comment',
      entity_guid: comment.entity_guid,
      parent_guid_l1: comment.parent_guid_l1,
      parent_guid_l2: comment.parent_guid_l2,
      child_path: childPath,
      replies_count: this.state.comments.under(comment.entity_guid, childPath).length,
      can_reply: comment.parent_guid_l2 === '0',
      description: escapeHtml(comment.description),
      title: comment.link?.title ?? '',
      blurb: comment.link?.description ?? '',
      attachment_guid: comment.attachment_guid ?? '',
      mature: comment.mature,
      spam: comment.spam,
      pinned: comment.pinned,
      edited: comment.edited ? '1' : '0',
      owner_guid: comment.owner_guid,
      ownerObj: this.user(this.state.members.get(comment.owner_guid)),
      time_created: String(comment.time_created),
      luid: `luid:${comment.guid}`,
      body: '',
    };
  }

  group(group: Group): GroupRecord {
    const { guid, icontime } = group;
    const briefdescription = escapeHtml(group.briefdescription);
    const viewer = this.viewer ?? '';
    // Undefined for anyone outside the group. Owners and moderators have a role here too, so
    // `is:member` holds for them as well.
    const role = group.members.get(viewer);
    // The description goes out under two names with the same escaped text. The banner's address
    // ends in `icontime`, so a new time gives a new address, and a picture cached under the old
    // one is not shown again. `crowd` counts members who are not in the map.
    return {
      guid,
      urn: `urn:group:${guid}`,
      type: 'group',
      name: group.name,
      briefdescription,
      brief_description: briefdescription,
      owner_guid: group.owner_guid,
      membership: group.membership,
      tags: group.tags,
      nsfw: group.nsfw,
      moderated: group.moderated,
      conversationDisabled: group.conversationDisabled,
      show_boosts: group.show_boosts,
      time_created: String(group.time_created),
      icontime: String(icontime),
      banner: group.banner_guid ? `${this.baseUrl}fs/v1/banners/${guid}/fat/${icontime}` : '',
      'members:count': group.members.size + group.crowd,
      'comments:count': 0,
      'is:member': role !== undefined,
      'is:awaiting': group.awaiting.has(viewer),
      'is:invited': group.invited.has(viewer),
      'is:banned': group.banned.has(viewer),
      'is:owner': role === 'owner',
      'is:moderator': role === 'moderator',
    };
  }

  boost(boost: Boost): BoostRecord {
    // These two are taken out of the rest because they are sent inside `summary` and not beside
    // the other fields.
    const { views_delivered, total_clicks, ...rest } = boost;
    return {
      ...rest,
      urn: `urn:boost:${boost.guid}`,
      entity: this.entity(boost.entity_guid) as BoostRecord['entity'],
      ownerObj: this.user(this.state.members.get(boost.owner_guid)),
      summary: { views_delivered, total_clicks },
    };
  }

  /** The boosted post as it stands in a feed. Channels and groups have no such form. */
  boostedActivity(boost: Boost): ActivityRecord | null {
    const post = this.state.posts.find(boost.entity_guid);
    if (!post) return null;
    // The guid remains the post's own, and `boosted_guid` names the boost. The post is spread
    // first so that the boost's urn replaces its urn.
    return {
      ...this.activity(post),
      // Another urn than the post's own, so that caches keep the two apart.
      urn: `urn:boost:${boost.guid}`,
      boosted: true,
      boosted_guid: boost.guid,
      goal_button_text: boost.goal_button_text,
      goal_button_url: boost.goal_button_url,
    };
  }

  notification(notification: Notification): NotificationRecord {
    const { members } = this.state;
    // `merged_from` carries whole users, while `merged_count` is taken from the record and need
    // not equal the length of that list.
    return {
      urn: notification.urn,
      type: notification.type,
      from_guid: notification.from_guid,
      from: this.user(members.get(notification.from_guid)),
      to_guid: notification.to_guid,
      entity: notification.entity_guid ? this.entity(notification.entity_guid) : null,
      data: notification.data,
      merged_from: notification.merged_from_guids.map((guid) => this.user(members.get(guid))),
      merged_count: notification.merged_count,
      created_timestamp: notification.created_timestamp,
      read: notification.read,
    };
  }

  /** Its post may have been deleted meanwhile. */
  supervelm(offer: Supervelm): SupervelmRecord {
    const post = this.state.posts.find(offer.activity_guid);
    return {
      ...offer,
      urn: `urn:supervelm:${offer.guid}`,
      entity: post ? this.activity(post) : null,
      receiver_entity: this.user(this.state.members.get(offer.receiver_guid)),
    };
  }

  /** Whatever stands under the guid; nothing when it is gone or hidden from the viewer. */
  entity(guid: Guid): NotificationRecord['entity'] {
    const { posts, comments, members, groups, boosts, supervelms } = this.state;
    // The kinds are tried one after another and the first hit decides. A hidden post therefore
    // answers null at once, without a search among the other kinds.
    const post = posts.find(guid);
    if (post) return posts.isVisible(post, this.viewer) ? this.activity(post) : null;
    const comment = comments.find(guid);
    if (comment) return this.comment(comment);
    const member = members.find(guid);
    if (member) return this.user(member);
    const group = groups.find(guid);
    if (group) return this.group(group);
    const boost = boosts.find(guid);
    if (boost) return this.boost(boost);
    const offer = supervelms.find(guid);
    // An offer is shown to its sender and its receiver. For anyone else the answer is null, the
    // same as for a guid that leads nowhere.
    const isTheirs = [offer?.sender_guid, offer?.receiver_guid].includes(this.viewer ?? '');
    return offer && isTheirs ? this.supervelm(offer) : null;
  }

  /**
   * With `icontime` in the address, a changed picture is fetched anew as soon as that time
   * changes.
   */
  icon({ guid, icontime }: Member): string {
    return `${this.baseUrl}icon/${guid}/medium/${icontime}`;
  }

  /**
   * Only 'unlocked' adds the query: guid 7 in size 'large' ends in `7/large?unlock_paywall=1`,
   * while 'none' and 'locked' both end in `7/large`.
   */
  still(guid: Guid, size: string, lock: Lock = 'none'): string {
    const key = lock === 'unlocked' ? '?unlock_paywall=1' : '';
    return `${this.baseUrl}fs/v1/thumbnail/${guid}/${size}${key}`;
  }

  private ownActivity(post: Activity): ActivityRecord {
    const { posts, media, members, groups, comments } = this.state;
    const { guid, link } = post;
    const owner = members.get(post.owner_guid);
    const group = post.container_guid ? groups.find(post.container_guid) : undefined;
    // Undefined both when nothing is quoted and when the quoted post is gone; `revelm_guid` tells
    // the two apart below. The quoted post is built by this same method, so quotes of quotes nest,
    // and a chain of them must come to an end.
    const quoted = post.revelm_guid ? posts.find(post.revelm_guid) : undefined;
    // Guids without a record fall out, as the empty list is flattened away. `attachments[0]` is
    // thus the first one that still exists.
    const attachments = post.attachment_guids.flatMap((item) => media.find(item) ?? []);
    const unlocked = posts.isUnlocked(post, this.viewer);
    // Concerns posts with a `wire_threshold` and steers the paywall flags alone. Owners see
    // `paywall` as '1' on their own paid post, though its text and pictures go by `unlocked`.
    const isLocked = !!post.wire_threshold && (!unlocked || post.owner_guid === this.viewer);
    const isPaid = !!post.wire_threshold || post.site_membership;
    // A paid post that the viewer has opened gives 'unlocked', whose picture addresses carry the
    // key. A free post that is open gives 'none', and its addresses stay plain.
    const lock = !unlocked ? 'locked' : isPaid ? 'unlocked' : 'none';
    const isBlog = post.subtype === 'blog';
    // The order of the spreads counts: a blog's fields must follow those of the media to replace
    // `custom_type`, `perma_url` and `thumbnail_src`. While the post is locked, `message` and a
    // blog's `description` are sent empty, but title, blurb and tags still go out, so that the app
    // has something to show in front of the paywall.
    return {
      ...this.mediaFields(attachments, link, lock, post.mature),
      ...this.votes(post),
      ...(isBlog && {
        // Shown as a link, with its title.
        custom_type: '',
        description: unlocked ? post.description : '',
        slug: post.slug,
        perma_url: `${this.baseUrl}${owner.username}/blog/${post.slug}-${guid}`,
        thumbnail_src: attachments[0] ? this.still(attachments[0].guid, 'xlarge', lock) : '',
      }),
      guid,
      urn: `urn:activity:${guid}`,
      type: post.type,
      subtype: post.subtype,
      owner_guid: post.owner_guid,
      ownerObj: this.user(owner),
      ...(owner.source && { source: owner.source }),
      container_guid: post.container_guid ?? post.owner_guid,
      containerObj: group ? this.group(group) : null,
      entity_guid: post.entity_guid,
      message: unlocked ? post.message : '',
      title: post.title || (link?.title ?? ''),
      link_title: link?.title ?? '',
      blurb: link?.description ?? '',
      license: post.license,
      tags: post.tags,
      access_id: post.access_id,
      nsfw: post.nsfw,
      mature: post.mature,
      flags: { mature: post.mature },
      paywall: isLocked ? '1' : '',
      paywall_unlocked: !!post.wire_threshold && !isLocked,
      wire_threshold: post.wire_threshold,
      site_membership: post.site_membership,
      site_membership_unlocked: post.site_membership && unlocked,
      ...(post.site_membership &&
        attachments[0] && {
          paywall_thumbnail: { width: attachments[0].width, height: attachments[0].height },
        }),
      allow_comments: post.allow_comments,
      pinned: post.pinned,
      pending: post.pending ? '1' : '0',
      edited: post.edited ? '1' : '0',
      time_created: String(post.time_created),
      time_updated: String(post.time_updated),
      revelm_object:
        quoted && posts.isVisible(quoted, this.viewer) ? this.ownActivity(quoted) : null,
      ...(post.revelm_guid && !quoted && { revelm_deleted: true }),
      revelms: posts.revelmsOf(guid).length + post.crowd.revelms,
      quotes: posts.quotesOf(guid).length + post.crowd.quotes,
      impressions: post.impressions,
      'comments:count': comments.count(guid),
      'is:following': this.viewer !== null && posts.followed.has(this.viewer, guid),
    };
  }

  /** The address of the picture that stands for a link; empty if it has none. */
  linkPicture({ thumbnail_src: src }: Link): string {
    // Web addresses and an empty source pass unchanged. Anything else is taken as the name of a
    // prepared file, so `cat.jpg` becomes `fs/v1/media/cat.jpg` below `baseUrl`.
    return /^https?:/.test(src) || !src ? src : this.file(src);
  }

  private mediaFields(
    attachments: Media[],
    link: Link | null,
    lock: Lock,
    mature: boolean,
  ): MediaFields {
    // The first attachment decides the form of the whole, and a link counts only when there is no
    // attachment.
    const [first] = attachments;
    if (!first) {
      if (!link) return blankMedia;
      // The pattern matches the empty place before a leading question mark, so `?a=1` gets
      // `baseUrl` put in front of it and every other address stays as it is.
      const perma_url = link.perma_url.replace(/^(?=\?)/, this.baseUrl);
      return { ...blankMedia, perma_url, thumbnail_src: this.linkPicture(link) };
    }
    const { guid, blurhash } = first;
    const thumbnail_src = this.still(guid, 'xlarge', lock);
    const common = {
      perma_url: '',
      blurhash,
      thumbnails: {
        xlarge: thumbnail_src,
        large: this.still(guid, 'large', lock),
        medium: this.still(guid, 'medium', lock),
      },
    };
    if (first.kind === 'audio') {
      // A locked sound keeps its picture and its length, but the address to play it from is left
      // empty.
      const src = lock === 'locked' ? '' : this.file(guid);
      const custom_data = { src, thumbnail_src, duration_secs: first.seconds };
      return { ...common, custom_type: 'audio', custom_data, thumbnail_src };
    }
    // Sizes are sent as text, 1280 as '1280', and a locked item comes without its guid field.
    const describe = ({ guid: own, width, height }: Media) => ({
      ...(lock !== 'locked' && { guid: own }),
      width: String(width),
      height: String(height),
    });
    if (first.kind === 'video') {
      const custom_data = { ...describe(first), thumbnail_src };
      return { ...common, custom_type: 'video', custom_data, thumbnail_src };
    }
    // Whatever is neither sound nor clip is treated as pictures, a single one too. Here all
    // attachments are listed, each with its address in `custom_data`, which is why `thumbnail_src`
    // is empty.
    return {
      ...common,
      thumbnail_src: '',
      custom_type: 'batch',
      custom_data: attachments.map((picture) => ({
        ...describe(picture),
        src: this.still(picture.guid, 'xlarge', lock),
        blurhash: picture.blurhash,
        gif: picture.mime === 'image/gif',
        mature,
      })),
    };
  }

  /**
   * `crowd` stands for votes without a known voter, so a count may exceed its list: two guids and
   * a crowd of 40 give 42.
   */
  private votes({ votes: { up, down, crowd } }: Activity | Comment) {
    return {
      'thumbs:up:count': up.length + crowd.up,
      'thumbs:down:count': down.length + crowd.down,
      'thumbs:up:user_guids': up,
      'thumbs:down:user_guids': down,
    };
  }

  /** A prepared file by its name, or a clip or sound by its guid. */
  private file(nameOrGuid: string): string {
    return `${this.baseUrl}fs/v1/media/${nameOrGuid}`;
  }
}

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

function escapeHtml(text: string): string {
  // One pass over the text, so the ampersands that it inserts are not escaped again: `a < b & c`
  // becomes `a &lt; b &amp; c`. Single quotes stay as they are. The pattern and the keys of
  // `escapes` must name the same characters, or one would pass through unescaped.
  return text.replace(/[&<>"]/g, (character) => escapes[character] ?? character);
}
