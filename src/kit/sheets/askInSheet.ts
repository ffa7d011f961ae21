import type { ReactNode } from 'react';

import { type BottomSheetParams, pushBottomSheet } from './pushBottomSheet';

/**
 * Asks the member something in a sheet. The content gives the answer, which closes the sheet; a sheet
 * that closes without one answers undefined.
 */
export function askInSheet<Answer>(
  component: (answer: (value: Answer) => void) => ReactNode,
  settings?: Omit<BottomSheetParams, 'component' | 'onClose'>,
): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    pushBottomSheet({
      ...settings,
      component: (sheet) =>
        component((value) => {
          resolve(value);
          void sheet.close();
        }),
      onClose: () => resolve(undefined),
    });
  });
}
