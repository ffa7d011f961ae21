import type { ServiceMap } from '@/foundation/container/ServiceMap';
import { isApiForbidden } from '@/foundation/errors/ApiError';
import type { LogService } from '@/foundation/log/LogService';
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import type { EntityRecord } from '../entities/records';
import { restoreModels } from '../entities/storedChanges';
import { UserModel } from '../entities/UserModel';

/** Hands out channels at once, as they were seen last, and brings them up to date meanwhile. */
export class ChannelsService {
  constructor(
    private readonly api: ApiService,
    private readonly cache: Pick<ServiceMap['entitiesStorage'], 'read' | 'save' | 'remove'>,
    private readonly log: LogService,
  ) {}

  /**
   * Nothing if the channel cannot be had. Only a guid is found among the channels seen before: a user
   * name always waits for the server.
   *
   * @param known what the caller has of the channel, for when it was not seen before
   * @param isForced waits for the server in any case
   */
  async get(
    guidOrName: string,
    known?: EntityRecord | UserModel,
    isForced = false,
  ): Promise<UserModel | undefined> {
    try {
      return await this.find(guidOrName, known, isForced);
    } catch (failure) {
      this.log.error('[ChannelsService]', failure);
      return undefined;
    }
  }

  /** Like `get`, for those who want to know why there is none. */
  async find(
    guidOrName: string,
    known?: EntityRecord | UserModel,
    isForced = false,
  ): Promise<UserModel | undefined> {
    const cached = this.cache.read(urnOf(guidOrName));
    const seen = cached ? restoreModels(() => UserModel.create(cached)) : known;
    if (!seen || isForced) return this.fetch(guidOrName);
    return this.getFromEntity(guidOrName, seen);
  }

  getMany(guids: string[]): Promise<(UserModel | undefined)[]> {
    return Promise.all(guids.map((guid) => this.get(guid)));
  }

  getFromEntity(guid: string, entity: EntityRecord | UserModel): UserModel {
    const channel = UserModel.checkOrCreate(entity);
    // What is shown already is good enough until the next time.
    this.fetch(guid, channel).catch(() => {});
    return channel;
  }

  /** Brings the given model up to date, or makes one. Nothing if the viewer may not see the channel. */
  async fetch(guidOrName: string, model?: UserModel): Promise<UserModel | undefined> {
    try {
      const { channel } = await this.api.get<{ channel?: EntityRecord }>(
        path`api/v1/channel/${guidOrName}`,
      );
      if (!channel) throw new Error('No channel response');
      model?.update(channel);
      const fetched = model ?? UserModel.create(channel);
      this.save(channel);
      return fetched;
    } catch (failure) {
      if (!isApiForbidden(failure)) throw failure;
      model?.setPermissions({ permissions: [] });
      this.removeFromCache(model ?? { guid: guidOrName });
      return undefined;
    }
  }

  save(channel: EntityRecord): void {
    channel.urn = urnOf(channel.guid);
    this.cache.save(channel);
  }

  removeFromCache({ guid }: { guid: string }): void {
    this.cache.remove(urnOf(guid));
  }

  async getGroupCount({ guid }: { guid: string }): Promise<number> {
    try {
      const { count } = await this.api.get<{ count: number }>(
        path`api/v3/channel/${guid}/groups/count`,
      );
      return count;
    } catch {
      return 0;
    }
  }
}

function urnOf(guid: string): string {
  return `urn:channels:${guid}`;
}
