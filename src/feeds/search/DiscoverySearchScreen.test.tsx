/*
 * Runs the discovery search screen against a sandbox server and checks what it shows and what it
 * asks for. Each screen test opens the screen with route parameters, types or presses, and then
 * reads the posts on screen or the requests that the sandbox has recorded. Delays and failures are
 * added as faults that hit one search only, so their order relative to the typing matters. The
 * last test needs no screen and works on the store alone.
 */
import '@shopify/flash-list/jestSetup';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { addPosts } from '../../../testing/addPosts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import DiscoverySearchScreen from './DiscoverySearchScreen';
import { DiscoveryV2SearchStore } from './DiscoveryV2SearchStore';

const MockActivity = ({ entity }: { entity: ActivityModel }) => <MText>{entity.message}</MText>;
// Jest lifts this call above the imports, and its factory may only name outer variables that begin
// with "mock". The arrow function puts off reading `MockActivity` until a row renders; read in the
// factory itself, the constant would not be set yet.
jest.mock('@/posts/activity/Activity', () => ({
  Activity: (props: { entity: ActivityModel }) => <MockActivity {...props} />,
}));

const SEARCH = 'api/v3/discovery/search';
const NOTHING = 'Nothing to see here...';

const sandbox = sandboxFor('ada');

beforeAll(() => addPosts(sandbox.state, 9, sandbox.state.members.lookUp('mateo')!.guid));
afterEach(() => {
  jest.restoreAllMocks();
});

function open(params: object) {
  const Tested = (props: ComponentProps<typeof DiscoverySearchScreen>) => (
    <QueryProvider>
      <StoresProvider>
        <DiscoverySearchScreen {...props} />
      </StoresProvider>
    </QueryProvider>
  );
  // Emptied in place, so that the counts below start from zero for every screen that is opened.
  sandbox.requests.length = 0;
  return renderOnStack(Tested, params);
}

/**
 * Filters anew at each call, which lets `waitFor` poll it.
 */
const findSearches = () => sandbox.requests.filter(({ path }) => path === SEARCH);
const type = (text: string) =>
  fireEvent.changeText(screen.getByLabelText('Discovery Search Input'), text);
/**
 * Matches a single digit only: "Post 3" counts, "Post 333" does not. The message is the sole child
 * of the text, so `children` is the string itself.
 */
const readPosts = () => screen.queryAllByText(/^Post \d$/).map((post) => post.props.children);

test('what is shown always belongs to the text in the field', async () => {
  open({ query: 'Post 1' });
  await screen.findByText('Post 1');

  // The answer to the text before comes last.
  sandbox.faults.add({ path: SEARCH, delay: 1200, times: 1 });
  type('Post 2');
  // Checked without waiting: the old posts must go with the key press, not after the quiet time of
  // 300 ms.
  expect(readPosts()).toEqual([]);
  // The second search has to be under way before the next text. Otherwise both texts would merge
  // into one search, and the delay would hit "Post 3" instead of "Post 2".
  await waitFor(() => expect(findSearches()).toHaveLength(2));
  type('Post 3');
  await screen.findByText('Post 3');
  // At least 300 ms of quiet time have passed since the request for "Post 2", and 1000 more make
  // 1300. That is past its delay of 1200, so the late answer has had its chance to appear.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect(readPosts()).toEqual(['Post 3']);

  type('Post 333');
  expect(screen.queryByText(NOTHING)).toBeNull();
  await screen.findByText(NOTHING);
  expect(readPosts()).toEqual([]);
});

test('a search that fails says so, and can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  open({ query: 'Post 4' });
  await screen.findByText('Post 4');
  // The fault is used up by the search for "Post 5", so the second try gets through.
  sandbox.faults.add({ path: SEARCH, status: 500, times: 1 });
  type('Post 5');
  await screen.findByText("Can't load.");
  expect(readPosts()).toEqual([]);
  fireEvent.press(screen.getByText('Try again'));
  await screen.findByText('Post 5');
  expect(screen.queryByText("Can't load.")).toBeNull();
});

// Each row pairs route parameters with the query they must lead to. The text "false" switches
// `zuro` off although it is a non-empty string, "%23bread" is decoded to "#bread", "100%" stays as
// it is, and `query` wins over `q`.
test.each([
  [
    { f: 'latest', t: 'audio' },
    { algorithm: 'latest', type: 'audio', q: '', zuro: 'false' },
  ],
  [
    { q: '%23bread', zuro: true },
    { algorithm: 'top', type: 'all', q: '#bread', zuro: 'true' },
  ],
  [
    { q: '100%', zuro: 'false' },
    { q: '100%', zuro: 'false' },
  ],
  [{ q: 'tea', query: 'coffee' }, { q: 'coffee' }],
])('opened with %j it searches once', async (params, query) => {
  open(params);
  await waitFor(() => expect(findSearches()).toHaveLength(1));
  // Longer than the quiet time of 300 ms, so a second search set off by the tab, the kind or the
  // text would be seen here.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(findSearches().map((request) => request.query)).toEqual([
    expect.objectContaining({ period: 'relevant', ...query }),
  ]);
});

test('the best channels and groups stand above the posts, and lead to all of them', async () => {
  open({ query: 'ma' });
  await screen.findByText('Mateo Fuentes');
  // Groups stand first and channels second, so the last button is the one for channels.
  fireEvent.press(screen.getAllByText('See more').at(-1)!);
  await waitFor(() =>
    expect(findSearches().at(-1)?.query).toMatchObject({ algorithm: 'channels' }),
  );
  await screen.findByText('@mateo');
  expect(screen.queryByText('See more')).toBeNull();
});

// The sandbox is signed in as ada, so the channel found is the member's own.
test('whoever finds themselves cannot subscribe to themselves', async () => {
  open({ query: 'ada' });
  await screen.findByText('Ada Lindqvist');
  expect(screen.queryByRole('button', { name: 'Subscribe' })).toBeNull();
});

test('the server hears under which tab something was seen', () => {
  const store = new DiscoveryV2SearchStore();
  const metadata = store.listStore.getMetadataService()!;
  expect(metadata.source).toBe('search/top');
  store.setAlgorithm('latest');
  expect(metadata.source).toBe('search/latest');
  // `setAlgorithm` has scheduled a search. This cancels it before it can run after the test has
  // ended.
  store.reset();
});
