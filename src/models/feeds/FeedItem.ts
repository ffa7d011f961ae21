import type { EntityRecord } from '../entities/records';

/** What a feed holds of an entity: who owns it, where it is, and its record if the server sent it along. */
export interface FeedItem {
  urn: string;
  owner_guid?: string;
  entity?: EntityRecord | null;
}
