import type { useBottomSheet } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import type { BottomSheetProps } from './BottomSheet';

export interface RouteSheetControls extends Omit<ReturnType<typeof useBottomSheet>, 'close'> {
  /** Resolves to true once the sheet and its route are gone: what follows may open a screen. */
  close(): Promise<true>;
}

/** Every other setting of a sheet can be given too. */
export interface BottomSheetParams extends Partial<Omit<BottomSheetProps, 'ref' | 'children'>> {
  /**
   * Makes the content, and again whenever observable state that it reads changes. The sheet measures
   * it, and lets it scroll when it is higher than the window.
   */
  component: (sheet: RouteSheetControls) => ReactNode;
  title?: string;
  /** Keeps the content clear of the bottom edge of the screen. */
  safe?: boolean;
  /** Called once, however the sheet closes. */
  onClose?: () => void;
}

/** Opens a sheet on top of the current screen, from anywhere in the app. */
export function pushBottomSheet(params: BottomSheetParams): void {
  Keyboard.dismiss();
  serviceLocator.navigation.push('BottomSheet', params);
}
