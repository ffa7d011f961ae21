import { Platform, Share } from 'react-native';

/** Only some browsers can hand a link to other apps. */
export const canShare = (): boolean => Platform.OS !== 'web' || 'share' in navigator;

/** Opens the system's share sheet; settles when it closes. */
export async function shareLink(url: string, title: string): Promise<void> {
  // Android takes no link beside a text, and an iPhone would hand over both.
  const link = Platform.OS === 'android' ? { message: url } : { url };
  await Share.share({ ...link, title }, { dialogTitle: title });
}
