import type { Member } from '../data/records';

/** The steps that the network asks a member to take, the most pressing first. */
export function noticesFor(member: Member): string[] {
  const due: Record<string, boolean> = {
    'verify-email': !member.email_confirmed,
    'setup-channel': !member.briefdescription,
    'update-tags': !member.tags.length,
    'verify-uniqueness': !member.rewards,
    'zuro-upgrade': !member.zuro,
    'invite-friends': true,
  };
  return Object.keys(due).filter((notice) => due[notice]);
}
