/*
 * Keeps the notifications of all members in one table and narrows it to one recipient at each
 * read. Counting and marking go through that same selection, so a member can only touch what is
 * addressed to them. New records come in through send, which drops unwanted ones, stores the rest
 * and then emits them as events.
 */
import type { Guid, Notification } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

interface News {
  type: string;
  from: Guid;
  to: Guid;
  /** Guid of the post, comment, channel, group or boost. */
  about: Guid;
  data?: Record<string, unknown>;
}

/** What each filter of the list leaves. */
const filters: Record<string, string[]> = {
  tags: ['tag'],
  comments: ['comment'],
  subscriptions: ['subscribe'],
  votes: ['vote_up', 'vote_down'],
  revelms: ['revelm', 'quote'],
};

export class Notifications extends Table<Notification> {
  constructor(private readonly state: SandboxState) {
    super('Notification');
  }

  /** The newest first. */
  of(viewer: Guid, filter = ''): Notification[] {
    // Without a filter every type passes. 'votes' leaves vote_up and vote_down, while a name
    // missing from the table above leaves an empty list, not the full one.
    return this.all()
      .filter(
        ({ to_guid, type }) => to_guid === viewer && (!filter || filters[filter]?.includes(type)),
      )
      .sort((a, b) => b.created_timestamp - a.created_timestamp);
  }

  unreadCount(viewer: Guid): number {
    return this.of(viewer).filter(({ read }) => !read).length;
  }

  markRead(viewer: Guid, urn: string): void {
    const notification = this.of(viewer).find((own) => own.urn === urn);
    if (!notification) throw new Refusal(404, 'Notification not found');
    notification.read = true;
  }

  markAllRead(viewer: Guid): void {
    for (const notification of this.of(viewer)) notification.read = true;
  }

  /** Nobody is told what they did themselves, nor what a blocked member did. */
  send({ type, from, to, about, data = {} }: News): void {
    if (from === to || this.state.members.areApart(from, to)) return;
    const guid = this.state.newGuid();
    const notification = this.add({
      guid,
      urn: `urn:notification:${guid}`,
      type,
      from_guid: from,
      to_guid: to,
      entity_guid: about,
      data,
      merged_from_guids: [],
      merged_count: 0,
      created_timestamp: this.state.now(),
      read: false,
    });
    // Emitted after add, so a listener that reads the list already finds the record there.
    this.state.events.emit('notification', notification);
  }

  /** Tells everybody whom a text names. */
  sendTags(from: Guid, text: string, about: Guid): void {
    const names = new Set(Array.from(text.matchAll(/(?<!\S)@(\w+)/g), ([, name = '']) => name));
    for (const name of names) {
      const member = this.state.members.lookUp(name);
      if (member) this.send({ type: 'tag', from, to: member.guid, about });
    }
  }
}
