/*
 * Opens the upgrade sheets without a navigator. The mocked push records the params of a sheet,
 * showSheet renders the component found in them, and the tests press its button and look at the
 * mocks for closing and for opening links.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import * as constants from '@/foundation/config/constants';
import type { BottomSheetParams, RouteSheetControls } from '@/kit/sheets/pushBottomSheet';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { showUpgradeModal, showUpgradeModalForEntity } from './upgradeSheets';

const sandbox = sandboxFor('linus');
let post = '';
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
const close = jest.fn(() => Promise.resolve(true as const));

beforeAll(async () => {
  // Needs a post in the sandbox that takes a site membership; its guid serves the tests about
  // posts.
  post = sandbox.state.posts.all().find(({ site_membership }) => site_membership)!.guid;
});
// The cache is shared, so an answer from one test could otherwise be shown in the next and hide a
// failing server. Clearing the mocks drops their calls but keeps what they answer.
beforeEach(() => {
  jest.clearAllMocks();
  queryClient.clear();
});

/** Shows the sheet that was opened last. */
function showSheet(): void {
  // The second argument of push holds the params, and with them the component to draw.
  const [, { component }] = screens.push.mock.lastCall as [string, BottomSheetParams];
  render(
    <QueryProvider>
      <InScreen>
        {component({ close } as Partial<RouteSheetControls> as RouteSheetControls)}
      </InScreen>
    </QueryProvider>,
  );
}

async function press(label: string): Promise<void> {
  // Waits for the label, since the button may appear only after a query has answered.
  const button = await screen.findByText(label);
  await act(async () => {
    fireEvent.press(button);
  });
}

/**
 * Replaces the constant on its module. Each test that uses it calls restore at its end, or the
 * next would still run as such a network.
 */
const onNonProfitNetwork = () => jest.replaceProperty(constants, 'TENANT_IS_NON_PROFIT', true);

test('a membership is called by its name', async () => {
  const { guid } = sandbox.state.memberships.all()[0]!;
  showUpgradeModal(guid);
  showSheet();
  await screen.findByText('Only Friend members can access this');
  await press('Dismiss');
  expect(close).toHaveBeenCalled();
});

test('only networks that sell theirs elsewhere are asked which one opens a post', async () => {
  // Emptied so that the check below sees only what the first sheet asks for.
  sandbox.requests.length = 0;
  showUpgradeModalForEntity(post);
  showSheet();
  screen.getByText('Only members can access this post');
  expect(sandbox.requests).toEqual([]);

  const { restore } = onNonProfitNetwork();
  showUpgradeModalForEntity(post);
  showSheet();
  await press('Join Membership');
  expect(close).toHaveBeenCalled();
  // The sheet is closed and awaited before the link opens, so the call may come a little later
  // than the press.
  await waitFor(() => expect(openURL).toHaveBeenCalledWith('https://example.com/join/patron'));
  restore();
});

test('a server in trouble leaves nobody waiting', async () => {
  const { restore } = onNonProfitNetwork();
  sandbox.faults.add({ path: 'api/graphql', status: 500 });
  showUpgradeModalForEntity(post);
  showSheet();
  await screen.findByText('Only members can access this post');
  restore();
});
