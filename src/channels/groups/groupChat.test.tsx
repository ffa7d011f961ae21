/*
 * Checks the chat button and the menu of a group for a member who owns it. Before each test the
 * group is loaded from the sandbox into a model, and the tests compare that model with the toasts,
 * the pushed screens and what the sandbox holds. The menu helpers build the actions anew at each
 * call, so they show the group as it stands at that moment.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import * as constants from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { BottomSheetParams } from '@/kit/sheets/pushBottomSheet';
import { GroupModel } from '@/models/entities/GroupModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { getGroupActions } from './getGroupActions';
import { GroupChatButton } from './GroupChatButton';

const sandbox = sandboxFor('mateo');
const toasts = collectToasts();

let group: GroupModel;
// The model is filled from the server's answer, the flags are on, and the log is silenced because
// some tests below cause failures that get reported.
beforeEach(async () => {
  const { guid } = sandbox.state.groups.search('Sourdough')[0]!;
  group = GroupModel.create(await serviceLocator.resolve('groups').loadEntity(guid));
  setFlag(true);
  jest.spyOn(serviceLocator.log, 'exception').mockReturnValue();
});
afterEach(() => {
  // Also puts back the replaced constant and the feature flags, so a test may leave them changed.
  jest.restoreAllMocks();
});

/**
 * Gives the same answer for whichever flag is asked about.
 */
const setFlag = (isOn: boolean) =>
  jest.spyOn(serviceLocator.resolve('analytics'), 'getFeatureFlag').mockReturnValue(isOn);
/**
 * The group as the server has it, to set against the model.
 */
const held = () => sandbox.state.groups.get(group.guid);
const getActions = (feed?: FeedStore) =>
  getGroupActions(group, { onSearchGroupPressed: jest.fn(), feed });
const titles = () => getActions().map(({ title }) => title);
/**
 * Hands back what `onPress` returns, so that a test can wait for the change that the entry starts.
 */
const choose = (wanted: string, feed?: FeedStore) =>
  getActions(feed)
    .find(({ title }) => title === wanted)!
    .onPress();

// The flag decides which mutation opens the room, and so which variables go along with
// `groupGuid`.
test.each([
  [true, 'CreateGroupChatRoom', {}],
  [false, 'CreateChatRoom', { roomType: 'GROUP_OWNED', otherMemberGuids: [] }],
])('the chat opens once for two taps (flag %s)', async (isOn, operation, variables) => {
  setFlag(isOn);
  group.setConversationDisabled(true);
  render(<GroupChatButton group={group} />);
  screens.push.mockClear();
  // Marks the end of the earlier requests. The slice taken from here must hold a single mutation,
  // although the button was pressed twice.
  const { length } = sandbox.requests;
  fireEvent.press(screen.getByTestId('createChat'));
  fireEvent.press(screen.getByTestId('createChat'));
  await waitFor(() => expect(screens.push).toHaveBeenCalledTimes(1));
  const { guid: roomGuid } = sandbox.state.chats
    .all()
    .find((room) => room.groupGuid === group.guid)!;
  expect(screens.push).toHaveBeenCalledWith('ChatStack', { screen: 'Chat', params: { roomGuid } });
  expect(sandbox.requests.slice(length).map(({ body }) => body)).toEqual([
    {
      query: expect.stringContaining(`mutation ${operation}(`),
      variables: { groupGuid: group.guid, ...variables },
    },
  ]);
  // It was set to `true` above, so opening the chat has turned the conversation on again in the
  // model too.
  expect(group.conversationDisabled).toBe(false);
});

test('the chat opens also when the answer is lost', async () => {
  const operation = 'CreateGroupChatRoom';
  // Loses one answer only, so what is asked after it gets through.
  sandbox.faults.add({ path: 'api/graphql', operation, loseAnswer: true, times: 1 });
  render(<GroupChatButton group={group} />);
  screens.push.mockClear();
  fireEvent.press(screen.getByTestId('createChat'));
  await waitFor(() => expect(screens.push).toHaveBeenCalledWith('ChatStack', expect.anything()));
  // A lost answer that was made up for is no failure to the viewer, so nothing may be reported.
  expect(toasts).toEqual([]);
});

