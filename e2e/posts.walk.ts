/*
 * Votes, reposts and takes the repost back, and has the server refuse each of these once before it
 * succeeds. Every fault is used up by one request, so the same action is simply done again and
 * must then work.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('votes, reposts and undoes that, each time after the server has refused it once', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page);
  const refuse = (path: string, message: string) =>
    sandbox.faults.add({
      path,
      status: 400,
      body: { status: 'error', message },
      delay: 500,
      times: 1,
    });
  const choose = (title: string) => page.getByText(title, { exact: true }).click();

  const post = page.getByTestId('post').filter({ hasText: 'First loaf' });
  const upvote = post.getByLabel('Upvote');
  const votes = Number(await upvote.getByText(/^\d+$/).textContent());
  const seeVotes = (count: number) => upvote.getByText(String(count), { exact: true }).waitFor();
  refuse('api/v1/votes/*', 'No votes today');
  await upvote.click();
  // The new count is shown before the server has answered, and the delay of 500 ms leaves time to
  // see it. From 3 votes it goes to 4, back to 3 with the refusal, and to 4 again at the second
  // click.
  await seeVotes(votes + 1);
  await page.getByText('No votes today').waitFor();
  await seeVotes(votes);
  await upvote.click();
  await seeVotes(votes + 1);

  refuse('api/v3/newsfeed/activity', 'No reposts today');
  for (const answer of ['No reposts today', 'Post has been revelmed']) {
    await post.getByLabel('Revelm').click();
    await choose('Revelm');
    await page.getByText(answer).waitFor();
  }

  const repost = post.filter({ hasText: /Revelmed by\s*ada/ });
  refuse('api/v3/newsfeed/activity/revelm/*', 'It stays');
  for (const answer of ['It stays', 'Revelm has been removed']) {
    await repost.getByLabel('Post Options').click();
    await choose('Undo revelm');
    await page.getByText(answer).waitFor();
  }
  // The repost matches `post` as well, and Playwright does not wait for a locator that fits two
  // elements. So it has to be gone first.
  await repost.waitFor({ state: 'detached' });
  await post.waitFor();
});
