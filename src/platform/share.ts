import { Platform, Share } from 'react-native';

/** Only some browsers can hand a link to other apps. */
export const canShare = (): boolean => Platform.OS !== 'web' || 'share' in navigator;

/** Opens the system's share sheet; settles when it closes. */
export async function shareLink(url: string, title: string): Promise<void> {
  // Android takes no link but as a text. An iPhone would hand over both.
  const message = Platform.OS === 'ios' ? undefined : url;
  await Share.share({ url, message, title }, { dialogTitle: title });
}
