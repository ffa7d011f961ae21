import type { BaseModel } from './BaseModel';

/** Tells the server where in the app a view, a vote or a subscription came about. */
export interface ClientMetadata {
  platform: 'mobile';
  page_token: string;
  delta: number;
  source: string;
  /** The place in the list, from 1; 0 outside a list. */
  position: number;
  medium: string;
  campaign?: string;
  served_by_guid?: string;
}

/** Builds the metadata of what happens in one feed or on one screen. */
export interface ClientMetadataSource {
  setSource(source: string): this;
  setMedium(medium: string): this;
  getClientMetadata(model: BaseModel, medium?: string, position?: number): ClientMetadata;
}
