import type { ReactNode } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetModal } from '@/kit/sheets/BottomSheetModal';

interface SheetMenuProps {
  title?: string;
  /** Called however the menu closes: whoever shows it then removes it. */
  onClose: () => void;
  children: ReactNode;
}

/** A menu in a sheet, which opens as soon as it is there. */
export function SheetMenu({ title, onClose, children }: SheetMenuProps) {
  return (
    <BottomSheetModal autoShow onDismiss={onClose} title={title}>
      {children}
      <BottomSheetButton onPress={onClose} text={serviceLocator.i18n.t('cancel')} />
    </BottomSheetModal>
  );
}
