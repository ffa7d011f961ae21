/*
 * Keeps the paged list of one group's members and carries out moderation on them. Each load runs
 * through `loadMore`, which takes a page from `fetchPage` and hands it to `append`; `refresh` and
 * `setSearch` first drop the load under way through `loadAnew`. The public moderation methods go
 * through `expel` or `setRole` to `moderate`, and change the shown list or model only once that
 * has answered true. `fetchPage` also serves `findRecord`, which looks a member up in the group
 * without touching the list.
 */
import { differenceBy } from 'es-toolkit/array/differenceBy';
import { action, makeObservable, observable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useRemade } from '@/kit/layout/useRemade';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { OffsetListStore } from '@/models/feeds/OffsetListStore';
import type { GroupReply, MembersPage } from '@/models/services/GroupsService';
import { deliver } from '@/network/changes/deliver';
import { LoadGuard } from '@/network/sessions/accountBoundary';

/**
 * Only a search is given this size; `loadMembers` is called without one.
 */
const PAGE_SIZE = 21;

export type Moderation =
  'kick' | 'ban' | 'makeModerator' | 'revokeModerator' | 'makeOwner' | 'revokeOwner';

/** The members of a group, and what its owners and moderators can do about them. */
export class GroupMembersStore {
  /**
   * Doubles as the lock of `loadMore`: while it is true, further calls return at once.
   */
  loading = false;
  search = '';
  showSearch = false;
  readonly members = new OffsetListStore<UserModel>('shallow');
  /** The guids of those about whom the server is being asked. */
  readonly moderated = observable.set<string>();
  /**
   * Each load asks its own `isWanted` after the request, so that an answer from before the last
   * `cancel` changes nothing.
   */
  private readonly loads = new LoadGuard();
  private readonly groups = serviceLocator.resolve('groups');

  constructor(readonly group: GroupModel) {
    makeObservable(this, {
      loading: observable,
      search: observable,
      showSearch: observable,
      setSearch: action,
      toggleSearch: action,
    });
  }

  /** Never fails: `members.errorLoading` tells. */
  async loadMore(): Promise<void> {
    // A list that is scrolled may ask several times for the same page. The flag is set before the
    // first `await`, so a second call already finds it true.
    if (this.loading || this.members.cantLoadMore()) return;
    const isWanted = this.loads.start();
    runInAction(() => {
      this.loading = true;
      this.members.errorLoading = false;
    });
    try {
      const page = await this.fetchPage(this.members.offset, this.search);
      if (isWanted()) this.append(page);
    } catch (failure) {
      // The failure of a dropped load is neither logged nor shown, since it says nothing about the
      // list that has taken its place.
      if (!isWanted()) return;
      serviceLocator.log.exception('[GroupMembersStore]', failure);
      runInAction(() => (this.members.errorLoading = true));
    } finally {
      // A dropped load leaves the flag alone, because it may by now belong to the load that
      // followed.
      if (isWanted()) runInAction(() => (this.loading = false));
    }
  }

  async refresh(): Promise<void> {
    // `refreshDone` has to wait for the load. It is reached after a failed request too, as
    // `loadMore` catches the failure.
    this.members.refresh();
    await this.loadAnew();
    this.members.refreshDone();
  }

  setSearch(text: string): void {
    // Stored before `loadAnew`, since `loadMore` reads the text as soon as it starts the request.
    this.search = text;
    void this.members.clearList();
    void this.loadAnew();
  }

  toggleSearch(): void {
    this.showSearch = !this.showSearch;
    // Closing the search brings back the full list, while opening it loads nothing until text is
    // entered.
    if (!this.showSearch) this.setSearch('');
  }

  kick(member: UserModel): Promise<void> {
    return this.expel('kick', member);
  }

  ban(member: UserModel): Promise<void> {
    return this.expel('ban', member);
  }

  makeModerator(member: UserModel): Promise<void> {
    return this.setRole('makeModerator', member, 'is:moderator', true);
  }

  revokeModerator(member: UserModel): Promise<void> {
    return this.setRole('revokeModerator', member, 'is:moderator', false);
  }

