import { fireEvent, render, screen } from '@testing-library/react-native';

import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import { addMember, addPosts } from '../../../testing/addPosts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { FeedList } from './FeedList';

const FEED = 'api/v2/feeds/subscribed/activities';
const ENTITIES = 'api/v2/entities';

const MockActivity = ({ entity }: { entity: ActivityModel }) => <MText>{entity.message}</MText>;
jest.mock('@/posts/activity/Activity', () => ({
  Activity: (props: { entity: ActivityModel }) => <MockActivity {...props} />,
}));

const sandbox = sandboxFor('ada');
let author: string;

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const reader = addMember(sandbox.state);
  author = addMember(sandbox.state);
  sandbox.state.members.subscribe(reader, author, true);
  await signIn(sandbox.state.members.get(reader).username);
});

afterEach(() => {
  sandbox.faults.clear();
  jest.restoreAllMocks();
});

async function open() {
  const feedStore = new FeedStore(true).setEndpoint(FEED);
  const view = render(<FeedList feedStore={feedStore} />, { wrapper: InScreen });
  await feedStore.fetch();
  return { feedStore, ...view };
}

test('what fails to load is asked for again by the member alone', async () => {
  addPosts(sandbox.state, 15, author);
  sandbox.faults.add({ path: FEED, status: 500, times: 1 });
  const { feedStore } = await open();

  await screen.findByText("Can't load.");
  fireEvent.press(screen.getByText('Try again'));
  await screen.findByText('Post 14');
  expect(screen.queryByText('Try again')).toBeNull();

  sandbox.faults.add({ path: ENTITIES, status: 500 });
  await feedStore.loadMore();
  await screen.findByText("Can't load more.");
  expect(screen.getByText('Post 14')).toBeTruthy();
});

test('an empty feed says so once that is known', async () => {
  const { feedStore, rerender } = await open();
  await screen.findByText('Your newsfeed is empty');

  rerender(<FeedList emptyMessage="Nobody is blocked" feedStore={feedStore} />);
  expect(screen.getByText('Nobody is blocked')).toBeTruthy();
  rerender(<FeedList feedStore={feedStore} hideContent />);
  expect(screen.queryByText('Your newsfeed is empty')).toBeNull();
});
