/*
 * Creates the sample groups with their owners, roles, pictures and waiting lists. `addGroups` lets
 * `state.groups.create` make each group from its basic fields and then assigns the rest over the
 * result. Usernames become guids through the network, so the members have to be added before. The
 * groups are in turn looked up by later steps, for example by name for a group chat.
 */
import type { Group, GroupRole, Guid } from './records';
import type { SampleNetwork } from './SampleNetwork';
import type { MediaName } from './samples';

/**
 * One group as written by hand, with all people given by username. In the entries below, somebody
 * who is invited, awaiting or banned is not among the members as well.
 */
interface SampleGroup {
  name: string;
  briefdescription: string;
  owner: string;
  moderators?: string[];
  members: string[];
  face: MediaName;
  banner: MediaName;
  /**
   * A number of its own, stored beside the member map and not added to it.
   */
  crowd: number;
  tags: string[];
  /**
   * Spread last in `addGroups`, so it wins over the defaults there: two groups replace the
   * `membership` of 2 with 0 this way.
   */
  more?: Partial<Group>;
  invited?: string[];
  awaiting?: string[];
  banned?: string[];
}

const groups: SampleGroup[] = [
  {
    name: 'Sourdough & Co.',
    briefdescription:
      'Bread, patience & the things that live in jars. Beginners bake in the front row.',
    owner: 'mateo',
    moderators: ['hana'],
    members: ['ada', 'noor', 'sam', 'elif', 'ruth'],
    face: 'bread',
    banner: 'bread',
    crowd: 3184,
    tags: ['bread', 'sourdough'],
  },
  {
    name: 'Night Sky Watchers',
    briefdescription: 'We meet where it is dark & say “oh” at the same time.',
    owner: 'grace',
    moderators: ['ada'],
    members: ['ruth', 'yuki', 'sam', 'linus'],
    face: 'moon',
    banner: 'aurora',
    crowd: 941,
    tags: ['astronomy', 'nightsky'],
    banned: ['cheapshoes'],
  },
  {
    name: 'Repair Café Northside',
    briefdescription: 'For the people behind the tables. Posts are looked at by a human first.',
    owner: 'repaircafe',
    moderators: ['tomas'],
    members: ['ada', 'hana', 'kofi', 'otto'],
    face: 'bicycle',
    banner: 'poster',
    crowd: 26,
    tags: ['repair'],
    more: { membership: 0, moderated: true },
    awaiting: ['linus'],
  },
  {
    name: 'Yarn & Yap',
    briefdescription: 'Two needles & many opinions. What is said on the sofa stays on the sofa.',
    owner: 'hana',
    members: ['ruth', 'grace', 'elif'],
    face: 'yarn',
    banner: 'knit',
    crowd: 12,
    tags: ['knitting'],
    more: { membership: 0 },
    invited: ['ada'],
  },
  {
    name: 'Chess & Tea',
    briefdescription: 'Slow games & cake for people who talk with their mouth full.',
    owner: 'sam',
    members: ['grace', 'mateo'],
    face: 'chess',
    banner: 'chess',
    crowd: 408,
    tags: ['chess'],
  },
  {
    name: 'Slow Mountain Club',
    briefdescription: 'The last one up brings the cake, so we all try to be the last one up.',
    owner: 'ines',
    members: ['tomas', 'priya'],
    face: 'alpine',
    banner: 'ridges',
    crowd: 1275,
    tags: ['mountains', 'hiking'],
  },
  {
    name: 'The Umbrella Amnesty',
    briefdescription:
      'You have one that is not yours. So do we. No questions, one big basket by the door. Founded this morning, in the rain.',
    owner: 'noor',
    members: ['ada'],
    face: 'storm',
    banner: 'storm',
    crowd: 0,
    tags: ['lostandfound'],
  },
];

export function addGroups(network: SampleNetwork): void {
  const { state } = network;
  const founded = state.now() - 400 * 86_400;
  // The default makes a list that was left out an empty one, so the callers need no check.
  const all = (usernames: string[] = []) => usernames.map((username) => network.member(username));
  // The return type keeps each pair a tuple. Without it the result would be arrays of mixed
  // values, which the `Map` constructor does not accept as entries.
  const roles = (usernames: string[] | undefined, role: GroupRole) =>
    all(usernames).map((guid): [Guid, GroupRole] => [guid, role]);
  for (const sample of groups) {
    const owner = network.member(sample.owner);
    const { name, briefdescription, tags } = sample;
    // The map is filled in the order owner, moderators, members, and a later entry for the same
    // guid replaces the earlier one. A moderator who is also listed under `members` would end up
    // as a plain member, so a name belongs in one list only.
    Object.assign(state.groups.create(owner, { name, briefdescription, tags, membership: 2 }), {
      time_created: founded,
      icontime: founded,
      avatar_guid: network.media(owner, sample.face),
      banner_guid: network.media(owner, sample.banner),
      crowd: sample.crowd,
      members: new Map([
        [owner, 'owner' as const],
        ...roles(sample.moderators, 'moderator'),
        ...roles(sample.members, 'member'),
      ]),
      invited: new Set(all(sample.invited)),
      awaiting: new Set(all(sample.awaiting)),
      banned: new Set(all(sample.banned)),
      ...sample.more,
    } satisfies Partial<Group>);
  }
}
