/*
 * Runs the screen of a single post against a sandbox server and checks what it does with links,
 * posts from a list, failures and blogs. Each test adds or finds a post, opens the screen, and
 * reads the outcome from the text shown, the toasts, the requests made or the routes left on the
 * stack. The content of the post is replaced by its bare message, so the tests concern loading and
 * navigation alone. Two tests build their own navigators, since they need routes above or around
 * the screen.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MText } from '@/kit/typography/MText';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { addMember, addPosts } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import ActivityScreen from './ActivityScreen';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer only to outer names that
 * begin with 'mock', in either case. The factory uses this one inside a function, so it is read at
 * render, when it has its value.
 */
const MockContent = ({ entity }: { entity: ActivityModel }) => <MText>{entity.message}</MText>;
jest.mock('./ActivityScreenContent', () => ({
  ActivityScreenContent: (props: { entity: ActivityModel }) => <MockContent {...props} />,
}));

const Stack = createNativeStackNavigator();
const Empty = () => null;

const ENTITIES = 'api/v2/entities';

const toasts = collectToasts();
const sandbox = sandboxFor('ada');
/**
 * Set in `beforeAll`, which runs after the tables of `test.each` are built. That is why their
 * cases are functions: a value made there directly would find no author.
 */
let author: string;

beforeAll(async () => {
  author = addMember(sandbox.state);
});
beforeEach(() => {
  // Emptied in place, since `sandbox.requests` must remain the same array for the sandbox that
  // fills it.
  sandbox.requests.length = 0;
  jest.spyOn(console, 'error').mockImplementation();
});

const addPost = () => addPosts(sandbox.state, 1, author)[0]!;
const findBlog = () => sandbox.state.posts.all().find(({ subtype }) => subtype === 'blog')!;
/**
 * Counts the requests sent to the server, so it shows what the screen reported and not what it
 * holds.
 */
const countViews = (guid: string) =>
  sandbox.requests.filter(({ path }) => path === `api/v2/analytics/views/entity/${guid}`).length;

test('a link opens its post, and that is counted', async () => {
  const guid = addPost();
  renderOnStack(ActivityScreen, { guid });
  await screen.findByText('Post 0');
  await waitFor(() => expect(countViews(guid)).toBe(1));
});

test.each([
  ['that is gone', () => ({ guid: '404' })],
  ['without a guid', () => ({})],
  [
    'to a post that is not for everybody',
    () => {
      const guid = addPost();
      // Changed in the sandbox only, after the post was added: the guid is real, but the server no
      // longer gives the post to everybody.
      sandbox.state.posts.get(guid).access_id = '0';
      return { guid };
    },
  ],
  [
    'in a list to a post that was deleted from another',
    () => ({
      entity: ActivityModel.create({ guid: '404', ownerObj: { guid: author }, is_deleted: true }),
    }),
  ],
])('a link %s says so and leads back', async (_, getParams) => {
  const { getScreen } = renderOnStack(ActivityScreen, getParams());
  await waitFor(() => expect(getScreen()).toBe('Second'));
  // The whole list is compared, so a second toast for the same failure would break the test.
  expect(toasts).toEqual(['Post not found']);
});

test('a post that cannot be had now can be tried again', async () => {
  // The fault stays until it is cleared, so the first new try fails like the opening did, and only
  // the one after `clear` brings the post. A dropped connection must not be taken for a missing
  // post: no toast, and the screen remains.
  sandbox.faults.add({ path: ENTITIES, drop: true });
  const { getScreen } = renderOnStack(ActivityScreen, { guid: addPost() });
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('Try again');
  expect(toasts).toEqual([]);
  expect(getScreen()).toBe('Tested');

  sandbox.faults.clear();
  fireEvent.press(screen.getByText('Try again'));
  await screen.findByText('Post 0');
});

test('who has left before the answer stays where they are', async () => {
  sandbox.faults.add({ path: ENTITIES, delay: 300 });
  const { navigation, getScreen } = renderOnStack(ActivityScreen, { guid: '404' });
  // Leaving makes sense only once the request is on its way; otherwise there would be no late
  // answer to test.
  await waitFor(() => expect(sandbox.requests.length).toBeGreaterThan(0));
  act(() => navigation.goBack());
  // Twice the delay of the answer, so it has arrived by the time the checks are made. A screen
  // that still reacted would then have shown a toast or gone back once more.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(getScreen()).toBe('Second');
  expect(toasts).toEqual([]);
});

test.each([
  ['is gone', () => '404', ['Second', 'Second']],
  ['is a blog', () => findBlog().guid, ['Second', 'BlogView', 'Second']],
])('what was opened above a post that %s stays', async (_, getGuid, left) => {
  // The delay leaves time to open another screen above the post before the answer comes.
  sandbox.faults.add({ path: ENTITIES, delay: 300 });
  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen component={Empty} name="Second" />
        <Stack.Screen component={ActivityScreen as never} name="Activity" />
        <Stack.Screen component={Empty} name="BlogView" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('Activity', { guid: getGuid() }));
  // A push adds a second 'Second' on top, although the stack already has a screen of that name.
  act(() => navigation.dispatch(StackActions.push('Second')));
  const getScreens = () => navigation.getRootState()?.routes.map(({ name }) => name);
  // Waits for the stack to change in whatever way, and then compares it whole. A missing post is
  // taken out of the middle, a blog is put in its place, and in both cases the top 'Second' stays.
  await waitFor(() => expect(getScreens()).not.toEqual(['Second', 'Activity', 'Second']));
  expect(getScreens()).toEqual(left);
});

test('a post from a list stays the same, and is brought up to date', async () => {
  const guid = addPost();
  const urn = `urn:activity:${guid}`;
  // An older copy in the store of entities, which must not take the place of the text that the
  // list already shows.
  serviceLocator.resolve('entities').save({ guid, urn, message: 'From another day' });
  const ownerObj = { guid: author };
  const post = ActivityModel.create({ guid, message: 'In the list', ownerObj });

  renderOnStack(ActivityScreen, { entity: post });
  expect(screen.getByText('In the list')).toBeTruthy();
  // Asked of the very object that came from the list: the answer of the server has to be written
  // into it, so that the list changes too.
  await waitFor(() => expect(post.message).toBe('Post 0'));
});

test('a blog takes the place of the screen that was to show it, and no section goes with it', async () => {
  const blog = findBlog();
  // The post is opened in an inner stack, while 'BlogView' belongs to the outer one, so the
  // replacement has to cross from one navigator to the other.
  const Section = () => (
    <Stack.Navigator>
      <Stack.Screen component={Empty} name="Notifications" />
      <Stack.Screen component={ActivityScreen as never} name="Activity" />
    </Stack.Navigator>
  );
  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen component={Section} name="Tabs" />
        <Stack.Screen component={Empty} name="BlogView" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('Activity', { guid: blog.guid }));
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('BlogView'));
  // Going back shows both halves of the rule. Landing on 'Notifications' means that the section is
  // still there, and that the post's screen is gone from it.
  act(() => navigation.goBack());
  expect(navigation.getCurrentRoute()?.name).toBe('Notifications');
});