  makeOwner(member: UserModel): Promise<void> {
    return this.setRole('makeOwner', member, 'is:owner', true);
  }

  revokeOwner(member: UserModel): Promise<void> {
    return this.setRole('revokeOwner', member, 'is:owner', false);
  }

  /** What is still on its way belongs to what was shown before. */
  private loadAnew(): Promise<void> {
    // The order matters: the dropped load will no longer reset `loading`, and with the flag still
    // true `loadMore` would return without asking for anything.
    this.loads.cancel();
    runInAction(() => (this.loading = false));
    return this.loadMore();
  }

  /**
   * An empty search text selects the plain member list.
   */
  private fetchPage(offset: string, search: string): Promise<MembersPage> {
    const { guid } = this.group;
    return search
      ? this.groups.searchMembers(guid, offset, PAGE_SIZE, search)
      : this.groups.loadMembers(guid, offset);
  }

  private append({ members, 'load-next': offset }: MembersPage): void {
    // Who joins or leaves meanwhile moves the others to another page.
    const entities = differenceBy(
      UserModel.createMany(members),
      this.members.entities,
      ({ guid }) => guid,
    );
    // With a and b in the list and a page of b and c, only c is handed on. The offset comes from
    // the page and not from the number of entities, so what is left out does not shift the next
    // request.
    this.members.setList({ entities, offset });
  }

  private async expel(action: 'kick' | 'ban', member: UserModel): Promise<void> {
    // For a kick or a ban, being absent from the group is the proof that it has been done.
    if (!(await this.moderate(action, member, (found) => !found))) return;
    this.members.remove(this.getShown(member));
    this.group.countExpelled();
  }

  private async setRole(
    action: Moderation,
    member: UserModel,
    role: 'is:owner' | 'is:moderator',
    isGiven: boolean,
  ): Promise<void> {
    // An absent member counts as having no role: revoking is then met, as false equals false, but
    // giving a role is not.
    const isDone = await this.moderate(
      action,
      member,
      (found) => Boolean(found?.[role]) === isGiven,
    );
    // The model is looked up after the wait, so that the change lands on the one now in the list.
    if (isDone) runInAction(() => (this.getShown(member)[role] = isGiven));
  }

  /** Meanwhile the list may have been loaded anew, with other models. */
  private getShown(member: UserModel): UserModel {
    // Compares guids, as the same person may be there as another object. Whoever is no longer
    // listed is represented by the model passed in.
    return this.members.entities.find(({ guid }) => guid === member.guid) ?? member;
  }

  /** @param isMet tells from the member's record in the group whether the server has done it */
  private async moderate(
    action: Moderation,
    member: UserModel,
    isMet: (found?: EntityRecord) => boolean,
  ): Promise<boolean> {
    runInAction(() => this.moderated.add(member.guid));
    try {
      // The second function looks at the group itself and reports `done` only if `isMet` accepts
      // what it finds; otherwise it gives undefined.
      const { done } = await deliver<GroupReply>(
        () => this.groups[action](this.group.guid, member.guid),
        async () => (isMet(await this.findRecord(member)) ? { done: true } : undefined),
      );
      return Boolean(done);
    } finally {
      // Runs after a failure too, or the member would stay marked as being asked about. The
      // failure itself goes on to the caller.
      runInAction(() => this.moderated.delete(member.guid));
    }
  }

  private async findRecord({ guid, username }: UserModel): Promise<EntityRecord | undefined> {
    // Searching by username can bring up other people, so the guid decides. Pages are followed
    // until it turns up or `load-next` is missing or empty; the first page is requested in any
    // case.
    let offset = '';
    do {
      const page = await this.fetchPage(offset, username);
      const found = page.members.find((member) => member.guid === guid);
      if (found) return found;
      offset = page['load-next'] ?? '';
    } while (offset);
    return undefined;
  }
}

/** Another group has another store. */
export function useGroupMembersStore(group: GroupModel): GroupMembersStore {
  return useRemade(() => new GroupMembersStore(group), [group.guid]);
}
