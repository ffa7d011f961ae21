import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';

import { type ExternalMembership, handleExternalMembership } from './handleExternalMembership';

export interface MembershipJoinButtonProps {
  membership?: ExternalMembership | null;
  /** Runs first: a sheet closes before the browser opens. */
  onPress?: () => unknown;
}

/** Leads to the page that sells a membership. */
export function MembershipJoinButton({ membership, onPress }: MembershipJoinButtonProps) {
  if (!membership) return null;
  const join = async () => {
    await onPress?.();
    await handleExternalMembership(membership);
  };
  return (
    <BottomSheetButton action onPress={join} text={serviceLocator.i18n.t('membership.join')} />
  );
}
