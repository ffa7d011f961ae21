/*
 * Puts replies from none at all to a complete one through the registered service, with `get`
 * mocked, and compares the whole preview.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';

const get = jest.fn();
serviceLocator.register('api', () => ({ get }) as never);

const url = 'https://example.com/soup';

test.each([
  ['no reply', null, undefined],
  ['a page that says nothing', {}, { url, title: url }],
  ['a page without a title', { meta: {} }, { url, title: url, description: '' }],
  [
    'a page with a picture',
    {
      meta: { canonical: 'https://example.com', title: 'Soup', description: 'Hot' },
      links: { thumbnail: [{ href: 'a.jpg' }, { href: 'b.jpg' }] },
    },
    { url: 'https://example.com', title: 'Soup', description: 'Hot', thumbnail: 'a.jpg' },
  ],
])('the preview of %s', async (_what, reply, preview) => {
  get.mockResolvedValue(reply);
  await expect(resolve(url)).resolves.toEqual(preview);
});

/**
 * The test bodies run after the module has been read to its end, so this constant may stand below
 * its use.
 */
const resolve = (address: string) => serviceLocator.resolve('richEmbed').getMeta(address);
