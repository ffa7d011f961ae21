import { Linking } from 'react-native';

import { showAlert } from '@/platform/alert';

/** Leaves a link to the app that the system has for it: the browser, the mail, the telephone. */
export async function openLinkInSystem(url: string): Promise<void> {
  try {
    await Linking.openURL(url);
  } catch (failure) {
    if (failure instanceof Error) showAlert(failure.message);
  }
}
