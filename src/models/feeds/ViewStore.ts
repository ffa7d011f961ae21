import { isAbort } from '@/foundation/errors/isAbort';
import { isNetworkError } from '@/foundation/errors/NetworkError';
import type { BaseModel } from '../entities/BaseModel';
import type { ClientMetadataSource } from '../entities/ClientMetadata';
import { recordView } from '../services/postsApi';

/** Reports the entities that the member has seen, each once. */
export class ViewStore {
  /** The guids of those that were reported. */
  readonly viewed = new Map<string, true>();

  /** With a medium every view is reported. */
  async view(
    model: BaseModel,
    metadata: ClientMetadataSource,
    medium?: string,
    position?: number,
  ): Promise<void> {
    const { guid } = model;
    if (!medium) {
      if (this.viewed.has(guid)) return;
      this.viewed.set(guid, true);
    }
    try {
      await recordView(model, metadata.getClientMetadata(model, medium, position));
    } catch (failure) {
      // The next sighting reports it.
      if (!medium) this.viewed.delete(guid);
      if (!isNetworkError(failure) && !isAbort(failure)) throw failure;
    }
  }

  clearViewed(): void {
    this.viewed.clear();
  }
}
