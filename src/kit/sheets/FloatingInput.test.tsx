import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import '@/registerServices';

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
  );
  act(() => input.current!.show());
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('Name')).toBeNull();
  screen.getByTestId('doubleTapShield');
});
