import { Platform, Share } from 'react-native';

/** Only some browsers can hand a link to other apps. */
export const canShare = (): boolean => Platform.OS !== 'web' || 'share' in navigator;

/** Opens the system's share sheet; settles when it closes. */
export async function shareLink(url: string, title: string): Promise<void> {
  // Some apps take the link from one place and some from the other.
  await Share.share({ url, message: url, title }, { dialogTitle: title });
}
