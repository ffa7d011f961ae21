import { serviceLocator } from '@/foundation/container/serviceLocator';
import { RecentKeys } from '@/foundation/storages/RecentKeys';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { perAccount } from '@/network/sessions/accountBoundary';
import type { Fields } from './AbstractModel';
import type { BaseModel } from './BaseModel';

/**
 * The device holds records of the same entity in several places, each from the day on which its page came.
 * What the viewer changes is stored once more, apart from them, and shows on whatever is made of such a
 * record. Newer records keep it up to date, so it is never older than any of them.
 */
interface StoredChange {
  fields: Fields;
  /** Missing once the server has answered. */
  sentAt?: number;
}

const MOST_ENTITIES = 200;

const getHeld = perAccount(
  ({ userCache }) =>
    userCache && {
      store: userCache,
      guids: new RecentKeys(userCache, 'changed', MOST_ENTITIES, (guid) =>
        userCache.delete(keyOf(guid)),
      ),
      openedAt: Date.now(),
    },
);

/** Until something is read from the device or changed, making a model takes no look at it. */
let isUsed = false;
let isFromDevice = false;

/** Makes models of records that the device has stored. */
export function restoreModels<Models>(make: () => Models): Models {
  isUsed = true;
  isFromDevice = true;
  try {
    return make();
  } finally {
    isFromDevice = false;
  }
}

/**
 * Keeps fields of a model for the next start, as they show now.
 *
 * @param isSent the server has not answered yet
 */
export function storeChange(model: BaseModel, names: readonly string[], isSent = false): void {
  isUsed = true;
  const fields = { ...read(model.guid)?.fields, ...pick(model, names) };
  write(model.guid, { fields, sentAt: isSent ? Date.now() : undefined });
}

/** The record with what was changed since, if the device had stored it. */
export function withStoredChange(record: { guid?: string }): object {
  const change = isFromDevice && record.guid && read(record.guid);
  return change ? { ...record, ...change.fields } : record;
}

/** The model has just heard of these fields from the server, unless it was made of a stored record. */
export function renewStoredChange(model: BaseModel, heard: object): void {
  const change = !isFromDevice && read(model.guid);
  if (!change) return;
  const names = Object.keys(change.fields).filter((name) => name in heard);
  write(model.guid, { ...change, fields: { ...change.fields, ...pick(model, names) } });
}

/** When a change was sent that had no answer yet as the app ended. Tells it once. */
export function takeUnanswered(guid: string): number | undefined {
  const change = read(guid);
  const { openedAt = 0 } = getHeld() ?? {};
  if (!change?.sentAt || change.sentAt >= openedAt) return undefined;
  // Should the app end again before it is known, it is still to be found out.
  write(guid, { ...change, sentAt: Date.now() });
  return change.sentAt;
}

function keyOf(guid: string): string {
  return `changed:${guid}`;
}

function read(guid: string): StoredChange | undefined {
  const held = isUsed ? getHeld() : undefined;
  if (!held?.guids.has(guid)) return undefined;
  return tryStorage(keyOf(guid), () => held.store.getObject<StoredChange>(keyOf(guid)));
}

function write(guid: string, change: StoredChange): void {
  const held = getHeld();
  if (!held || !guid) return;
  tryStorage(keyOf(guid), () => held.store.setObject(keyOf(guid), change));
  held.guids.add(guid);
}

function pick(model: BaseModel, names: readonly string[]): Fields {
  const childModels = model.childModels();
  const fields = model as unknown as Fields;
  return Object.fromEntries(
    names
      // The device holds a boosted post by another address than the post itself.
      .filter((name) => name !== 'urn' && !(name in childModels))
      .map((name) => [name, isVoters(name) ? ofViewer(fields[name]) : fields[name]]),
  );
}

const isVoters = (name: string) => name.endsWith(':user_guids');

/** A post may have thousands of voters, and only the viewer's vote shows. */
const ofViewer = (voters: unknown) =>
  (voters as string[] | undefined)?.filter((guid) => guid === serviceLocator.session.guid);
