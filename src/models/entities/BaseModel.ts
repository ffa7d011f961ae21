import { mapValues } from 'es-toolkit/object/mapValues';
import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';
import EventEmitter from 'eventemitter3';
import { runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { getSingle, recordView, type VoteDirection } from '../services/postsApi';
import { AbstractModel, createModel, type Fields } from './AbstractModel';
import { bindOperations } from './bindOperations';
import { explicit, openToComments, votes } from './changeables';
import type { ClientMetadata } from './ClientMetadata';
import { getErrorMessage } from './getErrorMessage';
import type { ModelEvents } from './modelEvents';
import type { ModelList } from './ModelList';
import { observeFields } from './observeFields';
import type { EntityRecord } from './records';
import { renewStoredChange, withStoredChange } from './storedChanges';
import type { UserModel } from './UserModel';
import { change, showChanges } from './viewerChanges';

/** More than a post takes from the composer to the server, in milliseconds. */
const SCHEDULE_TOLERANCE = 15_000;

/** What members own, vote on, report and look at. */
export class BaseModel extends AbstractModel {
  static override readonly localFields = ['__list', 'listRef', '_readAt', '_metrics', 'is_leaving'];

  /** One channel for the models of all classes. */
  static readonly events = new EventEmitter<ModelEvents>();

  /** Whether a date lies ahead. */
  static isScheduled(date: number | string | Date | null | undefined): boolean {
    return date ? new Date(date).getTime() > Date.now() : false;
  }

  guid = '';
  urn = '';
  username = '';
  /** Who can see it: a value of ACCESS. */
  access_id: string | number = '';
  type?: string;
  subtype?: string;
  owner_guid?: string;
  /** Marked as explicit. */
  mature!: boolean;
  allow_comments!: boolean;
  permissions!: object;
  /** Seconds since 1970; ahead of now while a post is scheduled. */
  time_created?: string | number;
  /** "0" or missing unless the entity waits for approval. */
  pending?: string;
  'thumbs:up:count'?: number | string;
  'thumbs:down:count'?: number | string;
  'thumbs:up:user_guids'?: string[];
  'thumbs:down:user_guids'?: string[];
  boosted?: boolean;
  boosted_guid?: string;

  /** The place in its list, from 1. */
  position?: number;
  /** Folded away after a vote against it. */
  _collapsed!: boolean;
  _viewed = false;
  private __list: ModelList | null = null;
  /** When its record came. */
  _readAt = 0;

  /** The list that holds the model. */
  get _list(): ModelList | null {
    return this.__list;
  }

  set _list(list: ModelList | null) {
    this.__list = list;
  }

  removeFromList(): void {
    this._list?.remove(this);
  }

  /** The `ownerObj` of the classes that have one. */
  getOwner(): UserModel | undefined {
    return (this as { ownerObj?: UserModel }).ownerObj;
  }

  /** Whether the viewer owns it. */
  isOwner(): boolean {
    const { guid } = serviceLocator.session;
    const owner = this.getOwner();
    return guid !== null && guid === (owner ? owner.guid : this.owner_guid);
  }

  /** A copy of all data, down to that of the child models. */
  toPlainObject(): Fields {
    const copy: Fields = {};
    const fields = this as unknown as Fields;
    for (const name in fields) {
      if (!this.reservedNames.has(name)) copy[name] = toPlainValue(fields[name]);
    }
    return copy;
  }

  toJSON(): Fields {
    return this.toPlainObject();
  }

  override assign(record: object): void {
    super.assign(withStoredChange(record));
    this.keepChanges(record);
  }

  /** Takes over a newer record. Child models stay the objects that they are. */
  update(record: object): void {
    const source = record as Fields;
    const childModels = this.childModels();
    const { reservedNames } = this;
    runInAction(() => {
      const fields = this as unknown as Fields;
      for (const name in source) {
        const value = source[name];
        const childClass = childModels[name];
        if (reservedNames.has(name)) continue;
        // A boosted post has an address of its own, by which lists tell it from the post itself.
        if (name === 'urn' && this.boosted_guid) continue;
        if (!value || !childClass) fields[name] = value;
        else if (fields[name] instanceof BaseModel) fields[name].update(value);
        else fields[name] = createModel(childClass, value);
      }
      this.keepChanges(record);
    });
  }

  /** The record as the server has it now. Whatever has no other place is read like a post. */
  async fetchRecord(): Promise<EntityRecord> {
    return (await getSingle(this.guid)).activity;
  }

  /** The value at a path such as "ownerObj.guid". */
  get(fieldPath: string): unknown {
    return fieldPath
      .split('.')
      .reduce<unknown>((value, name) => (value as Fields | null | undefined)?.[name], this);
  }

  get votedUp(): boolean {
    return votes.up.get(this);
  }

  get votedDown(): boolean {
    return votes.down.get(this);
  }

  /** Casts the viewer's vote or takes it back: on the screen at once, and never with a failure. */
  async toggleVote(direction: VoteDirection): Promise<void> {
    const vote = votes[direction];
    const isCast = !vote.get(this);
    try {
      // Whoever takes a vote back is not asked whether they enjoy the app.
      if (!(await change(this, vote, isCast)) || !isCast) return;
      const storeRating = serviceLocator.resolve('storeRating');
      if (direction === 'up') storeRating.track('upvote', true);
      else storeRating.track('downvote');
    } catch (failure) {
      if (isHandled(failure)) return;
      showNotification(getErrorMessage(failure) || 'Error voting');
    }
  }

  getClientMetadata(): ClientMetadata | undefined {
    return this._list?.metadataService?.getClientMetadata(this);
  }

  async blockOwner(): Promise<void> {
    await this.getOwner()?.toggleBlock(true);
  }

  async unblockOwner(): Promise<void> {
    await this.getOwner()?.toggleBlock(false);
  }

  async toggleExplicit(): Promise<void> {
    try {
      await change(this, explicit, !this.mature);
    } catch (failure) {
      serviceLocator.log.exception('[BaseModel]', failure);
      throw failure;
    }
  }

  async toggleAllowComments(): Promise<void> {
    await change(this, openToComments, !this.allow_comments);
  }

  setPermissions(permissions: object): void {
    this.permissions = permissions;
  }

  /** Leaves every decision to the server. */
  can(_flag: string, _showsWhy?: boolean): boolean {
    return true;
  }

  isScheduled(): boolean {
    return Number(this.time_created) * 1000 > Date.now() + SCHEDULE_TOLERANCE;
  }

  isPending(): boolean {
    return Boolean(this.pending) && this.pending !== '0';
  }

  /** Reports that the viewer saw it: through its list, or at once where there is none. */
  sendViewed(medium?: string, position?: number): void {
    if (this._list) {
      this.reportView(this._list.trackView?.(this, medium, position));
      return;
    }
    const metadata = serviceLocator
      .resolve('metadata')
      .setMedium('single')
      .setSource('single')
      .getClientMetadata(this, medium, position);
    this.reportView(recordView(this, metadata));
  }

  /** Reports that the viewer saw it, the first time only. */
  trackView(metadata: ClientMetadata): void {
    if (this._viewed) return;
    this._viewed = true;
    this.reportView(recordView(this, metadata));
  }

  /** Nobody waits for the report, and nobody misses it. */
  private reportView(report?: Promise<unknown>): void {
    report?.catch((failure) => serviceLocator.log.exception('[BaseModel] view', failure));
  }

  /** The record may have been read before the viewer changed something. */
  private keepChanges(record: object): void {
    this._readAt = Date.now();
    showChanges(this);
    renewStoredChange(this, record);
  }
}

function toPlainValue(value: unknown): unknown {
  if (value instanceof BaseModel) return value.toPlainObject();
  if (Array.isArray(value)) return value.map(toPlainValue);
  return isPlainObject(value) ? mapValues(value, toPlainValue) : value;
}

observeFields(BaseModel, {
  mature: false,
  allow_comments: true,
  permissions: {},
  _collapsed: false,
  time_created: undefined,
});
observeFields(BaseModel, {
  'thumbs:up:count': undefined,
  'thumbs:down:count': undefined,
  'thumbs:up:user_guids': undefined,
  'thumbs:down:user_guids': undefined,
});
bindOperations(BaseModel, 'isOwner');
