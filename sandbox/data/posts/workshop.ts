/*
 * Supplies the sample posts about crafts, repair, music and drawing, in the same literal form as
 * the outdoor ones, as a single exported array. Each entry carries its own text, counts and
 * optional conversation, and an optional field such as `group`, `tier`, `quotes` or `title` is
 * simply left out where it does not apply. Ages are relative texts such as '52m' or '11d', not
 * points in time, and the entries do not stand in order of age, so code that needs the newest
 * first has to sort. The array is one shared object: a change made to it by one importer is seen
 * by the others.
 */
import type { SamplePost } from '../samples';

/**
 * The order inside `media` carries meaning where the message tells the pictures one by one: 'A
 * week in five drawings' runs city, tiles, cat, bicycle, birds, for Monday to Friday, so
 * reordering the names would put the wrong drawing to a day. Several names serve more than one
 * post, as 'cat' and 'bicycle' do, so replacing such a picture changes each of them. The post that
 * quotes 'poster' depends on that key and also on its wording, since it repeats the phrase about
 * wheels. At 16h it is younger than the 18h of its source, an order to keep when ages are edited.
 */
export const workshop: SamplePost[] = [
  {
    by: 'linus',
    ago: '52m',
    key: 'pottery',
    media: ['pottery'],
    message:
      'Out of the kiln, still ticking. The left one was meant to be blue. The kiln has taste, I do not. #ceramics',
    likes: 267,
    views: 4130,
    thread: [
      [
        'yuki',
        'The left one is the one I want.',
        [['linus', 'Everybody says that. I will never be able to do it again.']],
      ],
      ['noor', 'Do they hold soup? Asking for every bowl I own.'],
    ],
  },
  {
    by: 'linus',
    ago: '6d',
    media: ['cairn'],
    message: 'Day off from clay. Stacked things that were already finished.',
    likes: 198,
    views: 2950,
    thread: [
      [
        'ada',
        'Please take it down again afterwards, some of us navigate by those! 😅',
        [['linus', 'Down it went, with a very satisfying noise.']],
      ],
    ],
  },
  {
    by: 'hana',
    ago: '2h',
    key: 'yarn',
    media: ['yarn', 'knit'],
    message:
      'Dyed with onion skins, walnut and one failed experiment with red cabbage that came out better than the ones that worked.\n\nThe pattern is free, as always. Ask and it is yours. #knitting #naturaldye',
    likes: 392,
    views: 5480,
    thread: [
      [
        'elif',
        'Which one is the cabbage?',
        [['hana', 'The blue! I expected pink. Chemistry is a mood.']],
      ],
      [
        'ruth',
        'Yes please, and in large print if you have it.',
        [['hana', 'Made one just for you. Check your messages.']],
      ],
      ['grace', 'The diagonal looks like a star chart. Is there a hat in it?'],
    ],
  },
  {
    by: 'hana',
    ago: '5d',
    media: ['spin'],
    message: 'My head, four days before the craft fair.',
    likes: 154,
    views: 2090,
  },
  {
    by: 'tomas',
    ago: '1d',
    media: ['bicycle'],
    title: 'She is 61 years old and has one gear',
    message:
      'Came in as a pile of rust and a photograph of somebody’s father. Went out this morning with the owner on it, ringing the bell the whole way down the street.\n\nI kept the scratches. They were there first. #bicycles #repair',
    key: 'bicycle',
    likes: 1012,
    views: 15700,
    thread: [
      ['ruth', 'I learned to ride on exactly this one. I have the knee to prove it.'],
      ['sam', 'I am not crying, I am a teacher, we do not.'],
      [
        'linus',
        'What is the green? I want that green.',
        [['tomas', 'Mixed by eye, from the inside of the lamp.']],
      ],
    ],
  },
  {
    by: 'repaircafe',
    ago: '18h',
    key: 'poster',
    media: ['poster'],
    message:
      'Bring it broken, take it home working, or at least take it home understood.\n\nThis Saturday we have two people for electronics, one for zips and Tomáš for everything with wheels. Cake by Mateo. Free, as it should be.',
    likes: 221,
    views: 4470,
    thread: [
      [
        'ada',
        'I have a lamp that only works when I say please.',
        [['repaircafe', 'Bring it. We will teach you the other words.']],
      ],
      ['hana', 'I can do zips again!'],
    ],
  },
  {
    by: 'repaircafe',
    ago: '7d',
    message:
      'Last Saturday in numbers: 34 things came in, 27 went home working. 4 toasters, 3 of them the same model, 1 lesson for the maker. 11 zips. 1 accordion (!). 0 people who knew each other before, 0 who did not after.',
    likes: 498,
    views: 7320,
    thread: [['kofi', 'I was the accordion.']],
  },
  {
    by: 'tomas',
    ago: '4d',
    group: 'Repair Café Northside',
    title: 'Who has a 5.5 triangle bit?',
    message:
      'The new kettles are held together by a screw that exists for one reason: so that we do not open them. I would like to open them.',
    likes: 22,
    views: 180,
    thread: [['ada', 'I have one! From the last time somebody did this to me.']],
  },
  {
    by: 'kofi',
    ago: '3h',
    key: 'nocturne',
    media: ['nocturne'],
    title: 'Nocturne for a quiet kitchen',
    message:
      'Recorded at half past one with a blanket over the piano, so that the neighbours could sleep. If you hear a click at the end: that is the fridge, and it stays. #music',
    likes: 356,
    views: 4900,
    thread: [
      [
        'noor',
        'Played this on the ward at 3 in the morning. Two patients asked who it was.',
        [['kofi', 'That is the best review I will ever get.']],
      ],
      ['ruth', 'The fridge comes in a little late, but with feeling.'],
    ],
  },
  {
    by: 'kofi',
    ago: '4d',
    key: 'strings',
    media: ['strings'],
    title: 'Twelve strings, one thumb',
    message:
      'The other thumb is in a bandage (bread knife, @mateo’s fault, the loaf was too good).',
    likes: 188,
    views: 2710,
  },
  {
    by: 'kofi',
    ago: '8d',
    media: ['rainbeat'],
    title: 'Rain on a tin roof, 84 bpm',
    message: 'I did not write this one, I only waited until it was in time.',
    likes: 240,
    views: 3300,
    thread: [['ada', 'On repeat since this morning. Mapped half a valley to it.']],
  },
  {
    by: 'kofi',
    ago: '2d',
    tier: 'Rehearsal Room',
    media: ['harbour'],
    title: 'Harbour, first sketch',
    message:
      'Not finished, and only for you. Tell me if the middle is too long. I think the middle is too long.',
    likes: 19,
    views: 240,
    key: 'locked-sound',
  },
  {
    by: 'kofi',
    ago: '10d',
    media: ['piano'],
    message: 'Tuned her today. She has opinions about the weather, and now I have them too.',
    likes: 131,
    views: 1750,
  },
  {
    by: 'yuki',
    ago: '6h',
    key: 'cat',
    media: ['cat', 'birds'],
    title: 'Two sides of one window',
    message: 'Neither of them blinked for an hour. Neither did I. #illustration',
    likes: 684,
    views: 9900,
    thread: [
      ['sam', 'Who won?', [['yuki', 'A bus.']]],
      ['hana', 'I have this cat. I mean exactly this one. Do you live on my street?'],
    ],
  },
  {
    by: 'yuki',
    ago: '2d',
    media: ['city', 'tiles', 'cat', 'bicycle', 'birds'],
    title: 'A week in five drawings',
    message:
      'Monday: could not sleep. Tuesday: bathroom floor of a café, sorry. Wednesday: you know who. Thursday: in front of Tomáš’ workshop. Friday: waiting for a bus that had other plans.',
    likes: 529,
    views: 8410,
    thread: [['linus', 'The bathroom floor is the best one and I stand by it.']],
  },
  {
    by: 'yuki',
    ago: '9d',
    media: ['city'],
    message: '眠れない夜は、あかりの数をかぞえる。',
    likes: 347,
    views: 5020,
    thread: [['ada', 'I translated this twice to be sure, and it was beautiful both times.']],
  },
  {
    by: 'linus',
    ago: '11d',
    media: ['candles'],
    message:
      'Power cut. Glazing by candlelight, like it is 1650 and the plague is somebody else’s problem.',
    likes: 163,
    views: 2220,
  },
  {
    by: 'tomas',
    ago: '16h',
    quotes: 'poster',
    message:
      'For everything with wheels, it says. Somebody brought me a suitcase last time. Then a grandmother’s tea trolley. I love this place.',
    likes: 147,
    views: 1980,
  },
  {
    by: 'hana',
    ago: '3d',
    group: 'Yarn & Yap',
    message:
      'Thursday at mine. Bring the project that you are ashamed of. We will not fix it, we will only nod.',
    likes: 31,
    views: 260,
    thread: [
      ['ruth', 'I have a sleeve from 1987.'],
      ['grace', 'I have half a sock and a full heart.'],
    ],
  },
  {
    by: 'linus',
    ago: '9h',
    media: ['pottery', 'yarn', 'cairn', 'bread'],
    message: 'Swapped a bowl for a hat for a bag of stones for a loaf. The economy is healthy.',
    likes: 118,
    views: 1430,
  },
];
