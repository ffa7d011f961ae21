/*
 * Stores every comment twice, as a table row and in a list per thread, and add and delete keep the
 * two in step. A thread may be asked for by a post's guid or by its entity_guid; threadOf turns
 * both into one key. The place of a comment in the tree lies in its two parent guids, which
 * parentPathOf and childPathOf turn into the paths that callers pass. A new comment is checked
 * against its post and parent, then stored, then announced.
 */
import type { Comment, Guid } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

export type CommentFields = Pick<Comment, 'description'> &
  Partial<Pick<Comment, 'attachment_guid' | 'link' | 'mature'>>;

/** Three levels: comments, replies, and replies to replies. */
export class Comments extends Table<Comment> {
  private readonly byEntity = new Map<Guid, Comment[]>();

  constructor(private readonly state: SandboxState) {
    super('Comment');
  }

  override add(comment: Comment): Comment {
    // Must come first: the key below and the stored comment have to use the same name for the
    // thread.
    comment.entity_guid = this.threadOf(comment.entity_guid);
    this.byEntity.set(comment.entity_guid, [...this.ofEntity(comment.entity_guid), comment]);
    return super.add(comment);
  }

  /** What the comments of a post name it by. */
  threadOf(entity: Guid): Guid {
    // Falls back to the guid itself both when no post is found and when the post has no
    // entity_guid.
    return this.state.posts.find(entity)?.entity_guid || entity;
  }

  /** One level of a thread, from the earliest to the latest. */
  under(entity: Guid, parentPath = '0:0:0'): Comment[] {
    return this.ofEntity(entity).filter((comment) => parentPathOf(comment) === parentPath);
  }

  /** All levels together. */
  count(entity: Guid): number {
    return this.ofEntity(entity).length;
  }

  byShortGuid(entity: Guid, _guid: Guid): Comment | undefined {
    return this.ofEntity(entity).find((comment) => comment._guid === _guid);
  }

  post(owner: Guid, entity: Guid, parentPath: string, fields: CommentFields): Comment {
    const post = this.state.posts.getVisible(entity, owner);
    if (!post.allow_comments) throw new Refusal(403, 'Comments are disabled for this post');
    if (!fields.description.trim() && !fields.attachment_guid) {
      throw new Refusal(400, 'A comment needs a text or media');
    }
    // The last part that is not 0 names the parent: 0:0:0 has none, 5:0:0 means comment 5, and
    // 5:7:0 means comment 7.
    const [l1 = '0', l2 = '0'] = parentPath.split(':');
    const parentGuid = l2 === '0' ? l1 : l2;
    const parent = this.byShortGuid(entity, parentGuid);
    // Finding the parent is not enough, the whole path has to fit it. If 7 is a reply to 5, then
    // 5:7:0 passes and 6:7:0 is refused.
    if (parentGuid !== '0' && (!parent || childPathOf(parent) !== parentPath)) {
      throw new Refusal(404, 'The comment you reply to is gone');
    }
    // The fields are spread last, so a given attachment, link or mature flag replaces the default
    // above it.
    const comment = this.add({
      guid: this.state.newGuid(),
      _guid: this.state.newGuid(),
      entity_guid: entity,
      owner_guid: owner,
      parent_guid_l1: l1,
      parent_guid_l2: l2,
      attachment_guid: null,
      link: null,
      mature: false,
      spam: false,
      pinned: false,
      edited: false,
      time_created: this.state.now(),
      votes: { up: [], down: [], crowd: { up: 0, down: 0 } },
      ...fields,
    });
    this.state.events.emit('comment', comment);
    // A reply notifies the author of the comment it answers, a top comment the owner of the post.
    this.state.notifications.send({
      type: 'comment',
      from: owner,
      to: parent?.owner_guid ?? post.owner_guid,
      about: parent?.guid ?? post.guid,
      data: {
        is_reply: !!parent,
        comment_urn: urnOf(comment),
        comment_excerpt: fields.description.slice(0, 140),
      },
    });
    this.state.notifications.sendTags(owner, fields.description, comment.guid);
    return comment;
  }

  /**
   * Changes the stored object itself, so the row and the thread list both show it. Optional fields
   * that are not passed keep their values.
   */
  edit(viewer: Guid, guid: Guid, fields: CommentFields): Comment {
    return Object.assign(this.getOwn(guid, viewer), fields, { edited: true });
  }

  /** Its replies go with it. The owner of the post and the moderators of its group may delete as well. */
  delete(viewer: Guid, guid: Guid): void {
    const comment = this.get(guid);
    const { entity_guid, _guid } = comment;
    const { groups, posts } = this.state;
    // Without a post both guids are undefined, and the decision falls to getOwn, which lets the
    // author and admins through.
    const { owner_guid, container_guid } = posts.find(entity_guid) ?? {};
    const group = container_guid && groups.find(container_guid);
    if (owner_guid !== viewer && !(group && groups.manages(group, viewer))) {
      this.getOwn(guid, viewer);
    }
    // Parents are matched at both levels. With 7 under 5 and 9 under 7, deleting 5 takes all
    // three, while deleting 7 takes 7 and 9.
    const gone = this.ofEntity(entity_guid).filter((other) =>
      [other._guid, other.parent_guid_l1, other.parent_guid_l2].includes(_guid),
    );
    for (const { guid: goneGuid } of gone) this.rows.delete(goneGuid);
    this.byEntity.set(
      entity_guid,
      this.ofEntity(entity_guid).filter((other) => !gone.includes(other)),
    );
    // Sent once, for the chosen comment; its replies get no event of their own.
    this.state.events.emit('commentGone', comment, viewer);
  }

  /** For the owner of the post. */
  pin(viewer: Guid, guid: Guid, on: boolean): void {
    const comment = this.get(guid);
    if (this.state.posts.get(comment.entity_guid).owner_guid !== viewer) {
      throw new Refusal(403, 'Only the owner of the post can pin comments');
    }
    comment.pinned = on;
  }

  private ofEntity(entity: Guid): Comment[] {
    return this.byEntity.get(this.threadOf(entity)) ?? [];
  }

  private getOwn(guid: Guid, viewer: Guid): Comment {
    const comment = this.get(guid);
    if (comment.owner_guid !== viewer && !this.state.members.find(viewer)?.is_admin) {
      throw new Refusal(403, 'You are not allowed to change this comment');
    }
    return comment;
  }
}

/**
 * Gives the path that under compares with: 0:0:0 for a top comment, 5:0:0 for a reply to 5.
 */
export function parentPathOf({ parent_guid_l1, parent_guid_l2 }: Comment): string {
  return `${parent_guid_l1}:${parent_guid_l2}:0`;
}

/** The parent path of a comment's replies. */
export function childPathOf({ _guid, parent_guid_l1 }: Comment): string {
  // Top comment 5 gives 5:0:0, and its reply 7 gives 5:7:0.
  return parent_guid_l1 === '0' ? `${_guid}:0:0` : `${parent_guid_l1}:${_guid}:0`;
}

/**
 * Reply 7 to comment 5 in thread 80 becomes urn:comment:80:5:0:0:7.
 */
export function urnOf(comment: Comment): string {
  return `urn:comment:${comment.entity_guid}:${parentPathOf(comment)}:${comment._guid}`;
}
