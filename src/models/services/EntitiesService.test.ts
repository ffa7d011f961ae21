/*
 * Runs the entities service and its storage, taken from the service locator, against a sandbox
 * that plays the server. A test puts posts into the sandbox's state, asks for them by urn, and
 * then checks the models, the cache and the list of recorded requests. Asking twice is the usual
 * pattern: the first call fills the cache, the second answers from it and starts a refresh that
 * nobody awaits, so its effects are polled for. The last group works on the cache directly, for
 * when records are written, dropped or kept out.
 */
import { NETWORK_TIMEOUT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Storage } from '@/foundation/storages/Storage';
import { addMember, addPosts } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { ActivityModel } from '../entities/ActivityModel';
import { BaseModel } from '../entities/BaseModel';
import { BlogModel } from '../entities/BlogModel';
import { GroupModel } from '../entities/GroupModel';
import type { EntityRecord } from '../entities/records';
import { UserModel } from '../entities/UserModel';

const ENTITIES = 'api/v2/entities';

const entities = serviceLocator.resolve('entities');
const cache = serviceLocator.resolve('entitiesStorage');

const sandbox = sandboxFor();
let author: string;

// Missing entities are logged as errors, so the console is silenced. Emptying the request list
// last leaves only what the test itself asks for.
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  author = addMember(sandbox.state);
  sandbox.requests.length = 0;
});

afterEach(() => {
  jest.restoreAllMocks();
});

const urnOf = (guid: string) => `urn:activity:${guid}`;

function addUrns(count: number): string[] {
  return addPosts(sandbox.state, count, author).map(urnOf);
}

/**
 * The guid is the third part of the urn, "7" in "urn:activity:7". The time of change has to rise
 * as well: the cache skips a record whose time it already holds, and would keep the old message.
 */
function edit(urn: string, message: string): void {
  const post = sandbox.state.posts.get(urn.split(':')[2]!);
  Object.assign(post, { message, time_updated: post.time_updated + 1 });
}

/**
 * Each call brings a new object as its tag, so no call cancels another.
 */
const askFor = (urns: string[], onMissed?: (item: { urn: string }) => void) =>
  entities.getFromFeed(
    urns.map((urn) => ({ urn })),
    {},
    true,
    onMissed,
  );

/** The urns of each request. */
const getRequested = () =>
  sandbox.requests.map(({ query }) => (query as { urns: string }).urns.split(','));

/**
 * For work that the service starts without handing out its promise. There is no limit here: a
 * condition that is never met ends with the timeout of the test.
 */
async function waitFor(isDone: () => boolean): Promise<void> {
  while (!isDone()) await new Promise((resolve) => setTimeout(resolve, 5));
}

const urnsOf = (models: BaseModel[]) => models.map(({ urn }) => urn);

