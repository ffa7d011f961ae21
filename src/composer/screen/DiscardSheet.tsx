/*
 * Asks a yes-or-no question in a bottom sheet and hands the answer back as a promise. The parent
 * calls `ask` through the ref; the resolver of the open question waits in another ref, where the
 * buttons and `onDismiss` find it.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Keyboard } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetModal, type BottomSheetModalControls } from '@/kit/sheets/BottomSheetModal';

export interface DiscardQuestion {
  /** Whether the post may go. */
  ask: () => Promise<boolean>;
}

/** Stands between the member and the loss of what they have written. */
export function DiscardSheet({ ref }: { ref: Ref<DiscardQuestion> }) {
  const { i18n } = serviceLocator;
  const sheet = useRef<BottomSheetModalControls>(null);
  const answer = useRef<(isGivenUp: boolean) => void>(undefined);
  useImperativeHandle(ref, () => ({
    ask: () => {
      Keyboard.dismiss();
      sheet.current?.present();
      return new Promise((resolve) => {
        // A question asked again answers the earlier one with false, as its caller would otherwise
        // wait forever.
        answer.current?.(false);
        answer.current = resolve;
      });
    },
  }));
  const close = () => sheet.current?.dismiss();
  return (
    <BottomSheetModal
      ref={sheet}
      detail={i18n.t('capture.discardPostDescription')}
      onDismiss={() => answer.current?.(false)}
      title={i18n.t('capture.discardPost')}
    >
      <BottomSheetButton
        action
        onPress={() => {
          // The answer has to come before the closing: the false from `onDismiss` then meets a
          // settled promise and changes nothing.
          answer.current?.(true);
          close();
        }}
        text={i18n.t('capture.yesDiscard')}
      />
      <BottomSheetButton onPress={close} text={i18n.t('capture.keepEditing')} />
    </BottomSheetModal>
  );
}
