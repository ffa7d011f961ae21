import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';

import type { CreateMode } from '../store/createComposeStore';
import { ComposeCreateScreen, type ComposeCreateScreenProps } from './ComposeCreateScreen';

interface CreateModeQuestion extends Omit<ComposeCreateScreenProps, 'onItemPress'> {
  /** Takes the choice. The sheet closes if it is accepted. */
  onItemPress: (mode: CreateMode) => Promise<boolean>;
}

/** Asks what kind of post it is to be. */
export function pushComposeCreateScreen({ onItemPress, ...question }: CreateModeQuestion): void {
  pushBottomSheet({
    accessibilityLabel: 'Create',
    safe: true,
    component: (sheet) => (
      <ComposeCreateScreen
        {...question}
        onItemPress={async (mode) => (await onItemPress(mode)) && sheet.close()}
      />
    ),
  });
}
