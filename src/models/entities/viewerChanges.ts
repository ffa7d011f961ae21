import { CanceledError } from 'axios';
import { mapValues } from 'es-toolkit/object/mapValues';
import { delay } from 'es-toolkit/promise/delay';
import EventEmitter from 'eventemitter3';
import { runInAction } from 'mobx';

import { NETWORK_TIMEOUT } from '@/foundation/config/constants';
import { isAbort } from '@/foundation/errors/isAbort';
import { askServer } from '@/network/changes/askServer';
import { RemoteValue, type Remote } from '@/network/changes/RemoteValue';
import { LoadGuard, perAccount } from '@/network/sessions/accountBoundary';
import type { BaseModel } from './BaseModel';
import { storeChange, takeUnanswered } from './storedChanges';

/** Something about an entity that the viewer can change: their vote, whether it is pinned. */
export interface Changeable<Model extends BaseModel, Value = boolean> {
  /** Reads it from a model, or from a record of the server. */
  get(source: Partial<Model>): Value;
  /** Those that `show` changes. */
  fields: readonly (keyof Model & string)[];
  show(model: Model, value: Value): void;
  /** Tells the server. */
  send(model: Model, value: Value): Promise<unknown>;
  /** Asks the server, where the entity's record does not tell. */
  fetch?(model: Model): Promise<Value>;
  /** The server does not hear what is wanted, only that it is to be the other way round. */
  isToggled?: boolean;
  /** The server may end this one when the viewer makes that one, and the other way round. */
  rival?: Changeable<Model, Value>;
}

/** So often must a server say that a toggle is not where it should be. */
const READS = 3;
/** Bad lines last; a server that is out of order for longer than this, 40 seconds, is left alone. */
const MOST_TRIES = 10;
/** An even number, so that a server that never tells is left with what the viewer wants. */
const MOST_REPEATS = 4;

type ChangesOfEntity = Map<object, ViewerChange>;

/** By entity, since several models may stand for one. */
const getChanges = perAccount(() => new Map<string, ChangesOfEntity>());
/** Tells the models in view, by the guid of their entity. */
const changed = new EventEmitter();
/** What has become of the fields of entities, and since when, for models that come into view later. */
const getNews = perAccount(
  () => new Map<string, Record<string, { value: unknown; time: number }>>(),
);
/** Thousands of models are made before the viewer changes anything. */
let isUsed = false;

/**
 * Changes something about an entity: on the screen at once, and then on the server. Fails once the change
 * was taken back. Answers whether the server holds something new.
 */
export function change<Model extends BaseModel, Value>(
  model: Model,
  changeable: Changeable<Model, Value>,
  value: Value,
): Promise<boolean> {
  isUsed = true;
  const changes = getChanges();
  const ofEntity: ChangesOfEntity = changes.get(model.guid) ?? new Map();
  changes.set(model.guid, ofEntity);
  const known = ofEntity.get(changeable) as ViewerChange<Model, Value> | undefined;
  const current = known?.isNewerThan(model._readAt)
    ? known
    : new ViewerChange(changeable, ofEntity, changeable.get(model));
  ofEntity.set(changeable, current as unknown as ViewerChange);
  const rival = changeable.rival && ofEntity.get(changeable.rival);
  return current.make(model, value, rival?.giveWay());
}

/** Shows what the viewer has changed since the record of the model was read. */
export function showChanges(model: BaseModel): void {
  if (!isUsed) return;
  getChanges()
    .get(model.guid)
    ?.forEach((each) => each.isNewerThan(model._readAt) && each.showOn(model));
}

/**
 * Keeps a model that is in view up to date with what the viewer changes about its entity elsewhere. Answers
 * how to stop that.
 */
export function followChanges(model: BaseModel): () => void {
  const show = (fields?: object) => (fields ? model.update(fields) : showChanges(model));
  catchUp(model);
  changed.on(model.guid, show);
  const sentAt = takeUnanswered(model.guid);
  if (sentAt) void findOut(model, sentAt);
  return () => void changed.off(model.guid, show);
}

/** Shows what has happened since the record of the model came. */
function catchUp(model: BaseModel): void {
  const { guid, _readAt: readAt } = model;
  showChanges(model);
  const changes = [...(getChanges().get(guid)?.values() ?? [])];
  const missed = Object.entries(getNews().get(guid) ?? {}).filter(
    ([name, { time }]) => time > readAt && !changes.some((each) => each.isNewerThan(time, name)),
  );
  if (missed.length === 0) return;
  model.update(Object.fromEntries(missed.map(([name, { value }]) => [name, value])));
}

/**
 * Has the model take over what has become of its entity, and with it all others that stand for that: at once, once
 * they come into view, or after the next start.
 */
export function updateAll(model: BaseModel, fields: object): void {
  const { guid } = model;
  // Once it is updated, it counts as read anew.
  catchUp(model);
  const news = getNews();
  const time = Date.now();
  news.set(guid, { ...news.get(guid), ...mapValues(fields, (value) => ({ value, time })) });
  model.update(fields);
  changed.emit(guid, fields);
  storeChange(model, Object.keys(fields));
}

