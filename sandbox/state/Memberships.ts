import type { Guid, Seconds } from '../data/records';
import type { SandboxState } from '../state';
import { Table } from './Table';

/** A paid membership of the whole network. */
export interface Membership {
  guid: Guid;
  name: string;
  description: string;
  priceInCents: number;
  /** Dollars without it. */
  priceCurrency?: string;
  billingPeriod: 'MONTHLY' | 'YEARLY';
  pricingModel: 'ONE_TIME' | 'RECURRING';
  archived: boolean;
  group_guids: Guid[];
  /** The page that sells it, when it is sold outside the network. */
  purchaseUrl: string | null;
  members: Map<Guid, { since: Seconds; until: Seconds | null }>;
}

export class Memberships extends Table<Membership> {
  constructor(private readonly state: SandboxState) {
    super('Membership');
  }

  /** What is on offer, the cheapest first. */
  offered(): Membership[] {
    return this.all()
      .filter(({ archived }) => !archived)
      .sort((a, b) => a.priceInCents - b.priceInCents);
  }

  isMember(viewer: Guid): boolean {
    const now = this.state.now();
    return this.all().some(({ members }) => {
      const term = members.get(viewer);
      return !!term && (term.until === null || term.until > now);
    });
  }

  /** The least that opens a post to the viewer; nothing for a post that is open to everybody. */
  cheapestFor(viewer: Guid, activity: Guid, externalOnly: boolean): Membership | undefined {
    if (!this.state.posts.getVisible(activity, viewer).site_membership) return undefined;
    return this.offered().find(({ purchaseUrl }) => purchaseUrl || !externalOnly);
  }
}
