import { readdirSync } from 'node:fs';
import path from 'node:path';

import { root } from './installed.mjs';
import { run } from './processes.mjs';

const COMPILERS = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/**
 * Exports the app for "android" or "ios" as a script that Node can run, too. Whether the phone's engine takes
 * it is tried apart, and without the optimisations that would take most of the time.
 */
export async function exportApp(system, folder) {
  const options = ['--no-bytecode', '--no-minify', '--output-dir', folder];
  const result = await run('npx', ['expo', 'export', '-p', system, ...options]);
  if (!result.ok) return result;
  const compiler = path.join(
    root,
    'node_modules/hermes-compiler/hermesc',
    COMPILERS[process.platform],
  );
  const bytecode = path.join(folder, 'app.hbc');
  return run(compiler, ['-emit-binary', '-O0', '-w', '-out', bytecode, findScript(system, folder)]);
}

/** Signs a member in to the exported app and waits for the newsfeed. */
export function signIn(system, folder) {
  return run('npx', ['tsx', 'phone/main.ts', system, findScript(system, folder)]);
}

function findScript(system, folder) {
  const scripts = path.join(folder, '_expo/static/js', system);
  return path.join(scripts, readdirSync(scripts)[0]);
}
