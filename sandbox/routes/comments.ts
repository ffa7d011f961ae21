/*
 * Lists, posts, edits and deletes the comments on a post. A listing is one thread under a parent
 * path, less the comments of members kept apart from the viewer, and a window of it is cut by
 * cursors that are the _guid of its outer comments. New and edited comments pass through the same
 * conversion from what clients send to what the state takes.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Comment, Guid } from '../data/records';
import { optionalText } from '../pages';
import { commentsRoom } from '../sockets';
import type { SandboxState } from '../state';
import type { CommentFields } from '../state/Comments';
import type { ByGuid } from './byGuid';
import { clientMetadata } from './posts';

const listing = z.object({
  limit: z.coerce.number().int().positive().max(100).default(12),
  focused_urn: optionalText,
  'load-previous': optionalText,
  'load-next': optionalText,
});

const draft = z.strictObject({
  comment: z.string().max(1500, 'The comment is too long'),
  attachment_guid: z.string().nullish(),
  mature: z.union([z.literal(0), z.literal(1)]).optional(),
  url: z.string().optional(),
  title: z.string().default(''),
  description: z.string().default(''),
  thumbnail: z.string().default(''),
});
/**
 * Strictness carries over from the draft, so the client metadata must be named here to be let in.
 * Edits use the plain draft and refuse a parent_path.
 */
const newComment = draft.extend({ parent_path: z.string(), ...clientMetadata.partial().shape });

export function addCommentRoutes(app: FastifyInstance, state: SandboxState): void {
  const { comments, members, posts } = state;

  app.get<{ Params: { entity: Guid; _guid: Guid; path: string } }>(
    '/api/v2/comments/:entity/:_guid/:path',
    ({ viewer, present, params, query }) => {
      const { entity, _guid, path } = params;
      posts.getVisible(entity, viewer.guid);
      const all = comments
        .under(entity, path)
        .filter(({ owner_guid }) => !members.areApart(viewer.guid, owner_guid));
      // '0' asks for the listing; another value asks for that one comment, and gives an empty list
      // if it isn't there.
      if (_guid !== '0') {
        const one = all.filter((comment) => comment._guid === _guid);
        return { comments: one.map((comment) => present.comment(comment)) };
      }
      const { start, end } = placeOf(all, listing.parse(query));
      const page = all.slice(start, end);
      return {
        comments: page.map((comment) => present.comment(comment)),
        'load-previous': start > 0 ? page[0]?._guid : '',
        'load-next': end < all.length ? page.at(-1)?._guid : '',
        socketRoomName: commentsRoom(comments.threadOf(entity), path),
      };
    },
  );

  app.post<ByGuid>(
    '/api/v1/comments/:guid',
    { config: { permission: 'CAN_COMMENT', confirmed: true } },
    ({ viewer, present, params, body }) => {
      const { parent_path, ...sent } = newComment.parse(body);
      const fields = readDraft(state, viewer.guid, sent);
      const comment = comments.post(viewer.guid, params.guid, parent_path, fields);
      return { comment: present.comment(comment) };
    },
  );

  app.post<ByGuid>('/api/v1/comments/update/:guid', ({ viewer, params, body }) => {
    // The attachment is looked for among the media of the comment's owner, while the edit itself
    // is made in the viewer's name.
    const { owner_guid } = comments.get(params.guid);
    comments.edit(viewer.guid, params.guid, readDraft(state, owner_guid, draft.parse(body)));
    return {};
  });

  app.delete<ByGuid>('/api/v1/comments/:guid', ({ viewer, params }) => {
    comments.delete(viewer.guid, params.guid);
    return {};
  });
}

/** Which part of a listing to send. Without a cursor it is the latest. */
function placeOf(all: Comment[], query: z.infer<typeof listing>) {
  const { limit, focused_urn, 'load-previous': earlierThan, 'load-next': laterThan } = query;
  // The counts serve as slice positions, so the listing must be in rising order of _guid. With 30
  // comments and a limit of 12, no cursor gives 18 to 30, and the first of these as
  // 'load-previous' gives 6 to 18.
  const countUpTo = (_guid: Guid) => all.filter((comment) => comment._guid <= _guid).length;
  if (laterThan) {
    const start = countUpTo(laterThan);
    if (!focused_urn) return { start, end: Math.min(start + limit, all.length) };
    // Around a focused comment the window starts half a page earlier: a cursor on the twelfth
    // comment with a limit of 12 gives 6 to 18.
    const first = Math.max(0, start - Math.ceil(limit / 2));
    return { start: first, end: Math.min(first + limit, all.length) };
  }
  const end = earlierThan ? all.filter(({ _guid }) => _guid < earlierThan).length : all.length;
  return { start: Math.max(0, end - limit), end };
}

function readDraft(
  { media }: SandboxState,
  writer: Guid,
  sent: z.output<typeof draft>,
): CommentFields {
  const { comment, attachment_guid, mature, url, title, description, thumbnail } = sent;
  if (attachment_guid) media.getOwn(writer, attachment_guid);
  // Fields that weren't sent are left out rather than set to undefined, which keeps them apart
  // from an attachment_guid that was sent empty or null; that one is passed on as null.
  return {
    description: comment,
    ...(attachment_guid !== undefined && { attachment_guid: attachment_guid || null }),
    ...(mature !== undefined && { mature: mature === 1 }),
    ...(url !== undefined && {
      link: { perma_url: url, title: title || url, description, thumbnail_src: thumbnail },
    }),
  };
}
