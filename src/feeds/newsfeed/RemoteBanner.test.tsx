import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { sandboxFor } from '../../../testing/sandboxFor';
import { RemoteBanner } from './RemoteBanner';

const sandbox = sandboxFor('ada');

afterEach(() => sandbox.faults.clear());

const HOUR = 60 * 60 * 1000;

async function show(alert: object) {
  const attributes = { message: 'News', enabled: true, identifier: 'news', ...alert };
  const data = { topbarAlert: { data: { id: '1', attributes } } };
  sandbox.faults.add({ path: 'graphql', operation: 'RemoteBanner', status: 200, body: { data } });
  render(
    <QueryProvider>
      <StoresProvider>
        <RemoteBanner />
      </StoresProvider>
    </QueryProvider>,
  );
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
}

test.each([
  ['one that is switched on', {}, true],
  ['one that is switched off', { enabled: false }, false],
  ['one whose time has come', { onlyDisplayAfter: new Date(Date.now() - HOUR) }, true],
  ['one whose time is yet to come', { onlyDisplayAfter: new Date(Date.now() + HOUR) }, false],
])('%s', async (_, alert, isShown) => {
  await show(alert);
  expect(Boolean(screen.queryByText('News'))).toBe(isShown);
});

test('a banner leads where the editors want, until the member closes it', async () => {
  const open = jest.spyOn(serviceLocator.resolve('openURL'), 'open').mockImplementation();
  await show({ url: 'https://example.com/news' });
  fireEvent.press(screen.getByText('News'));
  expect(open).toHaveBeenCalledWith('https://example.com/news');

  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.queryByText('News')).toBeNull();
});
