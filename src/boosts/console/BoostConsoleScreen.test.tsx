/*
 * Runs the console screens against a sandbox server, signed in as one member, and checks what a
 * link opens, which boost requests go out and what an empty account is told.
 */
import '@shopify/flash-list/jestSetup';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { addMember } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import BoostConsoleScreen from './BoostConsoleScreen';
import SingleBoostConsoleScreen from './SingleBoostConsoleScreen';

// Posts draw nothing here, so the texts looked up below come from the console itself.
jest.mock('@/posts/activity/Activity', () => ({ Activity: () => null }));
jest.mock('@/frame/explainer/OnboardingOverlay', () => ({ OnboardingOverlay: () => null }));

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const getRequests = () => sandbox.requests.filter(({ path }) => path.startsWith('api/v3/boosts'));
beforeEach(() => {
  sandbox.requests.length = 0;
});

test('a link opens the part of the console that it names, each time and with one request', async () => {
  const link = { location: 'sidebar', filter: 'explore' };
  const { navigation } = renderOnStack(BoostConsoleScreen, link);
  await screen.findByText('$50 over 5 days');
  // `location` wins over `filter`, hence 2 for the sidebar. The match also fixes the number of
  // requests: the load begun by `setFilter` and the `loadList` right after it must send one
  // between them.
  expect(getRequests()).toMatchObject([{ query: { location: '2', offset: '' } }]);
  fireEvent.press(screen.getByText('Posts'));
  await screen.findByText('Boost your latest post');
  // The copy has the same content but is a new object, which is what makes the effect on `params`
  // run again.
  act(() => navigation.navigate('Tested', { ...link }));
  await screen.findByText('Boost Group');
});

test.each([undefined, '', '../v1/logout'])(
  'the guid %s leads back, and asks the server nothing',
  async (guid) => {
    const { getScreen } = renderOnStack(SingleBoostConsoleScreen, { guid });
    // The screen must have gone back before the empty request list proves anything.
    await waitFor(() => expect(getScreen()).toBe('Second'));
    expect(getRequests()).toEqual([]);
  },
);

test('a member who has written nothing is told that there is nothing to boost', async () => {
  const { username } = sandbox.state.members.get(addMember(sandbox.state));
  await signIn(username);
  renderOnStack(BoostConsoleScreen);
  fireEvent.press(screen.getByText('Boost Post'));
  await waitFor(() => expect(toasts).toEqual(['No posts found']));
  await screen.findByText('No boosts');
});
