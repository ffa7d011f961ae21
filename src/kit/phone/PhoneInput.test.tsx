/*
 * Takes one field through a US number, a deletion, an international number and a change of
 * country, checking both the shown text and the reported number. Each step starts from what the
 * last one left.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';

import { InScreen } from '../../../testing/InScreen';
import { PhoneInput } from './PhoneInput';

test('a number is told the same way however it is typed', async () => {
  const onChangeText = jest.fn();
  render(<PhoneInput accessibilityLabel="Phone" onChangeText={onChangeText} />, {
    wrapper: InScreen,
  });
  // Looks the field up again, since the new value comes with the render after the change.
  const type = (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Phone'), text);
    return screen.getByLabelText('Phone').props.value as string;
  };

  expect(type('2015550123')).toBe('(201) 555-0123');
  expect(onChangeText).toHaveBeenLastCalledWith('+12015550123');
  // A bracket that was deleted stays away.
  expect(type('(201')).toBe('(201');

  // Longer than "(201", so it is formatted, and its +49 sets the flag pressed next.
  expect(type('+4930123456')).toBe('+49 30 123456');
  expect(onChangeText).toHaveBeenLastCalledWith('+4930123456');
  fireEvent.press(screen.getByText('🇩🇪'));
  fireEvent.press(await screen.findByText(/Denmark/));
  expect(type('32123456')).toBe('32 12 34 56');
  expect(onChangeText).toHaveBeenLastCalledWith('+4532123456');
});
