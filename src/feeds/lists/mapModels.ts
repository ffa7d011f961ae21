import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';

export interface RecordNode {
  id: string;
  /** The record as JSON text. */
  legacy?: string | null;
}

/** What the server's feeds consist of: posts, and what it mixes in between them. */
export interface FeedEdge {
  node: RecordNode & {
    __typename: string;
    key?: string;
    text?: string;
    tag?: string;
    edges?: readonly { node?: RecordNode; publisherNode?: RecordNode }[] | null;
  };
}

/** A row that is no post. The list that shows it knows how to draw its type. */
export interface InFeedNode {
  __typename: string;
  id?: string;
  /** Names a notice. */
  key?: string;
  text?: string;
  tag?: string;
  /** Channels and groups worth a look. */
  edges?: readonly (UserModel | GroupModel)[];
}

export type NewsfeedItem = ActivityModel | InFeedNode;

/**
 * What a list shows in the place of an edge. Call it once for each: another call makes other models.
 *
 * @param delivered takes the names of the notices that came
 * @param areHighlightsDismissed the member has closed the highlights
 */
export function mapModels(
  { node }: FeedEdge,
  delivered?: string[],
  areHighlightsDismissed = false,
): NewsfeedItem[] {
  const { __typename, id } = node;
  switch (__typename) {
    case 'ActivityNode':
    case 'BoostNode':
      return readRecords([node], 'activity', (record) => ActivityModel.create(record));

    case 'PublisherRecsConnection': {
      const nodes = node.edges?.flatMap(({ publisherNode }) => publisherNode ?? []) ?? [];
      return [{ __typename, id, edges: readRecords(nodes, 'publisher', createPublisher) }];
    }
    case 'FeedHighlightsConnection': {
      const nodes = node.edges?.flatMap((edge) => edge.node ?? []) ?? [];
      if (areHighlightsDismissed || nodes.length === 0) return [];
      return [
        { __typename: 'FeedHighlightsTitle' },
        ...readRecords(nodes, 'activity', createHighlight),
        { __typename: 'FeedHighlightsFooter' },
      ];
    }
    case 'FeedNoticeNode':
      if (node.key && !delivered?.includes(node.key)) delivered?.push(node.key);
      return [{ __typename, id, key: node.key }];

    default:
      return [{ __typename, id, text: node.text, tag: node.tag }];
  }
}

/** Leaves out what cannot be read: the rest of the page is worth showing. */
export function readRecords<Model>(
  nodes: readonly RecordNode[],
  kind: string,
  create: (record: EntityRecord) => Model,
): Model[] {
  return nodes.flatMap(({ id, legacy }) => {
    if (!legacy) return [];
    try {
      return create(JSON.parse(legacy) as EntityRecord);
    } catch (failure) {
      serviceLocator.log.error(`Error parsing ${kind}`, id, failure);
      return [];
    }
  });
}

export function createPublisher(record: EntityRecord): UserModel | GroupModel {
  return record.type === 'user' ? UserModel.create(record) : GroupModel.create(record);
}

function createHighlight(record: EntityRecord): ActivityModel {
  const post = ActivityModel.create(record);
  post.isHighlighted = true;
  return post;
}
