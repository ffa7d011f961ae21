/*
 * Asks in an alert before a picture is saved, and tells in a toast how it went. `offerDownload`
 * settles the address and returns without waiting; the yes button starts `runDownload`, which
 * handles its own failures.
 */
import type { ImageSource } from 'expo-image';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { showAlert } from '@/platform/alert';

/** Asks whether to save a picture on the device: that of the post, if no other is given. */
export function offerDownload(entity: ActivityModel, source?: ImageSource): void {
  // A source that is given but has no address does not fall back to the post: nothing is asked
  // then.
  const { uri } = source ?? entity.getThumbSource('xlarge');
  if (!uri) return;
  const { i18n } = serviceLocator;
  showAlert(i18n.t('downloadGallery'), i18n.t('wantToDownloadImage'), [
    { text: i18n.t('no'), style: 'cancel' },
    { text: i18n.t('yes'), onPress: () => void runDownload(uri, entity) },
  ]);
}

async function runDownload(uri: string, entity: ActivityModel): Promise<void> {
  const { i18n, log } = serviceLocator;
  try {
    // The post's guid names the file, and `isGif` decides its extension.
    await serviceLocator.resolve('download').downloadToGallery(uri, entity);
    showNotification(i18n.t('imageAdded'), 'info', 3000);
  } catch (failure) {
    showNotification(i18n.t('errorDownloading'), 'danger', 3000);
    log.exception('[MediaView] runDownload', failure);
  }
}
