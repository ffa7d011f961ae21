/*
 * Runs describeContent over sample records in a table and compares title and subtitle, then calls
 * the returned open with a navigation that has nothing but a mocked push. The names of the pushed
 * routes tell which screen a record leads to. A separate test looks at the parameter a group is
 * pushed with.
 */
import type { AppNavigation } from '@/frame/navigation/routes';
import { GroupModel } from '@/models/entities/GroupModel';
import { type ContentRecord, describeContent } from './describeContent';

import '@/registerServices';

const ownerObj = { username: 'alice' };

// An empty title falls through to the message, where "Fish\n\n&amp; chips" is decoded and its line
// breaks shrink to one space. A poll has a title but no way to open, hence the empty list of
// routes.
test.each<[Partial<ContentRecord>, title: string, subtitle: string, routes: string[]]>([
  [{ type: 'user', username: 'alice' }, "@alice's Channel", '@alice', ['Channel']],
  [
    { type: 'group', name: 'Bakers', briefdescription: 'Bread &amp; butter' },
    'Bakers',
    'Bread & butter',
    ['GroupView'],
  ],
  [
    { type: 'activity', ownerObj, title: '', message: 'Fish\n\n&amp; chips' },
    'Fish & chips',
    '@alice',
    ['Activity'],
  ],
  [{ type: 'activity', ownerObj }, "@alice's Post", '@alice', ['Activity']],
  [{ type: 'image', ownerObj }, "@alice's Image", '@alice', ['Activity']],
  [{ type: 'object', subtype: 'blog', ownerObj }, "@alice's Blog", '@alice', ['Activity']],
  [{ type: 'poll', ownerObj }, "@alice's Poll", '@alice', []],
  [{ type: 'activity', ownerObj: null }, 'Post', '', ['Activity']],
])('%j reads "%s" and leads to its screen', (record, title, subtitle, routes) => {
  const push = jest.fn();
  const content = describeContent({ guid: '1', ...record });
  expect(content).toMatchObject({ title, subtitle });
  // The optional call lets the poll pass without a push.
  content.open?.({ push } as unknown as AppNavigation);
  expect(push.mock.calls.map(([name]) => name)).toEqual(routes);
});

test('a group opens as what its screen works with', () => {
  const push = jest.fn();
  describeContent({ guid: '1', type: 'group' }).open?.({ push } as unknown as AppNavigation);
  expect(push.mock.calls[0][1].group).toBeInstanceOf(GroupModel);
});
