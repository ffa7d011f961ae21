import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';

import '../../../testing/signIn';
import { createPortraitViewerStore } from './createPortraitViewerStore';
import { PortraitBarBoostItem, PortraitBarItem } from './PortraitBarItem';

/**
 * Small letters stand for channels with a moment to see, "-" before one for a seen one, "x" before one for
 * one that is gone, "B" for a boost.
 */
const createItems = (names: string) =>
  names.split(' ').map((name) => {
    const Item = name.startsWith('B') ? PortraitBarBoostItem : PortraitBarItem;
    const post = ActivityModel.create({ guid: name });
    post.seen = name.startsWith('-');
    post.is_leaving = name.startsWith('x');
    return new Item(UserModel.create({ guid: name.replace(/^[-x]/, '') }), [post]);
  });

/** Looks at everything until the viewer closes. Before that, a finger may turn it from one to another. */
function watch(names: string, guid: string, swipes: Record<string, string> = {}): string {
  const items = createItems(names);
  const close = jest.fn();
  const viewer = createPortraitViewerStore({ items, guid, close });
  const visited: string[] = [];
  while (!close.mock.calls.length && visited.length < 20) {
    const { user, activities } = items[viewer.index]!;
    visited.push(user.guid);
    activities[0]!.seen = true;
    // The carousel arrives where the viewer has sent it.
    viewer.setIndex(viewer.index);
    const swipe = swipes[user.guid];
    if (swipe) viewer.setIndex(items.findIndex((item) => item.user.guid === swipe));
    else viewer.nextIndex();
  }
  return visited.join(' ');
}

test.each([
  ['a b c d e', 'c', {}, 'c d e a b'],
  ['a b B1 c d B2 e', 'c', {}, 'c d B2 e a b B1'],
  ['a b B1 -c -d B2 -e', 'b', {}, 'b B1 B2 a'],
  ['-a -b B1 -c', 'b', {}, 'b B1 c'],
  ['a b -c d', 'a', { a: 'c' }, 'a c d'],
  ['a b B1 c', 'a', { a: 'b', b: 'B1', B1: 'c' }, 'a b B1 c'],
  ['a b', 'gone', {}, 'a b'],
  ['a B1 b', 'b', {}, 'b a B1'],
  ['xa b xc d', 'b', {}, 'b d'],
  ['-a xb -c xd', 'a', {}, 'a c'],
])('among %s, whoever opens %s and swipes %j sees %s', (names, guid, swipes, expected) => {
  expect(watch(names, guid, swipes as Record<string, string>)).toBe(expected);
});

test('there is nothing before the first', () => {
  const close = jest.fn();
  const viewer = createPortraitViewerStore({ items: createItems('xa b xc d'), guid: 'd', close });
  viewer.prevIndex();
  viewer.prevIndex();
  expect(viewer.index).toBe(1);
  expect(close).not.toHaveBeenCalled();
});

test('whoever goes back to what they have seen comes forward again the same way', () => {
  const items = createItems('a b c');
  const viewer = createPortraitViewerStore({ items, guid: 'a', close: jest.fn() });
  const see = () => {
    items[viewer.index]!.activities[0]!.seen = true;
    return viewer.index;
  };
  see();
  viewer.nextIndex();
  expect(see()).toBe(1);
  viewer.prevIndex();
  expect(see()).toBe(0);
  viewer.nextIndex();
  expect(see()).toBe(1);
});
