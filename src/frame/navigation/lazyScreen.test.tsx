/*
 * Covers the two ways a lazy screen can fail, while its code loads and while it renders, and the
 * way out of each.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { ComponentType } from 'react';

import { MText } from '@/kit/typography/MText';
import '@/registerServices';
import { lazyScreen } from './lazyScreen';

const Feed = () => <MText>feed</MText>;

test('code that did not arrive can be asked for again', async () => {
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: Feed });
  const Screen = lazyScreen('FeedScreen', load);
  render(<Screen />);
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('feed');

  // It is there from now on.
  render(<Screen />);
  // `getByText` does not wait, so this also proves that no spinner comes first.
  screen.getByText('feed');
  // The failed load and the retry; the second rendering adds none.
  expect(load).toHaveBeenCalledTimes(2);
});

test('a screen that fails can be left', async () => {
  // React reports the error that the boundary catches on the console, which would clutter the
  // output.
  jest.spyOn(console, 'error').mockImplementation();
  const goBack = jest.fn();
  const Screen = lazyScreen('FeedScreen', async () => ({
    default: () => {
      throw new Error('no feed');
    },
  })) as ComponentType<{ navigation: object }>;
  render(<Screen navigation={{ canGoBack: () => true, goBack }} />);
  fireEvent.press(await screen.findByText('Go back'));
  expect(goBack).toHaveBeenCalled();
});
