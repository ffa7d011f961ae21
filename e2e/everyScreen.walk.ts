/*
 * Opens the app's screens in the dark and in the light theme and collects what findBarriers
 * reports on them. The sections are plain data: links to visit, and trees of names to press. For
 * each section one test opens two phones on the same sandbox, and walk follows the trees on both
 * at once, checking a place before it presses anything there. Barriers are gathered up to the end,
 * so that one run names them together, but a press that opens nothing stops the test.
 */
import type { ElementHandle, Locator, Page } from 'playwright-core';

import { explainers } from '../sandbox/content/texts';
import type { SandboxState } from '../sandbox/state';
import { findBarriers } from './findBarriers';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/**
 * By the name of what is pressed: the screens, sheets and tabs that open, each with what opens from there. A menu
 * that closes when something in it is chosen stands before its entry, as in "Menu > Entry".
 */
interface Ways {
  /**
   * A name is looked for as findButton does it: a part is enough, in upper or lower case.
   * "Affiliate" finds "Affiliate Program".
   */
  [name: string]: Ways;
}

/**
 * A place with no way onwards is still checked; walk just presses nothing in it.
 */
const end: Ways = {};

/** For dozens of screens on a busy machine, in milliseconds. */
const MOST_TIME = 240_000;

/**
 * The links come from a function because they hold guids, which are known only once the test has
 * opened its sandbox.
 */
interface Section {
  title: string;
  /** Who looks at it. */
  member?: string;
  /** Has signed out before. */
  hasLeft?: boolean;
  /** What links lead to, and what opens from there. */
  getLinks(state: SandboxState): [link: string, ways: Ways][];
}

const SECTIONS: Section[] = [
  {
    title: 'posts',
    getLinks: ({ members, posts, supervelms }) => {
      const [post] = posts.ofOwner(members.lookUp('mateo')!.guid, null);
      // It has to be a post with a threshold, as "Unlock Post" is pressed on it below. If the
      // sandbox had none, reading its guid would throw before a screen is visited.
      const locked = posts
        .ofOwner(members.lookUp('kofi')!.guid, null)
        .find(({ wire_threshold }) => wire_threshold);
      const blog = posts.all().find(({ subtype }) => subtype === 'blog');
      const [supervelm] = supervelms.all();
      return [
        [
          '/',
          {
            'Search...': end,
            'New Moment': end,
            mateo: end,
            'Complete Questionnaire': end,
            Compose: end,
            'View Image': end,
            'Post Options': end,
            'Post Options > Report': { Illegal: end, 'Another reason': end },
            Comments: end,
            Revelm: end,
            Tip: end,
            Top: end,
            Groups: end,
          },
        ],
        [`/newsfeed/${post!.guid}`, end],
        [`/newsfeed/${locked!.guid}`, { 'Unlock Post': end }],
        [`/blog/view/${blog!.guid}`, { More: end }],
        [`/supervelm/${supervelm!.guid}`, end],
        ['/discovery/top', { 'Trending tags': end, Channels: end, Groups: end }],
        ['/discovery/search?q=bread', { Filter: end, Channels: end }],
        ['/discovery/zuro/top', end],
        [
          '/composer',
          {
            'New Post': end,
            Public: end,
            'Post Options': end,
            Tags: end,
            Camera: end,
            Supervelm: end,
          },
        ],
      ];
    },
  },
  {
    title: 'people',
    getLinks: ({ groups, members }) => {
      const [group] = groups.of(members.lookUp('ada')!.guid);
      return [
        ['/ada', { Edit: end, Subscribers: end, 'other links': end, About: end }],
        [
          '/ines',
          {
            Tip: { USD: { 'Payment Method': { 'Add card': end } } },
            'Picture 1': end,
            Memberships: end,
          },
        ],
        ['/groups/memberships', { Discover: end, 'See more': end }],
        [`/group/${group!.guid}/latest`, { Menu: end, Members: end }],
        [
          '/chat/rooms',
          {
            'Sunday walk': { 'Chat details': { 'Chat Members': end } },
            Surprise: { 'Add members': end, 'Chat details': { 'Edit chat name': end } },
            'Chat request': { Otto: end },
            'New chat': end,
          },
        ],
        ['/notifications', { 'Claim Gift': end }],
      ];
    },
  },
  {
    title: 'money',
    // Order counts here. Earnings and Balance, for example, are tabs, and walk does not go back
    // from a tab: what follows is looked for with that tab still open.
    getLinks: () => [
      [
        '/wallet/tokens/rewards',
        {
          '106': end,
          Date: end,
          Earnings: { Month: end },
          Balance: end,
          Transactions: { Filter: end },
          Onchain: { Approved: end },
          Settings: { 'Setup your Bitcoin address': end },
          Credits: { 'View Transactions': end, Filter: end },
          Cash: { Unpaid: end, Transactions: end, Settings: end },
        },
      ],
      [
        '/boost/boost-console',
        {
          'Boost Post': { Next: { Next: { Next: end } } },
          All: end,
          'Boosted Content': end,
        },
      ],
      ['/supervelm/inbox', end],
      [
        '/analytics/dashboard/traffic',
        { 'Last 30 days': end, Engagement: end, Earnings: end, Trending: end },
      ],
    ],
  },
  {
    title: 'menu',
    // Everything hangs on a single link, so these places are reached by presses alone. A barrier
    // found deep down is reported as "/ > Menu > Settings > Account > Notifications > Email",
    // followed by what is wrong.
    getLinks: () => [
      [
        '/',
        {
          Menu: {
            'Switch Account': {
              '@ada': end,
              'Create new channel': end,
              'Add existing account': { 'Forgot your password?': end },
            },
            Upgrade: { 'Payment Method': end },
            Affiliate: { 'Refer and earn': end, 'Invite and earn': end },
            'Earning on': end,
            Help: end,
            Settings: {
              Account: {
                'Email Address': end,
                'Display Language': { English: end },
                Password: end,
                Notifications: { Email: end, Push: end },
                'NSFW Content': end,
                'Autoplay Videos': end,
                'Background video playback': end,
                'User Data & Analytics': end,
                'Deactivate Account': { 'Deactivate my account': end },
                'Delete Account': end,
              },
              Security: { 'Two-factor': { App: end }, Devices: end },
              Payments: { 'Payment Methods': end, 'Recurring Payments': end, Supervelm: end },
              'Choose Browser': end,
              Other: {
                'Blocked Channels': end,
                Memberships: { 'Add a membership tier': end },
                'Data Saver': end,
                App: end,
              },
              Resources: { 'Terms of Service': end },
            },
          },
        },
      ],
    ],
  },
  {
    title: 'first steps',
    member: 'otto',
    getLinks: () => [
      [
        '/',
        {
          'Start earning tokens': {
            'Select tags': end,
            'Setup channel': end,
            'Verify uniqueness': { 'Phone Number': end },
            'Subscribe to a channel': end,
            'Join a group': end,
          },
        },
      ],
    ],
  },
  {
    title: 'visitors',
    hasLeft: true,
    // There is no account for this: visit signs ada in and out again before it follows the link.
    getLinks: () => [['/', { 'Join Velms': end, Login: { 'Forgot your password?': end } }]],
  },
];

