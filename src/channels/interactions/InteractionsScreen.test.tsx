/*
 * Opens the real screen against a sandbox server and checks what each kind of list shows. `setUp`
 * gives two people different parts, so that a list read from the wrong place shows the wrong name.
 * Two further tests cover trying again after a failure, and leaving before the content has
 * appeared.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { StoresProvider } from '@/models/stores/StoresProvider';
import type { Interaction } from '@/posts/single/pushInteractionsScreen';

import { addMember, addPosts } from '../../../testing/addPosts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import InteractionsScreen from './InteractionsScreen';

jest.mock('@/kit/icons/VectorIcon', () => ({ VectorIcon: () => null }));

const sandbox = sandboxFor('ada');

/**
 * Throws for a username that the sandbox does not know, so a misspelt name fails here.
 */
const lookUp = (username: string) => sandbox.state.members.lookUp(username)!.guid;

function open(guid: string, interaction: Interaction) {
  const Screen = (props: never) => (
    <StoresProvider>
      <InteractionsScreen {...(props as object as Parameters<typeof InteractionsScreen>[0])} />
    </StoresProvider>
  );
  return renderOnStack(Screen, { entity: { guid }, interaction });
}

/** A post and a channel that the same people like. */
function setUp() {
  const { state } = sandbox;
  const channel = addMember(state);
  const post = addPosts(state, 1, channel)[0]!;
  const [hana, noor] = ['hana', 'noor'].map(lookUp) as [string, string];
  const { subscriptions } = state.members;
  // In `set` the subscriber comes first, then the one subscribed to. Hana and noor both follow the
  // channel, but the channel follows only hana, which keeps its subscribers and subscriptions
  // apart.
  subscriptions.set(hana, channel, true);
  subscriptions.set(noor, channel, true);
  subscriptions.set(channel, hana, true);
  subscriptions.set(lookUp('ada'), hana, true);
  // The viewer follows hana and not noor, so only hana may appear among the subscribers you know.
  subscriptions.set(lookUp('ada'), noor, false);
  state.vote(hana, post, 'up');
  state.vote(noor, post, 'down');
  state.posts.revelm(hana, post);
  // Passing a post on with a message makes a quote: noor is expected under quotes and hana, who
  // added nothing, under revelms.
  state.posts.create(noor, { revelm_guid: post, message: 'Look at this' });
  return { channel, post };
}

test.each([
  ['post', 'upVotes', 'Upvotes', ['hana']],
  ['post', 'downVotes', 'Downvotes', ['noor']],
  ['post', 'revelms', 'Revelms', ['hana']],
  ['post', 'quotes', 'Quotes', ['noor']],
  ['channel', 'subscribers', 'Subscribers', ['hana', 'noor']],
  ['channel', 'channelSubscribers', 'Subscribers', ['hana', 'noor']],
  ['channel', 'channelSubscriptions', 'Subscriptions', ['hana']],
  ['channel', 'subscribersYouKnow', 'Subscribers you know', ['hana']],
] as const)('of a %s the list "%s" is called %s, and shows %j', async (of, kind, title, names) => {
  open(setUp()[of], kind);
  screen.getByText(title);
  // The name may stand with or without the @. Waiting for the expected people first also means
  // that the list has loaded before the others are looked for; otherwise their absence would prove
  // nothing.
  for (const name of names) await screen.findByText(new RegExp(`^@?${name}$`));
  for (const name of ['hana', 'noor'].filter(
    (each) => !(names as readonly string[]).includes(each),
  ))
    expect(screen.queryByText(`@${name}`)).toBeNull();
});

test('a failed list can be asked for again', async () => {
  // The failure is provoked, so its report is kept out of the test output.
  jest.spyOn(console, 'error').mockImplementation();
  const { post } = setUp();
  sandbox.faults.add({ path: `api/v3/votes/list/${post}`, status: 500 });
  open(post, 'upVotes');
  const tryAgain = await screen.findByText(/Try again/i);
  // The fault has to be gone before the press, or the second request would fail like the first.
  sandbox.faults.clear();
  fireEvent.press(tryAgain);
  await screen.findByText('@hana');
});

test('whoever leaves at once loads nothing', async () => {
  const { post } = setUp();
  const before = sandbox.requests.length;
  const { navigation } = open(post, 'upVotes');
  act(() => navigation.goBack());
  // Longer than the 100 ms that `useShowAfterNavigation` waits, so a timer left running would have
  // shown the list and caused a request by now.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(sandbox.requests.slice(before).map(({ path }) => path)).toEqual([]);
});
