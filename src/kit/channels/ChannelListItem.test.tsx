/*
 * Draws the row for members of the sandbox and checks what a tap does, when the subscribe button
 * shows, and how that button behaves while the server fails or is slow. Alerts are mocked, so the
 * test answers the question itself by calling the button handed to showAlert.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';
import { showAlert } from '@/platform/alert';

import { sandboxFor } from '../../../testing/sandboxFor';
import { ChannelListItem, type ChannelListItemProps } from './ChannelListItem';

jest.mock('@/platform/alert');

const sandbox = sandboxFor('ada');

afterEach(() => {
  // A clock that stands still would keep the test from ending.
  jest.restoreAllMocks();
});

function draw(username: string, props?: Partial<ChannelListItemProps>) {
  // The model carries the sandbox's own guid, so what the button sends arrives at that member.
  const record = sandbox.state.members.lookUp(username)!;
  const channel = UserModel.create({ guid: record.guid, username, name: username, mode: 0 });
  render(<ChannelListItem channel={channel} testID="row" {...props} />);
  return channel;
}

test('a tap opens the channel, unless the caller takes it', async () => {
  const push = jest.fn();
  const onUserTap = jest.fn();
  const channel = draw('grace', { navigation: { push }, onUserTap });
  fireEvent.press(screen.getByTestId('row'));
  expect(push).toHaveBeenCalledWith('Channel', { guid: channel.guid, entity: channel });
  expect(onUserTap).toHaveBeenCalledWith(channel);

  const onPress = jest.fn();
  screen.rerender(
    <ChannelListItem {...{ channel, onPress, onUserTap }} navigation={{ push }} testID="row" />,
  );
  fireEvent.press(screen.getByTestId('row'));
  // push and onUserTap keep their one call from the first press.
  expect([onPress, push, onUserTap].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
});

test("the member's own channel has no button", () => {
  draw('ada');
  expect(screen.queryByRole('button', { name: /subscribe/i })).toBeNull();
});

test('the button subscribes at once, takes that back if it fails, and asks before it ends', async () => {
  const { subscriptions } = sandbox.state.members;
  const viewer = serviceLocator.session.guid!;
  const { guid } = draw('linus');
  const isSubscribed = () => subscriptions.from(viewer).includes(guid);
  subscriptions.set(viewer, guid, false);
  // Real until the first press. After that each press reads the frozen time and sets it 1000 ms
  // on, so the steps add up.
  const now = jest.spyOn(Date, 'now');
  const press = (name: string) => {
    // Later than what would count as the second tap of two.
    now.mockReturnValue(Date.now() + 1000);
    fireEvent.press(screen.getByRole('button', { name }));
  };

  jest.spyOn(serviceLocator.log, 'error').mockReturnValue();
  sandbox.faults.add({ path: `api/v1/subscribe/${guid}`, status: 500, times: 1 });
  press('Subscribe');
  // Looked for without waiting: the label has to change before the server answers with its 500.
  screen.getByRole('button', { name: 'Subscribed' });
  await screen.findByRole('button', { name: 'Subscribe' });

  // Who changes their mind need not wait for the answer.
  sandbox.faults.add({ path: `api/v1/subscribe/${guid}`, delay: 200, times: 1 });
  press('Subscribe');
  // Lets pending promises run, but does not wait out the 200 ms of the delayed answer, so the next
  // press falls into that time.
  await act(async () => {});
  press('Subscribed');
  const [, , [yes] = []] = jest.mocked(showAlert).mock.lastCall!;
  screen.getByRole('button', { name: 'Subscribed' });
  await waitFor(() => expect(isSubscribed()).toBe(true));
  // Answered once the first request has arrived, so the end of the subscription is the later of
  // the two.
  act(() => yes!.onPress!());
  await waitFor(() => expect(isSubscribed()).toBe(false));
});
