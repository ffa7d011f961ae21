/*
 * Plays one visit to the newsfeed on a fake clock, with the platform's script calls mocked, from
 * the first focus to the restart. Time moves through wait alone, so the banner's delay of five
 * seconds can be checked to the second. The first download fails and the second succeeds, which
 * shows that a failure does not block later checks.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import '@/registerServices';
import * as scripts from '@/platform/scriptUpdates';
import { renderOnStack } from '../../../testing/renderOnStack';
import { UpdateBanner } from './UpdateBanner';

jest.mock('@/platform/scriptUpdates');

const { checkForScripts, fetchScripts, restartApp } = jest.mocked(scripts);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a newer app is looked for once the member has come to read, and waits for a press', async () => {
  const manifest = { id: 'newer' } as never;
  checkForScripts.mockResolvedValue({ isAvailable: true, manifest });
  const log = jest.spyOn(console, 'error').mockReturnValueOnce();
  fetchScripts.mockRejectedValueOnce(new Error('No connection'));
  fetchScripts.mockResolvedValueOnce({ isNew: true, manifest });
  const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const { navigation } = renderOnStack(UpdateBanner);
  const lookAtAnother = async () => {
    act(() => navigation.navigate('First'));
    await wait(1);
    act(() => navigation.goBack());
  };

  // Focus at 0 s starts the delay, and coming back at 4 s starts it anew: at 8 s nothing has been
  // asked yet, at 9 s it has, although another screen is in front by then.
  await wait(3);
  await lookAtAnother();
  await wait(4);
  expect(checkForScripts).not.toHaveBeenCalled();
  act(() => navigation.navigate('First'));
  await wait(1);
  expect(checkForScripts).toHaveBeenCalledTimes(1);
  expect(log).toHaveBeenCalledTimes(1);
  act(() => navigation.goBack());
  expect(screen.queryByText('Update')).toBeNull();

  await wait(5);
  expect(screen.getByText('New version available.')).toBeVisible();
  expect(screen.getByText('Update')).toBeEnabled();
  await act(async () => fireEvent.press(screen.getByText('Update')));
  expect(restartApp).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Update')).toBeNull();
});
