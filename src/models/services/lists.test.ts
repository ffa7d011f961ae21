import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { Sandbox } from '../../../sandbox/server';
import { signIn } from '../../../testing/signIn';
import { startSandbox } from '../../../testing/startSandbox';

const { resolve } = serviceLocator;

let sandbox: Sandbox;
let ada: string;

beforeAll(async () => {
  sandbox = await startSandbox();
  await signIn();
  ada = serviceLocator.session.guid!;
});
afterAll(() => sandbox.close());
afterEach(() => sandbox.faults.clear());

test('groups are listed page by page, without the group that the next page repeats', async () => {
  const groups = [1, 2, 3].map((guid) => ({ guid: String(guid) }));
  const page = { status: 200, body: { groups, 'load-next': '3' } };
  sandbox.faults.add({ path: 'api/v1/groups/member', ...page });
  const service = resolve('groups');
  await expect(service.loadList()).resolves.toEqual({ entities: groups, offset: '3' });
  const { entities } = await service.loadList('member', '3');
  expect(entities).toEqual(groups.slice(1));
});

test('a channel shows its pinned posts first', async () => {
  const { posts } = sandbox.state;
  const [first, second] = ['Soup', 'Bread'].map((message) => posts.create(ada, { message }).guid);
  posts.pin(ada, first!, true);
  const { entities } = await resolve('channel').getFeed(ada);
  const guids = entities.map(({ guid }) => guid);
  expect(guids.filter((guid) => guid === first || guid === second)).toEqual([first, second]);
});

test('a newer list of media takes the place of one on its way', async () => {
  const channel = resolve('channel');
  sandbox.faults.add({ path: 'api/v1/entities/owner/image/*', delay: 50 });
  const [images, videos] = await Promise.allSettled([
    channel.getImageFeed(ada, ''),
    channel.getVideoFeed(ada, ''),
  ]);
  expect(images).toMatchObject({ reason: { message: 'Sorry, it looks like there was an error.' } });
  expect(videos).toMatchObject({ value: { entities: expect.any(Array) } });
});

test('only lists that say so have an empty offset at their end', async () => {
  sandbox.faults.add({ path: 'api/v1/*', status: 200, body: { activity: [], entities: [] } });
  await expect(resolve('blogs').loadList('top', '')).resolves.toHaveProperty('offset', '');
  await expect(resolve('newsfeed').getFeed('')).resolves.toHaveProperty('offset', undefined);
});
