/*
 * Drives the dashboard as a member would, by pressing the boxes and picking from the lists, and
 * checks the query of the latest request and the chart that follows. Other tests bend the reply to
 * see when the dashboard counts it as failed and when it merely has nothing to draw.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { AnalyticsDashboard } from './AnalyticsDashboard';

const URL = 'api/v2/analytics/dashboards/traffic';

const sandbox = sandboxFor('ada');

const open = () =>
  render(<AnalyticsDashboard defaultMetric="page_views" url={URL} />, { wrapper: InScreen });
/**
 * The chart goes by the label of the figure its points belong to, so finding it by name also
 * proves that the right points have arrived.
 */
const findChart = (name: string) => screen.findByRole('adjustable', { name });
/**
 * The latest request is the one that carries all choices so far.
 */
const getQuery = () => sandbox.requests.filter(({ path }) => path === URL).at(-1)?.query;

/**
 * Waits until the list is gone, since its radios would otherwise still be found when the next list
 * opens.
 */
async function choose(current: string, wanted: string): Promise<void> {
  fireEvent.press(screen.getByRole('button', { name: current }));
  fireEvent.press(await screen.findByRole('radio', { name: wanted }));
  await waitFor(() => expect(screen.queryAllByRole('radio')).toHaveLength(0));
}

test('each choice goes with the next request, which brings the points of the chosen figure', async () => {
  open();
  await findChart('Page Views');
  // No option has been chosen yet, so the filter is empty although the boxes already show their
  // first options.
  expect(getQuery()).toMatchObject({ timespan: '30d', metric: 'page_views', filter: '' });

  await choose('Page Views', 'Views');
  await findChart('Views');
  await choose('All views', 'Organic');
  await choose('My channel', 'All channels');
  // Sooner it would be a second tap on the same list.
  await act(() => delay(DOUBLE_TAP));
  // Choosing a second time for the same filter replaces its option but keeps its place, which is
  // why view_type still precedes channel below.
  await choose('Organic', 'All views');
  await choose('Last 30 days', 'Last 7 days');
  await waitFor(() =>
    expect(getQuery()).toMatchObject({
      timespan: '7d',
      metric: 'views',
      filter: 'view_type::total,channel::all',
    }),
  );
  await findChart('Views');
});

const metric = { id: 'page_views', label: 'Page Views' };
/**
 * The least a reply can hold here: one figure without points, and no time spans to choose from.
 */
const dashboard = { metric: 'page_views', metrics: [metric], timespan: '30d', timespans: [] };

test.each([
  ['no dashboard', {}],
  ['without the figure it names', { dashboard: { ...dashboard, metric: 'gone' } }],
  [
    'without points',
    { dashboard: { ...dashboard, metrics: [{ ...metric, visualisation: { segments: [] } }] } },
  ],
])('a reply with %s counts as failed, and can be asked for again', async (_, body) => {
  // The fault is used up after one request, so trying again gets the sandbox's own reply.
  sandbox.faults.add({ path: URL, status: 200, body, times: 1 });
  open();
  fireEvent.press(await screen.findByText(/Try again/));
  await findChart('Page Views');
});

test('a single point makes no chart, but there is still something to choose', async () => {
  // A line needs two points. One is still a valid reply, so the boxes appear rather than the
  // failure.
  const buckets = [{ date: Date.now(), value: 3 }];
  const visualisation = { segments: [{ buckets }] };
  const body = { dashboard: { ...dashboard, metrics: [{ ...metric, visualisation }] } };
  sandbox.faults.add({ path: URL, status: 200, body });
  open();
  await screen.findByRole('button', { name: 'Page Views' });
  screen.getByText('Nothing to show');
  expect(screen.queryByRole('adjustable')).toBeNull();
});
