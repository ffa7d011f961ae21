/*
 * Sends creations, changes and deletions of tiers through `deliver`, pairing each request with a
 * function that asks the server whether it took effect. That function gives a value for yes and
 * undefined for no, so a lost answer need not mean a repeated change.
 */
import type { SupportTier } from '@/models/entities/records';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { deliver } from '@/network/changes/deliver';

export type TierDraft = Pick<
  SupportTier,
  'name' | 'description' | 'usd' | 'has_usd' | 'has_tokens'
>;

/** @param known the memberships that there were before */
export function createTier(
  { name, description, usd, has_usd, has_tokens }: TierDraft,
  known: readonly SupportTier[],
): Promise<SupportTier> {
  const service = serviceLocator.resolve('supportTiers');
  return deliver(
    () => service.createPublic(name, usd, description, has_usd, has_tokens),
    async () => {
      const tiers = (await service.getAllFromUser()) ?? [];
      // The name alone could belong to an older tier. With one 'Map Room' known, only a 'Map Room'
      // with another urn counts as the new one.
      return tiers.find((tier) => tier.name === name && !known.some(({ urn }) => urn === tier.urn));
    },
  );
}

export function updateTier(urn: string, { name, description }: TierDraft): Promise<SupportTier> {
  const service = serviceLocator.resolve('supportTiers');
  return deliver(
    () => service.update(urn, name, description),
    async () => {
      const tier = await service.getSingle(urn);
      // Both fields must match, or the change does not count as made.
      return tier.name === name && tier.description === description ? tier : undefined;
    },
  );
}

export async function deleteTier(urn: string): Promise<void> {
  const service = serviceLocator.resolve('supportTiers');
  const findOut = async () => {
    const tiers = await service.getAllFromUser();
    return tiers?.some((tier) => tier.urn === urn) ? undefined : 'success';
  };
  // When the request fails and the check after it fails as well, the caller gets the failure of
  // the request.
  try {
    await deliver(() => service.delete(urn), findOut);
  } catch (failure) {
    // What was deleted on another phone cannot be deleted here, and is gone all the same.
    if (!(await findOut().catch(() => undefined))) throw failure;
  }
}
