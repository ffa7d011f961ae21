/*
 * Turns short written dialogues into chat rooms with members, read marks and messages whose times
 * end a set span before now. `chats` holds the rooms as data, and `addChats` goes through them: it
 * looks up the usernames, parses the talk line by line, shifts the times and then hands the room
 * and its messages to `state.chats`. The parser works on a clock that starts at zero, because the
 * length of a talk is known only after its last line. The members have to be in the network before
 * this runs, and so does the group that one of the rooms belongs to.
 */
import catalogue from '../media/catalogue.json';
import { linkIn } from '../state/Chats';
import { BREAD_CHAT } from './breadChat';
import type { ChatMessage, ChatRoomType, Link } from './records';
import type { SampleNetwork } from './SampleNetwork';
import { secondsAgo, type Ago, type MediaName } from './samples';

/**
 * One room as written by hand, with people given by username. What is left out gets its default in
 * `addChats`, such as nothing unread and no request.
 */
interface SampleChat {
  /** The one who opened the chat comes first. */
  members: string[];
  name?: string;
  type: ChatRoomType;
  /**
   * Name of the group that the room belongs to, spelled as in the sample groups. Its people are
   * still listed in `members`, since nothing here copies them from the group.
   */
  group?: string;
  /** When the last message was sent. */
  ago: Ago;
  /** How many of the last messages Ada has not read. */
  unread?: number;
  /** Still waits for Ada's answer. */
  request?: boolean;
  /** "who: what"; a picture by its name in square brackets, a pause in hours in round ones. */
  talk: string;
}

/** Between two messages, in seconds. */
const BREATH = 170;

/** What some addresses show of themselves. */
const previews: Record<string, Partial<Link>> = {
  'https://en.wikipedia.org/wiki/Sourdough': {
    title: 'Sourdough - Wikipedia',
    thumbnail_src: catalogue.bread.file,
  },
};

/**
 * A line of talk that is not a pause has to start with a username, a colon and a space. Pictures
 * are named inside a string, where the compiler does not compare them with the catalogue.
 */
const chats: SampleChat[] = [
  {
    members: ['elif', 'ada'],
    type: 'ONE_TO_ONE',
    ago: '6m',
    unread: 2,
    talk: `
      elif: I cannot stop thinking about page 40
      ada: Neither can I. The mill is on the survey of 1938 and on the one of 1974, in the same place
      elif: So it is real
      ada: It was real twice. That is as good as it gets with mills
      elif: I called the town hall. The lady said "Which Hilde?"
      ada: WHICH Hilde!
      elif: There are two. One is 84 and rows.
      ada: [ridges]
      ada: This is the valley from the other side. The lake must be behind the second ridge
      elif: I have bought a waterproof bag for the atlas. It cost more than the atlas.
      elif: Friday, 7:10, platform 2?`,
  },
  {
    members: ['ines', 'ada', 'tomas', 'mateo', 'ruth'],
    name: 'Sunday walk 🥾',
    type: 'MULTI_USER',
    ago: '2h',
    unread: 3,
    talk: `
      ines: Who is in on Sunday?
      tomas: Me
      mateo: Me, if we start after the bread
      ada: We always start after the bread
      ruth: I will come as far as the bench and then judge you all from there
      ines: Which bench?
      ada: There are 14 benches on this route. I have a map
      tomas: Of course you have
      ada: [map]
      ruth: Number 9, it faces the sea
      mateo: What should I bring?
      ines: You are asking whether you should bring bread
      mateo: I am being polite
      tomas: Can I come by bike and meet you on top?
      ada: There is a fence, a stream and a goat
      tomas: So yes
      ada: The goat has not changed its mind since last time
      ruth: What happened last time?
      tomas: We do not talk about the hat
      ines: I have pictures of the hat
      ruth: Send them to me privately
      ines: Forecast: dry until four, then "interesting"
      ada: Then we are at the bakery at half past three
      mateo: It is closed on Sundays
      ada: You own it
      mateo: I will see what I can do
      ines: [hills]
      ines: Last year, same place, same Sunday
      tomas: You can see my hat`,
  },
  {
    members: ['grace', 'ada', 'ruth', 'yuki', 'sam', 'linus'],
    type: 'GROUP_OWNED',
    group: 'Night Sky Watchers',
    ago: '9h',
    talk: `
      grace: Clear from 22:00. Quarry, north side, the gate is open
      sam: Can I bring 26 children?
      grace: Can they whisper?
      sam: No
      grace: Bring them anyway
      ada: I put the parking spots on the map. Please do not park on the toads
      yuki: The toads?
      ada: There is a sign`,
  },
  { members: ['mateo', 'ada'], type: 'ONE_TO_ONE', ago: '40m', talk: BREAD_CHAT },
  {
    members: ['ada', 'ruth', 'mateo'],
    name: 'Surprise for Inês',
    type: 'MULTI_USER',
    ago: '14h',
    talk: `
      ada: Inês turns forty on the 12th and she must not find out that we know
      ruth: She has told everybody
      ada: She must not find out that we are DOING something
      mateo: I could bake a lake
      ruth: A what
      mateo: Blue icing. Small mountains. A boat
      ada: With contour lines
      mateo: I can do contour lines
      ruth: I will bring the candles and a fire extinguisher`,
  },
  {
    members: ['ada', 'ines'],
    type: 'ONE_TO_ONE',
    ago: '1d',
    talk: `
      ada: Your lake is now upside down in my hallway
      ines: Send proof
      ada: [lake]
      ines: It looks better than at mine!
      ines: Do you want the large one? I have a print with a tiny scratch that only I can see
      ada: I would love a scratch that only you can see
      ines: It is yours. Bring a tube on Sunday`,
  },
  {
    members: ['ada', 'repaircafe'],
    type: 'ONE_TO_ONE',
    ago: '4d',
    talk: `
      ada: Is it possible to repair a lamp that works, but only when I say please?
      repaircafe: That is a loose contact with good manners. Saturday, table 3
      ada: Thank you! I will bring it and the word`,
  },
  {
    members: ['otto', 'ada'],
    type: 'ONE_TO_ONE',
    ago: '20m',
    request: true,
    talk: `
      otto: Hello Ada. You wrote that you have a map of stations with good sandwiches.
      otto: I would be very careful with it.`,
  },
  {
    members: ['lena@pixels.example', 'ada'],
    type: 'ONE_TO_ONE',
    ago: '3d',
    request: true,
    talk: `
      lena@pixels.example: Hi! Can I use your bench map for our town? We have very few benches and a lot of opinions.`,
  },
];

