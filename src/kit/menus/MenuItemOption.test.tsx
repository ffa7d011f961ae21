/*
 * Finds the option by its role and name, as a screen reader would, then draws the same row again
 * unselected and disabled.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';

import { MenuItemOption } from './MenuItemOption';

test('tells whether it is selected, and answers presses unless it is disabled', () => {
  const onPress = jest.fn();
  const { rerender } = render(
    <MenuItemOption mode="checkbox" onPress={onPress} selected title="Remember me" />,
  );
  const option = screen.getByRole('checkbox', { name: 'Remember me' });
  expect(option).toBeChecked();
  fireEvent.press(option);
  expect(onPress).toHaveBeenCalledTimes(1);

  // Without `selected` it counts as unchecked. The call count staying at 1 shows that the second
  // press got nowhere.
  rerender(<MenuItemOption disabled mode="checkbox" onPress={onPress} title="Remember me" />);
  expect(option).not.toBeChecked();
  fireEvent.press(option);
  expect(onPress).toHaveBeenCalledTimes(1);
});
