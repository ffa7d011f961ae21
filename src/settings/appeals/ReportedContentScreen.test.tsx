/*
 * Tests the store of the appeals, the screen above it and the way from a reported thing to its
 * screen. One member reports fourteen posts of another, who then signs in and reads the decisions.
 * Each test begins with a reset store, no faults and an empty request log, so the requests it
 * counts are its own.
 */
import '@shopify/flash-list/jestSetup';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { getStores } from '@/models/stores/getStores';
import { addPosts } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { openReportedContent } from './openReportedContent';
import ReportedContentScreen from './ReportedContentScreen';

const SPAM = 8;
const sandbox = sandboxFor('linus');
const toasts = collectToasts();
const { reportstore: store } = getStores();
const report = serviceLocator.resolve('report');
let posts: string[];

beforeAll(async () => {
  const { members } = sandbox.state;
  posts = addPosts(sandbox.state, 14, members.lookUp('ada')!.guid);
  // One after the other, so that the reports have a fixed order, which the tests compare with
  // `posts`.
  for (const guid of posts) await report.report(guid, `urn:activity:${guid}`, SPAM);
  await signIn('ada');
});
beforeEach(() => {
  store.reset();
  sandbox.faults.clear();
  sandbox.requests.length = 0;
});

const getPosts = () => store.list.appeals.map(({ report: { entity } }) => entity?.guid);

test('the list reads on to its end without a row twice, and no further', async () => {
  await store.loadList();
  expect(getPosts()).toHaveLength(12);
  // The first page brought 12 rows. The second begins with the twelfth again, which the store
  // drops, so 2 are added and 14 stand. Of the two calls made at once, the latter finds `loading`
  // set and returns.
  await Promise.all([store.loadList(), store.loadList()]);
  expect(getPosts()).toEqual(posts);
  await store.loadList();
  // Two pages, two requests: neither the doubled call nor the one past the end sent any.
  expect(sandbox.requests).toHaveLength(2);
});

test('what comes late for another tab, or another account, is dropped', async () => {
  // The delay holds the answer for "review" back, so that the list for "approved" is asked for
  // while it is still on its way.
  sandbox.faults.add({ path: 'api/v2/moderation/appeals/review', delay: 100 });
  const late = store.loadList();
  store.setFilter('approved');
  store.reload();
  await late;
  await waitFor(() => expect(store.list.loaded).toBe(true));
  expect(getPosts()).toEqual([]);

  store.setFilter('review');
  const lateToo = store.refresh();
  store.reset();
  await lateToo;
  expect(store).toMatchObject({ filter: 'review', loading: false });
  // `loaded` stays false because the late answer must not reach the list after the reset.
  expect(store.list).toMatchObject({ loaded: false, refreshing: false, appeals: [] });
});

test('each decision is told with its reason; after a failure it can be loaded again', async () => {
  sandbox.faults.add({ path: 'api/v2/moderation/appeals/*', status: 500, times: 1 });
  renderOnStack(ReportedContentScreen);
  fireEvent.press(await screen.findByText('Try again'));
  expect(await screen.findAllByText('Action: post removed. Spam')).not.toHaveLength(0);
  fireEvent.press(screen.getAllByText('Appeal')[0]!);
  expect(toasts).toEqual(['Please appeal on the website']);

  // Nobody has appealed, so this tab has no rows.
  await act(async () => fireEvent.press(screen.getByText('APPROVED')));
  await screen.findByText('Sorry the list is empty');
});

test('who comes back finds the rows from before, and then what was decided since', async () => {
  await store.loadList();
  // Only a fresh first page can bring this row back, which shows that the screen has loaded anew.
  store.list.removeIndex(0);
  renderOnStack(ReportedContentScreen);
  // Looked at without waiting, so these can only be the rows from before.
  expect(screen.getAllByText('Appeal')).not.toHaveLength(0);
  await waitFor(() => expect(getPosts()[0]).toBe(posts[0]));
});

const params = { focusedCommentUrn: 'urn:comment:1' };
const commentOn = (entityObj: object) => ({ guid: '1', type: 'comment', entityObj, params });

// The third column is what the params must contain, and a route of undefined means that nothing is
// pushed. Rows without a third column check the route alone, as `objectContaining({})` accepts any
// object.
test.each([
  [{ guid: '2', type: 'activity' }, 'Activity'],
  [{ guid: '2', type: 'user' }, 'Channel'],
  [commentOn({ guid: '2', type: 'activity' }), 'Activity', params],
  [commentOn({ guid: '2', type: 'object', subtype: 'video' }), 'Activity', params],
  [commentOn({ guid: '2', type: 'object', subtype: 'blog' }), 'BlogView', params],
  [commentOn({ guid: '2', type: 'group' }), 'GroupView'],
  [commentOn({ guid: '2', type: 'object', subtype: 'audio' }), undefined],
])('%j opens in %s', (reported, route, focus: object = {}) => {
  const push = jest.fn();
  openReportedContent({ push }, reported as never);
  expect(push.mock.calls).toEqual(route ? [[route, expect.objectContaining(focus)]] : []);
});