/** What was on its way when the app ended may arrive later than the app starts again. */
async function findOut(model: BaseModel, sentAt: number): Promise<void> {
  const isWanted = new LoadGuard().start();
  await delay(Math.max(0, sentAt + NETWORK_TIMEOUT - Date.now()));
  if (!isWanted()) return;
  try {
    // Another model may have come into its place by then.
    updateAll(model, await askServer(() => model.fetchRecord(), MOST_TRIES));
  } catch {
    // It stays as the viewer has seen it last.
  }
}

class ViewerChange<Model extends BaseModel = BaseModel, Value = unknown> {
  private remote: RemoteValue<Value>;
  /** The viewer has made its rival since. */
  private isOver = false;
  /** Those that show what the server may still refuse. */
  private readonly models = new Set<Model>();

  constructor(
    private readonly changeable: Changeable<Model, Value>,
    private readonly ofEntity: ChangesOfEntity,
    held: Value,
    heldSince?: number,
  ) {
    this.remote = new RemoteValue(held, heldSince);
  }

  /** Whether the viewer has made it since, or since the field was read. */
  isNewerThan(time: number, field?: string): boolean {
    const isAbout = !field || this.changeable.fields.some((name) => name === field);
    return isAbout && !this.isOver && this.remote.isNewerThan(time);
  }

  /** Leaves it to the server what becomes of this one. Resolves once nothing of it is under way. */
  giveWay(): Promise<void> {
    this.isOver = true;
    return this.remote.settled();
  }

  showOn(model: Model): void {
    if (!this.remote.isSettled) this.models.add(model);
    runInAction(() => this.changeable.show(model, this.remote.value));
    this.store(model);
  }

  /** @param turn resolves once the server can be told */
  async make(model: Model, value: Value, turn?: Promise<void>): Promise<boolean> {
    const isFirst = this.remote.isSettled;
    const change = this.remote.set(value, this.getRemote(model, turn));
    this.models.add(model).forEach((each) => this.showOn(each));
    changed.emit(model.guid);
    try {
      const isNew = await change;
      this.store(model);
      if (isFirst && this.changeable.isToggled && !this.isOver) void this.confirm(model);
      return isNew;
    } catch (failure) {
      // Cancelled: another account uses the app, and sees other models.
      if (!isAbort(failure)) {
        this.models.forEach((each) => this.showOn(each));
        if (isFirst && this.changeable.rival) void this.showHeld(model);
      }
      throw failure;
    } finally {
      if (isFirst) this.models.clear();
    }
  }

  /** For the next start. */
  private store(model: Model): void {
    // Another account may use the app by now.
    if (getChanges().get(model.guid) !== this.ofEntity) return;
    const { fetch, fields } = this.changeable;
    const { isSettled } = this.remote;
    // Where no record tells what came of it, the server is to be asked anew.
    if (isSettled || !fetch) storeChange(model, fields, !isSettled);
  }

  /**
   * Phones and browsers send a request again by themselves when the connection breaks under it. A toggle
   * is then back where it was, though the server has answered that all went well.
   */
  private async confirm(model: Model): Promise<void> {
    const { value } = this.remote;
    try {
      for (let repeats = 0; repeats < MOST_REPEATS; repeats++) {
        const held = await this.readAgain(model, value);
        const isChanged = this.isOver || !this.remote.isSettled || this.remote.value !== value;
        if (held === value || isChanged) return;
        this.remote = new RemoteValue(held);
        const change = this.remote.set(value, this.getRemote(model));
        // The records that have told of it may have shown it as undone.
        this.showOn(model);
        changed.emit(model.guid);
        await change;
        this.store(model);
      }
    } catch (failure) {
      if (!isAbort(failure)) this.showOn(model);
    }
  }

  /** What was taken back may have ended meanwhile, in favour of its rival. */
  private async showHeld(model: Model): Promise<void> {
    try {
      const held = await askServer(() => this.fetch(model), MOST_TRIES);
      if (this.isOver || !this.remote.isSettled) return;
      this.remote = new RemoteValue(held, Date.now());
      this.showOn(model);
      changed.emit(model.guid);
    } catch {
      // It stays as the viewer has seen it last.
    }
  }

  /** A server may take a moment to show what it holds, so it is asked more than once for another value. */
  private async readAgain(model: Model, expected: Value): Promise<Value> {
    let held = expected;
    for (let reads = 0; reads < READS; reads++) {
      held = await askServer(() => this.fetch(model), MOST_TRIES);
      if (held === expected) break;
    }
    return held;
  }

  private getRemote(model: Model, turn?: Promise<void>): Remote<Value> {
    return {
      send: async (wanted) => {
        await turn;
        // Another account uses the app by now.
        if (getChanges().get(model.guid) !== this.ofEntity) throw new CanceledError();
        return this.changeable.send(model, wanted);
      },
      fetch: () => this.fetch(model),
    };
  }

  private async fetch(model: Model): Promise<Value> {
    const { changeable } = this;
    if (changeable.fetch) return changeable.fetch(model);
    const record = await model.fetchRecord();
    const { rival } = changeable;
    if (rival && !this.isOver) {
      const held = rival.get(record as Partial<Model>);
      const left = new ViewerChange(rival, this.ofEntity, held, Date.now());
      this.ofEntity.set(rival, left as unknown as ViewerChange);
    }
    model.update(record);
    changed.emit(model.guid);
    return changeable.get(record as Partial<Model>);
  }
}
