/*
 * Reads and cancels boosts through the REST API. Lists are read in pages by an offset that the
 * caller passes back as it came, and an empty one means that there is nothing more to read.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { EntityRecord } from '@/models/entities/records';
import { path } from '@/network/rest/path';
import type { BoostStatus, BoostTargetLocation } from '../boostEnums';

const PAGE_SIZE = 15;

interface BoostsPage {
  entities: EntityRecord[];
  /** Of the next page; empty after the last. */
  offset: string;
}

/** The viewer's own boosts, the newest first. */
export async function getBoostsV3(
  offset: string,
  location: BoostTargetLocation,
  status?: BoostStatus,
): Promise<BoostsPage> {
  const { boosts = [], has_more } = await serviceLocator.api.get<{
    boosts?: EntityRecord[];
    has_more?: boolean;
  }>('api/v3/boosts/', { offset, limit: PAGE_SIZE, location, ...(status && { status }) });
  // The next offset is worked out here from the page size, not from how many boosts came: '15'
  // becomes '30' if has_more is set. Without has_more the list ends, even after a full page.
  return { entities: boosts, offset: has_more ? String(Number(offset) + PAGE_SIZE) : '' };
}

/** Nothing if there is no such boost. */
export async function getSingleBoost(guid: string): Promise<EntityRecord | undefined> {
  const { boost } = await serviceLocator.api.get<{ boost?: EntityRecord }>(
    path`api/v3/boosts/${guid}`,
  );
  return boost;
}

export const revokeBoost = (guid: string): Promise<unknown> =>
  serviceLocator.api.post(path`api/v3/boosts/${guid}/cancel`);
