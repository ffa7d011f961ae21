import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

/** What it takes to read on in a feed. The app's own modules run in Jest, which also has the sandbox. */
export async function measureFeedStore(): Promise<Record<string, string>> {
  const { stdout } = await promisify(execFile)('npx', [
    'jest',
    '--runInBand',
    '--testMatch=**/bench/readFeed.ts',
  ]);
  return JSON.parse(stdout) as Record<string, string>;
}
