/*
 * Reports another member's post through two levels of reasons, and checks that the app returns to
 * the post and that the report has reached the sandbox. On the way it opens a reason that shows a
 * notice instead, and closes it again.
 */
import { addPosts } from '../testing/addPosts';
import { findBarriers } from './findBarriers';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

it('reports a post from its menu, and leads back to it', async () => {
  const { page, sandbox } = await openApp();
  // Without a listener Playwright dismisses a dialog, which answers a confirmation with no. It has
  // to be in place before one opens.
  page.on('dialog', (dialog) => void dialog.accept());
  addPosts(sandbox.state, 1, sandbox.state.members.lookUp('mateo')!.guid);
  await submitLogin(page);
  await page.getByText('Post 0').click();
  const press = (name: string) =>
    page.getByText(name, { exact: true }).locator('visible=true').last().click();
  await page.getByLabel('Post Options').filter({ visible: true }).click();
  await press('Report');
  await page.getByText('Illegal', { exact: true }).waitFor();
  expect(await findBarriers(page)).toEqual([]);

  await press('Intellectual Property Violation');
  await page.getByText('Write to us when somebody shows your work as theirs.').waitFor();
  await page.getByLabel('Close').locator('visible=true').last().click();

  await press('Illegal');
  await press('Fraud');
  await page.getByText(/^We've got your report/).waitFor();
  await page.getByText('Fraud', { exact: true }).waitFor({ state: 'detached' });
  await page.getByTestId('floatingBackButton').waitFor();
  // The length of the list counts too, so a report sent twice would fail here.
  expect(sandbox.state.reports).toMatchObject([{ reason: '1', sub_reason: '4' }]);
});
