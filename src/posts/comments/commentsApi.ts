import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import type { ClientMetadata } from '@/models/entities/ClientMetadata';
import type { EntityRecord } from '@/models/entities/records';
import type { CommentPageRequest } from '@/models/services/CommentStorageService';
import { unlessGone } from '@/models/services/postsApi';
import type { LinkPreview } from '@/models/services/RichEmbedService';
import { path } from '@/network/rest/path';

export interface CommentRecord extends EntityRecord {
  _guid: string;
  child_path: string;
}

/** Comments from the earliest to the latest. The marks for the pages around it are empty at the ends. */
export interface CommentPage {
  comments?: CommentRecord[];
  'load-previous'?: string | null;
  'load-next'?: string | null;
  /** Where the server tells of changes to the listing. */
  socketRoomName?: string;
  /** The device had it, not the server. */
  isCopy?: boolean;
}

export interface CommentPageQuery {
  entityGuid: string;
  /** Names the listing: the `child_path` of the comment that it answers. */
  parentPath: string;
  /** How many comments stand above those of the listing. */
  level: number;
  limit: number;
  /** The comment that the reader has come for. */
  focusedUrn?: string | null;
  /** Where a page of earlier comments ends. */
  earlierThan?: string;
  /** Where a page of later comments begins. */
  laterThan?: string;
}

export interface CommentBody extends Partial<LinkPreview> {
  comment: string;
  /** Empty to take the media of a comment away. */
  attachment_guid?: string;
}

export interface NewCommentBody extends CommentBody, Partial<ClientMetadata> {
  mature: 0 | 1;
  parent_path: string;
}

/** Tells where a comment is: its post, the comments that it answers, and itself. */
export function decodeUrn(urn: string) {
  const [, , entity_guid, parent_guid_l1, parent_guid_l2, parent_guid_l3, guid] = urn.split(':');
  return { entity_guid, parent_guid_l1, parent_guid_l2, parent_guid_l3, guid };
}

/** A page of comments; without a network as it was last read. */
export async function getComments(query: CommentPageQuery): Promise<CommentPage> {
  try {
    return await fetchComments(query);
  } catch (failure) {
    if (isAbort(failure)) throw failure;
    const { urn, key } = planRequest(query);
    const copy = serviceLocator.resolve('commentsStorage').read(key) as CommentPage | undefined;
    if (!copy) throw failure;
    return markFocus({ ...copy, isCopy: true }, query.level, urn);
  }
}

/** The same as the server has it now. */
export async function fetchComments(query: CommentPageQuery): Promise<CommentPage> {
  const { entityGuid, parentPath, limit, level } = query;
  const { urn, earlierThan, laterThan, key } = planRequest(query);
  const page = await serviceLocator.api.get<CommentPage>(pathOf(entityGuid, '0', parentPath), {
    entity_guid: entityGuid,
    parent_path: parentPath,
    // The server is told of what is not set, too: as "null".
    focused_urn: String(urn),
    limit,
    'load-previous': String(earlierThan),
    'load-next': String(laterThan),
  });
  serviceLocator.resolve('commentsStorage').write(key, { ...page });
  return markFocus(page, level, urn);
}

/** One comment of a listing; null if it is not there. */
export async function getComment(
  entityGuid: string,
  commentGuid: string,
  parentPath: string,
): Promise<CommentRecord | null> {
  const { comments } = await serviceLocator.api.get<CommentPage>(
    pathOf(entityGuid, commentGuid, parentPath),
    { limit: 1, reversed: false, descending: true },
  );
  const first = comments?.[0];
  return first && String(first._guid) === String(commentGuid) ? first : null;
}

export async function postComment(
  entityGuid: string,
  body: NewCommentBody,
): Promise<CommentRecord> {
  const reply = await serviceLocator.api.post<{ comment: CommentRecord }>(
    path`api/v1/comments/${entityGuid}/`,
    body,
  );
  return reply.comment;
}

export function updateComment(guid: string, body: CommentBody): Promise<unknown> {
  return serviceLocator.api.post(path`api/v1/comments/update/${guid}`, body);
}

export function deleteComment(guid: string): Promise<unknown> {
  return unlessGone(serviceLocator.api.delete(path`api/v1/comments/${guid}/`));
}

/** The colons of a parent path are sent as they are. */
function pathOf(entityGuid: string, commentGuid: string, parentPath: string): string {
  return path`api/v2/comments/${entityGuid}/${commentGuid}/${parentPath}`.replaceAll('%3A', ':');
}

/** Around a focused comment the first page is asked for; from there on it is plain paging. */
function planRequest({ entityGuid, parentPath, focusedUrn, ...cursors }: CommentPageQuery) {
  const earlierThan = cursors.earlierThan || null;
  let laterThan = cursors.laterThan || null;
  let urn = earlierThan || laterThan ? null : focusedUrn || null;
  if (urn) {
    const { entity_guid, parent_guid_l1, parent_guid_l2, guid } = decodeUrn(urn);
    if (entity_guid !== String(entityGuid)) urn = null;
    else if (parentPath === `${parent_guid_l1}:${parent_guid_l2}:0`) laterThan = guid ?? null;
    else if (parentPath === `${parent_guid_l1}:0:0`) laterThan = parent_guid_l2 ?? null;
    else if (parentPath === '0:0:0') laterThan = parent_guid_l1 ?? null;
  }
  const key: CommentPageRequest = {
    entityGuid,
    parentPath,
    isEarlier: !cursors.laterThan,
    cursor: laterThan ?? earlierThan,
    focusedUrn: urn,
  };
  return { urn, earlierThan, laterThan, key };
}

/** Tells which comment the reader has come for, or in whose replies it is. */
function markFocus(page: CommentPage, level: number, urn: string | null): CommentPage {
  if (!urn) return page;
  const { parent_guid_l1, parent_guid_l2, guid } = decodeUrn(urn);
  const ancestorPath = [`${parent_guid_l1}:0:0`, `${parent_guid_l1}:${parent_guid_l2}:0`][level];
  if (!ancestorPath) serviceLocator.log.error('Level out of scope');
  const comments = page.comments?.map((comment) => ({
    ...comment,
    ...(ancestorPath && { expanded: comment.child_path === ancestorPath }),
    focused: String(comment._guid) === guid,
  }));
  return { ...page, comments };
}
