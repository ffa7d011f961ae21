/*
 * Adds a handful of long articles to the sample network. Each entry of the list is reshaped into
 * an ordinary sample post whose extra fields mark it as a blog, and SampleNetwork.post then
 * creates the record, the banner upload, the votes and the comments. The authors and commenters
 * must already be members, because an unknown username throws.
 */
import type { SampleNetwork } from './SampleNetwork';
import type { Ago, MediaName, SampleComment } from './samples';

interface SampleBlog {
  by: string;
  /**
   * Age counted back from the present of the state, so the articles keep their age whenever the
   * data is built.
   */
  ago: Ago;
  title: string;
  /**
   * Doubles as the key of the post, so other samples can quote or boost the article by it. It must
   * differ from all other sample keys, since a later use of a key replaces the earlier one.
   */
  slug: string;
  /**
   * Becomes the only attachment, as a new upload that belongs to the author.
   */
  banner: MediaName;
  license: string;
  /**
   * Written out because post looks for hashtags in the message, and a blog has none. They are
   * given without "#" and in lower case, like those that post finds itself.
   */
  tags: string[];
  /**
   * HTML, not Markdown. The line break after the opening backtick is trimmed off when the blog is
   * added.
   */
  body: string;
  /**
   * The total, which votes splits between a few named members and an anonymous crowd. It also sets
   * how often the article counts as shared: 287 likes give 15 revelms and 4 quotes.
   */
  likes: number;
  views: number;
  /**
   * Each comment is a username, a text and, if there are any, its replies in the same form. Left
   * out, the article has no comments.
   */
  thread?: SampleComment[];
}

/**
 * The age of an article comes from its ago value and not from its place here; the order only
 * decides which one is created first.
 */
const blogs: SampleBlog[] = [
  {
    by: 'elif',
    ago: '2d',
    title: 'How to lend a book and get it back',
    slug: 'how-to-lend-a-book-and-get-it-back',
    banner: 'books',
    license: 'attribution-cc',
    tags: ['books', 'reading'],
    likes: 418,
    views: 6900,
    body: `
<p>My great-uncle kept a ledger. On the left the book, on the right the borrower, and in between a column that he never explained. When he died we found out: it was the weather on the day of lending. He said that people who borrow in the rain forget, because they run.</p>
<h2>Rule one: lend the second-best copy</h2>
<p>If you love a book, own it twice. One stays and one travels. The travelling copy is allowed coffee, sand and opinions in the margin.</p>
<h2>Rule two: ask for a sentence</h2>
<p>Don’t ask for the book. Ask for the borrower’s favourite sentence. Either they have one, and you have a wonderful evening, or they have not, and they start reading that same night out of shame.</p>
<blockquote><p>“A borrowed book is a visit that somebody else gets to end.”</p></blockquote>
<h2>Rule three: lose some</h2>
<p>There are eleven books out there with my name in them. I like to think of them as an embassy.</p>
<ul><li>Two are in Lisbon.</li><li>One is on a ship.</li><li>One came back after nineteen years, with a sentence underlined that I had never noticed.</li></ul>`,
    thread: [
      ['linus', 'I have one of yours. It was raining.'],
      [
        'ruth',
        'Number of books I have never returned: I would rather not say in public.',
        [['elif', 'The amnesty ends on Sunday.']],
      ],
    ],
  },
  {
    by: 'priya',
    ago: '6d',
    title: 'What a crab taught me about statistics',
    slug: 'what-a-crab-taught-me-about-statistics',
    banner: 'island',
    license: 'attribution-sharealike-cc',
    tags: ['ocean', 'science'],
    likes: 287,
    views: 4380,
    body: `
<p>We throw the frame without looking. That is the whole trick. If you look, you throw it where the seagrass is pretty, and then the sea is in splendid health until it is dead.</p>
<p>On day three the frame landed on a crab. It took hold of one corner and walked. I followed it for eleven metres with a pencil in my mouth.</p>
<h2>Was that still random?</h2>
<p>I asked a colleague. She said: more random than you. So frame 112 of our survey was placed by <em>Carcinus maenas</em>, and it is in the paper, in the methods, in the second paragraph.</p>
<p>The reviewer had one comment: “Please state the sex of the crab.”</p>`,
    thread: [
      [
        'sam',
        'Please, please tell us the sex of the crab.',
        [['priya', 'She was very clear about it.']],
      ],
    ],
  },
  {
    by: 'ada',
    ago: '13d',
    title: 'Every map is a letter',
    slug: 'every-map-is-a-letter',
    banner: 'fjord',
    license: 'publicdomaincco',
    tags: ['maps'],
    likes: 530,
    views: 9100,
    body: `
<p>When people send me a map, I look at the edges first. In the middle everybody is careful. At the edge you can see who they were drawing it for.</p>
<p>A soldier’s map ends where the road does. A fisherman’s map begins there. My grandfather’s map of the forest has no forest on it at all, only eleven stones and the word “wet”. He made it for me when I was six, and it brought me home every single time.</p>
<h2>So, before you draw</h2>
<ol><li>Who is holding it?</li><li>In which hand, and is it raining?</li><li>What are they afraid of?</li></ol>
<p>Draw the answer to the third question first. Everything else is decoration, and I say that as somebody who loves decoration.</p>`,
  },
  {
    by: 'grace',
    ago: '19d',
    title: 'Seeing in the dark: a beginner’s guide to having patience',
    slug: 'seeing-in-the-dark',
    banner: 'milkyway',
    license: 'all-rights-reserved',
    tags: ['astronomy', 'nightsky'],
    likes: 366,
    views: 5800,
    body: `
<p>Your eyes need about twenty minutes to believe that it is night. One look at a telephone and they start again from the beginning. This is the only equipment advice in this article.</p>
<h2>Minute 0 to 5</h2><p>You see nothing, and you think of everything you should have done at work.</p>
<h2>Minute 5 to 15</h2><p>You see the stars that you know. You point at one and say the wrong name. It does not mind.</p>
<h2>Minute 20</h2><p>There are so many that the patterns disappear. That is what we came for. Stay until you are cold, then stay five minutes longer.</p>`,
    thread: [['tomas', 'Minute 21: I fell asleep. Minute 90: a cow.']],
  },
];

export function addBlogs(network: SampleNetwork): void {
  // Whatever is not named here, such as by, ago, title, likes, views and thread, has the same name
  // in a sample post and passes through unchanged. The fields pulled out need another name or
  // belong under more.
  for (const { banner, body, slug, license, tags, ...sample } of blogs) {
    // The fields under more are spread last in post, which is why these tags replace the empty
    // list taken from the missing message. The text goes into description, so the message stays
    // empty.
    network.post({
      ...sample,
      key: slug,
      media: [banner],
      more: { type: 'object', subtype: 'blog', description: body.trim(), slug, license, tags },
    });
  }
}
