/*
 * Votes, pins and subscribes over a line that loses every third answer, then compares the screen
 * with what the sandbox holds. The posts are prepared and loaded first; the line is bad just while
 * the member acts, apart from a pause to open the list of members. Once it is sound again,
 * waitForQuiet comes before the checks, so that outstanding requests can settle.
 */
import type { Locator } from 'playwright-core';

import { addMember, addPosts } from '../testing/addPosts';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';
import { waitForQuiet } from './waitForQuiet';

/**
 * With every third answer lost, each of the three kinds of action runs into several losses.
 */
const VOTES = 24;
const PINS = 4;
const SUBSCRIPTIONS = 12;

/** Scrolls until it is there, clear of the bars. */
async function scrollTo(target: Locator, step = 300): Promise<Locator> {
  const page = target.page();
  await page.mouse.move(200, 400);
  // Rows that are far away are not in the page, so it scrolls until the target is. After 200 steps
  // it gives up, and the next line fails if there is still nothing.
  for (let steps = 0; steps < 200 && !(await target.count()); steps++) {
    await page.mouse.wheel(0, step);
    await page.waitForTimeout(50);
  }
  await target.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // What goes down while the page still moves is no tap.
  await page.evaluate(
    () => new Promise((moved) => requestAnimationFrame(() => requestAnimationFrame(moved))),
  );
  return target;
}

it('shows what the server holds, soon after a line that lost every third answer is sound again', async () => {
  const { page, sandbox } = await openApp();
  const { state, faults } = sandbox;
  const findPost = (text: string, step?: number) =>
    scrollTo(page.getByTestId('post').filter({ hasText: text }), step);
  const [ada = '', mateo = ''] = ['ada', 'mateo'].map((name) => state.members.lookUp(name)?.guid);
  // These are the sandbox's own objects, not copies: the messages set below reach the app, and the
  // votes can be read from them at the end.
  const voted = addPosts(state, VOTES, mateo).map((guid) => state.posts.get(guid));
  // As many against as for: whoever likes so much is asked to rate the app.
  const labelOf = (index: number) => (index % 2 ? 'Downvote' : 'Upvote');
  voted.forEach((post, index) => (post.message = `Voted ${index}.`));
  const fields = { name: 'Bread', briefdescription: '', tags: [] };
  const container_guid = state.groups.create(ada, { ...fields, membership: 2 }).guid;
  const own = Array.from({ length: PINS }, (_, index) =>
    state.posts.create(ada, { message: `Own ${index}.`, container_guid }),
  );
  for (let count = 0; count < SUBSCRIPTIONS; count++) addMember(state);
  // Ada may follow others already, so the end is compared with this number plus 12.
  const before = state.members.subscriptions.from(ada).length;

  await submitLogin(page);
  // Everything is there before the line gets bad.
  await findPost(voted.at(-1)!.message);
  // Back up to the pins, in larger steps, as they stand above the posts to be voted on.
  await findPost('Own 0.', -1500);

  const spoilLine = () => faults.add({ path: 'api/*', loseAnswer: true, every: 3 });
  // The answer of add ends the fault again, and spoilLine can be called once more later.
  const mendLine = spoilLine();
  for (const { message } of own) {
    await (await findPost(message, -300)).getByLabel('Post Options').click();
    await page.getByText('Pin', { exact: true }).click();
    await page.getByText('Pin', { exact: true }).waitFor({ state: 'detached' });
  }
  for (const [index, { message }] of voted.entries()) {
    const vote = (await findPost(message)).getByLabel(labelOf(index));
    await vote.click();
    // A row that moves under the finger, as when the next page arrives, takes no tap.
    const cast = vote.and(page.locator('[aria-pressed=true]'));
    await cast.waitFor({ timeout: 2000 }).catch(() => vote.click());
  }

  // The list of members is opened over a sound line, as its loading is not what is tested.
  mendLine();
  await (await scrollTo(page.getByText('See more', { exact: true }), -300)).click();
  await page.getByText('@linus').waitFor();
  spoilLine();
  // The last ones are those of the list that has opened above the newsfeed.
  const subscribe = page.getByLabel('Subscribe', { exact: true }).last();
  // The locator is looked up anew for each click. Whoever is subscribed to is labelled
  // "Subscribed" and no longer matches, so the last one is another member each time.
  for (let count = 0; count < SUBSCRIPTIONS; count++) await subscribe.click();
  faults.clear();
  await waitForQuiet(page, sandbox);

  expect(await page.getByLabel('Subscribed').count()).toBe(SUBSCRIPTIONS);
  // Counts on the server as well: a subscription that is sent again must not count twice, nor be
  // taken back.
  expect(state.members.subscriptions.from(ada)).toHaveLength(before + SUBSCRIPTIONS);
  await page.getByRole('button', { name: 'Close' }).click();

  await findPost(voted.at(-1)!.message);
  // From the last to the first, as the page now stands at the last and needs to scroll just one
  // way.
  for (const [index, { message, votes }] of [...voted.entries()].reverse()) {
    const vote = (await findPost(message, -300)).getByLabel(labelOf(index));
    // The message stands on both sides to tell which post has failed.
    expect([message, await vote.getAttribute('aria-pressed')]).toEqual([message, 'true']);
    // Odd posts were voted down and even ones up. Ada must be there exactly once: a repeated vote
    // may neither double nor undo the first.
    expect([message, votes[index % 2 ? 'down' : 'up']]).toEqual([message, [ada]]);
  }
  for (const { message, pinned } of own) {
    expect([message, pinned]).toEqual([message, true]);
    await (await findPost(message, -300)).getByText('Pinned post').waitFor();
  }
});
