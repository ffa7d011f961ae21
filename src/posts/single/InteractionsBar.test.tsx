/*
 * Renders the bar with real services and checks which counts appear, how they are worded and that
 * a quick second tap is ignored. The post is then changed in place, to see that the bar follows
 * its model.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { ActivityModel } from '@/models/entities/ActivityModel';

import { InteractionsBar } from './InteractionsBar';

test('a count shows while there is any, in the right number', () => {
  // One count is a number and the other a string, and both have to be read.
  const post = ActivityModel.create({ 'thumbs:up:count': 1, 'thumbs:down:count': '1500' });
  const onShowUpVotesPress = jest.fn();
  render(<InteractionsBar entity={post} onShowUpVotesPress={onShowUpVotesPress} />);
  // Matches singular and plural of all four labels, so a total of 2 proves that the missing counts
  // leave no label behind.
  const read = () => screen.queryAllByText(/votes?$|revelms?$|quotes?$/).length;

  expect(screen.getByText('1 upvote')).toBeTruthy();
  expect(screen.getByText('1.5k downvotes')).toBeTruthy();
  expect(read()).toBe(2);
  fireEvent.press(screen.getByText('1 upvote'));
  fireEvent.press(screen.getByText('1 upvote'));
  expect(onShowUpVotesPress).toHaveBeenCalledTimes(1);

  act(() => post.assign({ 'thumbs:up:count': 0, quotes: 2 }));
  expect(screen.queryByText(/upvote/)).toBeNull();
  expect(screen.getByText('2 quotes')).toBeTruthy();
});
