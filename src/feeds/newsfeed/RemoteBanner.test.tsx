/*
 * Gives the banner made-up replies and checks when it shows, what a press opens, and what outlasts
 * a new start. Replies and dismissals are stored outside the component, so unmounting it does not
 * undo them; the last two tests rely on this.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { StoresProvider } from '@/models/stores/StoresProvider';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { sandboxFor } from '../../../testing/sandboxFor';
import { RemoteBanner } from './RemoteBanner';

const sandbox = sandboxFor('ada');

const HOUR = 60 * 60 * 1000;

const draw = () =>
  render(
    <QueryProvider>
      <StoresProvider>
        <RemoteBanner />
      </StoresProvider>
    </QueryProvider>,
  );

/**
 * The given fields override a banner that would be shown, so a test names only what differs. It
 * returns when no query is running any more.
 */
async function show(alert: object) {
  const attributes = { message: 'News', enabled: true, identifier: 'news', ...alert };
  const data = { topbarAlert: { data: { id: '1', attributes } } };
  sandbox.faults.add({ path: 'graphql', operation: 'RemoteBanner', status: 200, body: { data } });
  draw();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
}

test.each([
  ['one that is switched on', {}, true],
  ['one that is switched off', { enabled: false }, false],
  ['one whose time has come', { onlyDisplayAfter: new Date(Date.now() - HOUR) }, true],
  ['one whose time is yet to come', { onlyDisplayAfter: new Date(Date.now() + HOUR) }, false],
])('%s', async (_, alert, isShown) => {
  await show(alert);
  // Until then it is the banner from before.
  await waitFor(() => expect(Boolean(screen.queryByText('News'))).toBe(isShown));
});

test.each([
  ['https://example.com/news', 1],
  ['otherapp://pay', 0],
])('a press on a banner opens %s: %i', async (url, times) => {
  // Spying again on a method can return the same spy, so the calls of an earlier row are cleared.
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  await show({ url });
  fireEvent.press(screen.getByText('News'));
  expect(open.mock.calls).toEqual(Array(times).fill([url]));
});

test('at the next start a banner is there before the posts are read', async () => {
  await show({ message: 'Old news' });
  await screen.findByText('Old news');
  screen.unmount();
  // With the query cache empty, only the persisted reply can supply the banner.
  queryClient.clear();
  draw();
  // Deliberately does not wait: the banner must be there in the first render, before a reply can
  // arrive.
  screen.getByText('Old news');
});

test('a banner that the member has closed stays away', async () => {
  await show({});
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.queryByText('News')).toBeNull();
  screen.unmount();
  // The same identifier is sent again, and it is what the dismissal goes by.
  await show({});
  expect(screen.queryByText('News')).toBeNull();
});
