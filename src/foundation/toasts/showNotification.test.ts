/*
 * Checks that toasts reach the registered function with the look of their type, and that earlier
 * ones are dropped.
 */
import { serviceLocator } from '../container/serviceLocator';
import { UserError } from '../errors/UserError';
import { ThemedStyles } from '../styles/ThemedStyles';
import { registerToast, showNotification, type Toast } from './showNotification';

// Each toast that is shown asks the styles for the colour of its close icon.
serviceLocator.register('styles', () => new ThemedStyles());

test('toasts are lost until there is a layer to show them', () => {
  expect(() => showNotification('Too early')).not.toThrow();

  const toasts: Toast[] = [];
  registerToast((toast) => toasts.push(toast));
  const onPress = () => {};
  showNotification('Saved');
  showNotification('Offline', 'danger', 5000, 'Try again', true, onPress);
  // Creating the error is enough to show its message; it need not be thrown.
  new UserError('Already in progress');

  // Both lists must be equally long, so "Too early" was not kept for later.
  expect(toasts).toMatchObject([
    { message: 'Saved', duration: 2800, iconName: 'exclamation', closeIconColor: '#b9bbc0' },
    {
      message: 'Offline',
      duration: 5000,
      subMessage: 'Try again',
      shouldVibrate: true,
      onPress,
      iconName: 'alert-octagon',
    },
    { message: 'Already in progress', duration: 3000, iconName: 'exclamation' },
  ]);
});
