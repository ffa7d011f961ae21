/*
 * Stores the membership tiers of all channels in one table, keyed by guid, and finds them by urn
 * for callers. Changes and deletions resolve the urn first and then compare the owner, so an
 * unknown tier gives 404 and another channel's gives 403.
 */
import type { Guid, SupportTier } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

/** At which the network takes its own token. */
const DOLLARS_PER_TOKEN = 1.25;

/** The paid memberships that channels offer. Clients name them by urn. */
export class SupportTiers extends Table<SupportTier> {
  constructor(private readonly state: SandboxState) {
    super('Support tier');
  }

  of(owner: Guid): SupportTier[] {
    return this.all().filter(({ entity_guid }) => entity_guid === owner);
  }

  getByUrn(urn: string): SupportTier {
    const tier = this.all().find((each) => each.urn === urn);
    if (!tier) throw new Refusal(404, 'Support tier not found');
    return tier;
  }

  create(
    owner: Guid,
    fields: Omit<SupportTier, 'guid' | 'urn' | 'entity_guid' | 'tokens'>,
  ): SupportTier {
    const guid = this.state.newGuid();
    const urn = `urn:support-tier:${owner}:${guid}`;
    // The price in tokens is worked out once, at creation: 5 dollars / 1.25 gives "4".
    const tokens = String(Number(fields.usd) / DOLLARS_PER_TOKEN);
    return this.add({ guid, urn, entity_guid: owner, tokens, ...fields });
  }

  edit(owner: Guid, urn: string, changes: Pick<SupportTier, 'name' | 'description'>): SupportTier {
    // The type admits only name and description, which keeps the price and the tokens derived from
    // it in step.
    return Object.assign(this.getOwn(owner, urn), changes);
  }

  delete(owner: Guid, urn: string): void {
    // Rows are keyed by guid, so the urn has to be resolved to its tier before deleting.
    this.rows.delete(this.getOwn(owner, urn).guid);
  }

  private getOwn(owner: Guid, urn: string): SupportTier {
    const tier = this.getByUrn(urn);
    if (tier.entity_guid !== owner) throw new Refusal(403, 'This is not your membership tier');
    return tier;
  }
}
