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

  constructor(private readonly state: SandboxState) {
    super('Channel');
  }

  /** By guid, or by user name in any case. */
  lookUp(guidOrUsername: string): Member | undefined {
    const name = guidOrUsername.toLowerCase();
    return (
      this.find(guidOrUsername) ??
      this.all().find((member) => member.username.toLowerCase() === name)
    );
  }

  search(text: string): Member[] {
    const wanted = text.toLowerCase();
    return this.all().filter(
      ({ username, name }) =>
        username.toLowerCase().includes(wanted) || name.toLowerCase().includes(wanted),
    );
  }

  subscribe(viewer: Guid, channel: Guid, on: boolean): void {
    this.get(channel);
    if (viewer === channel) throw new Refusal(400, 'You can not subscribe to yourself');
    if (on && this.blocks.has(channel, viewer)) {
      throw new Refusal(403, 'You are not allowed to subscribe to this channel');
    }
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
    if (on) {
      this.subscriptions.set(viewer, channel, false);
      this.subscriptions.set(channel, viewer, false);
    }
  }

  /** Neither sees what the other writes. */
  areApart(one: Guid, other: Guid): boolean {
    return this.blocks.has(one, other) || this.blocks.has(other, one);
  }
}
