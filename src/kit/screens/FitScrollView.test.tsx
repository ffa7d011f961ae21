/*
 * Feeds made-up layout and content sizes to the scroll view and checks whether it may scroll.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { InScreen } from '../../../testing/InScreen';
import { FitScrollView } from './FitScrollView';

// The limit itself: content of equal height stays still, and one point more makes it scroll.
test.each([
  [300, 300, false],
  [300, 301, true],
])('a frame of %i with a content of %i scrolls: %s', (height, contentHeight, scrolls) => {
  render(<FitScrollView testID="scroll" />, { wrapper: InScreen });
  const scrollView = screen.getByTestId('scroll');
  fireEvent(scrollView, 'layout', { nativeEvent: { layout: { height } } });
  fireEvent(scrollView, 'contentSizeChange', 100, contentHeight);
  expect(scrollView.props.scrollEnabled).toBe(scrolls);
});
