/*
 * Draws group rows from sandbox records or a literal one and taps them as a viewer would. The
 * first test takes one invitation through a rejection, a refused join and a join that succeeds;
 * the second checks the texts of a row and whether a tap on it navigates. Both draw through
 * `show`, whose returned mock tells whether the membership button has reported a change.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import type { EntityRecord } from '@/models/entities/records';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { DOUBLE_TAP } from '../buttons/useSingleTap';
import { GroupListItem } from './GroupListItem';

const sandbox = sandboxFor();
let records: EntityRecord[];
beforeAll(async () => {
  ({ groups: records } = await serviceLocator.api.get<{ groups: EntityRecord[] }>(
    'api/v1/groups/all',
  ));
});

const show = (record: object, props = {}) => {
  const onPress = jest.fn();
  render(<GroupListItem group={record as EntityRecord} onPress={onPress} {...props} />);
  return onPress;
};

test('the button offers what is next for the viewer, and comes back when that fails', async () => {
  const invitation = records.find((record) => record['is:invited']);
  const onPress = show(invitation!);
  const tappedAt = Date.now();
  fireEvent.press(screen.getByText('Reject'));
  const join = await screen.findByText('Join');
  // The label can change while the request still runs, and the button stays disabled until that
  // ends.
  await waitFor(() => expect(join).toBeEnabled());
  // Rejecting hands no callback to `press`, so it changes the membership step without a report.
  expect(onPress).not.toHaveBeenCalled();
  // The second of two quick taps is not meant for what the first has brought.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(tappedAt + 200);
  fireEvent.press(join);
  clock.mockRestore();
  expect(join).toBeEnabled();
  // Waits in real time until the double tap window is over; a press within it would be dropped
  // like the one above.
  await act(() => delay(DOUBLE_TAP));

  // Slow enough for the change to be seen before it is refused.
  const isRepaired = sandbox.faults.add({
    path: 'api/v1/groups/membership/*',
    delay: 300,
    status: 500,
  });
  fireEvent.press(join);
  // The label goes while the join is pending and returns with the 500. The step is then `join`
  // again, as before the tap, so `onPress` stays silent.
  await waitFor(() => expect(screen.queryByText('Join')).toBeNull());
  await waitFor(() => expect(screen.getByText('Join')).toBeEnabled());
  expect(onPress).not.toHaveBeenCalled();
  isRepaired();
  await act(() => delay(DOUBLE_TAP));
  fireEvent.press(screen.getByText('Join'));
  await waitFor(() => expect(onPress).toHaveBeenCalledTimes(1));
  await waitFor(() => expect(screen.queryByText('Join')).toBeNull());
});

test('a row opens its group, unless it must not', () => {
  const group = { guid: '1', name: 'Choir', 'members:count': 1500, 'is:banned': true };
  show({ ...group, brief_description: '&amp; we sing' });
  expect(screen.getByText('1.5k members')).toBeTruthy();
  expect(screen.getByText('& we sing')).toBeTruthy();
  // A banned viewer who is neither member, invited nor awaiting has no next step, so the button
  // draws nothing.
  expect(screen.queryByText('Join')).toBeNull();
  fireEvent.press(screen.getByText('Choir'));
  expect(screens.push).toHaveBeenCalledWith('GroupView', expect.anything());

  // Forgets the push of the first row, which would otherwise fail the last check. That row is
  // still mounted, but `screen` looks only at the latest render, so 'Choir' is found once.
  screens.push.mockClear();
  show(group, { noNavigate: true });
  fireEvent.press(screen.getByText('Choir'));
  expect(screens.push).not.toHaveBeenCalled();
});
