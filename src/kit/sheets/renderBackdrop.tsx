import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';

/** Dims what is behind a sheet, and closes the sheet at a tap. */
export const renderBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    // Screen readers leave a sheet by the gesture or key of their platform.
    accessibilityLabel={null}
    accessibilityRole={null}
    accessible={false}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    opacity={0.5}
  />
);
