import { ApiError, isApiForbidden } from '@/foundation/errors/ApiError';
import { isAbort } from '@/foundation/errors/isAbort';
import type { LogService } from '@/foundation/log/LogService';
import type { ApiService } from '@/network/rest/ApiService';
import { ActivityModel } from '../entities/ActivityModel';
import { BaseModel } from '../entities/BaseModel';
import { BlogModel } from '../entities/BlogModel';
import { GroupModel } from '../entities/GroupModel';
import type { EntityRecord } from '../entities/records';
import { restoreModels } from '../entities/storedChanges';
import { UserModel } from '../entities/UserModel';
import type { FeedItem } from '../feeds/FeedItem';
import type { EntitiesStorage } from './EntitiesStorage';

/**
 * Makes models of urns. What the account has seen before is there at once, and brought up to date
 * meanwhile.
 */
export class EntitiesService {
  constructor(
    private readonly api: Pick<ApiService, 'get'>,
    private readonly cache: EntitiesStorage,
    private readonly log: LogService,
  ) {
    const forget = ({ urn }: BaseModel) => this.deleteFromCache(urn);
    // If the app ends before the server has answered, the next start should not show it again.
    BaseModel.events.on('leaving', forget).on('deleteRevelm', forget);
    const forgetForGood = ({ urn }: BaseModel) => this.cache.removeForGood(urn);
    BaseModel.events.on('deleteEntity', forgetForGood).on('hideEntity', forgetForGood);
  }

  /**
   * The models of a page, without those that are gone.
   *
   * @param tag a newer request with the same tag cancels this one
   * @param onMissed told of the items that could not be had now, while others could
   */
  async getFromFeed(
    items: readonly FeedItem[] | null | undefined,
    tag: unknown,
    asActivities = false,
    onMissed?: (item: FeedItem) => void,
  ): Promise<BaseModel[]> {
    if (!items?.length) return [];
    const models = new Map<string, BaseModel>();
    const addFresh = (record: EntityRecord) => {
      this.save(record);
      if (record.urn) models.set(record.urn, this.mapToModel(record));
    };
    for (const { urn, entity } of items) {
      if (entity) addFresh({ ...entity, urn });
    }

    const unknown = new Set(items.map(({ urn }) => urn).filter((urn) => !models.has(urn)));
    const cached = this.cache.readMany([...unknown]);
    for (const record of cached) {
      if (!record.urn) continue;
      unknown.delete(record.urn);
      models.set(record.urn, this.restore(record));
    }

    let isMissed = false;
    if (unknown.size > 0) {
      try {
        await this.fetch([...unknown], tag, asActivities, addFresh);
      } catch (failure) {
        if (cached.length === 0 || isAbort(failure)) throw failure;
        isMissed = true;
      }
    }
    this.refresh(cached, models, asActivities);

    return items.flatMap((item) => {
      const model = models.get(item.urn);
      if (model) return model;
      if (isMissed) onMissed?.(item);
      else this.log.error(`ENTITY MISSING ${item.urn}`);
      return [];
    });
  }

  /** One entity; null if the viewer may not see it. A guid alone is that of a post. */
  async single(
    urnOrGuid: string,
    defaultModel?: BaseModel | null,
    asActivities = false,
  ): Promise<BaseModel | null> {
    const urn = urnOrGuid.startsWith('urn:') ? urnOrGuid : `urn:activity:${urnOrGuid}`;
    const cached = this.cache.read(urn);
    const model = cached ? this.restore(cached) : defaultModel;
    if (!model) {
      const record = await this.fetchOne(urn, asActivities);
      return record ? this.mapToModel(record) : null;
    }
    void this.bringUpToDate(model, urn, asActivities);
    return model;
  }

  /** Fills a model with what the server knows. If that cannot be had now, the model stays as it is. */
  async bringUpToDate(model: BaseModel, urn = model.urn, asActivities = false): Promise<void> {
    const record = await this.fetchOne(urn, asActivities).catch(() => undefined);
    if (record) model.update(record);
  }

  /** The server's records; nothing if the viewer may not see them. */
  async fetch(
    urns: readonly string[],
    tag?: unknown,
    asActivities = false,
    onRecord?: (record: EntityRecord) => void,
  ): Promise<EntityRecord[] | undefined> {
    try {
      const params = { urns: urns.join(','), as_activities: asActivities ? 1 : 0 };
      const { entities } = await this.api.get<{ entities?: EntityRecord[] }>(
        'api/v2/entities/',
        params,
        tag,
      );
      if (!entities) throw new ApiError('Server error');
      entities.forEach((record) => onRecord?.(record));
      return entities;
    } catch (failure) {
      if (!isApiForbidden(failure)) throw failure;
      this.deleteManyFromCache(urns);
      return undefined;
    }
  }

  save(record: EntityRecord): void {
    this.cache.save(record);
  }

  deleteFromCache(urn: string): void {
    this.cache.remove(urn);
  }

  deleteManyFromCache(urns: readonly string[]): void {
    this.cache.removeMany(urns);
  }

  mapToModel(record: object): BaseModel {
    const { type, subtype } = record as EntityRecord;
    if (type === 'user') return UserModel.create(record);
    if (type === 'group') return GroupModel.create(record);
    if (type === 'object' && subtype === 'blog') return BlogModel.create(record);
    return ActivityModel.create(record);
  }

  private restore(cached: EntityRecord): BaseModel {
    return restoreModels(() => this.mapToModel(cached));
  }

  private async fetchOne(urn: string, asActivities: boolean): Promise<EntityRecord | undefined> {
    const [record] = (await this.fetch([urn], undefined, asActivities)) ?? [];
    return record && { ...record, urn };
  }

  /**
   * Brings models up to date that were made of cached records. Without the tag of the page: the request
   * for the next one would cancel this, and a list asks for several pages at once.
   */
  private refresh(
    cached: readonly EntityRecord[],
    models: ReadonlyMap<string, BaseModel>,
    asActivities: boolean,
  ): void {
    if (cached.length === 0) return;
    const urns = cached.flatMap(({ urn }) => urn ?? []);
    const update = (record: EntityRecord) => {
      if (record.urn) models.get(record.urn)?.update(record);
      this.save(record);
    };
    this.fetch(urns, undefined, asActivities, update).catch(() => {});
  }
}
