/*
 * Runs the list services against the sandbox server and checks how they join, order and end their
 * pages. Each test puts its own groups, posts or faults into the sandbox, then compares guids or
 * offsets in what the service returns.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';

const { resolve } = serviceLocator;

const sandbox = sandboxFor();
let ada: string;

beforeAll(async () => {
  ada = serviceLocator.session.guid!;
});

test('groups are listed page by page, without the group that the next page repeats', async () => {
  const { groups } = sandbox.state;
  const fields = { briefdescription: '', membership: 2 as const, tags: [] };
  const joined = Array.from(
    { length: 14 },
    (_, index) => groups.create(ada, { ...fields, name: `Group ${index}` }).guid,
  );
  const service = resolve('groups');
  const first = await service.loadList();
  const second = await service.loadList('member', first.offset);
  // An empty offset, not a missing one, marks the end of this list.
  expect(second.offset).toBe('');
  const guids = [...first.entities, ...second.entities].map(({ guid }) => guid);
  // Only the tail is compared, as ada may be in other groups already. The set then shows that no
  // guid came twice across the two pages.
  expect(guids.slice(-joined.length)).toEqual(joined);
  expect(guids).toHaveLength(new Set(guids).size);
});

test('a channel shows its pinned posts first', async () => {
  const { posts } = sandbox.state;
  const [first, second] = ['Soup', 'Bread'].map((message) => posts.create(ada, { message }).guid);
  posts.pin(ada, first!, true);
  const { entities } = await resolve('channel').getFeed(ada);
  const guids = entities.map(({ guid }) => guid);
  // The filter leaves out other posts of the channel. Exactly two guids also means that the pinned
  // post is not repeated at its ordinary place.
  expect(guids.filter((guid) => guid === first || guid === second)).toEqual([first, second]);
});

test('a newer list of media takes the place of one on its way', async () => {
  const channel = resolve('channel');
  // The delay keeps the images on their way while the videos are asked for. The superseded call
  // rejects, hence allSettled.
  sandbox.faults.add({ path: 'api/v1/entities/owner/image/*', delay: 50 });
  const [images, videos] = await Promise.allSettled([
    channel.getImageFeed(ada, ''),
    channel.getVideoFeed(ada, ''),
  ]);
  expect(images).toMatchObject({ reason: { message: 'Sorry, it looks like there was an error.' } });
  expect(videos).toMatchObject({ value: { entities: expect.any(Array) } });
});

test('only lists that say so have an empty offset at their end', async () => {
  // Neither reply has a load-next, so the difference between the two offsets is made by the
  // services themselves.
  sandbox.faults.add({ path: 'api/v1/*', status: 200, body: { activity: [], entities: [] } });
  await expect(resolve('blogs').loadList('top', '')).resolves.toHaveProperty('offset', '');
  await expect(resolve('newsfeed').getFeed('')).resolves.toHaveProperty('offset', undefined);
});
