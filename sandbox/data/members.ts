/*
 * Registers the sample members and then subscribes them to each other. `members` describes the
 * people by username, and `addMembers` lays each description over a blank or already known member
 * before it goes into the state. `readers` holds the subscriptions as usernames, which
 * `addSubscriptions` resolves to guids, so it can run only after `addMembers`. Other sample data
 * refers to people by the same usernames, so renaming one here means renaming it there too.
 */
import { blankMember } from '../state/Members';
import type { Member } from './records';
import type { SampleNetwork } from './SampleNetwork';
import type { MediaName } from './samples';

/**
 * In seconds, the unit of `state.now()` and of the times stored below.
 */
const DAY = 86_400;

/** Every sample member signs in with this. */
export const SAMPLE_PASSWORD = 'Sandbox1!';

/**
 * One member as written by hand; the username is the key in `members`. Missing pictures become
 * null and missing tags an empty list in `addMembers`.
 */
interface SampleMember {
  name: string;
  /** What the channel says about itself. */
  about: string;
  city?: string;
  face?: MediaName;
  banner?: MediaName;
  tags?: string[];
  /** Subscribers beyond the sample members. */
  crowd: number;
  /** Days since the member joined. */
  days?: number;
  /**
   * Any other field of a member. It is applied last and so can also undo a value that `addMembers`
   * gives to everyone: Linus gets an unconfirmed email address and Elif an old acceptance of the
   * terms.
   */
  more?: Partial<Member>;
}

/**
 * The members are added in the order in which they are written here.
 */
