/*
 * Serves the posts of one reader's feed twice, through the app in a sandbox and as a bare page,
 * and returns lines of text that set the two side by side. Both addresses go through measureSite,
 * so visits, scrolling and blank time are taken in the same way; only the app gets a stored
 * session. The functions that run in the page leave their counts on window, where a later
 * phone.run picks them up, so each must be started before the scrolling it watches.
 */
import { Presenter } from '../sandbox/Presenter';
import { createSandbox, type Sandbox } from '../sandbox/server';
import { PAGE_LENGTH, serveBarePage } from './barePage';
import { middle } from './middle';
import { describeFrames, scrollList } from './scrollList';
import { createSession, startMembersPhone, type Session } from './session';
import type { SlowPhone } from './SlowPhone';

const RUNS = 3;
const POSTS = 1000;
const READER = 'ada';
const POST = '[data-testid=post]';

/** How soon a member can read their newsfeed and how it scrolls, beside a bare page of the same posts. */
export async function measureFeed(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website, posts: POSTS });
  const posts = getPosts(sandbox);
  const barePage = await serveBarePage(posts);
  const session = await createSession(sandbox.url, READER);
  const app = await measureSite(sandbox.url, session);
  const bare = await measureSite(barePage.url);
  barePage.close();
  await sandbox.close();

  // With 3000 ms for the app and 1200 ms for the bare page this gives "3000 ms, 2.5 times the bare
  // page's 1200 ms".
  const compare = (time: number, bareTime: number) =>
    `${time} ms, ${(time / bareTime).toFixed(1)} times the bare page's ${bareTime} ms`;
  return {
    'first post on a first visit after': compare(app.firstVisit, bare.firstVisit),
    'first post on a return after': compare(app.comeBack, bare.comeBack),
    [`requests to read ${Math.ceil(posts.length / PAGE_LENGTH)} pages`]: String(app.requests),
    ...describe(app, 'newsfeed'),
    ...describe(bare, 'bare page'),
  };
}

function getPosts({ state, url }: Sandbox) {
  const { guid } = state.members.lookUp(READER)!;
  const presenter = new Presenter(state, url, guid);
  return state.posts.subscribed(guid).map((post) => presenter.activity(post));
}

type Figures = Awaited<ReturnType<typeof measureSite>>;

async function measureSite(url: string, session: Session = {}) {
  const firstVisits: number[] = [];
  const returns: number[] = [];
  // Each run starts a phone of its own, so that no first visit profits from the run before. The
  // restart hands back the phone to go on with, and that is the one to stop.
  for (let run = 0; run < RUNS; run++) {
    const visitor = await startMembersPhone(session);
    firstVisits.push(await visitor.open(url, POST));
    const returning = await visitor.restart();
    returns.push(await returning.open(url, POST));
    await returning.stop();
  }
  const phone = await startMembersPhone(session);
  await phone.open(url, POST);
  const scrolling = await measureScrolling(phone);
  // The scrolling has left the list at its last post, and the fling needs posts ahead of it.
  await phone.open(url, POST);
  const blankTime = await measureBlankTime(phone);
  await phone.stop();
  return { firstVisit: middle(firstVisits), comeBack: middle(returns), blankTime, ...scrolling };
}

/** From the second screenful to the last post. */
async function measureScrolling(phone: SlowPhone) {
  await phone.run(scrollList, { selector: POST, isFirstScreen: true });
  const start = await weigh(phone);
  // The observer hears only of requests that finish after it has been set up, so what the first
  // screenful loaded stays out of the count.
  await phone.run(countRequests);
  const frames = await phone.measureFrames(scrollList, { selector: POST, isFirstScreen: false });
  const requests = await phone.run(() => window.requestsForPosts);
  return { frames, requests, start, end: await weigh(phone) };
}

async function weigh(phone: SlowPhone) {
  const elements = await phone.run(() => document.getElementsByTagName('*').length);
  return { elements, megabytes: await phone.measureMemory() };
}

/** How long a quick finger looks at an empty list, in milliseconds. */
async function measureBlankTime(phone: SlowPhone): Promise<number> {
  await phone.run(watchForBlanks, POST);
  await phone.fling(40_000);
  return Math.round(await phone.run(() => window.blankTime));
}

declare global {
  interface Window {
    blankTime: number;
    requestsForPosts: number;
  }
}

/** Runs in the page. Pictures and clips are asked for one by one, and what was seen is reported. */
function countRequests(): void {
  window.requestsForPosts = 0;
  new PerformanceObserver((list) => {
    for (const { name } of list.getEntries()) {
      // Only the path is tested, so "media" in a host name or a query does not keep a request from
      // counting.
      const { pathname } = new URL(name);
      if (pathname.startsWith('/api/') && !/analytics|media/.test(pathname)) {
        window.requestsForPosts += 1;
      }
    }
  }).observe({ type: 'resource' });
}

/** Runs in the page. In the middle of the screen, what holds whole posts is a gap, or else what is empty. */
function watchForBlanks(post: string): void {
  window.blankTime = 0;
  // The loop has no end. Its promise is dropped, because a caller that waited for it would never
  // go on.
  void (async () => {
    for (let before = performance.now(); ;) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      const shown = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
      const isEmpty = !shown?.hasChildNodes() && !shown?.closest(post);
      // A childless picture inside a post is not blank, nor is a spinner with children outside any
      // post. The whole time since the last frame is added: a frame that took 200 ms and ends on a
      // gap adds 200.
      if (isEmpty || shown?.querySelector(post)) window.blankTime += now - before;
      before = now;
    }
  })();
}

/**
 * The site is part of each key, or the bare page's figures would overwrite the app's when both are
 * spread into one record.
 */
function describe({ frames, start, end, blankTime }: Figures, site: string) {
  return {
    ...describeFrames(frames, site),
    [`blank for a quick finger, ${site}`]: `${blankTime} ms`,
    [`page elements, ${site}`]: `${start.elements} at the start, ${end.elements} at the end`,
    [`memory, ${site}`]: `${start.megabytes} MB at the start, ${end.megabytes} MB at the end`,
  };
}
