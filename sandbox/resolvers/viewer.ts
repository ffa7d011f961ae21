/*
 * Turns an asker into a member's guid, throwing 401 without a member and 403 for a banned one.
 */
import type { Guid } from '../data/records';
import type { Asker } from '../graphql';
import { Refusal } from '../state/Refusal';

/** For everything that visitors are refused. */
export function viewerOf({ member }: Asker): Guid {
  if (!member) throw new Refusal(401, 'You must be logged in');
  if (member.banned) throw new Refusal(403, 'You are banned');
  return member.guid;
}
