/*
 * Exercises the search history and the block list across switches of account and restarts. The
 * services under test come from the locator and live on between tests, while a restart is imitated
 * by building a second instance that can know only what the device holds. The sandbox plays the
 * server: its state decides what is answered, and its faults make requests fail or lag.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openSandbox } from '../../../testing/openSandbox';
import { signIn } from '../../../testing/signIn';
import { UserModel } from '../entities/UserModel';
import { BlockListService } from './BlockListService';
import { SearchBarService } from './SearchBarService';

const { api, log, session } = serviceLocator;
const resolve = serviceLocator.resolve;

const sandbox = openSandbox();
/**
 * Throws if the sandbox has no member of that name.
 */
const guidOf = (name: string) => sandbox.state.members.lookUp(name)!.guid;

beforeEach(() => signIn('ada'));

describe('the latest searches', () => {
  const searchBar = resolve('searchBar');

  test('stay with their account, on the device too', async () => {
    searchBar.onItemTap('bread');
    await signIn('hana');
    expect(searchBar.getSearchHistory()).toEqual([]);
    searchBar.onItemTap('soup');

    await signIn('ada');
    expect(searchBar.getSearchHistory()).toEqual(['bread']);
    const afterRestart = new SearchBarService(api);
    expect(afterRestart.getSearchHistory()).toEqual(['bread']);
    searchBar.clearSearchHistory();
    expect(searchBar.getSearchHistory()).toEqual([]);
  });

  test('are fifteen, the last one first and none of them twice', () => {
    const channel = (name: string) => ({ user: { guid: '7', name } });
    const texts = Array.from({ length: 16 }, (_, index) => String(index));
    texts.forEach((text) => searchBar.onItemTap(text));
    // Of the sixteen texts 0 to 15 the oldest, 0, drops out, which leaves 15 down to 1.
    expect(searchBar.getSearchHistory()).toEqual(texts.slice(1).reverse());

    [channel('Ada'), '5', '7', channel('Ada L.')].forEach((item) => searchBar.onItemTap(item));
    // Channels are the same if their guid is, so Ada L. takes the place of Ada, whereas the text 7
    // is not mistaken for the channel with guid 7. Finding 15 in fourth place shows that the older
    // Ada entry is gone.
    expect(searchBar.getSearchHistory().slice(0, 4)).toEqual([channel('Ada L.'), '7', '5', '15']);
  });

  test('are readable, whatever else was stored', () => {
    // Entries that are null or have a null user must be dropped on reading. A channel without a
    // name, as tapped below, is still a valid entry.
    serviceLocator.storages.user!.setObject('searchHistory', ['bread', null, { user: null }]);
    const afterRestart = new SearchBarService(api);
    afterRestart.onItemTap({ user: { guid: '7' } });
    expect(afterRestart.getSearchHistory()).toEqual([{ user: { guid: '7' } }, 'bread']);
  });

  test('suggestions are models', async () => {
    const [found] = await searchBar.getSuggestedSearch('grac');
    expect(found?.getAvatarSource().uri).toContain(guidOf('grace'));
  });
});

describe('the list of the blocked', () => {
  const blockList = resolve('blockList');

  // init runs once for the shared instance; the fetch before each test then brings the list up to
  // date for ada.
  beforeAll(() => blockList.init());
  beforeEach(() => blockList.fetch());

  test('follows the account', async () => {
    const grace = guidOf('grace');
    sandbox.state.members.block(guidOf('ada'), grace, true);
    await blockList.fetch();
    expect(blockList.has(grace)).toBe(true);

    await signIn('hana');
    expect(blockList.has(grace)).toBe(false);
    // Nothing of hers may show until the server has answered, or without a network.
    sandbox.faults.add({ path: 'api/v1/block', status: 500 });
    await signIn('ada');
    // The request for blocks fails here, so grace can only come from what was stored for ada
    // before the switch.
    expect(blockList.getList()).toContain(grace);
  });

  test('is on the device for a start without a network', async () => {
    blockList.add('7');
    sandbox.faults.add({ path: 'api/v1/block', status: 500 });
    const afterRestart = new BlockListService(api, log, session);
    afterRestart.init();
    // The fetch gets a 500 and must leave the list that init has read as it is.
    await afterRestart.fetch();
    expect(afterRestart.has('7')).toBe(true);
  });

  test('keeps a block that an answer on its way does not know of', async () => {
    const linus = guidOf('linus');
    // An answer without any blocks that takes 50 ms, so that the block below is made while the
    // fetch still waits.
    const stale = { status: 200, body: { guids: [] }, delay: 50, times: 1 };
    sandbox.faults.add({ path: 'api/v1/block', ...stale });
    // Not awaited yet: the request has to be on its way before linus is blocked, or the answer
    // would not be out of date.
    const fetched = blockList.fetch();
    await UserModel.create({ guid: linus }).toggleBlock();
    await fetched;
    expect(blockList.has(linus)).toBe(true);
  });
});
