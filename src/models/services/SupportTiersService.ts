/*
 * Reads and changes support tiers below one common address. Lists go through `getList`, new and
 * edited tiers through `send`, and both unwrap the reply so that callers get bare tiers. Nothing
 * is kept here, and a failed request rejects to the caller.
 */
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import type { SupportTier } from '../entities/records';

export const SUPPORT_TIERS = 'api/v3/wire/supporttiers';

interface TierReply {
  support_tier: SupportTier;
}

/** The memberships that channels offer for money. */
export class SupportTiersService {
  constructor(private readonly api: ApiService) {}

  async getSingle(urn: string): Promise<SupportTier> {
    // A urn is read here with its colons as they are.
    const name = path`${urn}`.replaceAll('%3A', ':');
    // For `urn:a:1`, `path` gives `urn%3Aa%3A1`, and the line above puts the colons back; other
    // encoded characters stay encoded.
    return (await this.api.get<TierReply>(`${SUPPORT_TIERS}/${name}`)).support_tier;
  }

  getAllFromGuid(channel: string): Promise<SupportTier[] | undefined> {
    return this.getList(SUPPORT_TIERS + path`/all/${channel}`);
  }

  /** Those of the member. */
  getAllFromUser(): Promise<SupportTier[] | undefined> {
    return this.getList(`${SUPPORT_TIERS}/`);
  }

  createPublic(
    name: string,
    usd: number | string,
    description: string,
    has_usd: boolean,
    has_tokens: boolean,
  ): Promise<SupportTier> {
    return this.send('/', { name, usd, description, has_usd, has_tokens });
  }

  /** A tier for a single post, which the channel does not list. */
  createPrivate(usd: number | string, has_usd: boolean, has_tokens: boolean): Promise<SupportTier> {
    return this.send('/custom', { usd, has_usd, has_tokens });
  }

  /**
   * Only the texts are sent; the price and the ways to pay are not part of this request.
   */
  update(urn: string, name: string, description: string): Promise<SupportTier> {
    return this.send(path`/${urn}`, { name, description });
  }

  /**
   * Answers the status as the server words it, without judging it.
   */
  async delete(urn: string): Promise<string> {
    const { status } = await this.api.delete<{ status: string }>(SUPPORT_TIERS + path`/${urn}`);
    return status;
  }

  /**
   * Undefined, not an empty list, when the reply has no `support_tiers`.
   */
  private async getList(address: string): Promise<SupportTier[] | undefined> {
    return (await this.api.get<{ support_tiers?: SupportTier[] }>(address)).support_tiers;
  }

  /**
   * `address` starts with its own slash, as in `/custom`, because it is appended as it is.
   */
  private async send(address: string, fields: object): Promise<SupportTier> {
    return (await this.api.post<TierReply>(SUPPORT_TIERS + address, fields)).support_tier;
  }
}
