/*
 * Checks which entries a group's member menus offer, depending on who looks. Each row of the table
 * signs in one viewer, who then opens the menus of an owner, a moderator and a plain member in
 * turn. The roles are set in the sandbox before the login, so the app reads them as given from the
 * start.
 */
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/**
 * Takes the last visible match, as the same text may also stand on a screen that is kept below.
 */
const see = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).last();

/** What the group's owners, moderators and others can do about one of each; nothing without a menu. */
it.each([
  [
    'owner',
    'mateo',
    ['Remove as Admin'],
    ['Remove as Moderator'],
    ['Make Admin', 'Make Moderator', 'Kick', 'Ban'],
  ],
  ['moderator', 'noor', undefined, [], ['Kick', 'Ban']],
  ['member', 'ada', undefined, undefined, undefined],
  ['stranger', 'linus', undefined, undefined, undefined],
])('gives the %s of a group the menus that they may use', async (_, viewer, ...menus) => {
  const { sandbox, page } = await openApp();
  const { groups, members } = sandbox.state;
  // The name has to exist in the sandbox; an unknown one fails here.
  const guidOf = (username: string) => members.lookUp(username)!.guid;
  const group = groups.search('Sourdough')[0]!;
  group.members
    .set(guidOf('hana'), 'owner')
    .set(guidOf('noor'), 'moderator')
    .set(guidOf('elif'), 'moderator');

  await submitLogin(page, viewer);
  await page.getByTestId('post').first().waitFor();
  await page.getByTestId('Tabs:Groups').click();
  await page.getByText('Got it').click();
  // A viewer outside the group does not find it among their own, and goes by way of Discover.
  if (!group.members.has(guidOf(viewer))) {
    await page.getByRole('button', { name: 'Discover' }).click();
  }
  await see(page, group.name).click();
  await page.getByRole('tab', { name: 'Members' }).click();
  await see(page, '@sam').waitFor();
  // Nobody gets a menu for themselves, whatever their role.
  expect(await page.getByLabel(`@${viewer}`, { exact: true }).count()).toBe(0);

  for (const [index, username] of ['hana', 'elif', 'sam'].entries()) {
    const menu = page.getByLabel(`@${username}`, { exact: true });
    // Undefined means that there is no menu at all, while an empty list means a menu that holds
    // nothing but Cancel, as for a moderator who looks at an owner.
    const expected = menus[index];
    expect(await menu.count()).toBe(expected ? 1 : 0);
    if (!expected) continue;
    // Two taps open one menu.
    await menu.dblclick();
    const sheet = page.getByRole('dialog', { name: members.lookUp(username)!.name });
    await sheet.getByText('Cancel').waitFor();
    const entries = await sheet.getByRole('button').allInnerTexts();
    // The last line of a button's text is its label. The order counts too, with Cancel at the end.
    expect(entries.map((text) => text.split('\n').at(-1))).toEqual([...expected, 'Cancel']);
    await sheet.getByText('Cancel').click();
    await sheet.waitFor({ state: 'detached' });
  }
});
