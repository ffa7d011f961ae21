/**
 * Holds the editorial content as constants that are built once on loading. The small helpers page
 * and offer turn short argument lists into full records, and the onboarding steps are derived from
 * the two tables at the top. The content server picks pages by slug and explainers by key, and
 * hands out the rest whole. Position carries meaning here: the first slide gets onboarding1.svg,
 * and the picture route stops at 4, so a fifth slide would need a wider route as well.
 */
const slides = [
  'Own your identity, content and social graph',
  'Meet creative people and communities around the world',
  'The best place to grow your audience',
  'Earn real revenue as a creator or an affiliate',
];

/**
 * Each key becomes the optionKey of an answer, and its value holds the title first and the
 * description second. The order of the entries decides both the order of the answers and their
 * ids. A key that looks like a whole number would jump to the front, because JavaScript lists such
 * keys first.
 */
const options = {
  friends: ['Follow my friends', 'See what the people you know are up to'],
  create: ['Show my work', 'Find an audience for what you make'],
  earn: ['Earn money', 'Get paid by the people who like your posts'],
  browse: ['Look around', 'See what people talk about'],
};

/** What a visitor sees before signing in, and what a new member is asked. */
export const onboarding = {
  publishedAt: '2026-01-05T09:00:00.000Z',
  steps: [
    {
      id: '1',
      title: 'Welcome',
      description: 'A network that belongs to its members.',
      carousel: slides.map((title, index) => ({
        title,
        media: {
          data: {
            attributes: { url: `/uploads/onboarding${index + 1}.svg`, width: 360, height: 800 },
          },
        },
      })),
    },
    {
      id: '2',
      title: 'What brings you here?',
      description: 'We show you around accordingly.',
      carousel: [],
      radioSurveyQuestion: 'I am here to',
      radioSurvey: Object.entries(options).map(([optionKey, texts], index) => {
        // Taken apart by position, so an entry with one text would get an undefined description
        // and no error.
        const [optionTitle, optionDescription] = texts;
        // Ids count from 1 and are strings: "friends" at index 0 becomes "1", "browse" becomes
        // "4". Inserting an option in the middle renumbers those after it, while optionKey stays
        // the same.
        return { id: String(index + 1), optionKey, optionTitle, optionDescription };
      }),
    },
  ],
};

/**
 * The slug is what the auxPages query compares, so it must be unique to return a single page. The
 * body is Markdown, with blank lines between paragraphs. All pages share one date of change.
 */
const page = (slug: string, h1: string, body: string) => ({
  slug,
  h1,
  body,
  updatedAt: '2026-01-05T09:00:00.000Z',
});

/** The pages of the web site that the app shows itself. */
export const pages = [
  page('terms', 'Terms of Service', 'Be kind.\n\n## Your content\n\nWhat you write is **yours**.'),
  page('privacy', 'Privacy Policy', 'We keep what we need, and tell nobody.'),
  page('content-policy', 'Content Policy', 'Nothing illegal, and no *spam*.'),
  page(
    'monetization-terms',
    'Monetization Terms',
    'What you earn is paid out every month.\n\n## Refunds\n\nA boost that does not run costs nothing.',
  ),
  page(
    'billofrights',
    'Bill of Rights',
    'What you say here is yours, and so is whom you say it to.',
  ),
  page('contact', 'Contact', 'Write to [our office](mailto:office@velms.example).'),
  page('dmca', 'Copyright', 'Write to us when somebody shows your work as theirs.'),
];

/** Short introductions to parts of the app, by the key that the app asks for. */
export const explainers = [
  {
    key: 'boost',
    title: 'Boosts',
    subtitle: 'Reach people who do not know you yet',
    section: [
      { icon: 'boost', title: 'Boost', description: 'Put a post in front of *more* members.' },
      { icon: 'analytics', title: 'Follow', description: 'See here how many have looked at it.' },
    ],
    continueButton: { text: 'Got it' },
  },
  {
    key: 'groups_memberships',
    title: 'Groups',
    subtitle: 'Find people who care about the same things',
    section: [
      {
        icon: 'group',
        title: 'Join',
        description: 'Every group has a feed of its own. [See them all](/groups).',
      },
      { icon: 'edit', title: 'Talk', description: 'Members of a group post *only there*.' },
    ],
    continueButton: { text: 'Got it' },
  },
  {
    key: 'velms_zuro',
    title: 'Velms+',
    subtitle: 'What members write for members',
    section: [
      { icon: 'queue', title: 'Read', description: 'Stories that stand *nowhere else*.' },
      { icon: 'hashtag', title: 'Choose', description: 'Your tags decide what comes first.' },
    ],
    continueButton: { text: 'Have a look' },
  },
];

/**
 * The icon is either a name or a path that begins with a slash; offer tells them apart by that
 * slash alone.
 */
type OfferRow = [rowType: string, displayText: string, iconId?: string];

/**
 * Gives one flat record per row, in the order written, with the cardId repeated on each, since the
 * cards are later spread into a single list and nothing else ties their rows together. The five
 * rows of "zuro" become five records. "/icons/binoculars.svg" yields the source "svg" and
 * "visibility_off" yields "material"; a row without an icon also gets "material", with iconId
 * undefined.
 */
const offer = (cardId: string, rows: OfferRow[]) =>
  rows.map(([rowType, displayText, iconId]) => ({
    cardId,
    rowType,
    displayText,
    iconId,
    iconSource: iconId?.startsWith('/') ? 'svg' : 'material',
  }));

/** What the network sells. The app fills in the prices of the day. */
export const offers = [
  ...offer('hero', [
    ['title', 'More room for what you love'],
    ['price', 'Plans start at {{$7}} a month'],
    ['linkText', 'Compare all plans'],
  ]),
  ...offer('zuro', [
    ['title', 'Velms+', 'add_to_queue'],
    ['price', 'From {{$7}} a month, billed yearly'],
    ['bullet', 'Read without boosted posts', 'visibility_off'],
    ['bullet', 'Stories that stand nowhere else', '/icons/binoculars.svg'],
    ['bullet', 'Post at the hour that suits your readers', 'trending_up'],
  ]),
  ...offer('pro', [
    ['title', 'Velms Pro', '/badges/proDark.svg'],
    ['price', 'From {{$60}} a month, billed yearly'],
    ['bullet', 'Everything in Velms+', 'add_to_queue'],
    ['bullet', 'A web site of your own, in your colours', '/icons/palette-swatch.svg'],
    ['bullet', 'A badge that readers know', '/icons/account-edit.svg'],
  ]),
  ...offer('networks', [
    ['title', 'A network of your own', '/icons/network-pos.svg'],
    ['price', 'From {{$100}} a month, billed yearly'],
    ['bullet', 'Your name, your rules, your members', '/icons/account-edit.svg'],
    ['bullet', 'An app in your own look', 'palette'],
  ]),
];
