type ShowUpgradeModal = (membershipGuid?: string) => void;
type ShowUpgradeModalForEntity = (postGuid: string) => void;

let sheets: { membership: ShowUpgradeModal; entity: ShowUpgradeModalForEntity } | undefined;

/** The sheets belong to the memberships, far above those who open them, so they hand them over. */
export function provideUpgradeModal(
  showUpgradeModal: ShowUpgradeModal,
  showUpgradeModalForEntity: ShowUpgradeModalForEntity,
): void {
  sheets = { membership: showUpgradeModal, entity: showUpgradeModalForEntity };
}

/** Offers the membership that grants what the member may not do yet, or says that there has to be one. */
export function showUpgradeModal(membershipGuid?: string): void {
  getSheets().membership(membershipGuid);
}

/** Offers the membership that opens a post. */
export function showUpgradeModalForEntity(postGuid: string): void {
  getSheets().entity(postGuid);
}

function getSheets() {
  if (!sheets) throw new Error('The sheets that offer a membership were not provided');
  return sheets;
}