test('a chat does not open for somebody who has left meanwhile', async () => {
  group.setConversationDisabled(true);
  screens.push.mockClear();
  render(<GroupChatButton group={group} />);
  fireEvent.press(screen.getByTestId('createChat'));
  // Leaves while the request is still under way. The model must still be updated, but no screen
  // may be pushed.
  screen.unmount();
  await waitFor(() => expect(group.conversationDisabled).toBe(false));
  expect(screens.push).not.toHaveBeenCalled();
});

test('without a chat only the owner has the button', () => {
  render(<GroupChatButton group={group} />);
  // Makes somebody else the owner. The button stays while there is a chat, and goes once the
  // conversation is disabled.
  act(() => void group.update({ owner_guid: '1', ownerObj: null }));
  expect(screen.queryByTestId('createChat')).not.toBeNull();
  act(() => group.setConversationDisabled(true));
  expect(screen.queryByTestId('createChat')).toBeNull();
});

// The steps build on each other, so their order matters. The last one gives `is:owner` back, to
// show that the constant alone takes the boosts out of the menu.
test('the menu offers what the viewer may do', () => {
  const always = ['Search Group', 'Copy Link', 'Share Group'];
  const boosts = ['Boost Group', ...always, 'Disable boosts'];
  expect(titles()).toEqual([...boosts, 'Delete chat room']);
  setFlag(false);
  expect(titles()).toEqual(boosts);
  setFlag(true);
  // An owner who has not founded the group.
  group.update({ owner_guid: '1', ownerObj: null });
  expect(titles()).toEqual(boosts);
  group.update({ 'is:owner': false });
  expect(titles()).toEqual(['Boost Group', ...always]);
  jest.replaceProperty(constants, 'BOOSTS_ENABLED', false);
  group.update({ 'is:owner': true });
  expect(titles()).toEqual(always);
});

test('boosts leave the feed at once, and come back if the server refuses', async () => {
  const feed = new FeedStore().setEndpoint(`api/v2/feeds/container/${group.guid}/activities`);
  await choose('Disable boosts', feed);
  expect([group.show_boosts, held().show_boosts, feed.feedsService.injectBoost]).toEqual([
    0,
    0,
    false,
  ]);
  sandbox.faults.add({ path: `api/v1/groups/group/${group.guid}`, method: 'POST', status: 500 });
  // Not awaited at first: model and feed must show 1 and `true` before the answer is there, and 0
  // and `false` again after the refusal.
  const change = choose('Enable boosts', feed);
  expect([group.show_boosts, feed.feedsService.injectBoost]).toEqual([1, true]);
  await change;
  expect([group.show_boosts, feed.feedsService.injectBoost]).toEqual([0, false]);
  expect(toasts).toEqual(['Sorry, it looks like there was an error.']);
});

test('the chat is deleted once that is confirmed', async () => {
  // The question is a sheet pushed to the mocked navigation, where nothing draws it. So the
  // content of the last push is rendered here, pressed and taken away again, which means that the
  // deletion has to be started first.
  const answer = async (text: string) => {
    const [, params] = screens.push.mock.lastCall as [string, BottomSheetParams];
    render(<>{params.component({ close: jest.fn() } as never)}</>);
    fireEvent.press(screen.getByText(text));
    screen.unmount();
  };
  // Kept and not awaited, because it ends only after the question is answered; waiting here would
  // never come to an end.
  let deletion = choose('Delete chat room');
  await answer('Cancel');
  await deletion;
  expect([group.conversationDisabled, held().conversationDisabled]).toEqual([false, false]);

  // Fails one request. The chat must survive that, and the entry must still be in the menu for the
  // next `choose` to find.
  sandbox.faults.add({ path: 'api/graphql', status: 500, times: 1 });
  deletion = choose('Delete chat room');
  await answer('Delete');
  await deletion;
  expect([group.conversationDisabled, toasts.length]).toEqual([false, 1]);

  deletion = choose('Delete chat room');
  await answer('Delete');
  await deletion;
  expect([group.conversationDisabled, held().conversationDisabled]).toEqual([true, true]);
  expect(toasts.at(-1)).toBe('Chat room deleted');
  expect(titles()).not.toContain('Delete chat room');
});
