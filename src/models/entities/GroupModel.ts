import { CanceledError } from 'axios';
import { mapValues } from 'es-toolkit/object/mapValues';
import { observable, runInAction } from 'mobx';

import { GOOGLE_PLAY_STORE, VELMS_CDN_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { deliver } from '@/network/changes/deliver';
import { path } from '@/network/rest/path';
import { perAccount } from '@/network/sessions/accountBoundary';
import { BaseModel } from './BaseModel';
import { boostsShown } from './changeables';
import { observeFields } from './observeFields';
import type { EntityRecord } from './records';
import { storeChange } from './storedChanges';
import { toCount } from './toCount';
import type { AvatarSize } from './UserModel';
import { change } from './viewerChanges';

export enum GroupAccessType {
  /** Joining is a request that the group has to grant. */
  PRIVATE = 0,
  PUBLIC = 2,
}

type MembershipFlag = 'is:member' | 'is:awaiting' | 'is:invited';
type MembershipFlags = Partial<Record<MembershipFlag, boolean>>;
type Membership = MembershipFlags & { 'members:count'?: number };

/** What the viewer has changed, by field and group, since several models may stand for one group. */
const getChanges = perAccount(() =>
  observable.map<string, { value: unknown; time: number }>({}, { deep: false }),
);

/** Changes to one group that have no answer yet. Each waits for the one before, or it might arrive first. */
interface ChangesUnderWay {
  last?: Promise<unknown>;
  /** By the server. */
  held: MembershipFlags;
}

const getUnderWay = perAccount(() => new Map<string, ChangesUnderWay>());

export class GroupModel extends BaseModel {
  /** For the group's own screen. */
  briefdescription!: string;
  /** For the rows of lists. */
  brief_description = '';
  name?: string;
  icontime?: string | number;
  tags?: string[];
  /** Reasons for which the group is explicit. */
  nsfw: number[] = [];
  membership!: GroupAccessType;
  /** 1: boosted posts are mixed into the group's feeds. */
  show_boosts!: 0 | 1;
  conversationDisabled!: boolean;
  /** The viewer wants to see the explicit group. */
  mature_visibility!: boolean;
  'members:count'?: number;
  'comments:count'?: number;

  /** What the group is to the viewer, and the viewer to the group. */
  'is:member'?: boolean;
  'is:awaiting'?: boolean;
  'is:invited'?: boolean;
  'is:banned'?: boolean;
  'is:owner'?: boolean;
  'is:moderator'?: boolean;

  get isPublic(): boolean {
    return this.membership === GroupAccessType.PUBLIC;
  }

  get isPrivate(): boolean {
    return this.membership === GroupAccessType.PRIVATE;
  }

  get isMember(): boolean {
    return Boolean(this.getMembership('is:member'));
  }

  get isAwaiting(): boolean {
    return Boolean(this.getMembership('is:awaiting'));
  }

  get isInvited(): boolean {
    return Boolean(this.getMembership('is:invited'));
  }

  get isBanned(): boolean {
    return Boolean(this['is:banned']);
  }

  /** Counts whoever joins or leaves through the viewer. */
  get membersCount(): number {
    return toCount(this.getMembership('members:count'));
  }

  override fetchRecord(): Promise<EntityRecord> {
    return serviceLocator.resolve('groups').loadEntity(this.guid);
  }

  /** Takes over what the server knows of the group. */
  async reload(): Promise<EntityRecord> {
    const askedAt = Date.now();
    const record = await this.fetchRecord();
    runInAction(() => {
      this.update(record);
      // What the viewer has changed meanwhile may be missing in the answer.
      this._readAt = askedAt;
    });
    return record;
  }

  /** Makes the viewer a member; a private group is asked to. */
  async join(): Promise<void> {
    const { isPublic } = this;
    const isDone = await this.changeMembership(
      isPublic ? { 'is:member': true } : { 'is:awaiting': true },
      () => serviceLocator.resolve('groups').join(this.guid),
    );
    if (!isDone) return;
    if (isPublic) {
      BaseModel.events.emit('joinedGroup', this);
      return;
    }
    try {
      // The group may let the viewer in at once.
      const record = await this.reload();
      if (record['is:member']) this.showMembership({ 'is:member': true, 'is:awaiting': false });
    } catch (failure) {
      serviceLocator.log.exception('[GroupModel] reload', failure);
    }
  }

  async leave(): Promise<void> {
    const isDone = await this.changeMembership({ 'is:member': false }, () =>
      serviceLocator.resolve('groups').leave(this.guid),
    );
    if (isDone) BaseModel.events.emit('leavedGroup', this);
  }

  async acceptInvitation(): Promise<void> {
    const isDone = await this.changeMembership({ 'is:member': true, 'is:invited': false }, () =>
      serviceLocator.resolve('groups').acceptInvitation(this.guid),
    );
    if (isDone) BaseModel.events.emit('joinedGroup', this);
  }

  async declineInvitation(): Promise<void> {
    await this.changeMembership({ 'is:invited': false }, () =>
      serviceLocator.resolve('groups').declineInvitation(this.guid),
    );
  }

  /** Takes back the request to join. */
  async cancelRequest(): Promise<void> {
    await this.changeMembership({ 'is:awaiting': false }, () =>
      serviceLocator.resolve('groups').cancelRequest(this.guid),
    );
  }

  /** The viewer has put somebody out. */
  countExpelled(): void {
    this.showMembership({ 'members:count': this.membersCount - 1 });
  }

  /** Shows at once, and fails once it was taken back. */
  async toggleShowBoosts(isShown: boolean): Promise<void> {
    await change(this, boostsShown, isShown ? 1 : 0);
  }

  setConversationDisabled(isDisabled: boolean): void {
    this.conversationDisabled = isDisabled;
  }

  toggleMatureVisibility(): void {
    if (!GOOGLE_PLAY_STORE) this.mature_visibility = !this.mature_visibility;
  }

  /** What an avatar component needs to draw the group. */
  getAvatar(size: AvatarSize = 'small') {
    const { guid, icontime = '' } = this;
    const uri = VELMS_CDN_URI + path`fs/v1/avatars/${guid}/${size}/${icontime}`;
    return { rounded: true, size: 45, source: { uri } };
  }

  incrementCommentsCounter(): void {
    this['comments:count'] = toCount(this['comments:count']) + 1;
  }

  decrementCommentsCounter(): void {
    this['comments:count'] = toCount(this['comments:count']) - 1;
  }

  /** Shows the change at once and takes it back if it was not made. Answers whether it was. */
  private async changeMembership(
    flags: MembershipFlags,
    send: () => Promise<unknown>,
  ): Promise<boolean> {
    const changes = getChanges();
    const underWay = getUnderWay();
    const ofGroup = underWay.get(this.guid) ?? { held: {} };
    ofGroup.held = { ...mapValues(flags, (isSet) => !isSet), ...ofGroup.held };
    const make = async () => {
      // Another account uses the app by now.
      if (underWay !== getUnderWay()) throw new CanceledError();
      await deliver(send, () => this.findMembership(flags));
      Object.assign(ofGroup.held, flags);
    };
    const sent = ofGroup.last?.then(make, make) ?? make();
    ofGroup.last = sent;
    underWay.set(this.guid, ofGroup);
    const show = (shown: MembershipFlags) => {
      // Otherwise the viewer has changed their mind meanwhile.
      if (ofGroup.last === sent) this.showMembership(shown, changes);
    };
    show(flags);
    try {
      await sent;
      // Meanwhile a record may have come that was read before.
      show(flags);
      return true;
    } catch (failure) {
      if (flags['is:member'] || flags['is:awaiting']) {
        serviceLocator.log.error('Error joining', failure);
      }
      show(ofGroup.held);
      return false;
    } finally {
      if (ofGroup.last === sent) underWay.delete(this.guid);
    }
  }

  private showMembership(membership: Membership, changes = getChanges()): void {
    const shown = { ...membership };
    const isMember = shown['is:member'];
    if (isMember !== undefined) {
      shown['members:count'] = this.membersCount + Number(isMember) - Number(this.isMember);
    }
    runInAction(() => {
      Object.assign(this, shown);
      for (const [name, value] of Object.entries(shown)) {
        changes.set(name + this.guid, { value, time: Date.now() });
      }
    });
    // Another account may use the app by now.
    if (changes === getChanges()) storeChange(this, Object.keys(shown));
  }

  private getMembership<Name extends keyof Membership>(name: Name): Membership[Name] {
    const change = getChanges().get(name + this.guid);
    return change && change.time >= this._readAt ? (change.value as Membership[Name]) : this[name];
  }

  private async findMembership(flags: MembershipFlags): Promise<EntityRecord | undefined> {
    const record = await this.fetchRecord();
    const isMet = Object.entries(flags).every(([name, isSet]) => Boolean(record[name]) === isSet);
    // A private group may let the viewer in at once.
    const isLetIn = flags['is:awaiting'] && record['is:member'];
    return isMet || isLetIn ? record : undefined;
  }
}

observeFields(GroupModel, {
  name: undefined,
  briefdescription: '',
  membership: GroupAccessType.PUBLIC,
  show_boosts: 1,
  conversationDisabled: false,
  mature_visibility: false,
  'members:count': undefined,
  'comments:count': undefined,
  'is:member': undefined,
  'is:awaiting': undefined,
  'is:invited': undefined,
  'is:banned': undefined,
  'is:owner': undefined,
  'is:moderator': undefined,
});
