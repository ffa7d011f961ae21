import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showAlert } from '@/platform/alert';
import { openInAppBrowser } from '@/platform/inAppBrowser';

/** Opens a page of the web above the app, in the app's colours. */
export async function openLinkInInAppBrowser(url: string): Promise<void> {
  const { styles } = serviceLocator;
  try {
    await openInAppBrowser(url, {
      background: styles.getColor('PrimaryBackground'),
      secondaryBackground: styles.getColor('SecondaryBackground'),
      text: styles.getColor('PrimaryText'),
    });
  } catch (failure) {
    if (failure instanceof Error) showAlert(failure.message);
  }
}
