import { BottomSheetHandle, type BottomSheetHandleProps } from '@gorhom/bottom-sheet';

/** Only a bar to pull at. Screen readers close sheets in their own way. */
export const PlainHandle = (props: BottomSheetHandleProps) => (
  <BottomSheetHandle
    {...props}
    accessibilityHint={null}
    accessibilityLabel={null}
    accessibilityRole={null}
    accessible={false}
  />
);
