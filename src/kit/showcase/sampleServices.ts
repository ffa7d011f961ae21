import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ServiceMap } from '@/foundation/container/ServiceMap';
import { UserModel } from '@/models/entities/UserModel';

import { picture } from './picture';
import { createSamplePost } from './samplePosts';

/** How many posts the list at the path "posts" has. */
const POSTS = 1000;

export const sampleMember = UserModel.create({
  guid: '1',
  username: 'ada',
  name: 'Ada Lovelace',
  mode: 0,
});

const SUBSCRIBERS = ['grace', 'linus', 'barbara'].map((username, index) => ({
  guid: `subscriber-${index}`,
  username,
}));

/** Answers like the server, so that the showcase needs none. */
async function get(path: string, { limit, offset }: { limit: number; offset: string }) {
  if (path === 'waiting') return new Promise(() => undefined);
  if (path === 'failing') throw new Error('The sample server fails');
  if (path.endsWith('also-subscribe-to')) return { count: 5, users: SUBSCRIBERS };
  if (path === 'empty') return { posts: [] };
  const start = Number(offset);
  const end = Math.min(start + limit, POSTS);
  const posts = Array.from({ length: end - start }, (_, index) => createSamplePost(start + index));
  return { posts, 'load-next': end < POSTS ? String(end) : '' };
}

/** Puts samples in the place of the services that need a server or an account. */
export function registerSampleServices(): void {
  const api = {
    get,
    post: async () => ({}),
    delete: async () => ({}),
    abort: () => undefined,
    mediaSource: () => picture,
  };
  const session = {
    guid: sampleMember.guid,
    userLoggedIn: true,
    getUser: () => sampleMember,
    onLogout: () => undefined,
  };
  serviceLocator.register('api', () => api as unknown as ServiceMap['api']);
  serviceLocator.register('session', () => session as unknown as ServiceMap['session']);
}
