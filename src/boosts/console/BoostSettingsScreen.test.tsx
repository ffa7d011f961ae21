/*
 * Tests the boost settings as a member uses them: pressing a radio button, then looking at the
 * toast, the request sent and what is chosen afterwards. Options are addressed by their place
 * among all radio buttons on the screen, counted from 0, so an option added or moved shifts the
 * numbers used here. Some tests also compare the session's user with the sandbox's record of the
 * same member.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import BoostSettingsScreen from './BoostSettingsScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const path = 'api/v1/settings';

beforeEach(() => {
  jest.spyOn(serviceLocator.log, 'exception').mockReturnValue();
  sandbox.requests.length = 0;
});

/**
 * The heading appears once the settings are loaded; before that there may be no radio buttons to
 * press.
 */
async function open() {
  render(<BoostSettingsScreen />, { wrapper: InScreen });
  await screen.findByText('LIQUIDITY SPOT');
}

/** The places of the chosen options, from the top down. */
const getChosen = () => {
  const chosen = screen.getAllByRole('radio', { checked: true });
  // With the first and fourth of the buttons checked this gives [0, 3]; the empty arrays vanish in
  // `flatMap`.
  return screen.getAllByRole('radio').flatMap((row, place) => (chosen.includes(row) ? place : []));
};

test.each<[what: string, place: number, field: string, value: unknown]>([
  ['safe boosts on the channel', 3, 'boost_partner_suitability', 2],
  ['no boosts on the channel', 4, 'boost_partner_suitability', 1],
  ['a boost that stands still', 6, 'boost_autorotate', false],
  ['controversial content', 7, 'boost_rating', 2],
  ['no liquidity spot', 10, 'liquidity_spot_opt_out', 1],
])('%s: saved as chosen, and shown so the next time', async (_, place, field, value) => {
  await open();
  fireEvent.press(screen.getAllByRole('radio')[place]!);
  // Checked before the toast is awaited: the choice must show at once, not after the server's
  // answer.
  expect(getChosen()).toContain(place);
  await waitFor(() => expect(toasts).toEqual(['Setting saved']));
  // The body must hold the changed field and nothing else, so a save does not send the other
  // settings along.
  expect(sandbox.requests.findLast(({ method }) => method === 'POST')?.body).toEqual({
    [field]: value,
  });
  // The second opening starts from a fresh screen, so the choice cannot come from the old one's
  // state.
  screen.unmount();
  await open();
  expect(getChosen()).toContain(place);
});

test('a choice that the server refuses is taken back', async () => {
  await open();
  const before = getChosen();
  const body = { status: 'error', message: 'Not now' };
  sandbox.faults.add({ path, method: 'POST', status: 400, body, times: 1 });
  fireEvent.press(screen.getAllByRole('radio')[2]!);
  // The choice shows first and is undone when the refusal arrives, with the server's message as
  // the toast.
  expect(getChosen()).not.toEqual(before);
  await waitFor(() => expect(toasts).toEqual(['Not now']));
  expect(getChosen()).toEqual(before);
});

test.each([true, false])('hiding boosts is for members of the plan: %s', async (zuro) => {
  const me = serviceLocator.session.getUser();
  const { disabled_boost = false } = me;
  Object.assign(me, { zuro });
  // The plan is set on both sides, as the app reads the session's user and the sandbox its own
  // record.
  sandbox.state.members.get(me.guid).zuro = zuro;
  await open();
  fireEvent.press(screen.getAllByRole('radio')[1]!);
  if (zuro) await waitFor(() => expect(toasts).toEqual(['Setting saved']));
  // For a member of the plan the press turns hiding on; for others the earlier value has to stay.
  expect(me.disabled_boost).toBe(zuro || disabled_boost);
  expect(sandbox.state.members.get(me.guid).disabled_boost).toBe(zuro || disabled_boost);
  screen.unmount();
  // Both records are put back by hand, so that the next run does not start with boosts hidden.
  me.disabled_boost = false;
  sandbox.state.members.get(me.guid).disabled_boost = false;
});

test('a choice counts also for a member who was read again meanwhile', async () => {
  await open();
  await serviceLocator.session.loadUser();
  // The user is fetched from the session at each call, so the check also holds if `loadUser` has
  // replaced the object.
  const isOut = () => Boolean(serviceLocator.session.getUser().liquidity_spot_opt_out);
  const wasOut = isOut();
  // Place 10 opts out and 9 opts back in; pressing the opposite of the present state ensures a
  // change.
  fireEvent.press(screen.getAllByRole('radio')[wasOut ? 9 : 10]!);
  await waitFor(() => expect(toasts).toEqual(['Setting saved']));
  expect(isOut()).toBe(!wasOut);
});

test('what could not be loaded can be asked for again', async () => {
  sandbox.faults.add({ path, status: 500, times: 1 });
  // `open` cannot be used here, as it waits for a heading that the failed load does not bring.
  render(<BoostSettingsScreen />, { wrapper: InScreen });
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('LIQUIDITY SPOT');
});