/**
 * Where several match, the first in the document wins, whatever its role. Elements hidden by
 * aria-hidden do not count, which leaves out screens that lie below.
 */
const findButton = (page: Page, name: string): Locator =>
  page
    .getByRole('tab', { name })
    .or(page.getByRole('button', { name }))
    .or(page.getByRole('link', { name }))
    .first();

/** Whether something lies on top of it, or soon will. */
const isCovered = (page: Page, element: ElementHandle): Promise<boolean> =>
  page
    .waitForFunction(
      (covered) =>
        !covered.isConnected ||
        (covered as Element).closest('[inert], [aria-hidden=true]') ||
        document.querySelector('[aria-modal=true]'),
      element,
    )
    .then(
      () => true,
      () => false,
    );

/** Opens all that the ways lead to, and comes back. Answers what keeps somebody from using it. */
async function walk(page: Page, ways: Ways, place: string): Promise<string[]> {
  const found = (await findBarriers(page)).map((barrier) => `${place}: ${barrier}`);
  // The entries come in the order written, except that names that are whole numbers, such as
  // "106", come first wherever they stand.
  for (const [name, onwards] of Object.entries(ways)) {
    // "Post Options > Report" gives "Post Options" to press here and ["Report"] to choose from the
    // menu it opens.
    const [first, ...chosen] = name.split(' > ');
    const button = findButton(page, first!);
    const isTab = (await button.getAttribute('role')) === 'tab';
    // The handle stays with this very element. The locator would search again after the click, and
    // could find a button of the same name on the new screen.
    const pressed = await button.elementHandle();
    await button.click();
    // Tabs are left out, as they stay in view when pressed. For anything else, not being covered
    // before the wait runs out means that nothing has opened.
    if (!isTab && !(await isCovered(page, pressed!))) {
      throw new Error(`"${name}" opens nothing in ${place}`);
    }
    for (const entry of chosen) await findButton(page, entry).click();
    found.push(...(await walk(page, onwards, `${place} > ${name}`)));
    if (isTab) continue;
    // One step is enough after a menu too, since it closed when its entry was chosen.
    await page.goBack();
    // A trial does all of a click but the press. It waits until the button can be reached again,
    // so the next press does not land on something that is still closing.
    await button.click({ trial: true });
  }
  return found;
}

it.each(SECTIONS)(
  'has no barriers in either theme: $title',
  async ({ member = 'ada', hasLeft, getLinks }) => {
    // Sheets are there at once.
    const { page, openPhone, sandbox } = await openApp({}, { reducedMotion: 'reduce' });
    const { dismissals, members } = sandbox.state;
    // They cover what they explain.
    for (const { key } of explainers) {
      // This is done before anybody signs in, and for the member of this section only.
      dismissals.set(members.lookUp(member)!.guid, key, sandbox.state.now());
    }
    const links = getLinks(sandbox.state);
    const visit = async (phone: Page, isLight: boolean) => {
      await submitLogin(phone, member);
      await phone.getByTestId('post').first().waitFor();
      const press = (name: string) => findButton(phone, name).click();
      if (isLight || hasLeft) {
        await press('Menu');
        await press('Settings');
      }
      // The theme comes before signing out, because the button for it is in the settings, which a
      // visitor does not get to.
      if (isLight) {
        await press('Enter Light Mode');
        await findButton(phone, 'Enter Dark Mode').waitFor();
      }
      if (hasLeft) {
        await press('Logout');
        await findButton(phone, 'Join Velms').waitFor();
      }
      const found: string[] = [];
      for (const [link, ways] of links) {
        await phone.goto(link);
        found.push(...(await walk(phone, ways, link)));
      }
      return found;
    };
    // The dark walk is already under way while the second phone opens. Both change the same
    // sandbox, so a way that uses something up for one phone would take it from the other.
    const found = await Promise.all([visit(page, false), visit(await openPhone(), true)]);
    // Comparing with an empty list makes a failure print every barrier together with its place.
    expect(found.flat()).toEqual([]);
  },
  MOST_TIME,
);
