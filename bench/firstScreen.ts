import { createSandbox } from '../sandbox/server';
import { SlowPhone } from './SlowPhone';

const RUNS = 3;

/** What a visitor waits for. The figures are those of the middle run. */
export async function measureFirstScreen(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website });
  const runs = [];
  for (let run = 0; run < RUNS; run++) {
    const phone = await SlowPhone.start();
    const opened = await phone.open(sandbox.url, '[aria-label="Velms"]');
    runs.push({ ...opened, megabytes: await phone.measureMemory() });
    await phone.stop();
  }
  await sandbox.close();
  const [middle] = runs.sort((a, b) => a.milliseconds - b.milliseconds).slice(RUNS >> 1);
  if (!middle) throw new Error('Nothing was measured');
  return {
    'first screen can be used after': `${middle.milliseconds} ms`,
    'script loaded until then': `${middle.scriptKilobytes} KB compressed`,
    'memory held after it': `${middle.megabytes} MB`,
  };
}
