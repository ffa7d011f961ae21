import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  /** Leaves everything as it is. By default that is what the second button does. */
  style?: 'cancel';
}

/** Shows a message of the system's own, which the user has to close with one of the buttons. */
export function showAlert(title: string, message?: string, buttons?: AlertButton[]): void {
  Alert.alert(title, message, buttons, { cancelable: !buttons });
}
