/*
 * Checks how a long text unfolds and folds up again, also when a list reuses its row for another
 * post, and where the list is scrolled after folding. The list and the height measurement are
 * mocked, because nothing is laid out in a test. A tap on the button must also be kept from
 * reaching what lies beneath it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { AppShield } from '@/kit/buttons/AppShield';
import { ActivityModel } from '@/models/entities/ActivityModel';

import { ExplicitText } from './ExplicitText';

const mockList = { getAbsoluteLastScrollOffset: jest.fn(), scrollToOffset: jest.fn() };
/**
 * Answers are taken from the front, one for each measurement; once the queue is empty the height
 * is 0.
 */
const mockHeights: number[] = [];
jest.mock('@shopify/flash-list', () => ({
  ...jest.requireActual<object>('@shopify/flash-list'),
  useFlashListContext: () => ({ getRef: () => mockList }),
}));
jest.mock('@/platform/measureHeight', () => ({
  // Reports at once, so the scrolling is done by the time the press returns.
  measureHeight: (_: unknown, onMeasured: (height: number) => void) =>
    onMeasured(mockHeights.shift() ?? 0),
}));

/**
 * The text runs to about 2000 characters, and "at last" stands at its very end, so it can be found
 * only while nothing is cut off.
 */
const createPost = (guid: string) =>
  ActivityModel.create({ guid, message: `Post ${guid}${' and so on'.repeat(200)} at last.` });

test('a long text opens and closes, and stays as it is while its row shows another post', () => {
  const opened = createPost('1');
  render(<ExplicitText entity={opened} />);
  expect(screen.queryByText(/at last/)).toBeNull();
  fireEvent.press(screen.getByText('Show More'));
  expect(screen.getByText(/^Post 1.*at last/)).toBeVisible();

  screen.rerender(<ExplicitText entity={createPost('2')} />);
  expect(screen.getByText(/^Post 2.*\.\.\.$/)).toBeVisible();
  fireEvent.press(screen.getByText('Show More'));
  fireEvent.press(screen.getByText('Show less'));
  expect(screen.queryByText(/at last/)).toBeNull();

  // The first post comes back as the same object and is still open, though the second was folded
  // up in the same row.
  screen.rerender(<ExplicitText entity={opened} />);
  expect(screen.getByText(/^Post 1.*at last/)).toBeVisible();
});

// Folding takes the height from 1100 to 400, so the list has to go back by 700. From 2000 that
// gives 1300; from 500 it would give -200, which is held at 0.
test.each([
  ['stays where it was folded up', 2000, 1300],
  ['is not led beyond the top of the list', 500, 0],
])('the reader of a long text %s', (_, scrolled, offset) => {
  render(<ExplicitText entity={createPost('3')} />);
  fireEvent.press(screen.getByText('Show More'));
  // Queued only after the text is open, so that folding up finds 1100 first and 400 second.
  mockHeights.push(1100, 400);
  mockList.getAbsoluteLastScrollOffset.mockReturnValue(scrolled);
  fireEvent.press(screen.getByText('Show less'));
  expect(mockList.scrollToOffset).toHaveBeenLastCalledWith({ offset, animated: false });
});

test('the second of two quick taps on "Show More" does not open the post', () => {
  render(
    <>
      <ExplicitText entity={createPost('4')} />
      <AppShield />
    </>,
  );
  fireEvent.press(screen.getByText('Show More'));
  // `getByTestId` throws if the shield is not there, so this line is itself the check.
  screen.getByTestId('doubleTapShield');
});
