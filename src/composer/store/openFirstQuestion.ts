import type { RouteParams } from '@/frame/navigation/routes';

import type { ComposeStore } from './createComposeStore';
import { getWriting } from './postDrafts';

/**
 * Asks for what some posts begin with, such as an offer. Who drops that leaves the composer too, unless
 * something is written there.
 */
export function openFirstQuestion(
  store: ComposeStore,
  params: NonNullable<RouteParams['Compose']>,
): void {
  const { createMode, entity, openSupervelmModal, supervelmTargetChannel } = params;
  const isEmpty = !getWriting(store);
  if (createMode) void store.setCreateMode(createMode, isEmpty);
  if (openSupervelmModal) {
    const channel = supervelmTargetChannel ?? entity?.getOwner();
    void store.openSupervelmModal(channel && { channel }, isEmpty);
  }
}
