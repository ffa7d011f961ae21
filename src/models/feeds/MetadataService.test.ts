/*
 * Checks the text hash and what a feed reports about a post, with plain objects in place of the
 * session and the navigation. The service keeps a reference to `session`, so the tests change that
 * one object in place. The clock stands still, so that the expected tokens can be worked out
 * beforehand.
 */
import { ActivityModel } from '../entities/ActivityModel';
import { hashCode } from './hashCode';
import { MetadataService } from './MetadataService';
import { OffsetListStore } from './OffsetListStore';

const session = { guid: null as string | null, loginTime: 0 };
const navigation = { getCurrentState: () => ({ key: 'k', name: 'Newsfeed' }) };
const createMetadata = () => new MetadataService(session, navigation);

beforeEach(() => {
  // The 999 milliseconds show that a token counts whole seconds, rounded down to 1700000000. The
  // clock is set before a service is made, because a new one notes the time.
  jest.useFakeTimers({ now: 1_700_000_000_999 });
  Object.assign(session, { guid: null, loginTime: 0 });
});
afterEach(() => jest.useRealTimers());

// "hello world" has 11 characters, so its parts take ceil(11 / 5) = 3 each: "hel", "lo ", "wor",
// "ld" and an empty one, which hashes to zero. "abc" is filled up with two spaces in front.
test.each([
  ['abc', 5, '01d2f462-00000020-00000020-00000061-00000062-00000063'],
  ['', 1, '00000020-00000020'],
  ['hello world', 5, '6aefe2c4-0001930f-0001a2fd-0001cc9a-00000d78-00000000'],
])('the hash of "%s" in %i parts', (text, parts, expected) => {
  expect(hashCode(text, parts)).toBe(expected);
});

test('a page token stands for one visit of one member', () => {
  const metadata = createMetadata();
  expect(metadata.buildPageToken()).toBe(hashCode(':Newsfeed:000000000000000000:1700000000', 5));
  Object.assign(session, { guid: '123', loginTime: 1_700_000_060_000 });
  expect(metadata.buildPageToken()).toBe(hashCode(':Newsfeed:123:1700000060', 5));

  // `setSource` draws a new random salt, which then stays. Two services with the same source
  // therefore still differ.
  const token = metadata.setSource('top-feed').buildPageToken();
  expect(metadata.buildPageToken()).toBe(token);
  expect(createMetadata().setSource('top-feed').buildPageToken()).not.toBe(token);
});

test('a post is reported with its place and the way it came there', () => {
  const metadata = createMetadata().setSource('feed/channel').setCampaign('spring');
  const post = ActivityModel.create({ guid: '1', urn: 'urn:boost:1', ownerObj: { guid: '7' } });
  const about = (...how: [medium?: string, position?: number]) =>
    metadata.getClientMetadata(post, ...how);

  expect(about()).toMatchObject({
    platform: 'mobile',
    source: 'feed/channel',
    medium: 'feed',
    campaign: 'spring',
    served_by_guid: '7',
    position: 0,
  });
  new OffsetListStore<ActivityModel>().setList({ entities: [post] });
  expect(about().position).toBe(1);
  expect(about('portrait', 7)).toMatchObject({ medium: 'portrait', position: 7 });

  // `boosted` changes the medium, and `boosted_guid` puts the urn in the place of the campaign
  // "spring".
  Object.assign(post, { boosted: true, boosted_guid: '9' });
  expect(about()).toMatchObject({ medium: 'featured-content', campaign: 'urn:boost:1' });
});
