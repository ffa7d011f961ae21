/*
 * Runs three rounds against one sandbox, each with a visitor who has no session and waits for the
 * login button, and a member who opens the app, restarts and waits for the tabs again. Each figure
 * is gathered in its own list and finds its middle by itself, so the four may come from different
 * rounds.
 */
import { createSandbox } from '../sandbox/server';
import { middle } from './middle';
import { createSession, startMembersPhone, TABS } from './session';
import { SlowPhone } from './SlowPhone';

const RUNS = 3;
const LOGIN = '[data-testid=loginButton]';

/** What a visitor waits for, and a member who comes back. The figures are those of the middle run. */
export async function measureFirstScreen(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website });
  const session = await createSession(sandbox.url, 'ada');
  const visits: number[] = [];
  const returns: number[] = [];
  const kilobytes: number[] = [];
  const megabytes: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const visitor = await SlowPhone.start();
    visits.push(await visitor.open(sandbox.url, LOGIN));
    // Counted as soon as the login button shows; scripts that load later are left out.
    kilobytes.push(await visitor.run(countScriptKilobytes));
    await visitor.stop();

    const member = await startMembersPhone(session);
    // This opening is not timed. The one after the restart is.
    await member.open(sandbox.url, TABS);
    const returning = await member.restart();
    returns.push(await returning.open(sandbox.url, TABS));
    megabytes.push(await returning.measureMemory());
    await returning.stop();
  }
  await sandbox.close();
  return {
    'welcome screen after': `${middle(visits)} ms`,
    'script loaded by then': `${middle(kilobytes)} KB compressed`,
    'tabs of a returning member after': `${middle(returns)} ms`,
    'memory held after it': `${middle(megabytes)} MB`,
  };
}

/** Runs in the page. */
function countScriptKilobytes(): number {
  let bytes = 0;
  for (const { name, encodedBodySize } of performance.getEntriesByType(
    'resource',
  ) as PerformanceResourceTiming[]) {
    // The encoded size is that of the body before it is unpacked.
    if (name.endsWith('.js')) bytes += encodedBodySize;
  }
  return Math.round(bytes / 1000);
}
