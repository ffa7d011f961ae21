import type { Guid } from '../data/records';
import type { SandboxState } from '../state';

/** The steps that the network asks a member to take, the most pressing first. */
export function noticesFor(viewer: Guid, { members, socialCompass }: SandboxState): string[] {
  const member = members.get(viewer);
  const due: Record<string, boolean> = {
    'verify-email': !member.email_confirmed,
    'setup-channel': !member.briefdescription,
    'update-tags': !members.hasInterests(member),
    'verify-uniqueness': !member.rewards,
    'build-your-algorithm': socialCompass.all(viewer).length === 0,
    'zuro-upgrade': !member.zuro,
    'invite-friends': true,
  };
  return Object.keys(due).filter((notice) => due[notice]);
}
