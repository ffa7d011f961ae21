import { isWebAddress } from '@/foundation/text/isWebAddress';
import { openLinkInSystem } from '@/frame/links/openLinkInSystem';

export interface ExternalMembership {
  /** It is bought outside the app. */
  isExternal: boolean;
  purchaseUrl: string | null;
}

/** Opens the page that sells the membership, if there is one. */
export async function handleExternalMembership(membership: ExternalMembership): Promise<void> {
  const { isExternal, purchaseUrl } = membership;
  if (isExternal && purchaseUrl && isWebAddress(purchaseUrl)) await openLinkInSystem(purchaseUrl);
}
