/*
 * Shares a link while the system's sheet fails to open, and expects the app's own sheet to close
 * and the failure to be logged all the same.
 */
import { render, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Share } from 'react-native';

import type { BottomSheetParams } from '@/kit/sheets/pushBottomSheet';
import { ShareService } from './ShareService';

const url = 'https://example.com';

// A title of 50 characters stays whole; one of 51 is cut to 46, and the dots make 49.
test.each([
  ['a title that fits', 'x'.repeat(50), 'x'.repeat(50)],
  ['a long title', 'x'.repeat(51), `${'x'.repeat(46)}...`],
])('%s; the sheet closes with that of the system', async (_what, title, dialogTitle) => {
  const open = jest.spyOn(Share, 'share').mockRejectedValue(new Error('No apps'));
  const push = jest.fn();
  const error = jest.fn();
  await new ShareService({ push }, { error }, { t: String }).share(title, url);

  const close = jest.fn();
  const [, { component }] = push.mock.calls[0] as [string, BottomSheetParams];
  // Nothing mounts what the mocked `push` is given, and the system's sheet opens only in an effect
  // of this component.
  render(component({ close } as never) as ReactElement);
  await waitFor(() => expect(close).toHaveBeenCalled());
  expect(open).toHaveBeenCalledWith({ url, message: url, title: dialogTitle }, { dialogTitle });
  expect(error).toHaveBeenCalled();
});
