/*
 * Checks which buttons and menu entries a channel gets, and what the chat button and the bell do
 * when the server fails. The first two tests call the deciding functions on made-up channels. The
 * last two render components against the sandbox, where faults make a request fail or lose its
 * answer. Those two depend on the order of their presses, since each press starts from what the
 * one before has left.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import * as constants from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { UserModel } from '@/models/entities/UserModel';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { ChannelButtons } from './ChannelButtons';
import { getChannelActions, isSubscribedToTier } from './getChannelActions';
import { type ChannelButton, getChannelButtons } from './getChannelButtons';
import { PostSubscription } from './PostSubscription';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

// Also puts back the constants that leaveToTenants has replaced, so the next test finds them as
// they were.
afterEach(() => jest.restoreAllMocks());

/**
 * A function, so that the user is read while a test runs and not when the file loads.
 */
const own = () => serviceLocator.session.getUser();
const other = (fields = {}) => UserModel.create({ guid: '9', username: 'bo', ...fields });

/**
 * Switches off four features. The code under test reads these constants when it is called, so the
 * new values count from the next call.
 */
function leaveToTenants() {
  for (const name of ['WIRE', 'SUPERVELM', 'CHAT', 'BOOSTS'] as const) {
    jest.replaceProperty(constants, `${name}_ENABLED`, false);
  }
}

test('the header and the bar show what can be done with a channel', () => {
  // The buttons that the header leaves out, handed over as notShow.
  const header: ChannelButton[] = ['chat', 'wire', 'more', 'postSubscription'];
  // Each row has a channel, its buttons with nothing left out, and those that remain in the
  // header. For a subscribed channel, six buttons less the four of the header leave subscribe and
  // supervelm.
  const table: [UserModel, ChannelButton[], ChannelButton[]][] = [
    [own(), ['edit', 'more'], ['edit']],
    [other(), ['wire', 'subscribe', 'supervelm', 'more'], ['subscribe', 'supervelm']],
    [
      other({ subscribed: true }),
      ['wire', 'postSubscription', 'subscribe', 'supervelm', 'chat', 'more'],
      ['subscribe', 'supervelm'],
    ],
    [other({ blocked: true }), ['subscribe', 'supervelm', 'more'], ['subscribe', 'supervelm']],
  ];
  for (const [channel, all, inHeader] of table) {
    expect(getChannelButtons(channel)).toEqual(all);
    expect(getChannelButtons(channel, header)).toEqual(inHeader);
  }
  leaveToTenants();
  // The constants take away wire and supervelm. The bell and chat were absent before, as this
  // channel is not subscribed to.
  expect(getChannelButtons(other())).toEqual(['subscribe', 'more']);
});

test('the menu offers what fits the channel', () => {
  const chat = { checkAppInstalled: jest.fn(), directMessage: jest.fn() };
  const getTitles = (channel: UserModel, hasTier = false) =>
    getChannelActions(channel, {
      chat,
      isSubscribedToTier: hasTier,
      onSearchChannelPressed: jest.fn(),
    }).map(({ title }) => title);
  const [share, message, search, copy] = [
    'Share Channel',
    'Message via Chat',
    'Search Channel',
    'Copy Link',
  ];
  const abroad = (username: string) => other({ source: 'activitypub', username });

  // In the member's own menu share stands last, and in that of others it comes before the message
  // entry.
  expect(getTitles(own())).toEqual(['Boost Channel', search, copy, share]);
  expect(getTitles(other())).toEqual([
    share,
    message,
    search,
    copy,
    'Subscribe',
    'Block',
    'Report',
  ]);
  // Being blocked changes the title of one entry and removes none. The recurring payments come
  // from the true at the end.
  expect(getTitles(other({ subscribed: true, blocked: true }), true)).toEqual([
    ...[share, message, search, copy],
    ...['Unsubscribe', 'Recurring Payments', 'Unblock channel', 'Report'],
  ]);
  expect(getTitles(abroad('bo@example.social'))[0]).toBe('View on example.social');
  // The slash does not fit the pattern for a source, so the entry for the home page is missing and
  // share moves to the front.
  expect(getTitles(abroad('bo@example.social/path'))[0]).toBe(share);
  leaveToTenants();
  expect(getTitles(other())).not.toContain(message);
  expect(getTitles(own())).not.toContain('Boost Channel');

  const tier = { urn: 'urn:1' } as never;
  // A tier counts by its subscription_urn. Its own urn alone says nothing about the viewer.
  expect(isSubscribedToTier([tier])).toBe(false);
  expect(isSubscribedToTier([tier, { subscription_urn: 'urn:2' } as never])).toBe(true);
});

test('a conversation opens, or the member hears why it does not', async () => {
  const linus = await serviceLocator.resolve('channels').get('linus');
  // The chat button is there only for a channel that the viewer is subscribed to.
  linus!.subscribed = true;
  render(<ChannelButtons store={{ channel: linus, tiers: [] }} />, { wrapper: QueryProvider });
  const chat = await screen.findByLabelText('Chat');

  jest.spyOn(console, 'error').mockImplementation();
  const endFault = sandbox.faults.add({
    path: 'api/graphql',
    operation: 'CreateChatRoom',
    status: 500,
  });
  fireEvent.press(chat);
  // Compares the whole list, so a second message for the same failure would fail the test.
  await waitFor(() => expect(toasts).toEqual(['Sorry, it looks like there was an error.']));
  endFault();

  // A press within this time of the last one counts as a double tap and would be dropped.
  await delay(DOUBLE_TAP);
  fireEvent.press(chat);
  const params = { roomGuid: expect.any(String) };
  await waitFor(() =>
    expect(screens.push).toHaveBeenCalledWith('ChatStack', { screen: 'Chat', params }),
  );
});

test('the bell shows what the server holds, also after a lost answer', async () => {
  const { faults, state } = sandbox;
  const hana = state.members.lookUp('hana')!.guid;
  // What the sandbox holds for this viewer and channel, which is undefined until something has
  // been written.
  const getAlerts = () => state.postAlerts.get(serviceLocator.session.guid!, hana);
  jest.spyOn(console, 'error').mockImplementation();
  faults.add({ path: 'api/graphql', operation: 'GetPostSubscription', status: 500, times: 4 });
  render(<PostSubscription guid={hana} />, { wrapper: QueryProvider });
  const press = async () => {
    const bell = screen.getByLabelText('Notify me of new posts');
    // The bell is disabled while it reads or sends, and a press would then do nothing.
    await waitFor(() => expect(bell).toBeEnabled());
    // Waiting for the count to grow makes sure that the press has led to a request before the test
    // goes on.
    const { length } = sandbox.requests;
    fireEvent.press(bell);
    await waitFor(() => expect(sandbox.requests.length).toBeGreaterThan(length));
  };
  // It is not known yet what there is to change.
  await press();
  expect(getAlerts()).toBeUndefined();

  faults.clear();
  // This press only reads the frequency. The next one can then change it.
  await press();
  faults.add({
    path: 'api/graphql',
    operation: 'UpdatePostSubscriptions',
    loseAnswer: true,
    times: 1,
  });
  await press();
  // The change has reached the server although its answer was lost. That the following press gives
  // NEVER shows that the bell had read ALWAYS by then.
  await waitFor(() => expect(getAlerts()).toBe('ALWAYS'));
  await press();
  await waitFor(() => expect(getAlerts()).toBe('NEVER'));
});
