import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** What the device says of itself; a text is empty where it says nothing. */
export const device = {
  brand: Platform.select({
    android: Platform.OS === 'android' ? Platform.constants.Brand : '',
    ios: 'Apple',
    default: '',
  }),
  name: Constants.deviceName ?? '',
  systemVersion: Platform.select({
    android: Platform.OS === 'android' ? Platform.constants.Release : '',
    ios: String(Platform.Version),
    default: '',
  }),
};
