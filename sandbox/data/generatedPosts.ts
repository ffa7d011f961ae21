/*
 * Makes up as many posts as asked for by combining stock sentences, authors and attachments. Each
 * round of the loop draws a text, an author and some numbers, and lets `choose` decide what else
 * the post carries, before `network.post` adds it. All chance comes from `network.random`, and a
 * count of 0 adds nothing.
 */
import catalogue from '../media/catalogue.json';
import type { SampleNetwork } from './SampleNetwork';
import type { MediaName, SamplePost } from './samples';

const openings = [
  'Walked home the long way.',
  'Somebody left a chair on the pavement with a note: “still good”.',
  'The neighbour plays the trumpet again, and he is getting better.',
  'First frost on the window this morning.',
  'Found a letter from 2003 in a coat.',
  'It took three attempts and a borrowed ladder.',
  'The bus driver waited for me.',
  'Nothing went as planned today.',
];
const middles = [
  'I took the chair.',
  'For a moment everyone in the street looked up at the same time.',
  'There was soup afterwards, and nobody said a word until the bowls were empty.',
  'My brother says that it proves nothing. My brother was not there.',
  'I have written down how it works, in case I ever need to explain it to somebody in a hurry, in the rain, without a pencil and with a dog that would rather be elsewhere.',
  'It was worth it.',
  'The dog approves.',
];
const endings = [
  '',
  '',
  'More tomorrow.',
  'What did your day bring?',
  '☕',
  '#everyday',
  '#smallthings',
];

const links: NonNullable<SamplePost['link']>[] = [
  {
    url: 'https://en.wikipedia.org/wiki/Desire_path',
    title: 'Desire path',
    description:
      'The way that people really take, worn into the grass beside the one they were given.',
  },
  {
    url: 'https://en.wikipedia.org/wiki/Kintsugi',
    title: 'Kintsugi',
    description: 'Broken pottery, mended with gold so that the crack becomes the best part.',
  },
];

/** Every seventh minute a post, from the last written one back. */
export function addGeneratedPosts(network: SampleNetwork, count: number): void {
  const { random } = network;
  // Picks catalogue entries by the start of their mime type and leaves out the portraits, so that
  // no post shows somebody's profile picture.
  const names = (kind: string) =>
    (Object.keys(catalogue) as MediaName[]).filter(
      (name) => catalogue[name].mime.startsWith(kind) && !name.startsWith('face-'),
    );
  const pictures = names('image/');
  const clips = names('video/');
  const sounds = names('audio/');
  const authors = 'ruth sam elif grace ines mateo kofi tomas hana yuki noor'.split(' ');

  // The limits are cumulative, so the share of a kind is the distance to the limit before it:
  // several pictures get 0.78 − 0.65 = 0.13. A draw of 0.7 passes the first two limits and ends
  // there.
  const choose = (): Partial<SamplePost> => {
    const kind = random.next();
    if (kind < 0.4) return {};
    if (kind < 0.65) return { media: [random.pick(pictures)] };
    if (kind < 0.78) return { media: random.some(pictures, 2 + random.below(4)) };
    if (kind < 0.84) return { media: [random.pick(clips)], title: 'A moment' };
    if (kind < 0.89) return { media: [random.pick(sounds)], title: 'Played at home' };
    if (kind < 0.95) return { link: random.pick(links) };
    return { quotes: random.pick(['map', 'atlas', 'soup', 'bread']) };
  };

  for (let index = 0; index < count; index++) {
    const text = [openings, middles, middles, endings].map((from) => random.pick(from));
    // The first post is 14 × 1440 = 20,160 minutes old, the second 20,167 and the eleventh 20,230.
    // `choose()` is spread last, so what it returns would replace a field of the same name above
    // it.
    network.post({
      by: random.pick(authors),
      ago: `${14 * 1440 + index * 7}m`,
      message: text.slice(random.below(3)).join(' ').trim() || '🙂',
      likes: random.below(900),
      views: random.below(20_000),
      thread: random.next() < 0.3 ? [[random.pick(authors), random.pick(middles)]] : [],
      ...choose(),
    });
  }
}
