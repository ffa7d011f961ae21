/*
 * Presses the button against a sandboxed server and checks where the member ends up: on the page
 * that sells the membership, at the upgrade modal, or nowhere. Opening a link and showing the
 * modal are both mocks, so their calls can be counted. The cases differ in the constant for
 * non-profit networks, in whether the server fails, and in the screen that is in view when the
 * answer comes.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import * as constants from '@/foundation/config/constants';
import { provideUpgradeModal } from '@/network/config/upgradeModal';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { ActivityMembershipJoinButton } from './ActivityMembershipJoinButton';

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
const showSheet = jest.fn();
const sandbox = sandboxFor('linus');

beforeAll(async () => {
  provideUpgradeModal(showSheet, jest.fn());
});

function show() {
  const { guid } = sandbox.state.posts.all().find(({ site_membership }) => site_membership)!;
  render(<ActivityMembershipJoinButton activityGuid={guid} title="MEMBERS-ONLY" />, {
    wrapper: QueryProvider,
  });
  // Calls counted before the press are forgotten, and the emptied cache makes each press ask the
  // server anew.
  jest.clearAllMocks();
  queryClient.clear();
}

test.each([
  ['opens the page that sells the membership', {}, true, 'https://example.com/join/patron'],
  ['asks for one without that page', {}, false, undefined],
  ['asks for one when the server fails', { status: 500 }, true, undefined],
])('a press %s', async (_name, fault, isNonProfit, page) => {
  const { restore } = jest.replaceProperty(constants, 'TENANT_IS_NON_PROFIT', isNonProfit);
  if ('status' in fault) sandbox.faults.add({ path: 'api/graphql', ...fault });
  show();
  await act(async () => fireEvent.press(screen.getByText('MEMBERS-ONLY')));
  if (page) await waitFor(() => expect(openURL).toHaveBeenCalledWith(page));
  else await waitFor(() => expect(showSheet).toHaveBeenCalled());
  // One or the other must happen, never both: 1 + 0 or 0 + 1.
  expect(openURL.mock.calls.length + showSheet.mock.calls.length).toBe(1);
  restore();
});

test('whoever has gone on before the server answers stays where they are', async () => {
  const { restore } = jest.replaceProperty(constants, 'TENANT_IS_NON_PROFIT', true);
  show();
  // The first reading of the screen gives "post" and all later ones "feed", as if the member had
  // moved on during the request.
  screens.getCurrentState.mockReturnValueOnce({ key: 'post' }).mockReturnValue({ key: 'feed' });
  fireEvent.press(screen.getByText('MEMBERS-ONLY'));
  // Seeing the request start comes first, since a count of 0 would also hold before it had begun.
  await waitFor(() => expect(queryClient.isFetching()).toBe(1));
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  await act(() => Promise.resolve());
  expect(openURL.mock.calls.length + showSheet.mock.calls.length).toBe(0);
  restore();
});
