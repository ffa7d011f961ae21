/*
 * Loads one analytics dashboard and shows a chart below the boxes that choose its figure, time
 * span and filters. The choices live in state here and go into the params of useApiFetch, so a new
 * choice leads to a new request. readDashboard turns the reply into lists, ids and points, and
 * DashboardFrame decides whether those, a failure or a spinner are seen.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { getMaxFeedWidth } from '@/foundation/styles/getMaxFeedWidth';
import { STEP } from '@/foundation/styles/tokens';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { SelectorV2 } from '@/kit/sheets/SelectorV2';
import { useApiFetch } from '@/network/rest/useApiFetch';
import { LineChart } from '../shared/LineChart';
import { DashboardFrame } from './DashboardFrame';
import { type Choice, type DashboardReply, readDashboard } from './readDashboard';
import { Select } from './Select';
import { SmallSelect } from './SmallSelect';

/**
 * The padding on both sides is what the chart's width allows for: 3 steps left and 3 right make
 * the 6 that are taken off.
 */
const styles = themedStyleSheet({
  column: ['padding3x'],
  choices: [{ flexWrap: 'wrap', columnGap: 12 }],
});

interface AnalyticsDashboardProps {
  /**
   * The choices below belong to this address. AnalyticsScreen uses a key to mount a new dashboard
   * for another one, so they don't carry over.
   */
  url: string;
  /** Asked for until the member chooses another. */
  defaultMetric: string;
}

/** A figure of the channel over time, and what there is to choose about it. */
export const AnalyticsDashboard = observer(function AnalyticsDashboard({
  url,
  defaultMetric,
}: AnalyticsDashboardProps) {
  // Ids, since each reply brings its own labels, and points for one figure only.
  const [metric, setMetric] = useState<string>();
  // Undefined until the member chooses. The request then asks for 30 days, and the box shows the
  // span that the reply names.
  const [timespan, setTimespan] = useState<string>();
  // Filter id to option id, with chosen filters only. Each choice sets a copy, because React skips
  // the render when it is given the same Map again.
  const [options, setOptions] = useState<ReadonlyMap<string, string>>(new Map());

  // Filters are written as pairs: view_type with total and channel with all become
  // "view_type::total,channel::all". An empty Map gives an empty string.
  const request = useApiFetch<ReturnType<typeof readDashboard>, DashboardReply>(url, {
    params: {
      timespan: timespan ?? '30d',
      metric: metric ?? defaultMetric,
      filter: [...options].map((each) => each.join('::')).join(),
    },
    updateState: (reply) => readDashboard(reply, metric),
  });
  return (
    <DashboardFrame request={request}>
      {({ metrics, metricId, timespans, timespanId, filters, points }) => {
        // The member's own choice comes before the one in the reply, so a box changes at once and
        // doesn't wait for the request. After a tap on Views it reads Views while the chart is
        // still named Page Views.
        const shownMetric = find(metrics, metric ?? metricId);
        const shownTimespan = find(timespans, timespan ?? timespanId);
        return (
          <FitScrollView contentContainerStyle={styles.column}>
            <SelectorV2 {...choice} data={metrics} onItemSelect={({ id }) => setMetric(id)}>
              {(show) => (
                <Select label={shownMetric?.label ?? ''} onPress={() => show(shownMetric?.id)} />
              )}
            </SelectorV2>
            <Row align="centerBetween" containerStyle={styles.choices}>
              <SelectorV2 {...choice} data={timespans} onItemSelect={({ id }) => setTimespan(id)}>
                {(show) => (
                  <SmallSelect
                    icon="date-range"
                    isIconFirst
                    label={shownTimespan?.label ?? ''}
                    onPress={() => show(shownTimespan?.id)}
                  />
                )}
              </SelectorV2>
              {filters.map((filter) => {
                // An untouched filter shows its first option, as does one whose chosen option is
                // missing from the new reply. This relies on each filter having at least one
                // option.
                const shown = find(filter.options, options.get(filter.id)) ?? filter.options[0]!;
                return (
                  <SelectorV2
                    key={filter.id}
                    {...choice}
                    data={filter.options}
                    onItemSelect={({ id }) => setOptions(new Map(options).set(filter.id, id))}
                  >
                    {(show) => (
                      <SmallSelect
                        icon="filter-alt"
                        label={shown.label}
                        onPress={() => show(shown.id)}
                      />
                    )}
                  </SelectorV2>
                );
              })}
            </Row>
            <LineChart
              // While another figure is on its way, the points are still those of the last one.
              name={find(metrics, metricId)?.label ?? ''}
              points={points}
              width={getMaxFeedWidth() - 6 * STEP}
            />
          </FitScrollView>
        );
      }}
    </DashboardFrame>
  );
});

/**
 * Gives undefined when the id is not among the choices, so each caller brings its own fallback.
 */
const find = (choices: readonly Choice[], wanted?: string) =>
  choices.find(({ id }) => id === wanted);

/**
 * Shared by all the selectors here, since figures, spans and options are alike in having an id and
 * a label.
 */
const choice = {
  keyExtractor: ({ id }: Choice) => id,
  valueExtractor: ({ label }: Choice) => label,
};
