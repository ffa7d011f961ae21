/*
 * Draws a menu row as a radio button, with its icon and checked state both taken from `selected`;
 * the choice itself is kept by the caller.
 */
import { BottomSheetMenuItem, type SheetRowProps } from './BottomSheetMenuItem';

export interface RadioButtonProps extends SheetRowProps {
  selected?: boolean;
}

/** One of several rows of which one is chosen. */
export function RadioButton({ selected = false, ...rowProps }: RadioButtonProps) {
  return (
    <BottomSheetMenuItem
      accessibilityRole="radio"
      aria-checked={selected}
      {...rowProps}
      iconName={selected ? 'radio-button-on' : 'radio-button-off'}
      iconType="ionicon"
    />
  );
}
