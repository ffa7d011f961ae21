/*
 * Presses the share button, then a row of the sheet it opens, and checks what reaches the share
 * service or the system's link opener. No navigator draws the sheet: `choose` takes its component
 * out of the mocked push and renders it itself. The tests set their spies before calling `choose`,
 * since the row's handler starts inside it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { BottomSheetParams, RouteSheetControls } from '@/kit/sheets/pushBottomSheet';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { InScreen } from '../../../testing/InScreen';
import { screens } from '../../../testing/signIn';
import { ShareAction } from './ShareAction';

const post = { guid: '7', message: 'Soup' };
const comment = {
  guid: '8',
  type: 'comment',
  entity_guid: '7',
  urn: 'urn:comment:7:0:0:0:8',
  description: 'Salt?',
};

/** Presses the button, and a row of the sheet that it opens. */
async function choose(record: object, title: string) {
  // Forgets the calls of earlier tests, so that the count of 1 below covers this run alone.
  screens.push.mockClear();
  render(<ShareAction entity={ActivityModel.create(record)} />, { wrapper: InScreen });
  const button = screen.getByLabelText('Share');
  // Pressed twice on purpose: the single push expected below shows that the second press is
  // dropped.
  fireEvent.press(button);
  fireEvent.press(button);
  await waitFor(() => expect(screens.push).toHaveBeenCalledWith('BottomSheet', expect.anything()));
  expect(screens.push).toHaveBeenCalledTimes(1);
  const [, { component }] = screens.push.mock.lastCall as [string, BottomSheetParams];
  // Resolves at once, so a row that waits for the sheet to close is not held up.
  const close = () => Promise.resolve(true as const);
  render(<>{component({ close } as RouteSheetControls)}</>, { wrapper: InScreen });
  await act(async () => {
    fireEvent.press(screen.getByText(title));
  });
}

// A comment is linked through the post it stands under: 7 comes from its `entity_guid`, and its
// own urn follows as the one to focus.
test.each([
  ['post', post, ['Soup', `${APP_URI}newsfeed/7`]],
  ['comment', comment, ['', `${APP_URI}newsfeed/7?focusedCommentUrn=urn:comment:7:0:0:0:8`]],
])('the link of a %s can be shared', async (_name, record, expected) => {
  const share = jest.spyOn(serviceLocator.resolve('share'), 'share').mockResolvedValue();
  await choose(record, 'Share');
  expect(share).toHaveBeenLastCalledWith(...expected);
});

test('whoever lacks the chat app is led to where it can be had', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await choose(post, 'Send to');
  await waitFor(() => expect(open).toHaveBeenCalledWith('market://details?id=com.velms.chat'));
});
