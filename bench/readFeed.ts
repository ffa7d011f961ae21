import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FeedStore } from '@/models/feeds/FeedStore';
import type { Sandbox } from '../sandbox/server';
import { addMember, addPosts } from '../testing/addPosts';
import { signIn } from '../testing/signIn';
import { startSandbox } from '../testing/startSandbox';

const POSTS = 10_000;
const STRETCH = 1000;

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc') as () => void;

let sandbox: Sandbox;

test('reads a long feed', async () => {
  sandbox = await startSandbox();
  await openLongFeed();
  // The first time is that of the machine: it has yet to compile all this.
  const warmUp = createStore();
  await read(warmUp, STRETCH);
  warmUp.reset();

  const atFirst = measureMemory();
  const store = createStore();
  const first = await read(store, STRETCH);
  await read(store, POSTS - STRETCH);
  const last = await read(store, POSTS);
  store.reset();

  process.stdout.write(
    JSON.stringify({
      'page among the first 1,000 posts': `${first.milliseconds} ms`,
      'page after 9,000 posts': `${last.milliseconds} ms`,
      'memory for the first 1,000 posts': inMegabytes(first.bytes),
      'memory for 1,000 more after 9,000': inMegabytes(last.bytes),
      'memory left when the feed is closed': inMegabytes(measureMemory() - atFirst),
      'entities kept on the device': countStored(),
    }),
  );
  await sandbox.close();
}, 600_000);

async function openLongFeed(): Promise<void> {
  const { state } = sandbox;
  const authors = Array.from({ length: 20 }, () => addMember(state));
  const reader = addMember(state);
  authors.forEach((author) => state.members.subscribe(reader, author, true));
  addPosts(state, POSTS, ...authors);
  await signIn(state.members.get(reader).username);
}

function createStore(): FeedStore {
  return new FeedStore(true).setEndpoint('api/v2/feeds/subscribed/activities');
}

/**
 * Reads on until there are so many posts. Answers what the middle page took of the processor's time, the
 * sandbox's part in it included, and what all of them take up.
 */
async function read(store: FeedStore, length: number) {
  const before = measureMemory();
  const times = [];
  while (store.entities.length < length) {
    const started = process.cpuUsage();
    await store.reload();
    const { user, system } = process.cpuUsage(started);
    times.push((user + system) / 1000);
  }
  const [middle = 0] = times.sort((a, b) => a - b).slice(times.length >> 1);
  return { milliseconds: middle.toFixed(1), bytes: measureMemory() - before };
}

/** What is held after everything that can go has gone, in bytes. */
function measureMemory(): number {
  sandbox.requests.length = 0;
  collectGarbage();
  return process.memoryUsage().heapUsed;
}

function inMegabytes(bytes: number): string {
  return `${(bytes / 1e6).toFixed(1)} MB`;
}

function countStored(): string {
  return String(serviceLocator.storages.userCache?.getObject<string[]>('entities')?.length);
}
