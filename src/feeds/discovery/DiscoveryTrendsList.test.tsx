/*
 * Checks that the list of trends does not repeat its rows when it is mounted again over the same
 * store, and that a tapped trend shows the right title and opens the right thing. The first test
 * uses the sandbox server, the second only a fake navigation.
 */
import '@shopify/flash-list/jestSetup';
import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { DiscoveryTrendsList } from './DiscoveryTrendsList';
import { DiscoveryTrendsListItem } from './DiscoveryTrendsListItem';
import { DiscoveryV2Store, type Trend } from './DiscoveryV2Store';

const MockActivity = ({ entity }: { entity: ActivityModel }) => <MText>{entity.message}</MText>;
// Jest moves this above the imports. The arrow function around the mock reads it only when a post
// is drawn, by which time it is defined.
jest.mock('@/posts/activity/Activity', () => ({
  Activity: (props: { entity: ActivityModel }) => <MockActivity {...props} />,
}));

const sandbox = sandboxFor('ada');

test('without trends, coming back to the list shows each post once', async () => {
  sandbox.faults.add({ path: 'api/v3/discovery/trends', status: 200, body: { trends: [] } });
  const store = new DiscoveryV2Store();
  // The store outlives both visits. As it has no trends, the list starts loading on the second
  // visit too, which must not add the same posts or a second header.
  for (const visit of [1, 2]) {
    const { unmount } = render(<DiscoveryTrendsList store={store} />, { wrapper: InScreen });
    await waitFor(() => expect(store.loading || store.allFeed.loading).toBe(false));
    // The injected header has no urn and gets a fixed name, so the check for duplicates covers it
    // as well.
    const urns = store.allFeed.entities.map((row) => ('urn' in row ? row.urn : 'trends'));
    expect(urns.length).toBeGreaterThan(visit);
    expect(new Set(urns).size).toBe(urns.length);
    expect(urns[0]).toBe('trends');
    unmount();
  }
});

/**
 * A time of zero draws no age, which keeps the date out of the texts.
 */
const entity = { guid: '1', time_created: '0' };
const trend = (more: Partial<Trend>): Trend => ({ hashtag: 'sea', volume: 3, period: 12, ...more });

// A title of 140 characters is shown whole. One of 141 is cut to 137 and three dots, which makes
// 140 again.
test.each<[Partial<Trend>, string, object]>([
  [{}, '#sea', { query: '#sea' }],
  [{ title: 'High tide' }, 'High tide', { query: 'High tide' }],
  [{ title: 'a'.repeat(140), entity }, 'a'.repeat(140), { entity }],
  [{ title: 'a'.repeat(141), entity }, `${'a'.repeat(137)}...`, { entity }],
  [
    { title: 'Long read', entity: { ...entity, subtype: 'blog' } },
    'Long read',
    { blog: { ...entity, subtype: 'blog' } },
  ],
])('a trend with %j leads to what it is about', (more, title, opened) => {
  const push = jest.fn();
  render(
    <NavigationContext value={{ push } as never}>
      <DiscoveryTrendsListItem data={trend(more)} isHero />
    </NavigationContext>,
  );
  fireEvent.press(screen.getByText(title));
  // Compares the parameters of the route, not its name.
  expect(push.mock.calls[0][1]).toEqual(opened);
});
