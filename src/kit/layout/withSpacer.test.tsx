/*
 * Renders a wrapped view with and without a spacing prop, and reads the root element to see
 * whether a box was added.
 */
import { render } from '@testing-library/react-native';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { withSpacer } from './withSpacer';

const Spaced = withSpacer((props: ViewProps) => <View {...props} />);
const getRoot = (element: React.ReactElement) => render(element).root;

test('a spacing prop puts a box around the component', () => {
  const box = getRoot(<Spaced testID="inner" top="M" />);
  expect(StyleSheet.flatten(box.props.style)).toEqual({ alignSelf: 'stretch', marginTop: 12 });
  expect(box.props.testID).toBeUndefined();
});

test('without one the component stands alone', () => {
  // A `containerStyle` alone brings no box, and it is not handed on either, so the inner view has
  // no style.
  const component = getRoot(<Spaced containerStyle={{ flex: 1 }} testID="inner" />);
  expect(component.props).toMatchObject({ testID: 'inner' });
  expect(component.props.style).toBeUndefined();
});
