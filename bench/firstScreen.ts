import { SAMPLE_PASSWORD } from '../sandbox/data/members';
import { createSandbox } from '../sandbox/server';
import { SlowPhone } from './SlowPhone';

const RUNS = 3;

export const LOGIN = '[data-testid=loginButton]';
const TABS = '[data-testid="Tabs:Newsfeed"]';

/** What a visitor waits for, and a member who comes back. The figures are those of the middle run. */
export async function measureFirstScreen(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website });
  const visits = [];
  const returns = [];
  for (let run = 0; run < RUNS; run++) {
    const phone = await SlowPhone.start();
    visits.push(await phone.open(sandbox.url, LOGIN));
    await signIn(phone);
    const opened = await phone.open(sandbox.url, TABS);
    returns.push({ ...opened, megabytes: await phone.measureMemory() });
    await phone.stop();
  }
  await sandbox.close();
  const visit = middle(visits);
  const comeBack = middle(returns);
  return {
    'welcome screen after': `${visit.milliseconds} ms`,
    'script loaded until then': `${visit.scriptKilobytes} KB compressed`,
    'tabs of a returning member after': `${comeBack.milliseconds} ms`,
    'memory held after it': `${comeBack.megabytes} MB`,
  };
}

export async function signIn({ page }: SlowPhone, username = 'ada'): Promise<void> {
  await page.locator(LOGIN).click();
  await page.getByLabel('Username').fill(username);
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.fill(SAMPLE_PASSWORD);
  await password.press('Enter');
  await page.locator(TABS).waitFor();
}

export function middle<Run extends { milliseconds: number }>(runs: Run[]): Run {
  const sorted = runs.toSorted((a, b) => a.milliseconds - b.milliseconds);
  return sorted[runs.length >> 1]!;
}
