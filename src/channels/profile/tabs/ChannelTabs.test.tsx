/*
 * Drives the channel tabs against a sandbox whose state the tests can read and change directly.
 * `open` loads a channel store, waits for its feed and renders the tabs; each test then presses
 * what a viewer would press and checks the screen, the store or the sandbox record. The store it
 * returns is the one on screen, so changes made through it show in the rendered tabs.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import '@/registerScreens';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { InScreen } from '../../../../testing/InScreen';
import { sandboxFor } from '../../../../testing/sandboxFor';
import { isSubscribedToTier } from '../../buttons/getChannelActions';
import { createChannelStore } from '../createChannelStore';
import { ChannelTabs } from './ChannelTabs';

// babel-jest hoists these mocks above the imports, so the screens get them although they stand
// below. The card selector draws nothing here.
jest.mock('@/kit/cards/StripeCardSelector', () => ({ StripeCardSelector: () => null }));
// Answers yes to every confirmation, so a press goes through without a second step.
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: async () => true }));

const sandbox = sandboxFor('ada');
const navigation = { push: jest.fn() } as never;

async function open(username: string) {
  const store = createChannelStore();
  await store.initialLoad({ username });
  // The scheduled bar depends on the loaded feed, so rendering waits for it.
  await waitFor(() => expect(store.feedStore.loaded).toBe(true));
  render(<ChannelTabs navigation={navigation} route={{} as never} store={store} />, {
    wrapper: InScreen,
  });
  return store;
}

test('what a channel has besides posts is a tab away', async () => {
  const { members, tiers } = sandbox.state;
  const ada = members.lookUp('ada')!;
  const offer = { description: '', has_usd: true, has_tokens: false, public: true };
  // The Memberships tab exists only when the channel has a tier, so one is made before the store
  // loads.
  tiers.create(ada.guid, { ...offer, name: 'Map Room', usd: '5' });
  ada.social_profiles = [
    { key: 'github', value: 'ada' },
    { key: 'nowhere', value: 'ada' },
  ];
  // Taken before the store opens, so the last check covers the loading of the channel as well as
  // the saving.
  const stored = JSON.stringify(ada);

  const store = await open('ada');
  fireEvent.press(screen.getByText('Memberships'));
  await screen.findByText('Map Room');
  fireEvent.press(screen.getByText('Groups'));
  await screen.findAllByText(/members$/);
  fireEvent.press(screen.getByText('About'));
  await screen.findByText('1991-04-17');
  expect(screen.getByLabelText('Github')).toBeTruthy();

  // Saves the profiles just as they were read. The record must come out identical as text, which
  // includes the entry with the key "nowhere" and the order of the fields.
  await store.save({ social_profiles: [...store.channel!.social_profiles] });
  expect(JSON.stringify(ada)).toBe(stored);
});

test('who joins a membership is known as a member at once', async () => {
  const store = await open('kofi');
  // Checked before joining too, or the later true would prove nothing.
  expect(isSubscribedToTier(store.tiers)).toBe(false);
  fireEvent.press(screen.getByText('Memberships'));
  // Waits for the button to be enabled, as a press on a disabled one would do nothing.
  await screen.findByRole('button', { name: 'Join Membership', disabled: false });
  fireEvent.press(screen.getByText('Join Membership'));
  await waitFor(() => expect(isSubscribedToTier(store.tiers)).toBe(true));
});

test('posts that are yet to come are shown in the place of the others, and back', async () => {
  const store = await open('ada');
  // A function, so that each call searches the current tree and not an element from before the
  // toggle.
  const bar = () => screen.getByText(/^Scheduled: /);
  fireEvent.press(bar());
  // The bar leaves at once while the other list loads and returns when that is done.
  expect(screen.queryByText(/^Scheduled: /)).toBeNull();
  await waitFor(() => expect(bar()).toBeTruthy());
  const scheduled = store.feedStore.entities as ActivityModel[];
  expect(scheduled).toHaveLength(store.feedStore.scheduledCount);

  // Without any there is still the way back.
  act(() => scheduled.forEach((post) => store.feedStore.remove(post)));
  // The toggle goes through `useSingleTap`, so the second press waits until the double tap
  // interval has passed.
  await delay(DOUBLE_TAP);
  fireEvent.press(screen.getByText('Scheduled: 0'));
  await waitFor(() => expect(store.feedStore.entities.length).toBeGreaterThan(0));
});
