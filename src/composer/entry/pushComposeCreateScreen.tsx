import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';

import type { CreateMode } from '../store/createComposeStore';
import { ComposeCreateScreen } from './ComposeCreateScreen';

interface CreateModeQuestion {
  /** What the post is now. */
  selected?: CreateMode;
  /** Takes the choice. The sheet closes if it is accepted. */
  onItemPress: (mode: CreateMode) => Promise<boolean>;
}

/** Asks what kind of post it is to be. */
export function pushComposeCreateScreen({ selected, onItemPress }: CreateModeQuestion): void {
  pushBottomSheet({
    accessibilityLabel: 'Create',
    safe: true,
    component: (sheet) => (
      <ComposeCreateScreen
        onItemPress={async (mode) => (await onItemPress(mode)) && sheet.close()}
        selected={selected}
      />
    ),
  });
}
