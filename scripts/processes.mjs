import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';

import { root } from './installed.mjs';

const running = new Set();

/** Starts a program with all that it starts in turn as one group, which ends with this process. */
export function start(command, args, options = {}) {
  const child = spawn(command, args, {
    cwd: root,
    detached: true,
    stdio: ['ignore', 'pipe', 'pipe'],
    ...options,
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...options.env },
  });
  running.add(child);
  child.once('exit', () => running.delete(child));
  return child;
}

export function stop(child, signal = 'SIGTERM') {
  try {
    process.kill(-child.pid, signal);
  } catch {
    // It has ended by itself.
  }
}

process.on('exit', () => running.forEach((child) => stop(child, 'SIGKILL')));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, () => process.exit(signal === 'SIGTERM' ? 143 : 130));
}

/** Runs a program to its end. */
export async function run(command, args, options) {
  const child = start(command, args, options);
  let output = '';
  child.stdout?.on('data', (data) => (output += data));
  child.stderr?.on('data', (data) => (output += data));
  const [code] = await once(child, 'close');
  return { ok: code === 0, output };
}

/** The wanted port, or any free one when it is taken. */
export async function findPort(wanted) {
  const server = createServer();
  try {
    server.listen(wanted, '127.0.0.1');
    await once(server, 'listening');
  } catch {
    return findPort(0);
  }
  const { port } = server.address();
  server.close();
  await once(server, 'close');
  return port;
}
