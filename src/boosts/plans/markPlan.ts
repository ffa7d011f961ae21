import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The member has bought a plan. The server knows already, and may have told. */
export function markPlan(isPro: boolean): void {
  const member = serviceLocator.session.getUser();
  if (isPro && !member.pro) member.togglePro();
  if (!isPro && !member.zuro) member.toggleZuro();
}
