/*
 * Checks how the field leaves the window: by a tap beside it, which cancels, and with a screen
 * that gets covered, which must not cancel for good.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import '@/registerServices';
import { InScreen } from '../../../testing/InScreen';
import { renderOnStack } from '../../../testing/renderOnStack';
import { AppShield } from '../buttons/AppShield';
import { FloatingInput, type FloatingInputControls } from './FloatingInput';

test('the second of two quick taps beside the field is not for what lay below', () => {
  const input = createRef<FloatingInputControls>();
  const onCancel = jest.fn();
  render(
    <>
      <FloatingInput ref={input} onCancel={onCancel} title="Name" />
      <AppShield />
    </>,
    { wrapper: InScreen },
  );
  act(() => input.current!.show());
  // The area beside the field is itself the button with the label "Cancel".
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('Name')).toBeNull();
  // `getByTestId` throws if the shield is missing, so this line is a check too.
  screen.getByTestId('doubleTapShield');
});

test('a screen that is covered, as by a notification, takes its field along and brings it back', () => {
  const input = createRef<FloatingInputControls>();
  const { navigation } = renderOnStack(() => <FloatingInput ref={input} title="Name" />);
  act(() => input.current!.show());
  act(() => navigation.dispatch(StackActions.push('First')));
  // Hidden elements count here, so the field has to be gone and not just out of a screen reader's
  // reach.
  expect(screen.queryByLabelText('Name', { includeHiddenElements: true })).toBeNull();
  act(() => navigation.goBack());
  // Nobody calls `show` again: the open state outlived the cover. Both the layer and the field can
  // bear the label, hence `getAll`.
  screen.getAllByLabelText('Name');
});
