/*
 * Follows a notification from its arrival to the thing it tells of. The page acts as the member,
 * while the comment of another member is put straight into the sandbox's state, so the app has to
 * notice it by itself.
 */
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('tells a member what happens now, and leads there', async () => {
  const { sandbox, page } = await openApp();
  const { comments, members, notifications, posts } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const mateo = members.lookUp('mateo')!.guid;
  // With nothing left unread, the alert awaited on the tab further down can only come from the new
  // comment.
  notifications.markAllRead(ada);
  await submitLogin(page);
  const tab = page.getByTestId('Notifications tab button');
  await tab.click();
  await page.getByText('sent you a gift for Boost').waitFor();
  await page.getByTestId('Tabs:Newsfeed').click();

  const [post] = posts.ofOwner(ada, ada);
  comments.post(mateo, post!.guid, '0:0:0', { description: 'I know a shorter way' });
  await tab.getByTestId('alert').waitFor();
  await tab.click();
  await page.getByText('“I know a shorter way”').waitFor();
  await tab.getByTestId('alert').waitFor({ state: 'detached' });
  await page.getByTestId('unread').waitFor({ state: 'detached' });
  expect(notifications.unreadCount(ada)).toBe(0);

  await page.getByText('commented on').first().click();
  await page.getByRole('dialog').getByText('I know a shorter way').waitFor();
});
