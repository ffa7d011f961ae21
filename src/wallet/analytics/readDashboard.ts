import dayjs from 'dayjs';

import type { ChartPoint } from '../shared/layOutChart';

/** Something to choose, in the server's words. */
export interface Choice {
  id: string;
  label: string;
}

interface Metric extends Choice {
  /** Only there for what has been asked for. */
  visualisation?: {
    /** A date in milliseconds, or as a text. */
    segments: { buckets: { date: number | string; value: number }[] }[];
  } | null;
}

export interface DashboardReply {
  dashboard: {
    metric: string;
    metrics: Metric[];
    timespan: string;
    timespans: Choice[];
    filters?: { id: string; options: Choice[] }[] | null;
  };
}

/** Of more points only every second one has room for its label. */
const MOST_LABELS = 15;

/** What a reply shows of a metric, by default of the one it names. Fails if it does not have that. */
export function readDashboard({ dashboard }: DashboardReply, metricId = dashboard.metric) {
  const metric = dashboard.metrics.find(({ id }) => id === metricId);
  if (!metric) throw new Error(`The server has sent no "${metricId}"`);
  const buckets = metric.visualisation?.segments[0]!.buckets ?? [];
  return {
    metricId,
    metrics: dashboard.metrics,
    timespanId: dashboard.timespan,
    timespans: [...dashboard.timespans],
    filters: (dashboard.filters ?? []).filter(({ options }) => options?.length),
    points: buckets.map(({ date, value }, index): ChartPoint => ({
      value,
      label: dayjs(date).format('MM/DD'),
      hidesLabel: buckets.length > MOST_LABELS && index % 2 === 0,
    })),
  };
}
