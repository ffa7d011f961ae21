/*
 * Renders the head of a post with a fake navigation and checks which names it shows and where a
 * tap on them leads. All tests share one `push` mock and most share one post, which has an owner,
 * a group and two people who passed it on. `on` sets the params of the route that counts as the
 * topmost, and `show` renders inside the stores that the wrapped component reads.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import type { AppNavigation } from '@/frame/navigation/routes';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { StoresProvider } from '@/models/stores/StoresProvider';

import OwnerBlock, { type OwnerBlockProps } from './OwnerBlock';

const push = jest.fn();
/** The screen that shows the post. */
const on = (params: object) =>
  ({ push, getState: () => ({ routes: [{ params }] }) }) as unknown as AppNavigation;

const post = ActivityModel.create({
  guid: '1',
  ownerObj: { guid: '9', username: 'ines', name: 'Inês Duarte' },
  containerObj: { guid: '5', name: 'Night Sky Watchers' },
  revelm_users: [
    { guid: '7', username: 'ruth' },
    { guid: '8', username: 'ada' },
  ],
});
const show = (props: Partial<OwnerBlockProps> = {}) =>
  render(<OwnerBlock entity={post} navigation={on({})} {...props} />, { wrapper: StoresProvider });

// The mock outlives each test, and one of them expects that it was not called at all.
beforeEach(() => push.mockClear());

test('a name of its own comes with the username, any other shows once', () => {
  show();
  expect(screen.getByText('Inês Duarte @ines')).toBeVisible();
  const entity = ActivityModel.create({ ownerObj: { username: 'ines', name: 'ines' } });
  screen.rerender(<OwnerBlock entity={entity} />);
  expect(screen.getByText('ines')).toBeVisible();
});

test('an owner who takes another name has it above their posts at once', () => {
  const entity = ActivityModel.create({ ownerObj: { username: 'ines', name: 'ines' } });
  show({ entity });
  // The change is made on the model, with no new render asked for, so only the observers can bring
  // the new name to the screen.
  act(() => entity.ownerObj.assign({ name: 'Inês Duarte' }));
  expect(screen.getByText('Inês Duarte @ines')).toBeVisible();
});

test('the group opens, unless its screen is the one that shows the post', () => {
  const group = { text: 'Night Sky Watchers', params: { group: post.containerObj } };
  // The two ways a route can name its group are tried in turn: the group itself, then its guid
  // alone.
  show({ navigation: on({ group: { guid: '5' } }) });
  fireEvent.press(screen.getByText(group.text));
  screen.rerender(<OwnerBlock entity={post} navigation={on({ guid: '5' })} />);
  fireEvent.press(screen.getByText(group.text));
  expect(push).not.toHaveBeenCalled();
  screen.unmount();

  show({ emphasizeGroup: true });
  fireEvent.press(screen.getByText(group.text));
  expect(push).toHaveBeenCalledWith('GroupView', group.params);
});

test('each of those who passed the post on can be visited, and is kept as a search result', () => {
  const searchBarItemTap = jest.fn();
  // A store given as a prop wins over the one from the provider. `user` has to be there, or the
  // tap is not kept.
  show({ storeUserTap: true, searchResultStore: { user: {}, searchBarItemTap } as never });
  fireEvent.press(screen.getByText('ada'));
  const ada = expect.objectContaining({ guid: '8', username: 'ada' });
  expect(searchBarItemTap).toHaveBeenCalledWith(ada);
  expect(push).toHaveBeenCalledWith('Channel', { guid: '8', entity: ada });
});
