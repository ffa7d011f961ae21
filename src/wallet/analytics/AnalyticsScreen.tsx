/*
 * Shows the analytics tabs and, below them, the dashboard of the current one. Traffic, engagement
 * and earnings share AnalyticsDashboard and differ in address and first figure, while trending has
 * a component of its own. The tab starts from the route's params and then follows both the
 * member's taps and new params.
 */
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { OnboardingOverlay } from '@/frame/explainer/OnboardingOverlay';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { TopbarTabbar } from '@/kit/topbar/TopbarTabbar';
import { AnalyticsDashboard } from './AnalyticsDashboard';
import { TrendingDashboard } from './TrendingDashboard';

/** The figure that each dashboard opens with. */
const DEFAULT_METRICS = new Map([
  ['traffic', 'page_views'],
  ['engagement', 'votes_up'],
  ['earnings', 'earnings_total'],
]);

/** How the member's channel is doing. */
export default function AnalyticsScreen({ route: { params } }: RouteScreenProps<'Analytics'>) {
  // Read from serviceLocator at each render rather than once when the module loads.
  const { i18n } = serviceLocator;
  const [tab, setTab] = useState(params?.type ?? 'traffic');
  // A link may lead to the screen that is open already.
  useEffect(() => setTab(params?.type ?? 'traffic'), [params]);
  // Undefined for trending, which is what keeps AnalyticsDashboard away from that tab. Another tab
  // with a figure over time needs an entry in the map as well as in the tab bar, or nothing
  // appears below the bar.
  const defaultMetric = DEFAULT_METRICS.get(tab);
  return (
    <Screen safe>
      <ScreenHeader back title={i18n.t('analytics.title')} />
      <TopbarTabbar
        current={tab}
        onChange={setTab}
        tabs={[
          { id: 'traffic', title: i18n.t('analytics.traffic') },
          { id: 'engagement', title: i18n.t('analytics.engagement') },
          { id: 'earnings', title: i18n.t('analytics.earnings') },
          { id: 'trending', title: i18n.t('analytics.trending.title') },
        ]}
      />
      {defaultMetric && (
        <AnalyticsDashboard
          key={tab}
          defaultMetric={defaultMetric}
          url={`api/v2/analytics/dashboards/${tab}`}
        />
      )}
      {tab === 'trending' && <TrendingDashboard />}
      <OnboardingOverlay type="analytics" />
    </Screen>
  );
}
