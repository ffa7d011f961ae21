/*
 * Keeps groups and decides who belongs to them. Each group holds its members with their roles, and
 * separate sets for those who await an answer, are invited or are banned. Open joining, accepted
 * requests and accepted invitations all end in admit, which clears the waiting entries. Actions
 * for moderators go through getManaged, which the chats use as well.
 */
import type { Group, Guid } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

export class Groups extends Table<Group> {
  constructor(private readonly state: SandboxState) {
    super('Group');
  }

  of(member: Guid): Group[] {
    return this.all().filter((group) => group.members.has(member));
  }

  search(text: string): Group[] {
    const wanted = text.toLowerCase();
    // An empty text is part of every name, so it finds all groups.
    return this.all().filter(({ name }) => name.toLowerCase().includes(wanted));
  }

  /** Owners and moderators answer requests and approve posts. */
  manages(group: Group, viewer: Guid | null): boolean {
    // A viewer of null has no role and so manages nothing.
    const role = viewer === null ? undefined : group.members.get(viewer);
    return role === 'owner' || role === 'moderator';
  }

  create(owner: Guid, fields: Pick<Group, 'name' | 'briefdescription' | 'membership' | 'tags'>) {
    const now = this.state.now();
    return this.add({
      guid: this.state.newGuid(),
      owner_guid: owner,
      nsfw: [],
      moderated: false,
      conversationDisabled: false,
      show_boosts: 1,
      time_created: now,
      icontime: now,
      avatar_guid: null,
      banner_guid: null,
      members: new Map([[owner, 'owner']]),
      awaiting: new Set(),
      invited: new Set(),
      banned: new Set(),
      crowd: 0,
      ...fields,
    });
  }

  /** A private group first asks its owners. */
  join(viewer: Guid, guid: Guid): void {
    const group = this.get(guid);
    if (group.banned.has(viewer)) throw new Refusal(403, 'You are banned from this group');
    // A member who joins again is left alone; going on to admit would reset a moderator to a plain
    // member.
    if (group.members.has(viewer)) return;
    // Only membership 2 lets people in at once. Otherwise they wait in a set, where a repeated
    // request adds nothing.
    if (group.membership === 2) this.admit(group, viewer);
    else group.awaiting.add(viewer);
  }

  leave(viewer: Guid, guid: Guid): void {
    const group = this.get(guid);
    // Compares with owner_guid, not with the role, so someone who was merely given the owner role
    // can leave.
    if (group.owner_guid === viewer) throw new Refusal(403, 'The owner can not leave the group');
    group.members.delete(viewer);
  }

  cancelRequest(viewer: Guid, guid: Guid): void {
    this.get(guid).awaiting.delete(viewer);
  }

  answerInvitation(viewer: Guid, guid: Guid, accept: boolean): void {
    const group = this.get(guid);
    // Deleting tells whether the invitation was there, so check and removal are one step and it
    // can be answered only once, even when declined.
    if (!group.invited.delete(viewer)) throw new Refusal(404, 'Invitation not found');
    if (accept) this.admit(group, viewer);
  }

  answerRequest(manager: Guid, guid: Guid, member: Guid, accept: boolean): void {
    const group = this.getManaged(manager, guid);
    // Works as with invitations: the request is used up by either answer.
    if (!group.awaiting.delete(member)) throw new Refusal(404, 'Request not found');
    if (accept) this.admit(group, member);
  }

  invite(viewer: Guid, guid: Guid, member: Guid): void {
    const group = this.get(guid);
    // Any member may invite, not just those who manage the group.
    if (!group.members.has(viewer)) throw new Refusal(403, 'You are not a member of this group');
    if (group.members.has(member)) throw new Refusal(400, 'Already a member of this group');
    group.invited.add(member);
    this.state.notifications.send({ type: 'group_invite', from: viewer, to: member, about: guid });
  }

  /** A kicked member may come back, a banned one may not. */
  expel(manager: Guid, guid: Guid, member: Guid, ban: boolean): void {
    const group = this.getManaged(manager, guid);
    if (group.owner_guid === member) throw new Refusal(403, 'The owner can not be removed');
    group.members.delete(member);
    // Also works on someone who is not a member, whom join will then refuse.
    if (ban) group.banned.add(member);
  }

  /** Only owners give and take roles. */
  setRole(owner: Guid, guid: Guid, member: Guid, role: 'owner' | 'moderator' | 'member'): void {
    const group = this.get(guid);
    if (group.members.get(owner) !== 'owner') throw new Refusal(403, 'Only owners can do this');
    // Needed because setting a role in the map would otherwise make an outsider a member.
    if (!group.members.has(member)) throw new Refusal(404, 'Member not found');
    // The role does not touch owner_guid, so a group can have several members with the owner role.
    group.members.set(member, role);
  }

  getManaged(manager: Guid, guid: Guid): Group {
    const group = this.get(guid);
    if (!this.manages(group, manager)) throw new Refusal(403, 'Only moderators can do this');
    return group;
  }

  /**
   * Clears both sets whichever way the member came, so that someone who was invited and had also
   * asked leaves no open request behind.
   */
  private admit(group: Group, member: Guid): void {
    group.awaiting.delete(member);
    group.invited.delete(member);
    group.members.set(member, 'member');
  }
}
