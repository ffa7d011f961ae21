import type { Activity, Boost, Group, Member } from '../data/records';
import type { Presenter } from '../Presenter';

/** Clients put their own messages in line with those of the server by this form of the id. */
export const userId = (guid: string) => `user-${guid}`;

export function activityNode(present: Presenter, post: Activity) {
  return {
    __typename: 'ActivityNode',
    id: `activity-${post.guid}`,
    guid: post.guid,
    legacy: JSON.stringify(present.activity(post)),
  };
}

export function userNode(present: Presenter, member: Member) {
  const { guid, name, username } = member;
  return {
    __typename: 'UserNode',
    id: userId(guid),
    guid,
    urn: `urn:user:${guid}`,
    name,
    username,
    iconUrl: present.icon(member),
    legacy: () => JSON.stringify(present.user(member)),
  };
}

export function groupNode(present: Presenter, group: Group) {
  const record = present.group(group);
  return {
    __typename: 'GroupNode',
    id: `group-${group.guid}`,
    guid: group.guid,
    name: group.name,
    membersCount: record['members:count'],
    legacy: JSON.stringify(record),
  };
}

/** Nothing for the boost of a channel or group, which no feed shows. */
export function boostNode(present: Presenter, boost: Boost) {
  const record = present.boostedActivity(boost);
  if (!record) return null;
  const legacy = JSON.stringify(record);
  return {
    __typename: 'BoostNode',
    id: `boost-${boost.guid}`,
    guid: boost.guid,
    goalButtonText: boost.goal_button_text,
    goalButtonUrl: boost.goal_button_url,
    legacy,
    activity: { id: `activity-${record.guid}`, guid: record.guid, legacy },
  };
}
