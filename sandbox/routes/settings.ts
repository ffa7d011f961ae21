/*
 * Keeps a member's account settings and sessions, and handles reports together with the appeals
 * they lead to. Settings are written straight onto the viewer's record, while ending sessions goes
 * through the tokens object. A report about anything but a chat message opens an appeal under the
 * name of whoever owns the reported thing; that member lists it by status and answers it with a
 * note.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid, Seconds } from '../data/records';
import { pageOf } from '../pages';
import type { SandboxState } from '../state';
import { urnOf } from '../state/Comments';
import { Refusal } from '../state/Refusal';
import type { Tokens } from '../tokens';
import type { ByGuid } from './byGuid';

/** A decision about something that a member wrote, and what the member says to it. */
interface Appeal {
  guid: Guid;
  /**
   * Whoever wrote the reported thing, not the member who reported it. Listing and answering both
   * compare this with the viewer.
   */
  owner_guid: Guid;
  /**
   * Starts as 'review' and becomes 'pending' when the owner sends a note. The routes here set no
   * other status.
   */
  status: 'review' | 'pending' | 'approved' | 'rejected';
  /**
   * The owner's own words, empty until they appeal. What the reporter wrote goes to state.reports
   * and is not copied here.
   */
  note: string;
  entity_guid: Guid;
  reason_code: number;
  sub_reason_code: number | null;
  time_created: Seconds;
}

/**
 * Clients may leave the sub-reason and the note out or send null; the handler turns these into
 * null and an empty string.
 */
const report = z.strictObject({
  entity_guid: z.string(),
  entity_urn: z.string().startsWith('urn:'),
  reason_code: z.int(),
  sub_reason_code: z.int().nullish(),
  note: z.string().nullish(),
});

const withPassword = z.strictObject({ password: z.string() });

export function addSettingsRoutes(app: FastifyInstance, state: SandboxState, tokens: Tokens): void {
  app.post('/api/v2/settings/tos', ({ viewer }) => {
    viewer.last_accepted_tos = state.now();
    return { timestamp: viewer.last_accepted_tos };
  });

  app.post('/api/v2/settings/password/validate', ({ viewer, body }) => {
    if (withPassword.parse(body).password !== viewer.password) {
      // A wrong password is a 401 here, but a 403 when two-factor is removed or the account is
      // deleted. A client that reacts to the status has to know which route it called.
      throw new Refusal(401, 'Wrong password');
    }
    return {};
  });

  app.post('/api/v1/twofactor/remove', ({ viewer, body }) => {
    if (withPassword.parse(body).password !== viewer.password) {
      throw new Refusal(403, 'Wrong password');
    }
    viewer.sms = false;
    return {};
  });

  // The address is that of the current request and is repeated for each session; it is not
  // remembered per session.
  app.get('/api/v3/sessions/common-sessions/all', ({ viewer, ip }) => ({
    sessions: tokens.sessionsOf(viewer.guid).map(({ id, lastActive }) => ({
      id,
      platform: 'app',
      ip,
      last_active: Math.floor(lastActive),
    })),
  }));
  app.delete('/api/v3/sessions/common-sessions/session', ({ viewer, query }) => {
    const { id } = z.object({ id: z.string(), platform: z.literal('app') }).parse(query);
    tokens.end(viewer.guid, id);
    return {};
  });

  /** A disabled channel is gone until its member signs in again; a deleted one for good. */
  app.delete('/api/v1/channel', ({ viewer }) => {
    tokens.revokeAll(viewer.guid);
    return {};
  });
  app.post('/api/v2/settings/delete', ({ viewer, body }) => {
    if (withPassword.parse(body).password !== viewer.password) {
      throw new Refusal(403, 'Wrong password');
    }
    // The ban is what sets deletion apart: revoking the tokens alone is all that disabling a
    // channel does.
    viewer.banned = true;
    tokens.revokeAll(viewer.guid);
    return {};
  });

  addModeration(app, state);
}

function addModeration(app: FastifyInstance, state: SandboxState): void {
  // Filled by reports and held by this closure, so each app instance starts without appeals and
  // loses them when it goes.
  const appeals: Appeal[] = [];

  app.post('/api/v2/moderation/report', ({ viewer, body }) => {
    const {
      entity_guid,
      entity_urn,
      reason_code,
      sub_reason_code = null,
      note,
    } = report.parse(body);
    // The guid alone does not tell what it names, so comments, posts and groups are tried in turn,
    // then chat messages. If none of them fits, it is taken for a member, who then counts as the
    // owner.
    const entity =
      state.comments.find(entity_guid) ??
      state.posts.find(entity_guid) ??
      state.groups.find(entity_guid);
    const message = state.chats.findMessage(entity_guid);
    const owner_guid =
      entity?.owner_guid ?? message?.senderGuid ?? state.members.get(entity_guid).guid;
    // Refused before anything is pushed, so a report about oneself leaves neither a report nor an
    // appeal.
    if (owner_guid === viewer.guid) throw new Refusal(400, 'You can not report yourself');
    // The codes are stored as text. The sub-reason is compared with null, not tested for truth, so
    // a code of 0 is kept as '0'.
    state.reports.push({
      member_guid: viewer.guid,
      entity_urn,
      reason: String(reason_code),
      sub_reason: sub_reason_code === null ? null : String(sub_reason_code),
      note: note ?? '',
      time_created: state.now(),
    });
    // The decisions are about what stands in the open.
    if (message) return {};
    appeals.push({
      guid: state.newGuid(),
      owner_guid,
      status: 'review',
      note: '',
      entity_guid,
      reason_code,
      sub_reason_code,
      time_created: state.now(),
    });
    return {};
  });

  app.get<{ Params: { filter: string } }>('/api/v2/moderation/appeals/:filter', (request) => {
    const { viewer, present, params, query } = request;
    // The status comes from the path unchecked, so an unknown one gives an empty list and no
    // error.
    const own = appeals.filter(
      ({ owner_guid, status }) => owner_guid === viewer.guid && status === params.filter,
    );
    const { items, next } = pageOf(own, query);
    /** A comment comes with what it stands below. */
    const describe = (guid: Guid) => {
      const comment = state.comments.find(guid);
      if (!comment) return present.entity(guid);
      return {
        ...present.comment(comment),
        entityObj: present.entity(comment.entity_guid),
        params: { focusedCommentUrn: urnOf(comment) },
      };
    };
    // With a next page at '12' the offset goes out as '11'. At the end of the list next is falsy
    // and passes through unchanged.
    return {
      appeals: items.map(({ guid, note, time_created, entity_guid, ...reasons }) => ({
        guid,
        note,
        time_created,
        report: {
          reason_code: reasons.reason_code,
          sub_reason_code: reasons.sub_reason_code,
          entity: describe(entity_guid),
        },
      })),
      // The next page begins with the last row of this one.
      offset: next && String(Number(next) - 1),
    };
  });
  app.post<ByGuid>('/api/v2/moderation/appeals/:guid', ({ viewer, params, body }) => {
    const appeal = appeals.find(({ guid }) => guid === params.guid);
    // A missing appeal gives undefined, which differs from the viewer's guid, so it gets the same
    // 404 as an appeal of somebody else. The answer does not tell the two apart.
    if (appeal?.owner_guid !== viewer.guid) throw new Refusal(404, 'Appeal not found');
    // The body is parsed before Object.assign runs, so an empty note throws and leaves both note
    // and status as they were.
    Object.assign(appeal, z.strictObject({ note: z.string().min(1) }).parse(body), {
      status: 'pending',
    });
    return {};
  });
}
