/*
 * Opens the menu of a post while the mocked navigation reports either the same screen or another
 * one, and counts how many sheets are pushed.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { ActivityModel } from '@/models/entities/ActivityModel';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { ActivityActionSheet } from './ActivityActionSheet';

const sandbox = sandboxFor('ada');

test.each([
  ['who waits for the server sees the menu', 'feed', 1],
  ['who has gone on before it answers does not', 'channel', 0],
])('%s', async (_, place, times) => {
  screens.push.mockClear();
  screens.getCurrentState.mockReturnValueOnce({ key: 'feed' }).mockReturnValue({ key: place });
  const [{ guid = '', owner_guid = '' } = {}] = sandbox.state.posts.all();
  // Made without "is:following", so that the press has to ask the server.
  const post = ActivityModel.create({ guid, ownerObj: { guid: owner_guid } });
  render(<ActivityActionSheet entity={post} />, { wrapper: InScreen });
  fireEvent.press(screen.getByLabelText('Post Options'));
  await waitFor(() => expect(post['is:following']).toBe(false));
  // Lets the code after the answer run; otherwise a count of 0 could be read too early.
  await act(() => Promise.resolve());
  expect(screens.push).toHaveBeenCalledTimes(times);
});