describe('a page of a feed', () => {
  test('asks for nothing that came with it, and keeps that', async () => {
    const [urn = ''] = addUrns(1);
    const record = { guid: '1', message: 'Came with it' };
    // The second item has no record of its own, but models are kept by urn, so it gets the model
    // of the first.
    const page = await entities.getFromFeed([{ urn, entity: record }, { urn }], {});
    expect(page[0]).toMatchObject({ urn, message: 'Came with it' });
    expect(page[1]).toBe(page[0]);
    expect(cache.read(urn)).toMatchObject({ message: 'Came with it' });
    expect(getRequested()).toEqual([]);
    expect(await entities.getFromFeed(undefined, {})).toEqual([]);
  });

  test('is there at once when it was seen before, and brought up to date', async () => {
    const urns = addUrns(3);
    await askFor(urns);
    edit(urns[0]!, 'Edited');

    const [first] = (await askFor(urns)) as ActivityModel[];
    // The model is made of the stored record, and the edit can only arrive with the refresh. That
    // refresh is the second of the two requests counted below.
    expect(first?.message).not.toBe('Edited');
    await waitFor(() => first?.message === 'Edited');
    expect(cache.read(urns[0]!)).toMatchObject({ message: 'Edited' });
    expect(getRequested()).toEqual([urns, urns]);
  });

  test('shows what the viewer has changed since it was stored', async () => {
    const urns = addUrns(1);
    const [post] = (await askFor(urns)) as ActivityModel[];
    await post?.toggleFollow();
    // The clock then stands still at twice the network timeout from now. The cached record dates
    // from before the toggle, so the flag has to come from the stored change.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * NETWORK_TIMEOUT);
    expect(await askFor(urns)).toMatchObject([{ 'is:following': true }]);
  });

  test('stays up to date when the next page is asked for at once', async () => {
    const urns = addUrns(4);
    const tag = {};
    const ask = (from: number) =>
      entities.getFromFeed(
        urns.slice(from, from + 2).map((urn) => ({ urn })),
        tag,
        true,
      );
    await ask(0);
    edit(urns[0]!, 'Edited');
    const [first] = (await ask(0)) as ActivityModel[];
    // These two posts are unknown, so they are requested with the shared tag while the refresh of
    // the first page is still under way. If the refresh carried that tag too, it would be
    // cancelled here and the edit would never show.
    await ask(2);
    await waitFor(() => first?.message === 'Edited');
  });

  test.each([
    ['nothing of it is known', 0],
    ['a part of it is known', 2],
  ])('when the server fails and %s', async (_what, known) => {
    const urns = addUrns(3);
    await askFor(urns.slice(0, known));
    sandbox.faults.add({ path: ENTITIES, status: 500 });
    const missed: string[] = [];
    const page = askFor(urns, ({ urn }) => missed.push(urn));
    // With nothing cached the failure reaches the caller and no item is reported as missed. With
    // two of three cached, the page holds those two and only the third is reported.
    if (known === 0) await expect(page).rejects.toMatchObject({ status: 500 });
    else expect(urnsOf(await page)).toEqual(urns.slice(0, known));
    expect(missed).toEqual(known === 0 ? [] : urns.slice(known));
  });

  test('leaves out what the viewer may not see any more, and forgets it', async () => {
    const urns = addUrns(3);
    await askFor(urns);
    sandbox.state.members.block(sandbox.state.members.lookUp('ada')!.guid, author, true);
    const [hidden = ''] = addUrns(1);
    // The three cached posts are still shown this once, while their refresh is refused and clears
    // them from the cache. The hidden post was never cached; a refusal is no failure to the
    // service, so it is logged as missing instead of being reported as missed.
    expect(urnsOf(await askFor([...urns, hidden]))).toEqual(urns);
    expect(jest.spyOn(console, 'error')).toHaveBeenCalledWith(`ENTITY MISSING ${hidden}`);
    await waitFor(() => cache.read(urns[0]!) === null);
    expect(await askFor(urns)).toEqual([]);
  });
});

describe('a single entity', () => {
  test('is asked for once and waited for, by guid or urn', async () => {
    const [urn = ''] = addUrns(1);
    expect(await entities.single(urn.split(':')[2]!)).toMatchObject({ urn });
    expect(await entities.single(`urn:user:${author}`)).toBeInstanceOf(UserModel);
    expect(await entities.single('404')).toBeNull();
    // A bare guid is asked for as that of an activity, and an entity that cannot be had is not
    // asked for again.
    expect(getRequested()).toEqual([[urn], [`urn:user:${author}`], [urnOf('404')]]);
  });

  test.each(['known from before', 'known to the caller'])(
    'that is %s comes at once',
    async (how) => {
      const [urn = ''] = addUrns(1);
      const known = { guid: '1', urn, message: 'Known' };
      if (how === 'known from before') cache.save(known);
      // A cached record goes before the caller's model; without one, the caller's model itself is
      // returned and updated.
      const model = await entities.single(urn, ActivityModel.create(known));
      expect(model).toMatchObject({ message: 'Known' });
      await waitFor(() => (model as ActivityModel).message === 'Post 0');
    },
  );
});

