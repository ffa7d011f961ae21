import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetMenuItem, type MenuGlyph } from '@/kit/sheets/BottomSheetMenuItem';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';

export type SheetAction = MenuGlyph & {
  title: string;
  /** Runs once the sheet is closed, so it may open a screen. */
  onPress: () => unknown;
};

/** Lets the member choose one of several things to do, or none. */
export function pushActionSheet(actions: readonly SheetAction[]): void {
  pushBottomSheet({
    safe: true,
    component: ({ close }) => (
      <>
        {actions.map(({ onPress, ...row }) => (
          <BottomSheetMenuItem
            {...row}
            key={row.title}
            onPress={async () => {
              await close();
              await onPress();
            }}
          />
        ))}
        <BottomSheetButton onPress={close} text={serviceLocator.i18n.t('cancel')} />
      </>
    ),
  });
}
