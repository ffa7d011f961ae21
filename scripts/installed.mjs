/*
 * Brings node_modules in line with package-lock.json. ensureInstalled compares versions and, where
 * they differ, runs npm ci while holding a lock directory; a command that finds the lock taken
 * waits and compares again.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import path from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

export const root = path.resolve(import.meta.dirname, '..');

const lock = path.join(root, '.installing');
const REFRESH_MS = 2_000;
const STALE_MS = 10_000;

function readPackages(file) {
  try {
    return JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages;
  } catch {
    // Without an installed list no version matches, so a fresh checkout gets installed.
    return {};
  }
}

function isInstalled() {
  const installed = readPackages('node_modules/.package-lock.json');
  // The entry with an empty name is the project itself, and npm may leave out optional packages on
  // some platforms.
  return Object.entries(readPackages('package-lock.json')).every(
    ([name, wanted]) => !name || wanted.optional || installed[name]?.version === wanted.version,
  );
}

function takeLock() {
  try {
    // Creating a directory either succeeds or fails with EEXIST, so two commands cannot both get
    // the lock.
    mkdirSync(lock);
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
    return false;
  }
}

/** A command that was killed while it installed leaves its lock behind. */
function dropStaleLock() {
  // A lock that has just gone counts as age 0.
  const age = Date.now() - (statSync(lock, { throwIfNoEntry: false })?.mtimeMs ?? Date.now());
  if (age > STALE_MS) rmSync(lock, { recursive: true, force: true });
}

/** Installs what the lock file lists unless it is there. Of two commands at once, one installs. */
export async function ensureInstalled() {
  while (!isInstalled()) {
    if (!takeLock()) {
      dropStaleLock();
      await sleep(500);
      continue;
    }
    // Keeps the lock younger than STALE_MS however long npm takes.
    const refresh = setInterval(() => utimesSync(lock, new Date(), new Date()), REFRESH_MS);
    try {
      console.log('Installing packages ...');
      const npm = spawn('npm', ['ci', '--loglevel=error'], { cwd: root, stdio: 'inherit' });
      const [code] = await once(npm, 'exit');
      if (code !== 0) throw new Error('The packages could not be installed.');
    } finally {
      clearInterval(refresh);
      rmSync(lock, { recursive: true, force: true });
    }
  }
}
