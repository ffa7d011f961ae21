/*
 * Checks how a profile becomes an address that can be opened: handles go into the format of their
 * network, addresses are kept or completed, and what leads nowhere yields nothing. Another test
 * puts odd handles into each network that has a format, to see that the host stays the same.
 */
import { getProfileLinks, shortenLink } from './getProfileLinks';
import { socialProfileMeta } from './socialProfileMeta';

/**
 * A profile that is left out gives an empty list, so its address reads as undefined. The frozen
 * record makes a write to it fail.
 */
const getUrl = (key: string, value: string) =>
  getProfileLinks([Object.freeze({ key, value })]).at(0)?.url;

test.each([
  ['twitter', 'alice', 'https://twitter.com/alice'],
  ['medium', '@alice', 'https://medium.com/@alice'],
  ['steam', 'a$&b', 'https://steamcommunity.com/id/a$&b/'],
  ['deviantart', 'alice', 'https://alice.deviantart.com/'],
  ['twitter', 'HTTPS://twitter.com/alice', 'HTTPS://twitter.com/alice'],
  ['twitter', 'twitter.com/alice', 'https://twitter.com/alice'],
  ['other', 'example.com', 'https://example.com'],
  ['other', 'httpbin.org', 'https://httpbin.org'],
  ['twitter', 'https://http://twitter.com/alice', 'http://twitter.com/alice'],
  ['a network of tomorrow', 'example.com/alice', 'https://example.com/alice'],
  ['a network of tomorrow', 'alice', undefined],
  ['', 'example.com/alice', undefined],
  ['other', '', undefined],
  ['other', 'https://', undefined],
  ['twitter', '', undefined],
  ['other', 'javascript:alert(1)//', undefined],
])('%s with "%s" leads to %s', (key, value, url) => {
  expect(getUrl(key, value)).toBe(url);
});

test('no handle leads away from its network', () => {
  // Placed unchecked before '.tumblr.com', 'evil.example?' would turn the rest into a query and
  // 'evil.example' into the host.
  const handles = ['evil.example?', 'evil.example#', 'evil.example:80\\', 'a@evil.example', '..'];
  handles.push('\\\\evil.example', '%2f@evil.example', '\n');
  const networks = socialProfileMeta.filter(({ linkFormat }) => linkFormat);
  const getHost = (key: string, handle: string) => {
    const url = getUrl(key, handle);
    return url && new URL(url).host;
  };

  for (const { key, linkFormat } of networks) {
    const home = getHost(key, 'alice');
    expect(home).toBe(new URL(linkFormat.replace(':value', 'alice')).host);
    const others = handles.map((handle) => getHost(key, handle)).filter((host) => host !== home);
    // A handle may be refused, which gives undefined, but an address that is built must stay on
    // the host that 'alice' has.
    expect(others.filter(Boolean)).toEqual([]);
  }
});

test('an address is shown without what nobody reads', () => {
  expect(shortenLink('HTTPS://www.example.com/a?b=1?c')).toBe('example.com/a');
});
