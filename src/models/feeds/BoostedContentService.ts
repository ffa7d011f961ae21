import { BOOSTS_DELAY } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { LogService } from '@/foundation/log/LogService';
import { perAccount } from '@/network/sessions/accountBoundary';
import type { SessionService } from '@/network/sessions/SessionService';
import { ActivityModel } from '../entities/ActivityModel';
import { BaseModel } from '../entities/BaseModel';
import type { FeedEntity, FeedsService } from './FeedsService';

const ROTATION_LENGTH = 24;

/** The guids of what the viewer has hidden or deleted, wherever that was. */
const getGone = perAccount(() => new Set<string>());
const addGone = ({ guid }: BaseModel) => void getGone().add(guid);
BaseModel.events.on('hideEntity', addGone).on('deleteEntity', addGone);

/** Posts that somebody paid for, handed out one after the other for the feeds to show among theirs. */
export class BoostedContentService {
  boosts: BaseModel[] = [];
  /** Of the boost handed out last. */
  offset = -1;
  updating = false;
  /** None until the boosts were first loaded for the account. */
  feedsService?: FeedsService;

  /**
   * @param servedByGuid the channel in whose feed the boosts are shown
   * @param source the kind of that feed
   */
  constructor(
    private readonly session: Pick<SessionService, 'userLoggedIn' | 'switchingAccount'>,
    private readonly log: Pick<LogService, 'exception'>,
    private readonly servedByGuid?: string,
    private readonly source?: string,
  ) {}

  /** Shows the boosts of the last time until those of the server are there. Never fails. */
  load = async (): Promise<void> => {
    const feed = this.init();
    if (!this.session.userLoggedIn || this.session.switchingAccount) return;
    try {
      feed.setOffset(0);
      if (await feed.fetchLocal()) await this.takePage(feed);
      await this.update();
    } catch (failure) {
      this.log.exception('[BoostedContentService]', failure);
    }
  };

  /** Hands out the boosts of another rotation at its own pace, so that they need not be asked for twice. */
  startWith({ boosts, feedsService }: BoostedContentService): void {
    const entities = serviceLocator.resolve('entities');
    // A model knows its place in one list only.
    this.boosts = boosts.map((boost) => entities.mapToModel(boost.toPlainObject()));
    this.feedsService = feedsService;
  }

  init(): FeedsService {
    this.feedsService ??= serviceLocator
      .resolve('feed')
      .setEndpoint('api/v3/boosts/feed')
      .setLimit(ROTATION_LENGTH)
      .setPaginated(false)
      .setDataProperty('boosts')
      .setParams({
        location: 1,
        served_by_guid: this.servedByGuid,
        source: this.source,
        show_boosts_after_x: BOOSTS_DELAY,
      });
    return this.feedsService;
  }

  async update(): Promise<void> {
    const feed = this.feedsService;
    if (!feed) return;
    this.updating = true;
    try {
      await feed.fetch();
      await this.takePage(feed);
    } finally {
      this.updating = false;
    }
  }

  /** The next boost. After the last one comes the first again, and new ones are asked for. */
  fetch(): BaseModel | undefined {
    this.boosts = this.boosts.filter(({ guid }) => !getGone().has(guid));
    this.offset += 1;
    if (this.offset >= this.boosts.length) {
      this.offset = 0;
      if (!this.updating) void this.renew();
    }
    return this.boosts[this.offset];
  }

  /** The next boost with a picture or a clip that the viewer has not hidden. */
  getMediaBoost(): ActivityModel | undefined {
    for (let turnsLeft = this.boosts.length || 1; turnsLeft > 0; turnsLeft--) {
      const boost = this.fetch();
      if (!(boost instanceof ActivityModel) || boost.is_leaving) continue;
      if (boost.hasVideo() || boost.hasImage()) return boost;
    }
    return undefined;
  }

  /** Lets the next load begin anew, for whoever uses the app then. */
  clear(): void {
    this.feedsService = undefined;
    this.boosts = [];
    this.offset = -1;
  }

  private async takePage(feed: FeedsService): Promise<void> {
    const boosts = cleanBoosts(await feed.getEntities());
    if (feed === this.feedsService) this.boosts = boosts;
  }

  private async renew(): Promise<void> {
    try {
      await this.update();
      this.offset = 0;
    } catch {
      // The old ones do for another round.
    }
  }
}

/** Marks boosts as such, and leaves out channels and what blocked channels have boosted. */
export function cleanBoosts(boosts: readonly (FeedEntity | null | undefined)[]): BaseModel[] {
  const blockList = serviceLocator.resolve('blockList');
  return boosts.filter((boost): boost is BaseModel => {
    if (!(boost instanceof BaseModel)) return false;
    boost.boosted = true;
    return boost.type !== 'user' && !blockList.has(boost.getOwner()?.guid ?? '');
  });
}
