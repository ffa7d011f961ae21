import { serviceLocator } from '@/foundation/container/serviceLocator';
import { path } from '@/network/rest/path';
import type { ClientMetadata } from './ClientMetadata';

export type VoteDirection = 'up' | 'down';

/** Casts the member's vote, or takes it back if it was cast before. */
export async function vote(
  guid: string,
  direction: VoteDirection,
  metadata?: ClientMetadata,
): Promise<{ data: unknown }> {
  return { data: await serviceLocator.api.put(path`api/v1/votes/${guid}/${direction}`, metadata) };
}
