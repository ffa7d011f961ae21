/*
 * Supplies plain data: posts about food and cooking, several of them with long threads, pictures
 * or links. addPosts merges it with the other lists and publishes everything by age, so entries
 * can be added at any place here. An entry has a key when something else needs to find it, as
 * noor's post does with 'soup'. Likes and views are written out by hand, so they do not follow
 * from the number of comments in a thread.
 */
import type { SamplePost } from '../samples';

/**
 * The post quoting 'soup' is '20h' old and 'soup' itself '1d', so the quoted one is published
 * first; keep that gap when changing either age. Replies nest inside the comment they answer:
 * under 'bread', noor asks, mateo replies, and noor's next line sits one level deeper still.
 * Comment texts share one search with those of the other lists, as notifications find a comment by
 * its exact wording, so a repeated text could be mistaken for another. A link carries its own
 * title and description, and its picture is optional and named like an entry of media, here
 * 'bread'.
 */
export const kitchen: SamplePost[] = [
  {
    by: 'mateo',
    ago: '14m',
    key: 'bread',
    media: ['bread'],
    message:
      'First loaf out of the new oven. It sang. If you have never heard bread crackle while it cools, put your ear close, and mind your ear. #bread #sourdough',
    likes: 203,
    views: 3890,
    thread: [
      [
        'noor',
        'How long did you let it rest?',
        [
          [
            'mateo',
            'Eighteen hours in the cold. Me: five hours, also in the cold, the heating is broken.',
            [['noor', 'Bring the bread here, we have heating.']],
          ],
        ],
      ],
      ['ada', 'I can smell this through the phone.'],
      [
        'tomas',
        'I can look at the heating on Thursday.',
        [['mateo', 'You will be paid in crusts.']],
      ],
    ],
  },
  {
    by: 'mateo',
    ago: '3d',
    media: ['chart', 'bread'],
    title: 'A dough, measured for twelve hours',
    message:
      'My daughter needed a science project, so we marked the jar every hour. The dip at 4 is where the cat sat on it.',
    likes: 377,
    views: 6240,
    thread: [
      ['priya', 'This is a better graph than most in my field. Error bars: one cat.'],
      ['sam', 'Please tell her that she gets full marks from a teacher she has never met.'],
    ],
  },
  {
    by: 'mateo',
    ago: '2d',
    media: ['donuts'],
    message:
      'Saturday. You know where we are. The yellow one is lemon and it will be gone by nine.',
    key: 'donuts',
    likes: 468,
    views: 7730,
    thread: [
      ['hana', 'It was gone by half past eight. I know because I was the reason.'],
      ['yuki', 'May I draw them?', [['mateo', 'You may draw them and then eat the model.']]],
    ],
  },
  {
    by: 'noor',
    ago: '4h',
    media: ['coffee'],
    message: 'End of a night shift. Nobody talk to me until the leaf is gone.',
    likes: 322,
    views: 4950,
    thread: [
      ['mateo', 'Seven layers! You are getting dangerous.'],
      [
        'linus',
        'That is my cup! It survived you!',
        [['noor', 'It survived me, two moves and a toddler. You should print that on the bottom.']],
      ],
    ],
  },
  {
    by: 'noor',
    ago: '5d',
    media: ['oranges', 'eggs'],
    title: 'From the market, before the rain',
    message:
      'The man with the oranges gave me one more "for the walk home". I live across the street. He knows that.',
    likes: 174,
    views: 2600,
  },
  {
    by: 'elif',
    ago: '1d',
    message:
      'My grandmother’s lentil soup, as she dictated it to me:\n\n1. Take lentils.\n2. How many? Enough.\n3. An onion, if it is a day for onions.\n4. Cook it until your aunt has finished talking.\n5. Lemon. More lemon.\n6. No, more.\n\n#recipes',
    key: 'soup',
    likes: 941,
    views: 16800,
    thread: [
      ['mateo', 'Step 4 is about three hours, for anyone without the aunt.'],
      [
        'ruth',
        'My mother measured flour in "a good hat".',
        [
          [
            'elif',
            'I need to know how large her head was.',
            [['ruth', 'Enormous. She was very clever.']],
          ],
        ],
      ],
      ['noor', 'Made it. It was a day for onions.'],
    ],
  },
  {
    by: 'hana',
    ago: '10h',
    media: ['oranges'],
    message: '귤은 손이 노래질 때까지 먹는 거예요. 🍊',
    likes: 66,
    views: 940,
    thread: [['yuki', 'こちらも同じです。もう指がオレンジ色。']],
  },
  {
    by: 'mateo',
    ago: '7d',
    message:
      'Hoy cerramos temprano. No pasa nada malo: es que mi hija toca el violín por primera vez delante de gente, y el pan puede esperar.',
    likes: 588,
    views: 8040,
    thread: [
      ['kofi', 'How did it go?', [['mateo', 'Three wrong notes, two encores.']]],
      ['ada', 'The right order of things.'],
    ],
  },
  {
    by: 'sam',
    ago: '13h',
    message:
      'Is cereal a soup? I ask because I have promised my class an answer by tomorrow and they have formed parties.',
    likes: 143,
    views: 5200,
    thread: [
      ['elif', 'Soup is cooked. Cereal is merely abandoned.'],
      ['tomas', 'It is a salad.', [['sam', 'You have just founded the third party.']]],
      ['mateo', 'I refuse to take part in this.'],
      ['ruth', 'Porridge is a soup. Cereal is a cold porridge. Good night.'],
      [
        'priya',
        'By this definition the sea is a soup.',
        [
          ['ruth', 'I have always said so.'],
          ['sam', 'The class has seen this. There is now a sea party.'],
        ],
      ],
    ],
  },
  {
    by: 'noor',
    ago: '8d',
    media: ['mushrooms'],
    message:
      'Found on the walk, left on the walk. Rule of the house: what looks like a fairy tale is not dinner.',
    likes: 411,
    views: 6660,
    thread: [
      ['priya', 'As a biologist: correct. As a child of the nineties: where are the tiny people?'],
    ],
  },
  {
    by: 'mateo',
    ago: '16h',
    group: 'Sourdough & Co.',
    title: 'Starter emergency: read this before you throw it away',
    message:
      'Grey water on top is hunger, not death. Pour it off, feed it, wait a day. Pink or orange streaks: goodbye, and wash the jar twice.\n\nIf in doubt, post a picture here. Between us we have about 400 years of jars.',
    likes: 120,
    views: 1500,
    thread: [
      ['hana', 'Mine is called Gregor and he says thank you.'],
      ['sam', 'Clint Yeastwood is alive after all!'],
    ],
  },
  {
    by: 'hana',
    ago: '2d',
    group: 'Sourdough & Co.',
    media: ['bread'],
    message:
      'Attempt 9. It finally looks like the picture in the book, from one side. This is that side.',
    likes: 84,
    views: 760,
    thread: [['mateo', 'Every loaf has that side. That is what the table is for.']],
  },
  {
    by: 'noor',
    ago: '20h',
    quotes: 'soup',
    message: 'Printed this out for the ward kitchen. It is now hospital policy.',
    likes: 256,
    views: 3900,
  },
  {
    by: 'sam',
    ago: '19h',
    link: {
      url: 'https://en.wikipedia.org/wiki/Haybox',
      title: 'How a box of hay cooks your dinner while you are at work',
      description: 'Bring the pot to the boil, put it to bed, and go out.',
    },
    message: 'My grandmother did this and we laughed at her. I would like to apologise.',
    likes: 64,
    views: 1210,
  },
  {
    by: 'mateo',
    ago: '15h',
    message: 'What the crackle is, for everyone who asked:',
    link: {
      url: 'https://en.wikipedia.org/wiki/Maillard_reaction',
      title: 'Why crust is brown and smells like home',
      description:
        'Sugar and protein meet above 140 degrees, and everyone in the house comes to the kitchen.',
      picture: 'bread',
    },
    likes: 92,
    views: 1810,
  },
];
