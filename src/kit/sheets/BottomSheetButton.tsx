import type { ComponentProps } from 'react';

import { Button } from '../buttons/Button';

export interface BottomSheetButtonProps extends Pick<
  ComponentProps<typeof Button>,
  'onPress' | 'loading' | 'disabled' | 'testID' | 'containerStyle'
> {
  text: string;
  /** What the sheet is for. */
  action?: boolean;
  /** What cannot be undone. */
  warning?: boolean;
  /** Fills an action or warning button; a plain one always is. */
  solid?: boolean;
}

/** A full-width button of a sheet. */
export function BottomSheetButton({
  text,
  action,
  warning,
  solid,
  ...buttonProps
}: BottomSheetButtonProps) {
  const type = action ? 'action' : warning ? 'warning' : 'base';
  return (
    <Button
      {...buttonProps}
      horizontal="L"
      mode={solid || type === 'base' ? 'solid' : 'outline'}
      top="L"
      type={type}
    >
      {text}
    </Button>
  );
}
