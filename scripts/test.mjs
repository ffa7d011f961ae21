/*
 * Runs the project's checks and reports the result in the exit code. With arguments it runs Jest
 * on just those files and ends. Without them two lanes run side by side, and each step goes
 * through check, which prints the outcome and adds to the shared total. Exports go to a temporary
 * folder that is removed on exit.
 */
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { ensureInstalled, root } from './installed.mjs';
import { exportApp, signIn } from './phone.mjs';
import { run } from './processes.mjs';
import { exportWeb } from './web.mjs';

await ensureInstalled();

const WALKS = ['--config', 'e2e/jest.config.js'];
const work = mkdtempSync(path.join(tmpdir(), 'velms-test-'));
process.on('exit', () => rmSync(work, { recursive: true, force: true }));

const website = path.join(work, 'web');
const chosen = process.argv.slice(2);
if (chosen.length > 0) {
  // One file from e2e/ is enough to need the web export and to put the whole run under the walks'
  // configuration.
  const walks = chosen.some((file) => file.includes('e2e/'));
  if (walks) await mustSucceed(exportWeb(website));
  const { ok } = await run('npx', ['jest', ...(walks ? WALKS : []), ...chosen], {
    stdio: 'inherit',
    env: { WEBSITE: website },
  });
  process.exit(ok ? 0 : 1);
}

/**
 * Has to stay a function declaration: it is called further up, before this line is reached.
 */
async function mustSucceed(step) {
  const { ok, output } = await step;
  if (ok) return;
  console.error(output);
  process.exit(1);
}

const total = { passed: 0, failed: 0 };

/** Runs one step and says how it went; a step without a count of its own counts as one test. */
async function check(name, step) {
  const started = Date.now();
  // A plain command returns no counts, so success adds 1 passed and 0 failed, and failure the
  // reverse.
  const { ok, output, passed = Number(ok), failed = Number(!ok) } = await step();
  total.passed += passed;
  // A runner that breaks down before it counts has failed all the same.
  total.failed += ok ? failed : Math.max(failed, 1);
  const seconds = Math.round((Date.now() - started) / 1000);
  console.log(`${ok ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
  if (!ok) console.log(output);
  return ok;
}

/**
 * Returns a function, so the command starts, and its time counts, only when check calls it. The
 * line is split at spaces, so no argument can contain one.
 */
const command = (line) => () => run('npx', line.split(' '));

async function jest(...options) {
  // The lanes overlap, so their reports need different names: the walks pass two options and write
  // jest-2.json, the plain tests jest-0.json. Another call with as many options would share a
  // file.
  const report = path.join(work, `jest-${options.length}.json`);
  const result = await run('npx', ['jest', ...options, '--json', `--outputFile=${report}`], {
    env: { WEBSITE: website },
  });
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    return { ...result, passed: numPassedTests, failed: numFailedTests };
  } catch {
    // Without a readable report there are no counts, and check falls back to one failure.
    return { ...result, ok: false };
  }
}

/** The projects are generated beside the repository, which stays as it is. */
async function generateNativeProjects() {
  const copy = path.join(work, 'native');
  for (const name of [
    'android.config.ts',
    'app.config.ts',
    'build.config.ts',
    'package.json',
    'tsconfig.json',
    'assets',
  ]) {
    cpSync(path.join(root, name), path.join(copy, name), { recursive: true });
  }
  symlinkSync(path.join(root, 'node_modules'), path.join(copy, 'node_modules'));
  return run('npx', ['expo', 'prebuild', '-p', 'all', '--no-install'], {
    cwd: copy,
    env: { CI: '1', EXPO_OFFLINE: '1' },
  });
}

// Two lanes at a time keep eight cores busy and leave each tool the memory it wants.
const lanes = [
  async () => {
    const built = await check('browser bundle', () => exportWeb(website));
    // Walks need the exported site, so a failed bundle skips them and counts once.
    if (built) await check('walks in the browser', () => jest(...WALKS));
    for (const system of ['android', 'ios']) {
      const app = path.join(work, system);
      const bundled = await check(`${system} bundle`, () => exportApp(system, app));
      if (bundled) await check(`sign-in on ${system}`, () => signIn(system, app));
    }
    await check('native projects', generateNativeProjects);
  },
  async () => {
    await check('formatting', command('prettier --check --log-level warn .'));
    await check('types', command('tsc'));
    await check('lint', command('eslint . --max-warnings 0'));
    await check('generated code', command('graphql-codegen --check'));
    await check('tests', () => jest());
  },
];
await Promise.all(lanes.map((lane) => lane()));

console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed > 0 ? 1 : 0;
