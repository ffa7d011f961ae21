import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';

import { useSettled } from '../buttons/DoubleTapShield';

/** Dims what is behind a sheet, and closes the sheet at a tap. */
const Backdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    // Screen readers leave a sheet by the gesture or key of their platform.
    accessibilityLabel={null}
    accessibilityRole={null}
    accessible={false}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    opacity={0.5}
    // Until then it only sends the sheet where it is going.
    pressBehavior={useSettled() ? 'close' : 0}
  />
);

export const renderBackdrop = (props: BottomSheetBackdropProps) => <Backdrop {...props} />;
