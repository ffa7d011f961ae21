/*
 * Holds sample posts on mountains, sea and night sky as plain literals and exports them as one
 * array; nothing here computes, and the only logic lies in how entries refer to each other by
 * name. A post points to its author, its media and, through `quotes`, another post by short texts
 * rather than by the guids that the records in records.ts use. Comments are nested inside the post
 * they belong to, so moving or deleting a post takes its whole conversation along. The import is
 * type only and vanishes when compiled, so loading this module does not load samples.
 */
import type { SamplePost } from '../samples';

/**
 * `quotes` must equal the `key` of another post: 'milkyway' and 'aurora' both name entries further
 * up, so renaming such a key means changing the quote too. Each quoting post is also younger than
 * its source, 8h against 9h and 1d against 2d. Keys are unique here and across workshop.ts, but
 * media names are a separate set and may repeat: 'storm' is one post's key and a picture in two. A
 * thread entry is author, text and optional replies of the same shape. Under 'lake', ada, ines and
 * ada again make three levels, matching the two ancestor fields of `Comment`.
 */
export const outdoors: SamplePost[] = [
  {
    by: 'ines',
    ago: '38m',
    key: 'lake',
    media: ['lake'],
    message:
      'Not a breath of wind for eleven minutes. I counted, because I was holding mine too.\n\n#mountains #photography',
    likes: 412,
    views: 9310,
    thread: [
      [
        'ada',
        'I had to look twice to find the waterline.',
        [
          [
            'ines',
            'So did I! Turn it upside down, it works just as well.',
            [['ada', 'It hangs upside down in my hallway as of now.']],
          ],
          ['ruth', 'My neck hurts, but you are right.'],
        ],
      ],
      ['priya', 'Is that the tarn above the old hut? We swam there in August. Never again.'],
      ['tomas', 'Which lens?', [['ines', '35 mm. The rest was getting up at four.']]],
    ],
  },
  {
    by: 'ines',
    ago: '1d',
    key: 'fjord',
    media: ['fjord', 'storm', 'island'],
    title: 'Three days, three moods',
    message:
      'Monday the ferry did not run. Tuesday it ran without us. Wednesday we had the whole boat to ourselves and the captain let us choose the way.',
    likes: 286,
    views: 6120,
    thread: [
      ['mateo', 'Wednesday looks like an apology for Monday.'],
      ['elif', 'There is a short story in these three pictures and I would like to read it.'],
    ],
  },
  {
    by: 'ada',
    ago: '5h',
    key: 'ridge',
    media: ['ridges'],
    message:
      'Walked the old mule track to check a path that three maps disagree about. One says it goes left of the ridge, one says right, one says there is no path at all.\n\nThere is a path. It goes straight over the top, and it is a terrible idea. 🥾 #maps #hiking',
    likes: 97,
    views: 2240,
    thread: [
      [
        'elif',
        'Which of the three do you correct first?',
        [['ada', 'Mine. It was the one with no path.']],
      ],
      ['ines', 'Take me along next time. I will carry the sandwiches.'],
      ['sam', 'A terrible idea with a view is called a route.'],
    ],
  },
  {
    by: 'grace',
    ago: '9h',
    key: 'milkyway',
    media: ['milkyway'],
    message:
      'The light you see here left home before there was anyone to name it. It arrived last night at 02:40, in a field with a confused sheep and me.\n\n20 exposures of 15 seconds, stacked. #astronomy #nightsky',
    likes: 731,
    views: 18400,
    thread: [
      ['yuki', 'What did the sheep think?', [['grace', 'That I was standing on her breakfast.']]],
      [
        'linus',
        'I always thought the colours were added afterwards.',
        [
          [
            'grace',
            'They are really there, only too faint for our eyes. The camera is more patient than we are.',
            [['linus', 'I will need to make a plate of that.']],
          ],
        ],
      ],
      ['sam', 'Showed this to my class. Twenty-six children silent for a full minute. Thank you.'],
    ],
  },
  {
    by: 'grace',
    ago: '2d',
    key: 'aurora',
    media: ['aurora'],
    title: 'It was green, then it was everywhere',
    message:
      'The forecast said "a faint glow, low in the north". The forecast owes me an apology and a new pair of gloves.',
    likes: 1204,
    views: 41250,
    thread: [
      [
        'ruth',
        'I have waited 78 years for this and now I see it on a telephone. Wonderful all the same.',
      ],
      [
        'kofi',
        'What does it sound like? Honest question.',
        [['grace', 'Like snow. Which is to say like nothing, very close to your ear.']],
      ],
      ['noor', 'We saw a bit of pink from the hospital roof! Half the night shift was up there.'],
    ],
  },
  {
    by: 'priya',
    ago: '3h',
    key: 'storm',
    media: ['storm'],
    message: 'Sampling cancelled, tea extended. Nobody argues with a sky like that.',
    likes: 158,
    views: 2870,
  },
  {
    by: 'priya',
    ago: '4d',
    media: ['island'],
    title: 'Counting seagrass, day 1 of 30',
    message:
      'A meadow under water stores more carbon than the forest behind it, and nobody puts it on a postcard. So here is a postcard.\n\nEvery green shadow in the shallows is seagrass. We lay a frame of half a metre on the bottom, count every shoot in it, move on, and do that four hundred times. My record for one frame is 213 shoots and one very indignant crab.\n\nIf you anchor a boat this summer: look for the pale patches, that is sand. The dark ones are somebody’s nursery. #ocean #science',
    likes: 344,
    views: 7020,
    thread: [
      [
        'ada',
        'Do you need a map of it? I have free evenings and strong feelings about coastlines.',
        [['priya', 'YES. I will send you four hundred frames and one crab.']],
      ],
      [
        'mateo',
        'I never knew. We always anchored on the dark spots because we thought it held better.',
      ],
    ],
  },
  {
    by: 'ruth',
    ago: '6h',
    media: ['sunset'],
    message: 'Water 11 degrees. I stayed in until the sun was gone, out of politeness.',
    likes: 529,
    views: 8800,
    thread: [
      ['noor', 'As a doctor: please get a hat. As a friend: I am jealous.'],
      ['ines', 'The best caption on this network, again.'],
    ],
  },
  {
    by: 'ruth',
    ago: '3d',
    key: 'swim',
    message: 'Swim no. 200 this year. The sea has not noticed.',
    likes: 618,
    views: 7400,
    thread: [
      ['ada', 'We have! 🎉'],
      ['priya', 'The sea noticed. She is just shy.'],
      ['sam', '200! My best is 3, and one of them was by accident.'],
    ],
  },
  {
    by: 'ines',
    ago: '5h',
    message: 'Over the pass with us, live, for as long as the battery lasts.',
    link: { url: '?v=pass', title: 'Over the pass', description: '' },
    likes: 97,
    views: 1820,
    thread: [['tomas', 'I can see my hammer from here.']],
  },
  {
    by: 'ruth',
    ago: '1d',
    message:
      'For everyone who slept through it: the sunrise swim, from the camera on the harbour wall.',
    link: { url: '?v=harbour', title: 'Sunrise swim', description: '' },
    likes: 143,
    views: 2660,
  },
  {
    by: 'ines',
    ago: '6d',
    key: 'winter',
    media: ['winter', 'alpine'],
    message:
      'Same mountain, four hours apart. In the first picture I still believed we would be down for lunch.',
    likes: 233,
    views: 5100,
  },
  {
    by: 'ines',
    ago: '12h',
    key: 'locked-print',
    tier: 'Print Club',
    media: ['moonrise'],
    title: 'November print: Moonrise, 90 × 30',
    message:
      'For the Print Club: the full file and the notes on how it was made. It goes to the printer on Friday, so tell me by then if you would rather have it on matte paper.',
    likes: 41,
    views: 690,
    thread: [['grace', 'Matte. Always matte.']],
  },
  {
    by: 'tomas',
    ago: '7h',
    message:
      'Things I carried up the mountain and did not need: a second jumper, a chain tool, a hammer.\n\nThings I needed and did not carry: lunch.',
    likes: 189,
    views: 3010,
    thread: [['mateo', 'Why a hammer?', [['tomas', 'You never know until you know.']]]],
  },
  {
    by: 'ada',
    ago: '2d',
    key: 'map-link',
    message:
      'Lost an evening to this. In the seventeenth century the best maps admitted what they did not know.',
    link: {
      url: 'https://en.wikipedia.org/wiki/Terra_incognita',
      title: 'Terra incognita',
      description:
        'The words that mapmakers wrote where nobody had been yet, and the beasts that they drew there to fill the space.',
      picture: 'dunes',
    },
    likes: 76,
    views: 1490,
    thread: [['elif', 'My pupils hand in essays in the same spirit.']],
  },
  {
    by: 'grace',
    ago: '20h',
    message:
      'The Leonids peak tonight. No telescope, no app, no skill needed. Lie down somewhere dark, look up, wait twenty minutes until your eyes believe you.',
    link: {
      url: 'https://en.wikipedia.org/wiki/Leonids',
      title: 'Leonids: where to look and when',
      description:
        'Every November the Earth flies through the dust of a comet. A short guide to watching it burn.',
      picture: 'milkyway',
    },
    likes: 265,
    views: 5920,
  },
  {
    by: 'ada',
    ago: '8h',
    quotes: 'milkyway',
    message: 'And I complained about carrying a tripod for two kilometres. Look at this.',
    likes: 64,
    views: 1700,
  },
  {
    by: 'linus',
    ago: '1d',
    quotes: 'aurora',
    message: 'Now I know what the next glaze has to be.',
    likes: 88,
    views: 1320,
    thread: [
      ['grace', 'I want the first bowl.'],
      ['hana', 'And I want to dye wool to go with it.'],
    ],
  },
  {
    by: 'ines',
    ago: '9d',
    media: ['flight'],
    title: 'Over the pass',
    message:
      'Twenty seconds of this, and I forgot that I had paid for the whole minute. Sound on. #mountains',
    key: 'flight',
    likes: 873,
    views: 22100,
    thread: [
      ['kofi', 'I know that piano 👀', [['ines', 'Thank you for lending it to the mountains.']]],
      ['tomas', 'Now on a bicycle.'],
    ],
  },
  {
    by: 'ines',
    ago: '13h',
    media: ['flight'],
    isUploading: true,
    message: 'Back over the pass, in fog this time. Two hours of video, so give it a moment.',
    likes: 12,
    views: 190,
  },
  {
    by: 'ruth',
    ago: '11h',
    media: ['waves'],
    message: 'The whole of this morning’s conversation with the sea.',
    key: 'waves',
    likes: 301,
    views: 4410,
  },
];
