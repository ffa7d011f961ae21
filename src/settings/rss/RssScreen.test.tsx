/*
 * Renders the whole screen against the sandbox server and follows one feed from a refused empty
 * address through adding to removal. The collected toasts add up over the test, so a later
 * expectation names the earlier ones too.
 */
import {
  act,
  fireEvent,
  render,
  screen,
  waitFor,
  waitForElementToBeRemoved,
} from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import RssScreen from './RssScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

test('a feed is added once though the answer was lost, and can be removed', async () => {
  render(
    <QueryProvider>
      <RssScreen />
    </QueryProvider>,
    { wrapper: InScreen },
  );
  const add = screen.getByRole('button', { name: 'Add feed' });
  fireEvent.press(add);
  await waitFor(() => expect(toasts).toEqual(['Please enter a valid URL']));

  const input = screen.getByLabelText('Add RSS feed');
  fireEvent.changeText(input, 'https://bread.example/feed.xml');
  // The answer to the first creation is lost, and still the feed must appear and the input must
  // empty itself.
  sandbox.faults.add({
    path: 'api/graphql',
    operation: 'CreateRssFeed',
    loseAnswer: true,
    times: 1,
  });
  // The button was pressed just before, and a second press within this time would count as part of
  // a double tap.
  await act(() => delay(DOUBLE_TAP));
  fireEvent.press(add);
  await screen.findByText('Not synced yet');
  await waitFor(() => expect(input).toHaveDisplayValue(''));

  fireEvent.press(screen.getByLabelText('Delete bread.example'));
  // It shows that it is under way.
  expect(screen.queryByLabelText('Delete bread.example')).toBeNull();
  // A string matches the whole text, so this finds the title and not the longer address in the
  // same row.
  await waitForElementToBeRemoved(() => screen.queryByText('bread.example'));
  expect(toasts).toEqual(['Please enter a valid URL', 'Feed removed']);
});
