import { Share } from 'react-native';

/** Opens the system's share sheet; settles when it closes. */
export async function shareLink(url: string, title: string): Promise<void> {
  // Some apps take the link from one place and some from the other.
  await Share.share({ url, message: url, title }, { dialogTitle: title });
}
