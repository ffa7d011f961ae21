/*
 * Tests the channel setup screen against the sandbox server: which text it starts with, what a
 * failed save leaves behind, and what a successful one changes. The second test follows one text
 * through the field, the session's user, the stored session, the server's member and the notice.
 * The module that shows notifications is mocked, so its calls can be counted.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { renderOnStack } from '../../../../testing/renderOnStack';
import { sandboxFor } from '../../../../testing/sandboxFor';
import SetupChannelScreen from './SetupChannelScreen';

jest.mock('@/foundation/toasts/showNotification');

const sandbox = sandboxFor();

test('the words of before are those that were typed', async () => {
  const { api, session } = serviceLocator;
  sandbox.state.members.lookUp('ada')!.briefdescription = 'Maps & "tea"';
  const { channel } = await api.get<{ channel: object }>('api/v1/channel/me');
  // The screen copies the user's texts into its own state on first render, so the session has to
  // hold them before it is rendered.
  session.getUser().assign(channel);
  renderOnStack(SetupChannelScreen);
  expect(screen.getByDisplayValue('Maps & "tea"')).toBeTruthy();
});

test('what was typed stays until the server has it, and then nobody asks for it any more', async () => {
  const notices = serviceLocator.resolve('inFeedNotices');
  sandbox.state.members.lookUp('ada')!.briefdescription = '';
  await notices.load();
  expect(notices.visible('setup-channel')).toBe(true);
  const { getScreen } = renderOnStack(SetupChannelScreen);
  const bio = 'Draws maps.';
  fireEvent.changeText(screen.getByLabelText('Bio'), bio);
  const save = () => fireEvent.press(screen.getByText(/Save/));

  // No number of times is given, so saving goes on failing until isRepaired is called.
  const isRepaired = sandbox.faults.add({ path: 'api/v1/channel/info', status: 500 });
  save();
  await waitFor(() => expect(showNotification).toHaveBeenCalled());
  expect(screen.getByDisplayValue(bio)).toBeTruthy();
  // The session's user takes the text only after the server has accepted it.
  expect(serviceLocator.session.getUser().briefdescription).not.toBe(bio);

  isRepaired();
  await new Promise((resolve) => setTimeout(resolve, 400));
  save();
  // The name of the screen below shows that this one has closed.
  await waitFor(() => expect(getScreen()).toBe('Second'));
  const { session } = serviceLocator;
  expect(session.getUser().briefdescription).toBe(bio);
  // The next start begins with the stored member.
  await waitFor(() =>
    expect(session.getSessionForGuid(session.guid)?.user.briefdescription).toBe(bio),
  );
  expect(sandbox.state.members.lookUp('ada')?.briefdescription).toBe(bio);
  await waitFor(() => expect(notices.visible('setup-channel')).toBe(false));
});

test('whoever has to confirm their address first is told only that', async () => {
  // Drops the calls counted in the test before, which would spoil the count of one below.
  jest.mocked(showNotification).mockClear();
  renderOnStack(SetupChannelScreen);
  const refusal = { status: 403, body: { must_verify: true } };
  sandbox.faults.add({ path: 'api/v1/channel/info', times: 1, ...refusal });
  fireEvent.press(screen.getByText(/Save/));
  await waitFor(() => expect(showNotification).toHaveBeenCalledTimes(1));
});
