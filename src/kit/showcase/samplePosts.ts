export interface SamplePostRecord {
  urn: string;
  name: string;
  text: string;
  /** In points; 0 for a post without a picture. */
  pictureHeight: number;
}

const NAMES = ['Ada Lovelace', 'Grace Hopper', 'Linus Torvalds', 'Barbara Liskov', 'Alan Kay'];
const SENTENCES = [
  'The quiet parts of the city are the ones worth walking through.',
  'Thanks to @grace for the photo!',
  'More about it at https://example.com/journal?day=12 for those who like to read.',
  '#morning #walks',
  'I counted three herons, two of them young, on the far side of the lake.',
  'Who else was there?',
];
const PICTURE_HEIGHTS = [0, 0, 210, 0, 130, 260, 0];

/** A post that always looks the same at its place, and unlike its neighbours. */
export function createSamplePost(index: number): SamplePostRecord {
  const sentences = 1 + ((index * 7) % 5);
  return {
    urn: `urn:post:${index}`,
    name: NAMES[index % NAMES.length]!,
    text: [
      `${index + 1}.`,
      ...Array.from({ length: sentences }, (_, at) => SENTENCES[(index + at) % SENTENCES.length]),
    ].join(' '),
    pictureHeight: PICTURE_HEIGHTS[index % PICTURE_HEIGHTS.length]!,
  };
}
