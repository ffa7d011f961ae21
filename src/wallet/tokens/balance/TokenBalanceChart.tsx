/*
 * Fetches the token balances for a timespan and draws them as a line chart. The reply goes through
 * readPoints, which turns its buckets into labelled points, and the component then shows a retry
 * button, the chart or a spinner, depending on the state of the request.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { getMaxFeedWidth } from '@/foundation/styles/getMaxFeedWidth';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { LoadingFailed } from '@/kit/status/LoadingFailed';
import { useApiFetch } from '@/network/rest/useApiFetch';
import type { ChartPoint } from '../../shared/layOutChart';
import { LineChart } from '../../shared/LineChart';

interface TokenDashboard {
  dashboard: {
    metrics: { visualisation?: { segments?: { buckets?: { date: string; value: number }[] }[] } }[];
  };
}

/** Fails if the reply has no list of points. */
function readPoints({ dashboard }: TokenDashboard): ChartPoint[] {
  // An empty list of metrics ends here as undefined and throws below, so it counts as a failure.
  // An empty list of buckets passes and gives no points.
  const buckets = dashboard.metrics[0]?.visualisation?.segments?.[0]?.buckets;
  if (!buckets) throw new Error('The server has sent no balances');
  // The label is month and day, so the fifth of March reads 03/05.
  return buckets.map(({ date, value }) => ({ label: dayjs(date).format('MM/DD'), value }));
}

/** The number of tokens over the last days. */
export const TokenBalanceChart = observer(function TokenBalanceChart({
  timespan,
}: {
  timespan: string;
}) {
  const width = getMaxFeedWidth();
  // The hook's result is what readPoints returns, not the raw reply.
  const { result, error, loading, fetch } = useApiFetch<ChartPoint[], TokenDashboard>(
    'api/v2/analytics/dashboards/token',
    { params: { metric: 'token_balance', timespan }, updateState: readPoints },
  );
  // A width of 390 reserves 304. Loading goes before both the error and the old result, so a retry
  // shows the spinner; its rejection is swallowed because the error is shown from the state of the
  // hook.
  return (
    // As high as the chart, so that nothing below moves when it comes.
    <View style={{ minHeight: width * 0.6 + 70 }}>
      {error && !loading ? (
        <LoadingFailed onPress={() => void fetch().catch(() => {})} />
      ) : result && !loading ? (
        <LineChart
          name={serviceLocator.i18n.t('wallet.walletBalance')}
          points={result}
          width={width}
        />
      ) : (
        <CenteredLoading />
      )}
    </View>
  );
});
