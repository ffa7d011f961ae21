import type { BaseModel } from './BaseModel';
import type { ClientMetadataSource } from './ClientMetadata';

/** What a model asks of the list that holds it. */
export interface ModelList {
  readonly metadataService?: ClientMetadataSource | null;
  getIndex(model: BaseModel): number;
  remove(model: BaseModel): void;
  refresh(): unknown;
  /** Puts the model in the place of every model with that guid, so that its rows are drawn anew. */
  updateEntity?(guid: string, model: BaseModel): unknown;
  /** Reports that the model was seen. */
  trackView?(model: BaseModel, medium?: string, position?: number): Promise<unknown>;
}