const members: Record<string, SampleMember> = {
  ada: {
    name: 'Ada Lindqvist',
    about:
      'I draw maps of things that people need: benches, shade & good bread. Walks slowly, deletes code.',
    city: 'Gothenburg',
    face: 'face-ada',
    banner: 'fjord',
    tags: ['maps', 'hiking', 'nightsky'],
    crowd: 4812,
    more: {
      dob: '1991-04-17',
      rewards: true,
      social_profiles: [
        { key: 'github', value: 'adalindqvist', verified: true },
        { key: 'other', value: 'https://example.com/benches' },
      ],
    },
  },
  grace: {
    name: 'Grace Okafor',
    about:
      'Astronomer at a very small observatory with a very large field. Ask me what that dot is.',
    city: 'Jos',
    face: 'face-grace',
    banner: 'aurora',
    tags: ['astronomy', 'nightsky'],
    crowd: 18_240,
    more: {
      totp: { code: '123456', recovery_code: 'recovery-code' },
      verified: true,
      zuro: true,
    },
  },
  linus: {
    name: 'Linus Berg',
    about: 'Potter & cook. Everything I make holds soup, most of it on purpose.',
    city: 'Bergen',
    face: 'face-linus',
    banner: 'pottery',
    tags: ['ceramics'],
    crowd: 2310,
    more: { email_confirmed: false },
  },
  mateo: {
    name: 'Mateo Fuentes',
    about: 'Baker. Up at three, asleep by nine, happy in between. The lemon ones go first.',
    city: 'Valparaíso',
    face: 'face-mateo',
    banner: 'donuts',
    tags: ['bread', 'sourdough', 'recipes'],
    crowd: 9075,
  },
  ines: {
    name: 'Inês Duarte',
    about: 'Photographs places that were there before us. Prints every month for the club.',
    city: 'Porto',
    face: 'face-ines',
    banner: 'ridges',
    tags: ['photography', 'mountains'],
    crowd: 27_630,
    more: { pro: true, zuro: true, verified: true },
  },
  noor: {
    name: 'Noor El-Amin',
    about: 'Midwife on nights, gardener by accident. Coffee is a food group.',
    city: 'Rotterdam',
    face: 'face-noor',
    banner: 'hills',
    tags: ['coffee', 'plants'],
    crowd: 3390,
  },
  kofi: {
    name: 'Kofi Mensah',
    about: 'Plays the piano when the house sleeps and the accordion when it should be awake.',
    city: 'Accra',
    face: 'face-kofi',
    banner: 'piano',
    tags: ['music'],
    crowd: 6120,
    more: { zuro: true },
  },
  priya: {
    name: 'Priya Raman',
    about: 'Marine biologist & diver. Counts grass under water so that you don’t have to.',
    city: 'Kochi',
    face: 'face-priya',
    banner: 'island',
    tags: ['ocean', 'science'],
    crowd: 5260,
    more: { founder: true },
  },
  tomas: {
    name: 'Tomáš Novák',
    about: 'Bicycles, tea trolleys & anything that rolls. If it squeaks, it is talking to you.',
    city: 'Brno',
    face: 'face-tomas',
    banner: 'bicycle',
    tags: ['bicycles', 'repair'],
    crowd: 4480,
  },
  hana: {
    name: 'Hana Park',
    about: 'Dyes wool with whatever is left over from dinner. Patterns are free, always.',
    city: 'Jeonju',
    face: 'face-hana',
    banner: 'yarn',
    tags: ['knitting', 'naturaldye'],
    crowd: 7350,
  },
  yuki: {
    name: 'Yuki Tanabe',
    about: 'A drawing a day, a cat most days.',
    city: 'Kanazawa',
    face: 'face-yuki',
    banner: 'tiles',
    tags: ['illustration'],
    crowd: 15_900,
    more: { verified: true },
  },
  elif: {
    name: 'Elif Kaya',
    about: 'Teaches history to people who are busy making it. Lends books, counts them.',
    city: 'İzmir',
    face: 'face-elif',
    banner: 'books',
    tags: ['books', 'recipes'],
    crowd: 5910,
    // The terms have changed since.
    more: { last_accepted_tos: 1_500_000_000 },
  },
  sam: {
    name: 'Sam Whitlock',
    about:
      'Primary school teacher. All the good jokes are by people under ten, and quoted with permission.',
    city: 'Leeds',
    face: 'face-sam',
    banner: 'chess',
    tags: ['chess', 'school'],
    crowd: 11_020,
    more: { founder: true },
  },
  ruth: {
    name: 'Ruth Abrams',
    about: '78. Swims every day. Is told that this is called content.',
    city: 'Galway',
    face: 'face-ruth',
    banner: 'sunset',
    tags: ['swimming'],
    crowd: 604,
    more: { dob: '1948-08-02' },
  },
  repaircafe: {
    name: 'Repair Café Northside',
    about: 'Every Saturday, 10 to 16. Bring it broken. There is cake.',
    city: 'Northside',
    face: 'face-repaircafe',
    banner: 'poster',
    tags: ['repair'],
    crowd: 1730,
  },
  velms: {
    name: 'Velms',
    about: 'News from the people who build this place.',
    face: 'face-velms',
    banner: 'moonrise',
    tags: ['news'],
    crowd: 210_400,
    more: { is_admin: true, verified: true, pro: true, zuro: true },
  },
  nightowl: {
    name: 'Night Owl Studio',
    about: 'Life drawing, Tuesdays. Adults only, biscuits for everyone.',
    banner: 'candles',
    tags: ['drawing'],
    crowd: 880,
    more: { is_mature: true, nsfw: [1] },
  },
  'lena@pixels.example': {
    name: 'Lena Vogt',
    about: 'Posts from a neighbouring network.',
    face: 'face-lena',
    crowd: 0,
    more: { source: 'activitypub' },
  },
  cheapshoes: {
    name: 'Cheap Shoes 24',
    about: 'Shoes! Shoes! Shoes!',
    crowd: 1,
    days: 3,
  },
  otto: {
    name: 'Otto',
    about: '',
    crowd: 0,
    days: 0,
  },
};

