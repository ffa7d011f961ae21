import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { ensureInstalled } from './installed.mjs';
import { run } from './processes.mjs';
import { exportWeb } from './web.mjs';

await ensureInstalled();

const website = mkdtempSync(path.join(tmpdir(), 'velms-bench-'));
process.on('exit', () => rmSync(website, { recursive: true, force: true }));

console.log('Building the app ...');
const built = await exportWeb(website);
if (!built.ok) {
  console.error(built.output);
  process.exit(1);
}
const { ok } = await run('npx', ['tsx', 'bench/main.ts', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { WEBSITE: website },
});
process.exitCode = ok ? 0 : 1;
