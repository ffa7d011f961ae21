/*
 * Takes one list through two pages, a removal and a refresh, and asks at each stage whether more
 * can be loaded.
 */
import { UserModel } from '../entities/UserModel';
import { OffsetListStore } from './OffsetListStore';

const members = (...guids: string[]) => UserModel.createMany(guids.map((guid) => ({ guid })));

test('a list is read page by page to the end, and anew after a refresh', () => {
  const list = new OffsetListStore<UserModel>('shallow');
  const first = members('a', 'b', 'c');
  list.setList({ entities: first, offset: 'next' });
  expect(list.cantLoadMore()).toBe(false);
  // The second page is appended, so its places go on from the length: 3 + 0 + 1 = 4 for "d".
  list.setList({ entities: members('d', 'e'), offset: '' });
  expect(list.entities.map(({ guid, position }) => `${guid}${position}`).join()).toBe(
    'a1,b2,c3,d4,e5',
  );
  expect(list.cantLoadMore()).toBe(true);

  first[1]?.removeFromList();
  expect(list.entities).toHaveLength(4);

  list.refresh();
  expect(list).toMatchObject({ entities: [], offset: '', loaded: false });
  list.setList({});
  // The empty first page has set `loaded` and left no offset, but the end does not count as
  // reached until `refreshDone` ends the refresh.
  expect(list.cantLoadMore()).toBe(false);
  list.refreshDone();
  expect(list.cantLoadMore()).toBe(true);
});