/**
 * Adds everyone from `members`, with all times counted back from a single `now`. A member that the
 * state already knows keeps its guid and its date of joining and gets the rest from the sample.
 */
export function addMembers(network: SampleNetwork): void {
  const { state } = network;
  const now = state.now();
  for (const [username, sample] of Object.entries(members)) {
    // Without `days`, the age grows with the crowd: Ada's 4812 give 500 + 48.12 = 548.12 days. The
    // sum is worked out before `??`, so `days` replaces all of it. A 0 counts as given, which lets
    // Otto join right now; `||` would have made him 500 days old.
    const joined = now - (sample.days ?? 500 + sample.crowd / 100) * DAY;
    // The network's own channel is there before everyone else.
    const known = state.members.lookUp(username);
    // The computed date matters only for a new member, where it is cut to a whole second. A known
    // one is taken as it is.
    const blank = known ?? blankMember(state.newGuid(), username, Math.floor(joined));
    // The guid is needed before the member is added, because the pictures below are requested for
    // it. `time_created` may differ from `joined` if the member was known.
    const { guid, time_created } = blank;
    // The order of the spreads decides who wins: the blank member first, then the fields from the
    // sample, then `more`. The email address uses the part of the username before the @, since
    // Lena's username already contains one. A face sets `icontime` one day after joining, so
    // somebody with a face should have joined at least a day ago to keep it out of the future.
    // Impressions are derived from the crowd: Ada's 4812 × 37 make 178,044.
    state.members.add({
      ...blank,
      name: sample.name,
      email: `${username.split('@')[0]}@example.com`,
      password: SAMPLE_PASSWORD,
      email_confirmed: true,
      briefdescription: sample.about,
      city: sample.city ?? '',
      tags: sample.tags ?? [],
      icontime: sample.face ? time_created + DAY : time_created,
      avatar_guid: sample.face ? network.media(guid, sample.face) : null,
      banner_guid: sample.banner ? network.media(guid, sample.banner) : null,
      last_accepted_tos: now,
      impressions: sample.crowd * 37,
      crowd: sample.crowd,
      ...sample.more,
    });
  }
}

/** Who reads whom at the start; everybody reads the network's own channel. */
const readers: Record<string, string> = {
  ada: 'nightowl ruth sam elif grace ines mateo kofi tomas hana yuki noor repaircafe',
  grace: 'ada ruth linus sam yuki',
  linus: 'ada grace hana yuki noor mateo elif',
  mateo: 'ada hana noor kofi tomas sam',
  ines: 'ada grace priya tomas kofi ruth',
  noor: 'ada mateo kofi ruth hana linus',
  kofi: 'ada ines mateo noor elif',
  priya: 'ada ines ruth sam',
  tomas: 'ada mateo repaircafe linus ruth',
  hana: 'ada yuki ruth mateo elif linus grace',
  yuki: 'ada hana linus mateo sam ines',
  elif: 'ada ruth sam linus ines mateo',
  sam: 'ada grace elif ruth tomas yuki priya',
  ruth: 'ada grace noor ines hana elif sam',
  repaircafe: 'ada tomas hana mateo kofi',
  otto: 'elif ruth',
};

/**
 * Enters each reader's list as subscriptions in one direction: Ada reads `nightowl`, but that does
 * not make `nightowl` read her. To make it mutual, both need the other in their list.
 */
export function addSubscriptions(network: SampleNetwork): void {
  const { subscriptions } = network.state.members;
  for (const [username, channels] of Object.entries(readers)) {
    // The network's own channel is put in front here and so is not repeated in the lists. Otto's
    // `elif ruth` becomes three subscriptions: `velms`, `elif` and `ruth`. The names are split at
    // single spaces, so a double space would produce an empty username.
    for (const channel of ['velms', ...channels.split(' ')]) {
      // The reader comes first and the channel second; swapping them would turn every subscription
      // around.
      subscriptions.set(network.member(username), network.member(channel), true);
    }
  }
}
