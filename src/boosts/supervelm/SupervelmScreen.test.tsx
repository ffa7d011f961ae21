/*
 * Runs the offer screen on a small stack against a sandboxed server and looks at what the member
 * gets to see: a toast and the way back, a button to try again, or the offer itself. Faults are
 * added by path before the request that is to meet them.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import SupervelmScreen from './SupervelmScreen';

jest.mock('@/posts/activity/Activity', () => ({ Activity: () => null }));

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const getRequests = () => sandbox.requests.filter(({ path }) => path.includes('supervelm'));
beforeEach(() => {
  // Emptied in place, as getRequests reads the same array for the counts below.
  sandbox.requests.length = 0;
});

// Only "12" is all digits and reaches the server; the other two are turned away before a request,
// so their count is 0.
test.each([
  ['12', 1],
  ['../v1/logout', 0],
  ['12/reject', 0],
])('the guid %s of a link leads nowhere, and back', async (guid, requests) => {
  const { getScreen } = renderOnStack(SupervelmScreen, { guid });
  await waitFor(() => expect(getScreen()).toBe('Second'));
  expect(toasts).toEqual(['Supervelm not found']);
  expect(getRequests()).toHaveLength(requests);
});

// Each fault holds for one request, so the second try gets the offer.
test.each([{ drop: true }, { status: 500 }])('a server with %j is asked again', async (fault) => {
  const [offer] = sandbox.state.supervelms.all();
  sandbox.faults.add({ path: `api/v3/supervelm/${offer!.guid}`, times: 1, ...fault });
  renderOnStack(SupervelmScreen, { guid: offer!.guid });
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText(' $25 offer ');
  expect(toasts).toEqual([]);
});

test('another offer takes the place of the one in view, also while it cannot be read', async () => {
  const [offer, other] = sandbox.state.supervelms.all();
  const { navigation } = renderOnStack(SupervelmScreen, { guid: offer!.guid });
  await screen.findByText(' $25 offer ');
  sandbox.faults.add({ path: `api/v3/supervelm/${other!.guid}`, drop: true, times: 1 });
  act(() => navigation.dispatch(CommonActions.navigate('Tested', { guid: other!.guid })));
  // Checked without waiting: the old offer must not stand under the new guid.
  expect(screen.queryByText(' $25 offer ')).toBeNull();
  await screen.findByText('Try again');
});
