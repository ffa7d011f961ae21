/*
 * Turns calls about groups into requests and brings the replies for lists of groups and for the
 * feed into the common page form. It keeps no state, so callers hold the offset and pass back the
 * one they got with the last page. Group lists and feeds are requested under fixed tags, by which
 * a newer request cancels the one before. Membership calls share one address and differ by HTTP
 * method or ending. Except for the checks on a marker, failures come from the API and go straight
 * to the caller.
 */
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import type { EntityRecord } from '../entities/records';
import { listPage, type ListPage, type ListReply } from './listPage';

interface GroupFeedPage extends ListPage {
  /** Posts that wait for a moderator. */
  adminqueueCount?: number;
}

/** What a member has seen of a group. */
export interface GroupMarker {
  /**
   * `markAsRead` insists on these three; other fields are sent along as they are.
   */
  entity_guid: string;
  entity_type: string;
  marker: string;
  [field: string]: unknown;
}

/**
 * The server's reply as it comes: unlike the lists of groups, it does not go through `listPage`,
 * so `load-next` may be absent.
 */
export interface MembersPage {
  members: EntityRecord[];
  'load-next'?: string;
}

/** The server's answer to a change; `done` says whether it was made. */
export interface GroupReply {
  done?: boolean;
}

const PAGE_SIZE = 12;
const MEMBERS_PAGE_SIZE = 21;

export class GroupsService {
  constructor(private readonly api: ApiService) {}

  /**
   * Suggestions have their own address and come under another name in the reply. All filters share
   * one tag, so switching the filter cancels the list that is still loading.
   */
  async loadList(filter = 'member', offset = ''): Promise<ListPage> {
    const isSuggested = filter === 'suggested';
    const reply = await this.api.get<ListReply>(
      isSuggested ? 'api/v2/suggested/groups' : path`api/v1/groups/${filter}`,
      { limit: PAGE_SIZE, offset },
      'groups:list',
    );
    return groupPage(reply, isSuggested ? 'entities' : 'groups', offset);
  }

  async loadEntity(guid: string): Promise<EntityRecord> {
    const { group } = await this.api.get<{ group: EntityRecord }>(
      path`api/v1/groups/group/${guid}`,
    );
    return group;
  }

  /**
   * The empty `load-next` stands in when the reply has none, and gives way to the reply's own. The
   * tag is the same for all groups: opening the feed of one cancels that of another. The count
   * stays undefined if the server sends none.
   */
  async loadFeed(guid: string, offset: string, pinned?: string): Promise<GroupFeedPage> {
    const reply = await this.api.get<ListReply & { 'adminqueue:count'?: number }>(
      path`api/v1/newsfeed/container/${guid}`,
      { limit: PAGE_SIZE, offset, pinned },
      'groups:feed',
    );
    return {
      ...listPage({ 'load-next': '', ...reply }, 'pinned', 'activity'),
      adminqueueCount: reply['adminqueue:count'],
    };
  }

  loadFeedLegacy(guid: string, offset: string, pinned?: string): Promise<GroupFeedPage> {
    return this.loadFeed(guid, offset, pinned);
  }

  /**
   * Has no tag, so it neither cancels `loadList` nor is cancelled by it, and leaves the page size
   * to the server.
   */
  async loadMyGroups(offset: string): Promise<ListPage> {
    const reply = await this.api.get<ListReply>('api/v1/groups/member', { offset });
    return groupPage(reply, 'entities', offset);
  }

  async loadGroupMarkers(): Promise<GroupMarker[]> {
    const { markers } = await this.api.get<{ markers?: GroupMarker[] }>(
      'api/v2/notifications/markers',
      { type: 'group' },
    );
    return markers ?? [];
  }

