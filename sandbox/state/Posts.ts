/*
 * Holds posts, reposts and quotes in one table, with two side indexes that add fills and remove
 * prunes. Feeds are not stored: each call filters all rows through the visibility rules, sorts
 * them and drops repeats. Methods that act for a member first fetch the post through getVisible or
 * getOwn, which throw a Refusal before anything has changed. A new post is built on blankPost,
 * stored, and only then announced to others.
 */
import type { Activity, Guid } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Relation } from './Relation';
import { Table } from './Table';

/** What a member decides about a post; the rest is the server's. */
export type PostFields = Partial<
  Pick<
    Activity,
    | 'subtype'
    | 'container_guid'
    | 'message'
    | 'title'
    | 'description'
    | 'slug'
    | 'attachment_guids'
    | 'link'
    | 'revelm_guid'
    | 'tags'
    | 'license'
    | 'access_id'
    | 'nsfw'
    | 'mature'
    | 'wire_threshold'
    | 'site_membership'
    | 'allow_comments'
    | 'time_created'
  >
>;

export class Posts extends Table<Activity> {
  /** Which posts a member took out of their feeds. */
  readonly hidden = new Relation();
  /** Which posts a member was shown. */
  readonly seen = new Relation();
  /** Whose notifications a member follows. */
  readonly followed = new Relation();
  /** Which locked posts a member has paid for. */
  readonly unlocked = new Relation();
  /** What administrators have put in front. */
  readonly featured = new Set<Guid>();
  /** Reposts and quotes by the post they refer to. */
  private readonly derived = new Map<Guid, Set<Activity>>();
  /**
   * Posts by the guid of their first attachment, or a blog by its own guid.
   */
  private readonly byEntity = new Map<Guid, Activity>();

  constructor(private readonly state: SandboxState) {
    super('Post');
  }

  override find(guid: Guid): Activity | undefined {
    // The post's own guid wins over an attachment's. The inherited get calls this method, so
    // getVisible and getOwn accept either guid as well.
    return super.find(guid) ?? this.byEntity.get(guid);
  }

  override add(post: Activity): Activity {
    // Derived here whatever the row carried before. An empty result, for a post without
    // attachments or one that starts with a sound, gets no index entry.
    post.entity_guid = post.subtype === 'blog' ? post.guid : this.findPicture(post);
    if (post.entity_guid) this.byEntity.set(post.entity_guid, post);
    if (post.revelm_guid) {
      const derived = this.derived.get(post.revelm_guid) ?? new Set();
      this.derived.set(post.revelm_guid, derived.add(post));
    }
    return super.add(post);
  }

  /** Everything that the viewer may see in a feed, the newest first. Blogs are posts too. */
  feed(viewer: Guid | null, wanted: (post: Activity) => boolean = () => true): Activity[] {
    const shown = new Set<Guid>();
    // The order of steps matters: unlisted posts must go before repeats are dropped, or they could
    // displace a listed one, and sorting first makes the newest entry the one that stays. Equal
    // times fall back to the guid, the greater text first.
    return this.all()
      .filter((post) => wanted(post) && this.isListed(post, viewer))
      .sort((a, b) => b.time_created - a.time_created || (a.guid < b.guid ? 1 : -1))
      .filter((post) => {
        // A repost counts as its original. With a post from time 100 and its repost from time 200,
        // the repost is kept and the original is dropped.
        const guid = post.is_revelm && post.revelm_guid ? post.revelm_guid : post.guid;
        return !shown.has(guid) && shown.add(guid);
      });
  }

  /** The viewer's own posts and those of the channels they subscribe to. */
  subscribed(viewer: Guid): Activity[] {
    const { subscriptions } = this.state.members;
    // A repost is owned by whoever passed it on, so a subscribed channel also brings in posts by
    // channels the viewer does not follow.
    return this.feed(
      viewer,
      ({ owner_guid }) => owner_guid === viewer || subscriptions.has(viewer, owner_guid),
    );
  }

  ofOwner(owner: Guid, viewer: Guid | null): Activity[] {
    // Posts made in a group stay out of the channel's own list. Both halves keep the feed's order,
    // so pinned posts are also the newest first among themselves.
    const posts = this.feed(viewer, (post) => post.owner_guid === owner && !post.container_guid);
    return [...posts.filter((post) => post.pinned), ...posts.filter((post) => !post.pinned)];
  }

  ofGroup(group: Guid, viewer: Guid | null): Activity[] {
    return this.feed(viewer, (post) => post.container_guid === group);
  }

  /** What the owner has planned, the next one first. */
  scheduled(owner: Guid): Activity[] {
    return this.all()
      .filter((post) => post.owner_guid === owner && this.isScheduled(post))
      .sort((a, b) => a.time_created - b.time_created);
  }

