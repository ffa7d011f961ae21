import type { NavigationService } from '@/foundation/navigation/NavigationService';
import type { SessionService } from '@/network/sessions/SessionService';
import type { BaseModel } from '../entities/BaseModel';
import type { ClientMetadata, ClientMetadataSource } from '../entities/ClientMetadata';
import { hashCode } from './hashCode';

const NOBODY = '000000000000000000';
const TOKEN_PARTS = 5;

/** Tells the server where in the app things happen, for one feed or one screen. */
export class MetadataService implements ClientMetadataSource {
  source = 'feed/subscribed';
  medium = 'feed';
  campaign?: string;
  private salt = '';
  private started = Date.now();

  constructor(
    private readonly session: Pick<SessionService, 'guid' | 'loginTime'>,
    private readonly navigation: Pick<NavigationService, 'getCurrentState'>,
  ) {}

  /** When the present visit began, in milliseconds: with the sign-in, if that was later. */
  get deltaBegin(): number {
    return Math.max(this.started, this.session.loginTime);
  }

  initDelta(): void {
    this.started = Date.now();
  }

  setSource(source: string): this {
    this.source = source;
    this.salt = Math.random()
      .toString(36)
      .replace(/[^a-z]/g, '');
    return this;
  }

  setMedium(medium: string): this {
    this.medium = medium;
    return this;
  }

  setCampaign(campaign?: string): this {
    this.campaign = campaign;
    return this;
  }

  getCurrentRoute(): string | undefined {
    return this.navigation.getCurrentState()?.name;
  }

  /** Stands for one visit of one page by one member, without saying who and where. */
  buildPageToken(): string {
    const seconds = Math.floor(this.deltaBegin / 1000);
    const visit = [this.salt, this.getCurrentRoute(), this.session.guid ?? NOBODY, seconds];
    return hashCode(visit.join(':'), TOKEN_PARTS);
  }

  getClientMetadata(model: BaseModel, medium?: string, position?: number): ClientMetadata {
    const { _list: list, boosted, boosted_guid, urn } = model;
    return {
      platform: 'mobile',
      page_token: this.buildPageToken(),
      delta: 0,
      source: this.source,
      position: position ?? model.position ?? (list ? list.getIndex(model) + 1 : 0),
      medium: medium ?? (boosted ? 'featured-content' : this.medium),
      campaign: boosted_guid ? urn : this.campaign,
      served_by_guid: model.getOwner()?.guid,
    };
  }
}
