type ShowUpgradeModal = (membershipGuid: string) => void;

let show: ShowUpgradeModal | undefined;

/** The sheet belongs to the memberships, far above the permissions, so they hand it over. */
export function provideUpgradeModal(showUpgradeModal: ShowUpgradeModal): void {
  show = showUpgradeModal;
}

/** Offers the membership that grants what the member may not do yet. */
export function showUpgradeModal(membershipGuid: string): void {
  if (!show) throw new Error('The sheet that offers a membership was not provided');
  show(membershipGuid);
}