  /** What waits for the approval of a group's owners, the oldest first. */
  pending(group: Guid): Activity[] {
    return this.all().filter((post) => post.container_guid === group && post.pending);
  }

  revelmsOf(guid: Guid): Activity[] {
    return [...(this.derived.get(guid) ?? [])].filter((post) => post.is_revelm);
  }

  quotesOf(guid: Guid): Activity[] {
    return [...(this.derived.get(guid) ?? [])].filter((post) => !post.is_revelm);
  }

  isScheduled(post: Activity): boolean {
    return post.time_created > this.state.now();
  }

  /** Whether the viewer may open the post, locked or not. */
  isVisible(post: Activity, viewer: Guid | null): boolean {
    // Comes first so that owners can open their own posts even while these are scheduled, pending
    // or closed to others with access_id '0'.
    if (viewer === post.owner_guid) return true;
    if (this.isScheduled(post) || post.access_id === '0') return false;
    if (viewer && this.state.members.areApart(viewer, post.owner_guid)) return false;
    // A container that is no longer found counts as no group, which leaves the post visible.
    const group = post.container_guid && this.state.groups.find(post.container_guid);
    if (!group) return true;
    // Being a member of the group is not enough for a pending post; apart from its author, only
    // those who manage the group see it.
    if (post.pending) return this.state.groups.manages(group, viewer);
    // Membership 2 lets anybody read, signed in or not; any other value asks for a viewer among
    // the members.
    return group.membership === 2 || (viewer !== null && group.members.has(viewer));
  }

  /** Whether the post is open to the viewer, paid for or never locked. */
  isUnlocked(post: Activity, viewer: Guid | null): boolean {
    if (!post.wire_threshold && !post.site_membership) return true;
    if (!viewer) return false;
    if (post.owner_guid === viewer || this.unlocked.has(viewer, post.guid)) return true;
    // A network membership opens posts marked site_membership only if they have no wire_threshold.
    // A post with both stays locked to a member until it is in unlocked.
    return !post.wire_threshold && this.state.memberships.isMember(viewer);
  }

  /** Whether a picture, clip or sound is part of a post that is paid for. */
  isPaid(media: Guid): boolean {
    return this.all().some(
      (post) =>
        (post.wire_threshold || post.site_membership) && post.attachment_guids.includes(media),
    );
  }

  create(owner: Guid, fields: PostFields): Activity {
    const now = this.state.now();
    const { members, groups } = this.state;
    members.get(owner);
    // Quoting needs the right to see the quoted post; otherwise this ends in a 404 before anything
    // is stored.
    const quoted = fields.revelm_guid ? this.getVisible(fields.revelm_guid, owner) : null;
    const group = fields.container_guid ? groups.get(fields.container_guid) : null;
    if (group && !group.members.has(owner)) {
      throw new Refusal(403, 'You must be a member of the group to post there');
    }
    // A quote may be empty, since the post it refers to is its content.
    if (!quoted && !hasContent(fields)) throw new Refusal(400, 'A post needs a text or media');
    // The order of the spreads decides: fields replace the blank values, so a time_created in the
    // future schedules the post, while type and pending come last and cannot be set by the caller.
    // In a moderated group, pending is true unless the owner manages the group.
    const post = this.add({
      ...blankPost(this.state.newGuid(), owner, now),
      ...fields,
      type: fields.subtype === 'blog' ? 'object' : 'activity',
      pending: !!group?.moderated && !groups.manages(group, owner),
    });
    if (quoted) {
      this.state.notifications.send({
        type: 'quote',
        from: owner,
        to: quoted.owner_guid,
        about: post.guid,
      });
    }
    this.announce(post);
    return post;
  }

  edit(viewer: Guid, guid: Guid, fields: PostFields): Activity {
    const post = this.getOwn(guid, viewer);
    return Object.assign(post, fields, { edited: true, time_updated: this.state.now() });
  }

  /** Reposts go with the post; quotes stay and say that it is gone. */
  delete(viewer: Guid, guid: Guid): void {
    const post = this.get(guid);
    const group = post.container_guid && this.state.groups.find(post.container_guid);
    // Those who manage the group may delete any post in it; everybody else has to pass getOwn.
    if (!group || !this.state.groups.manages(group, viewer)) this.getOwn(guid, viewer);
    for (const gone of [post, ...this.revelmsOf(guid)]) this.remove(gone);
  }

  /** Passes a post on as it is. A second time changes nothing. */
  revelm(viewer: Guid, guid: Guid): Activity {
    const post = this.getVisible(guid, viewer);
    const earlier = this.revelmOf(viewer, guid);
    // Returns before the notification, so repeating the call does not tell the owner again.
    if (earlier) return earlier;
    this.state.notifications.send({
      type: 'revelm',
      from: viewer,
      to: post.owner_guid,
      about: guid,
    });
    return this.add({
      ...blankPost(this.state.newGuid(), viewer, this.state.now()),
      revelm_guid: guid,
      is_revelm: true,
    });
  }

