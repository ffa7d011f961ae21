/*
 * Follows names from one channel to the next, through a member who does not exist, a lost
 * connection and a block. The posts with the mentions are put into the sandbox before the login,
 * and grace's channel is the place to which the walk returns. At the end the server's
 * subscriptions and the visible buttons are both checked.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('leads from a name to the channel, and from there to the next, whatever becomes of them', async () => {
  const { sandbox, page } = await openApp();
  const { members, posts } = sandbox.state;
  const write = (username: string, message: string) =>
    posts.create(members.lookUp(username)!.guid, { message });
  write('linus', 'Soup for everyone');
  write('grace', 'Ask @linus, @nobody or @mateo');
  await submitLogin(page);

  // A browser keeps the screens below.
  const see = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last();
  const goBack = () => page.getByLabel('Go back').filter({ visible: true }).last().click();
  await page.getByLabel('grace', { exact: true }).first().click();
  await see('Astronomer at a very small observatory').waitFor();

  await see('@linus').click();
  await see('Potter').waitFor();
  await see('Soup for everyone').waitFor();
  // This post only mentions linus. It is grace's, so it may not stay in view on his channel.
  await see('Ask @linus').waitFor({ state: 'detached' });
  await goBack();

  await see('@nobody').click();
  await see("doesn't appear to exist").waitFor();
  await goBack();

  // Cut before the tap, so that opening the channel fails and offers another try.
  await page.context().setOffline(true);
  await see('@mateo').click();
  await see('No Internet Connection').waitFor();
  await page.context().setOffline(false);
  await see('Try again').click();
  await see('Up at three, asleep by nine').waitFor();

  // Counted before the block. Subscribing again has to bring the same number back, neither one
  // short nor one twice.
  const subscribers = members.subscriptions.to(members.lookUp('mateo')!.guid).length;
  await page.getByTestId('ChannelMore').last().click();
  await page.getByText('Block', { exact: true }).click();
  await page.getByText('Unblock channel').click();
  await see('First loaf out of the new oven').waitFor();
  // Listened for before the tap, so that a quick answer is not missed. The server's list is read
  // only after it.
  const taken = page.waitForResponse(/api\/v1\/subscribe\//);
  // Further down are other channels to subscribe to.
  const subscribe = page.getByRole('button', { name: 'Subscribe', exact: true });
  await subscribe.filter({ visible: true }).first().click();
  await taken;
  await page.getByRole('button', { name: 'Subscribed' }).last().waitFor();
  expect(members.subscriptions.to(members.lookUp('mateo')!.guid)).toHaveLength(subscribers);

  // Nothing of it stays over the channel below, which has such a button too.
  await goBack();
  await see('Astronomer at a very small observatory').waitFor();
  const shown = page.getByText('Subscribed', { exact: true }).filter({ visible: true });
  // count does not wait, so the channel below has to be in view before this.
  expect(await shown.count()).toBe(1);
});
