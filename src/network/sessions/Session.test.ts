/*
 * Checks that session expiries derive from the access token's payload, and that a missing
 * pseudonym is not stored.
 */
import { buildOAuthSessionData } from './Session';

const user = { guid: '1', username: 'ada' };
const DAYS_30 = 2_592_000;
/**
 * A string is encoded without quotes, so 'text' fails to parse as JSON.
 */
const encode = (payload: object | string) =>
  Buffer.from(typeof payload === 'string' ? payload : JSON.stringify(payload)).toString(
    'base64url',
  );

test.each([
  ['a token', { exp: 1_800_000_000, sub: '1' }, 1_800_000_000],
  // Its base64 has both characters that a URL writes differently, and no padding.
  ['a payload with letters of any language', { exp: 1_800_000_000, name: 'ÿ>ÿ?ÿ~' }, 1_800_000_000],
  ['no expiry', { sub: '1' }, null],
  ['an expiry of 0', { exp: 0 }, null],
  ['no JSON', 'text', null],
])('reads the expiry of %s', (_what, payload, expires) => {
  const { accessToken, refreshToken } = buildOAuthSessionData(
    { access_token: `e30.${encode(payload)}.c2ln`, refresh_token: 'r' },
    user,
  );
  expect(accessToken.access_token_expires).toBe(expires);
  // Without an expiry this is 0 + 2592000, the end of January 1970.
  expect(refreshToken.refresh_token_expires).toBe((expires ?? 0) + DAYS_30);
});

test('stores no pseudonym where the server gave none', () => {
  const session = buildOAuthSessionData({ access_token: 'opaque', refresh_token: 'r' }, user);
  // The session does have the key, set to undefined; only serializing drops it, hence the round
  // trip.
  expect(JSON.parse(JSON.stringify(session))).not.toHaveProperty('pseudoId');
});
