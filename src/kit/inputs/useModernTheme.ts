import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The colours of every calendar and date picker, as colour values. */
export function useModernTheme() {
  const [colors] = useState(() => {
    const theme = serviceLocator.styles;
    return {
      background: theme.getColor('PrimaryBackgroundHighlight'),
      text: theme.getColor('PrimaryText'),
      secondaryText: theme.getColor('SecondaryText'),
      disabledText: theme.getColor('TertiaryText'),
      /** The chosen day, the number of today, arrows. */
      accent: theme.getColor('Link'),
      // White in the light theme; the accent of the dark one is too bright for it.
      selectedText: theme.getColor('ButtonText'),
      border: 'rgba(122, 146, 165, 0.1)',
    };
  });
  return colors;
}
