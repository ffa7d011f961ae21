/*
 * Opens the picture library and hands the chosen picture to its owner for upload. The owner learns
 * when the upload starts and when everything is over, and the member sees a toast if it fails. The
 * upload itself and the display of its progress are left to the owner.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import type { PickedAsset } from '@/media/services/ImagePickerService';

import { Touchable, type TouchableProps } from './Touchable';

export interface ChatUploadButtonProps extends Pick<TouchableProps, 'hitSlop'> {
  /**
   * True comes only after a picture was chosen. False comes at the end of every attempt, even if
   * no true came before it, so the owner has to accept a repeated false.
   */
  onUploadingStateChange: (isUploading: boolean) => void;
  /** Answers whether the picture has arrived. */
  onUploadImage: (picture: PickedAsset) => Promise<boolean>;
}

/** Lets the member choose a picture, which is sent at once. */
export function ChatUploadButton({
  onUploadingStateChange,
  onUploadImage,
  hitSlop,
}: ChatUploadButtonProps) {
  const send = useSingleTap(async () => {
    const { i18n, log } = serviceLocator;
    try {
      const options = { type: 'Images', crop: false, maxFiles: 1 } as const;
      const pictures = await serviceLocator.resolve('imagePicker').launchImageLibrary(options);
      // Closing the library without a choice ends here silently. The finally block still runs.
      if (!pictures || pictures.length !== 1) return;
      onUploadingStateChange(true);
      // An answer of false is a refusal without an exception, so it is shown but not logged.
      if (!(await onUploadImage(pictures[0]!))) showNotification(i18n.t('uploadFailed'), 'danger');
    } catch (failure) {
      // For a handled failure both the log entry and the toast are left out.
      if (isHandled(failure)) return;
      log.error('Error uploading image:', failure);
      showNotification(i18n.t('uploadFailed'), 'danger');
    } finally {
      // Placed in finally so that success, refusal, failure and the early returns all give the
      // owner its buttons back.
      onUploadingStateChange(false);
    }
  });
  return (
    <Touchable
      accessibilityLabel="Send a picture"
      hitSlop={hitSlop}
      onPress={send}
      testID="UploadChatImageButton"
    >
      <Icon color="SecondaryText" name="image" size={20} />
    </Touchable>
  );
}
