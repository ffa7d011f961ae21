/*
 * Follows a paid request for a reply through both sides of the app. The first walk sends an offer
 * from the composer, checks the request that leaves the page, and then lets the receiver accept
 * and reply on a second page against the same sandbox. The other two run on a tablet's screen: one
 * puts an offer straight into the state and rejects it by its link, the other saves an amount in
 * the settings.
 */
import { devices } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('offers a channel tokens for its reply, which it gets', async () => {
  const { page, sandbox, openPhone } = await openApp();
  const receiver = sandbox.state.members.lookUp('linus')!;
  // While unconfirmed, linus is met by a toast about the email address when he votes, as
  // presses.walk.ts shows. Here he has to accept and post.
  receiver.email_confirmed = true;
  const before = sandbox.state.tokenLedger.balance(receiver.guid);
  await submitLogin(page);
  await page.getByTestId('ComposeButton').click();
  await page.getByText('Create a post', { exact: true }).click();
  const text = page.getByTestId('PostInput');
  await text.pressSequentially('Hello @lin', { delay: 50 });
  await page.getByText('@linus', { exact: true }).click();
  await text.pressSequentially('how are you?');

  await page.getByRole('button', { name: 'Supervelm' }).last().click();
  await page.getByTestId('dismissButton').click();
  await page.getByRole('tab', { name: 'Tokens' }).click();
  await page.getByText('Target Channel', { exact: true }).click();
  await page.getByLabel('Username').pressSequentially('linus', { delay: 50 });
  await page.getByRole('button', { name: /@linus/ }).click();
  // Typing key by key adds to what a field holds, so it is emptied first. An amount already there
  // would otherwise run together with 12.5.
  await page.getByLabel('Offer (Token)').fill('');
  await page.getByLabel('Offer (Token)').pressSequentially('12.5');
  await page.getByRole('checkbox').click();
  await page.getByText('Done', { exact: true }).click();

  // The wait has to begin before the buttons are pressed, since a request sent earlier is not
  // seen. It is awaited only after them, as nothing is sent until then.
  const request = page.waitForRequest(
    (each) => each.method() === 'PUT' && each.url().includes('newsfeed/activity'),
  );
  await page.getByTestId('PostButton').click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  expect((await request).postDataJSON()).toMatchObject({
    message: 'Hello @linus how are you?',
    supervelm_request: {
      receiver_guid: receiver.guid,
      payment_options: { amount: 12.5, payment_type: 1 },
      reply_type: 0,
      terms_agreed: true,
    },
  });
  await page.getByText('Supervelm request has been sent.').waitFor();

  const linus = await openPhone();
  await submitLogin(linus, 'linus');
  await linus.getByTestId('Notifications tab button').click();
  await linus.getByText('tagged you in').waitFor();
  await linus.getByText('sent you a Supervelm offer').click();
  await linus.getByText('12.5 token offer').waitFor();
  await linus.getByTestId('acceptButton').click();
  await linus.locator('textarea:focus').waitFor();
  await linus.getByTestId('PostInput').fill('Much better now');
  await linus.getByTestId('PostButton').click();
  await linus.getByRole('button', { name: 'Confirm' }).click();
  await linus.getByText('Accepted', { exact: true }).waitFor();
  // The difference is compared, not the balance, so the walk does not depend on how many tokens
  // the receiver starts with.
  expect(sandbox.state.tokenLedger.balance(receiver.guid) - before).toBe(12.5);
  await linus.getByTestId('viewButton').click();
  await linus.getByText('Much better now').last().waitFor();

  await page.getByTestId('Notifications tab button').click();
  await page.getByText('replied to your Supervelm offer').first().click();
  await page.getByText('Much better now').last().waitFor();
});

it('leads from a link to the offer, also on a tablet', async () => {
  const { page, sandbox } = await openApp({}, devices['iPad Mini landscape']);
  const { members, posts, supervelms } = sandbox.state;
  const [ada = '', linus = ''] = ['ada', 'linus'].map((name) => members.lookUp(name)?.guid);
  const { guid } = supervelms.offer(linus, posts.create(linus, { message: 'How are you?' }).guid, {
    receiver_guid: ada,
    payment_amount: 12.5,
    payment_method: 1,
    reply_type: 0,
    twitter_required: false,
  });
  await submitLogin(page);
  // The next step loads the page anew. A post in the feed shows that the login is through, so that
  // the link is opened as a member.
  await page.getByTestId('post').first().waitFor();
  await page.goto(`/supervelm/${guid}`);
  await page.getByText('12.5 token offer').waitFor();
  await page.getByTestId('rejectButton').click();
  await page.getByTestId('rejectButton').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Go back' }).last().click();
  await page.getByTestId('post').first().waitFor();
});

it('lets a creator say on a tablet for how little they reply', async () => {
  const { page } = await openApp({}, devices['iPad Mini landscape']);
  await submitLogin(page);
  await page.getByText('Supervelm', { exact: true }).first().click();
  await page.getByTestId('dismissButton').click();
  await page.getByRole('button', { name: 'Settings' }).last().click();
  await page.getByTestId('cashInput').fill('25');
  await page.getByTestId('save').click();
  await page.getByText('Setting saved').waitFor();
  await page.getByRole('tab', { name: 'Inbound' }).waitFor();
});
