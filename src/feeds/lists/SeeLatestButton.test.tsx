/*
 * Checks when the pill over a list announces new entries, by faking the count replies and moving
 * the clock on one polling interval at a time. The first test follows one button through growth, a
 * failed request, a press and a change of list. The second puts this button and its counterpart
 * for feeds on a navigation stack.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { NEWSFEED_NEW_POST_POLL_INTERVAL } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { QueryProvider } from '@/network/queries/QueryProvider';

import { InScreen } from '../../../testing/InScreen';
import { renderOnStack } from '../../../testing/renderOnStack';
import { SeeLatestPostsButton } from '../newsfeed/SeeLatestPostsButton';
import { SeeLatestButton } from './SeeLatestButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const readPill = () => screen.queryByText(/^See \d/)?.props.children as string | undefined;

test('what was added to the list since the member looked at it is announced', async () => {
  const get = jest.spyOn(serviceLocator.api, 'get');
  const poll = async (reply: number | Error) => {
    if (typeof reply === 'number') get.mockResolvedValueOnce({ count: reply });
    else get.mockRejectedValueOnce(reply);
    // The reply has to be queued before this, as the interval's callback requests it at once. The
    // async variant also lets that promise settle, so the pill is up to date when it is read.
    await act(() => jest.advanceTimersByTimeAsync(NEWSFEED_NEW_POST_POLL_INTERVAL));
    return readPill();
  };
  const onPress = jest.fn(() => Promise.resolve());
  const draw = (list: string) => <SeeLatestButton countEndpoint={list} onPress={onPress} />;
  const { rerender } = render(draw('inbound'), { wrapper: InScreen });

  expect(get).not.toHaveBeenCalled();
  // The first count is only the baseline: 10 becomes known, so 13 later gives 13 - 10 = 3. A
  // failed poll changes neither number.
  expect(await poll(10)).toBeUndefined();
  expect(await poll(10)).toBeUndefined();
  expect(await poll(13)).toBe('See 3 latest posts');
  expect(await poll(new Error('Offline'))).toBe('See 3 latest posts');

  // Counting starts over only once the promise of `onPress` has resolved, hence the async act. The
  // next reply, 14, is a new baseline, and 15 is one more.
  await act(async () => fireEvent.press(screen.getByText('See 3 latest posts')));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(readPill()).toBeUndefined();
  expect(await poll(14)).toBeUndefined();
  expect(await poll(15)).toBe('See 1 latest posts');

  // A list that was empty grows too, and so does one that has shrunk.
  rerender(draw('outbound'));
  expect(readPill()).toBeUndefined();
  expect(await poll(0)).toBeUndefined();
  expect(await poll(2)).toBe('See 2 latest posts');
  expect(await poll(0)).toBeUndefined();
  expect(await poll(1)).toBe('See 1 latest posts');
});

test.each([
  ['a list', () => <SeeLatestButton countEndpoint="inbound" onPress={jest.fn()} />],
  [
    'a feed',
    () => (
      <QueryProvider>
        <SeeLatestPostsButton countEndpoint="latest" lastFetch={1} onPress={jest.fn()} />
      </QueryProvider>
    ),
  ],
])('what is new in %s is not counted while another screen covers it', async (_name, List) => {
  const get = jest.spyOn(serviceLocator.api, 'get').mockResolvedValue({ count: 0 });
  const wait = (polls: number) =>
    act(() => jest.advanceTimersByTimeAsync(polls * NEWSFEED_NEW_POST_POLL_INTERVAL));
  const { navigation } = renderOnStack(List);
  await wait(1);
  act(() => navigation.navigate('First'));
  // Forgets the calls made so far but keeps the mocked reply.
  get.mockClear();
  await wait(10);
  expect(get).not.toHaveBeenCalled();
  act(() => navigation.goBack());
  await wait(1);
  expect(get).toHaveBeenCalled();
});
