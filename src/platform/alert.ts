import { Alert } from 'react-native';

/** Shows a message of the system's own, which the user has to close. */
export function showAlert(title: string, message?: string): void {
  Alert.alert(title, message);
}
