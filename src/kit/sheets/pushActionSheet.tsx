import { once } from 'es-toolkit/function/once';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { BottomSheetButton } from './BottomSheetButton';
import { BottomSheetMenuItem, type MenuGlyph } from './BottomSheetMenuItem';
import { pushBottomSheet } from './pushBottomSheet';

export type SheetAction = MenuGlyph & {
  title: string;
  /** Runs once the sheet is closed, so it may open a screen. */
  onPress: () => unknown;
  /** Runs at once, and leaves the sheet open. */
  staysOpen?: boolean;
};

/** Lets the member choose one of several things to do, or none. */
export function pushActionSheet(actions: readonly SheetAction[], title?: string): void {
  // A quick second tap still meets the sheet while it falls.
  const choose = once(async (close: () => Promise<unknown>, { onPress }: SheetAction) => {
    await close();
    await onPress();
  });
  pushBottomSheet({
    accessibilityLabel: title ?? 'Menu',
    title,
    safe: true,
    component: ({ close }) => (
      <>
        {actions.map(({ staysOpen, ...action }) => (
          <BottomSheetMenuItem
            {...action}
            key={action.title}
            onPress={staysOpen ? action.onPress : () => void choose(close, action)}
          />
        ))}
        <BottomSheetButton onPress={close} text={serviceLocator.i18n.t('cancel')} />
      </>
    ),
  });
}
