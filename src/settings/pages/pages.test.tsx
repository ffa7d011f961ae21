/*
 * Opens the web page screen and the policy screen on a stack, inside a query provider, and checks
 * what each of them shows or where it leads. The screens get their answers from one sandbox.
 */
import { screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Linking } from 'react-native';

import { APP_URI } from '@/foundation/config/constants';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import CustomPageScreen from './CustomPageScreen';
import WebContentScreen from './WebContentScreen';

const sandbox = sandboxFor('ada');

function open<Props extends object>(Screen: ComponentType<Props>, params: object) {
  // Made once per call and not while rendering, so the component type stays the same and the
  // screen keeps its state.
  const InQueries = (props: Props) => (
    <QueryProvider>
      <Screen {...props} />
    </QueryProvider>
  );
  return renderOnStack(InQueries as ComponentType<never>, params);
}

// The second row must find the same page as the first in spite of its slash, query and fragment.
// The third has no page and gets both fallback texts.
test.each([
  ['p/dmca', 'Copyright', /Write to us/],
  ['p/dmca/?from=mail#top', 'Copyright', /Write to us/],
  ['p/nothing', 'Resource not found', /could not be retrieved/],
])('%s of the web site is shown as "%s"', async (path, title, text) => {
  open(WebContentScreen, { path: `${APP_URI}${path}` });
  await screen.findByText(title);
  screen.getByText(text);
});

test('a policy that nobody has written yet is the built-in one', async () => {
  open(CustomPageScreen, { page: 'community-guidelines/?lang=en' });
  await screen.findByText('General content policy');
});

test('a policy that is kept elsewhere opens there, and one that is not known closes at once', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  sandbox.state.customPages.set('terms', { externalLink: 'https://rules.example/' });
  const terms = open(CustomPageScreen, { page: 'terms-of-service' });
  await waitFor(() => expect(terms.getScreen()).toBe('Second'));
  // The whole list of calls is compared, so opening the address twice would fail as well.
  expect(openURL.mock.calls).toEqual([['https://rules.example/']]);

  const unknown = open(CustomPageScreen, { page: 'imprint' });
  await waitFor(() => expect(unknown.getScreen()).toBe('Second'));
});
