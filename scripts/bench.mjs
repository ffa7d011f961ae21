/*
 * Exports the web app into a temporary folder and runs bench/main.ts against it, handing on the
 * command-line arguments and, through the environment, the folders. The exit code tells whether
 * that run succeeded.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { ensureInstalled } from './installed.mjs';
import { run } from './processes.mjs';
import { exportWeb } from './web.mjs';

await ensureInstalled();

const folder = mkdtempSync(path.join(tmpdir(), 'velms-bench-'));
// An exit handler also runs after the process.exit in build, so a failed export leaves no folder
// behind.
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));

async function build(name, variables) {
  const website = path.join(folder, name);
  const built = await exportWeb(website, variables);
  if (built.ok) return website;
  console.error(built.output);
  process.exit(1);
}

const chosen = process.argv.slice(2);
const needsShowcase = chosen.length === 0 || chosen.includes('lists');

console.log('Building the app ...');
const env = {
  WEBSITE: await build('app'),
  // The lists to scroll are in the showcase, which the app itself does not carry.
  SHOWCASE: needsShowcase ? await build('showcase', { EXPO_PUBLIC_SHOWCASE: '1' }) : '',
};
const { ok } = await run('npx', ['tsx', 'bench/main.ts', ...chosen], { stdio: 'inherit', env });
process.exitCode = ok ? 0 : 1;