  undoRevelm(viewer: Guid, guid: Guid): void {
    const revelm = this.revelmOf(viewer, guid);
    if (!revelm) throw new Refusal(404, 'Post not found');
    this.remove(revelm);
  }

  revelmOf(viewer: Guid, guid: Guid): Activity | undefined {
    return this.revelmsOf(guid).find((post) => post.owner_guid === viewer);
  }

  pin(viewer: Guid, guid: Guid, on: boolean): void {
    this.getOwn(guid, viewer).pinned = on;
  }

  hide(viewer: Guid, guid: Guid): void {
    // Stores the guid of the post found, not the one passed in, which may be an attachment's;
    // isListed looks it up by the post's own guid.
    this.hidden.set(viewer, this.getVisible(guid, viewer).guid, true);
  }

  allowComments(viewer: Guid, guid: Guid, on: boolean): void {
    this.getOwn(guid, viewer).allow_comments = on;
  }

  getVisible(guid: Guid, viewer: Guid | null): Activity {
    const post = this.get(guid);
    // Same status and text as for a post that does not exist, so the answer does not reveal that
    // there is one.
    if (!this.isVisible(post, viewer)) throw new Refusal(404, 'Post not found');
    return post;
  }

  /** Tells those whom the post names, and those who want to hear of all that its owner writes. */
  private announce({ guid, owner_guid: from, message, container_guid, pending }: Activity): void {
    const { groups, members, notifications, postAlerts } = this.state;
    // Only the author hears of a pending post, in the name of the group's owner. Named members and
    // subscribers are not told, as they could not open it yet.
    if (pending) {
      const to = groups.get(container_guid ?? '').owner_guid;
      notifications.send({ type: 'group_queue_add', from: to, to: from, about: guid });
      return;
    }
    notifications.sendTags(from, message, guid);
    // Alerts are kept under the member who wants them, with the author as key, so finding the
    // followers of one author means asking for each member.
    for (const { guid: to } of members.all()) {
      if (postAlerts.get(to, from) !== 'ALWAYS') continue;
      notifications.send({ type: 'post_subscription', from, to, about: guid });
    }
  }

  private getOwn(guid: Guid, viewer: Guid): Activity {
    const post = this.get(guid);
    // Administrators pass for every post, which covers editing, pinning, deleting and switching
    // comments.
    if (post.owner_guid !== viewer && !this.state.members.find(viewer)?.is_admin) {
      throw new Refusal(403, 'You are not allowed to change this post');
    }
    return post;
  }

  private isListed(post: Activity, viewer: Guid | null): boolean {
    // Pending and scheduled posts are tested here as well because isVisible lets owners through;
    // feeds leave them out even for their owner.
    if (post.pending || this.isScheduled(post) || !this.isVisible(post, viewer)) return false;
    if (viewer && this.hidden.has(viewer, post.guid)) return false;
    if (!post.is_revelm || !post.revelm_guid) return true;
    // A repost is listed only while its original exists and would itself be listed for this
    // viewer, so hiding a post also hides its reposts.
    const original = this.find(post.revelm_guid);
    return !!original && this.isListed(original, viewer);
  }

  private findPicture({ attachment_guids: [first = ''] }: Activity): Guid {
    return this.state.media.find(first)?.kind === 'audio' ? '' : first;
  }

  private remove(post: Activity): void {
    this.rows.delete(post.guid);
    this.byEntity.delete(post.entity_guid);
    if (post.revelm_guid) this.derived.get(post.revelm_guid)?.delete(post);
  }
}

function hasContent({ message, title, attachment_guids, link }: PostFields): boolean {
  // Text of nothing but white space does not count as content.
  return !!(message?.trim() || title?.trim() || attachment_guids?.length || link);
}

/**
 * Builds new arrays and vote counts at each call, so that no two blank posts share them.
 */
export function blankPost(guid: Guid, owner_guid: Guid, time: number): Activity {
  return {
    guid,
    type: 'activity',
    subtype: '',
    owner_guid,
    container_guid: null,
    message: '',
    title: '',
    description: '',
    slug: '',
    attachment_guids: [],
    entity_guid: '',
    link: null,
    revelm_guid: null,
    is_revelm: false,
    tags: [],
    license: 'all-rights-reserved',
    access_id: '2',
    nsfw: [],
    mature: false,
    wire_threshold: null,
    site_membership: false,
    allow_comments: true,
    pinned: false,
    pending: false,
    edited: false,
    time_created: time,
    time_updated: time,
    impressions: 0,
    votes: { up: [], down: [], crowd: { up: 0, down: 0 } },
    crowd: { revelms: 0, quotes: 0 },
  };
}