export function addChats(network: SampleNetwork): void {
  const { state } = network;
  const ada = network.member('ada');
  for (const { members, name = '', type, group, ago, unread = 0, request = false, talk } of chats) {
    // The moment of the last message; everything earlier is counted back from here.
    const end = state.now() - secondsAgo(ago);
    const guids = members.map((username) => network.member(username));
    const roomGuid = state.newGuid();
    let time = 0;
    const messages: ChatMessage[] = [];
    // The indentation goes away together with the line break before it, so a talk may be indented
    // freely in the source.
    for (const line of talk.trim().split(/\n\s*/)) {
      const [, pause] = /^\((\d+)\)$/.exec(line) ?? [];
      // A pause comes on top of the usual breath of the next message: after `(11)` that one is
      // sent 11 × 3600 + 170 = 39,770 seconds after the one before the pause.
      time += pause ? Number(pause) * 3600 : BREATH;
      if (pause) continue;
      // The sender cannot contain a space, so a colon later in the text stays part of the message.
      const [, sender = '', text = ''] = /^(\S+): (.*)$/.exec(line) ?? [];
      // It counts as a picture only if the brackets enclose the whole text and hold no space.
      const [, pictureName] = /^\[(\S+)\]$/.exec(text) ?? [];
      const senderGuid = network.member(sender);
      const link = linkIn(text);
      // The two characters `\n` in a talk keep a numbered list on one line through the split
      // above, and become real line breaks here. A known preview is laid over what `linkIn` found,
      // so its title and thumbnail win.
      messages.push({
        guid: state.newGuid(),
        roomGuid,
        senderGuid,
        plainText: pictureName ? '' : text.replaceAll('\\n', '\n'),
        time_created: time,
        image_guid: pictureName ? network.media(senderGuid, pictureName as MediaName) : null,
        link: link && { ...link, ...previews[link.perma_url] },
      });
    }
    // Two messages stand at 170 and 340 on the relative clock, so their room opens 340 seconds
    // before `end`. After the shift they lie at `end` − 170 and exactly at `end`.
    const start = end - time;
    for (const message of messages) message.time_created += start;
    // Read marks point at the guids of messages, so the messages are built before the room. Ada's
    // mark stands `unread` places before the last message: with 2 unread it is `at(-3)`, the third
    // from the end. If the talk is too short for that, the mark is null.
    state.chats.add({
      guid: roomGuid,
      name,
      roomType: type,
      groupGuid: group ? network.entity(group) : null,
      time_created: start,
      members: new Map(
        guids.map((guid, index) => [
          guid,
          {
            guid,
            role: index === 0 ? 'OWNER' : 'MEMBER',
            request: request && guid === ada,
            notifications: 'ALL',
            read_guid: messages.at(guid === ada ? -1 - unread : -1)?.guid ?? null,
          },
        ]),
      ),
    });
    state.chats.restore(messages);
  }
}
