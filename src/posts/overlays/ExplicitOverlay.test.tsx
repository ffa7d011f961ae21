/*
 * Renders the cover as in the store's build and checks that pressing it brings a toast while the
 * cover stays.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import * as constants from '@/foundation/config/constants';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { collectToasts } from '../../../testing/collectToasts';
import { ExplicitOverlay } from './ExplicitOverlay';

jest.mock('@/kit/icons/VectorIcon', () => ({ VectorIcon: () => null }));

const toasts = collectToasts();

test('the app from the store says why, and reveals nothing', () => {
  // The component reads the constant while rendering, so it must be replaced before `render`.
  const { restore } = jest.replaceProperty(constants, 'GOOGLE_PLAY_STORE', true);
  const post = ActivityModel.create({ mature: true, nsfw: null });
  render(<ExplicitOverlay entity={post} />);
  const label = "Can't be shown on apps installed via the Store";
  // The lock is found by its accessibility label, the button by its text; both share one handler,
  // hence two toasts.
  fireEvent.press(screen.getByLabelText(label));
  fireEvent.press(screen.getByText(label));
  expect(toasts).toHaveLength(2);
  expect(toasts[0]).toMatch('not safe for work');
  expect(screen.getByText('NSFW')).toBeVisible();
  restore();
});