  /**
   * Being async, it rejects on a missing field instead of throwing at the call, and nothing is
   * sent then. An empty string counts as missing.
   */
  async markAsRead(marker: Partial<GroupMarker>): Promise<unknown> {
    if (!marker.entity_guid) throw new Error('entity guid must be set');
    if (!marker.entity_type) throw new Error('entity type must be set');
    if (!marker.marker) throw new Error('marker must be set');
    return this.api.post('api/v2/notifications/markers/read', marker);
  }

  /**
   * No entry is dropped from further pages here, as `groupPage` does for groups.
   */
  loadMembers(guid: string, offset: string, limit = MEMBERS_PAGE_SIZE): Promise<MembersPage> {
    return this.api.get(membershipPath(guid), { limit, offset });
  }

  searchMembers(
    guid: string,
    offset: string,
    limit = MEMBERS_PAGE_SIZE,
    q = '',
  ): Promise<MembersPage> {
    return this.api.get(`${membershipPath(guid)}/search`, { limit, offset, q });
  }

  /**
   * Joining and leaving use the same address; only PUT or DELETE tells them apart.
   */
  join(guid: string): Promise<GroupReply> {
    return this.api.put(membershipPath(guid));
  }

  leave(guid: string): Promise<GroupReply> {
    return this.api.delete(membershipPath(guid));
  }

  acceptRequest(guid: string): Promise<GroupReply> {
    return this.join(guid);
  }

  rejectRequest(guid: string): Promise<GroupReply> {
    return this.leave(guid);
  }

  /** Takes the viewer's own request back. */
  cancelRequest(guid: string): Promise<GroupReply> {
    return this.api.post(`${membershipPath(guid)}/cancel`);
  }

  acceptInvitation(guid: string): Promise<GroupReply> {
    return this.api.post(path`api/v1/groups/invitations/${guid}/accept`);
  }

  declineInvitation(guid: string): Promise<GroupReply> {
    return this.api.post(path`api/v1/groups/invitations/${guid}/decline`);
  }

  /**
   * Here the user goes in the body, while the calls for owners and moderators have the user in the
   * address.
   */
  ban(guid: string, user: string): Promise<GroupReply> {
    return this.api.post(`${membershipPath(guid)}/ban`, { user });
  }

  /** Unlike somebody who is banned, the member can come back. */
  kick(guid: string, user: string): Promise<GroupReply> {
    return this.api.post(`${membershipPath(guid)}/kick`, { user });
  }

  makeOwner(guid: string, user: string): Promise<GroupReply> {
    return this.api.put(path`api/v1/groups/management/${guid}/${user}`);
  }

  revokeOwner(guid: string, user: string): Promise<GroupReply> {
    return this.api.delete(path`api/v1/groups/management/${guid}/${user}`);
  }

  makeModerator(guid: string, user: string): Promise<GroupReply> {
    return this.api.put(path`api/v1/groups/management/${guid}/${user}/moderator`);
  }

  revokeModerator(guid: string, user: string): Promise<GroupReply> {
    return this.api.delete(path`api/v1/groups/management/${guid}/${user}/moderator`);
  }

  /**
   * The parameter's name is also the name of the field that is sent, so renaming it changes the
   * request.
   */
  toggleShowBoosts(guid: string, show_boosts: 0 | 1): Promise<GroupReply> {
    return this.api.post(path`api/v1/groups/group/${guid}`, { show_boosts });
  }
}

/**
 * The guid is put in by `path` here, so callers add only fixed endings such as "/ban".
 */
function membershipPath(guid: string): string {
  return path`api/v1/groups/membership/${guid}`;
}

/** A further page begins with the last group of the one before. */
function groupPage(reply: ListReply, name: 'entities' | 'groups', offset: string): ListPage {
  const { entities, ...page } = listPage({ 'load-next': '', ...reply }, name);
  // If the first page was A, B, C, the next one arrives as C, D, E and becomes D, E. An empty
  // offset means the first page, which is kept whole; an empty further page stays empty.
  return { ...page, entities: offset ? entities.slice(1) : entities };
}