// The subtype matters for objects only: an activity of subtype blog stays an activity. Whatever
// has no model of its own becomes an activity, too.
test.each<[EntityRecord['type'], EntityRecord['subtype'], new () => BaseModel]>([
  ['activity', 'blog', ActivityModel],
  ['user', '', UserModel],
  ['group', '', GroupModel],
  ['object', 'blog', BlogModel],
  ['object', 'album', ActivityModel],
  [undefined, undefined, ActivityModel],
])('a record of type %s and subtype %s has its model', (type, subtype, modelClass) => {
  expect(entities.mapToModel({ type, subtype }).constructor).toBe(modelClass);
});

describe('the cache', () => {
  const record = { guid: '1', urn: 'urn:activity:1', time_updated: '5' };

  test('writes a record only when it has changed', () => {
    const write = jest.spyOn(Storage.prototype, 'setObject');
    // Counts only the writes under the record's own urn, as other keys may go through the same
    // method.
    const countWrites = (saved: EntityRecord) => {
      write.mockClear();
      cache.save(saved);
      return write.mock.calls.filter(([key]) => key === saved.urn).length;
    };
    expect(countWrites(record)).toBe(1);
    // The text "5" and the number 5 are the same time, so nothing is written. A time of 0 counts
    // as unknown: it is always written and clears the stored time, which is why 6 is written again
    // after it.
    expect(countWrites({ ...record, time_updated: 5 })).toBe(0);
    expect(countWrites({ ...record, time_updated: 6 })).toBe(1);
    expect(countWrites({ ...record, time_updated: 0 })).toBe(1);
    expect(countWrites({ ...record, time_updated: 6 })).toBe(1);
    // Removing a record drops its stored time as well; otherwise the next save would pass for
    // known and write nothing.
    cache.remove(record.urn);
    expect(countWrites({ ...record, time_updated: 6 })).toBe(1);
  });

  test('gets over a damaged record', () => {
    cache.save(record);
    serviceLocator.storages.userCache?.set(record.urn, '{"half":');
    // The failed read also removes the record and its time. That lets the save below write again,
    // although the time is still the same.
    expect(cache.read(record.urn)).toBeNull();
    cache.save(record);
    expect(cache.read(record.urn)).toEqual(record);
  });

  test('gets over a full device', async () => {
    const failed = jest.spyOn(serviceLocator.log, 'exception').mockImplementation();
    jest.spyOn(Storage.prototype, 'setObject').mockImplementation(() => {
      throw new Error('The device is full');
    });
    cache.save({ ...record, urn: 'urn:activity:2' });
    // The list of what is stored follows in a moment, when nobody could catch its failure.
    await new Promise(setImmediate);
    // The failure is logged and does not reach the caller of `save`.
    expect(failed).toHaveBeenCalledWith('[EntitiesStorage]', expect.any(Error));
    expect(cache.read('urn:activity:2')).toBeNull();
  });

  test.each(['deleteEntity', 'hideEntity'] as const)(
    'forgets a post at %s, also if an answer from before still brings it',
    async (event) => {
      const urns = addUrns(1);
      await askFor(urns);
      edit(urns[0]!, 'Edited');
      const [post] = (await askFor(urns)) as ActivityModel[];
      // The refresh has been sent but not answered yet. Its answer still updates the model, and
      // the record is saved right after that in the same step, so once the message has changed the
      // cache has had its chance to take it.
      BaseModel.events.emit(event, post!);
      await waitFor(() => post?.message === 'Edited');
      expect(cache.read(urns[0]!)).toBeNull();
    },
  );

  test('keeps the latest records, and only those', async () => {
    const urns = Array.from({ length: 600 }, (_, index) => `urn:activity:many${index}`);
    urns.forEach((urn) => cache.save({ ...record, urn }));
    // The cache holds 500 records, so by now 100 to 599 are left. Saving 100 again writes no
    // record, as its time is the same, but makes it the most recent.
    cache.save({ ...record, urn: urns[100] });
    cache.save({ ...record, urn: 'urn:activity:new' });
    const kept = cache.readMany(urns).map(({ urn }) => urn);
    // The new record has pushed out 101, the oldest by then. The order is that of the urns asked
    // for, not that of use.
    expect(kept).toEqual([urns[100], ...urns.slice(102)]);
  });
});
