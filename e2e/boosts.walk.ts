/*
 * Buys boosts for posts, from a channel and right after writing, and manages them in the console.
 * Each test logs in, goes through the screens, and compares the result with the boosts that the
 * sandbox holds for ada. Where something is bought, a card is added beforehand, because the
 * payment step has to offer one. Double clicks stand where a second tap must not count.
 */
import { openApp } from './openApp';
import { openChannel } from './openChannel';
import { submitLogin } from './submitLogin';

it('boosts a post of one’s own in steps, and pays once', async () => {
  const { page, sandbox } = await openApp();
  const { guid } = sandbox.state.members.lookUp('ada')!;
  sandbox.state.cards.add(guid, 'visa');
  // Only the number is kept, so boosts that ada has from the start do not matter.
  const before = sandbox.state.boosts.of(guid).length;
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await openChannel(page, 'ada');
  await page.getByRole('button', { name: 'Boost' }).first().click();

  const next = page.getByRole('button', { name: 'Next' });
  await page.getByRole('radio', { name: /Get more clicks/ }).click();
  await next.click();
  await page.getByPlaceholder('Add website link').fill('https://example.com/bread');
  // From the second step on there can be several buttons of this name. The last one belongs to the
  // screen on top.
  await next.last().click();
  await page.getByRole('radio', { name: /Controversial/ }).click();
  await next.last().click();
  await page.getByText('$10 over 1 days').waitFor();
  await next.last().click();
  await page.getByText(/VISA ending in 4242/).waitFor();
  // Both clicks may land before the screen changes, and still the list below may grow by one only.
  await page.getByRole('button', { name: 'Boost Post' }).dblclick();
  await page.getByText('Boost created successfully').waitFor();

  const boosts = sandbox.state.boosts.of(guid);
  expect(boosts).toHaveLength(before + 1);
  // The new boost is expected in front. Its link and its amount are the ones entered and shown
  // above, 10 for the $10 over one day.
  expect(boosts[0]).toMatchObject({
    goal: 4,
    goal_button_url: 'https://example.com/bread',
    target_suitability: 2,
    payment_amount: 10,
  });
});

it('boosts a post as soon as it is written, and ends where the writing began', async () => {
  const { page, sandbox } = await openApp();
  const { guid } = sandbox.state.members.lookUp('ada')!;
  sandbox.state.cards.add(guid, 'visa');
  await submitLogin(page);
  const write = async (text: string) => {
    await page.getByTestId('ComposeButton').click();
    await page.getByText('Boosted Post').click();
    await page.getByTestId('PostInput').fill(text);
    // With disabled set to false the button is found only once it can be used, so the click waits
    // for that.
    await page.getByRole('button', { name: 'Send', disabled: false }).click();
    await page.getByText('Choose a goal').waitFor();
  };
  const isInFeed = async (text: string) => {
    // The boost screens have to be gone first, or the post might be looked for while they still
    // lie over the feed.
    await page.getByText('Boost Post').first().waitFor({ state: 'detached' });
    await page.getByTestId('post').filter({ hasText: text }).first().waitFor();
  };

  await write('Rye, first try');
  // Leaves at the first step without paying. The post was sent before the boost began, so it has
  // to be in the feed all the same.
  await page.goBack();
  await isInFeed('Rye, first try');

  await write('Rye, second try');
  const next = page.getByRole('button', { name: 'Next' }).last();
  // Two quick clicks must move on by one step, or the audience screen awaited below would be
  // skipped. The locator is looked up anew at each use, so it serves the later screens too.
  await next.dblclick();
  await page.getByText('Customize your audience').waitFor();
  await next.click();
  await page.getByText('Total Spend').waitFor();
  await next.click();
  await page.getByText(/VISA ending in 4242/).waitFor();
  await page.getByRole('button', { name: 'Boost Post' }).click();
  await isInFeed('Rye, second try');
  const [boost] = sandbox.state.boosts.of(guid);
  // Two posts were written, so this makes sure that the boost belongs to the second.
  expect(sandbox.state.posts.find(boost!.entity_guid)?.message).toBe('Rye, second try');

  await page.getByText('Upgrade to Velms+').waitFor();
  await page.goBack();
  await isInFeed('Rye, second try');
});

it('shows a member their boosts: one is taken back, a rejected one is made again', async () => {
  const { page, sandbox } = await openApp();
  const { guid } = sandbox.state.members.lookUp('ada')!;
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  await page.goto('/boost/boost-console');
  await page.getByRole('button', { name: 'Got it' }).click();

  await page.getByRole('button', { name: 'Revoke' }).dblclick();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByText('Refund in Progress').waitFor();
  // Read after the screen has changed, when the server must have taken the boost back.
  expect(sandbox.state.boosts.of(guid)[0]).toMatchObject({ boost_status: 10 });

  await page.getByTestId('FilterToggle').click();
  await page.getByRole('radio', { name: 'Rejected' }).click();
  await page.getByRole('link', { name: 'Boost again.' }).click();
  await page.getByRole('radio', { name: /Expand reach/ }).waitFor();
});
