/*
 * Loads the most viewed content and lists it as a table with three counts per row. The request is
 * fixed, as there is nothing to choose here. readRows reduces the reply to the rows that can be
 * shown, DashboardFrame handles loading and failure, and ContentRow asks describeContent for the
 * texts and for what a tap opens.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, TouchableOpacity } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, B2, B3 } from '@/kit/typography/texts';
import { useApiFetch } from '@/network/rest/useApiFetch';
import { DashboardFrame } from './DashboardFrame';
import { type ContentRecord, describeContent } from './describeContent';

/**
 * Filters have the form that AnalyticsDashboard builds from its choices: pairs joined by "::" and
 * separated by commas.
 */
const PARAMS = {
  timespan: '30d',
  metric: 'views',
  filter: 'platform::all,view_type::total,channel::all',
};

/**
 * The keys of the counts in a row, in the order of the columns. The headings are listed separately
 * in the table as totalViews, organic and pageViews, so a change of order has to be made in both
 * places.
 */
const VIEWS = ['views::total', 'views::organic', 'views::single'] as const;

/**
 * Partial, since a count may be missing from a row. Its cell then stays empty but keeps its width.
 */
type ViewCounts = Partial<Record<(typeof VIEWS)[number], number>>;

interface TrendingRow {
  key: string;
  /**
   * The content and its counts arrive in one object, which is why the table passes the same values
   * to ContentRow twice.
   */
  values?: { entity?: ContentRecord | null } & ViewCounts;
}

interface TrendingReply {
  dashboard: { metrics: { visualisation: { buckets: TrendingRow[] } }[] };
}

/**
 * Drops rows whose entity is null or missing, as there would be nothing to describe. The table
 * relies on this when it reads values!.entity! without a check. Only the first metric is read, and
 * the reply must have one.
 */
const readRows = ({ dashboard }: TrendingReply) =>
  dashboard.metrics[0]!.visualisation.buckets.filter(({ values }) => values?.entity);

/** Any larger, and numbers would run into each other or break into lines. */
const LARGEST_COUNT = 1.2;

/**
 * Headings and rows use the same shares, so the columns line up. The content takes 3 of 6 parts
 * and each count 1: of 360 points that is 180 and 60.
 */
const styles = themedStyleSheet({
  table: ['alignSelfCenterMaxWidth', 'paddingHorizontal3x', 'marginBottom24x'],
  content: [{ flex: 3 }],
  count: [{ flex: 1 }],
});

/** What members have looked at most in the last days. */
export function TrendingDashboard() {
  const { i18n } = serviceLocator;
  const request = useApiFetch<TrendingRow[], TrendingReply>(
    'api/v2/analytics/dashboards/trending',
    { params: PARAMS, persist: true, updateState: readRows },
  );
  return (
    <DashboardFrame request={request}>
      {(rows) => (
        <ScrollView contentContainerStyle={styles.table}>
          <Row align="centerBetween" vertical="M">
            <B2 font="bold" style={styles.content}>
              {i18n.t('analytics.trending.content')}
            </B2>
            {(['totalViews', 'organic', 'pageViews'] as const).map((name) => (
              <B2
                key={name}
                align="center"
                font="bold"
                maxFontSizeMultiplier={LARGEST_COUNT}
                style={styles.count}
              >
                {i18n.t(`analytics.trending.${name}`)}
              </B2>
            ))}
          </Row>
          {rows.map(({ key, values }) => (
            <ContentRow key={key} content={values!.entity!} counts={values!} />
          ))}
        </ScrollView>
      )}
    </DashboardFrame>
  );
}

function ContentRow({ content, counts }: { content: ContentRecord; counts: ViewCounts }) {
  const navigation = useNavigation<AppNavigation>();
  // Not all content can be opened. Without open the row is disabled.
  const { title, subtitle, open } = describeContent(content);
  // Hooks must run on every render, so this one is called even for a row without open, and "?."
  // covers that case.
  const press = useSingleTap(() => open?.(navigation));
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      disabled={!open}
      onPress={press}
    >
      <Row align="centerBetween" vertical="S">
        <Column containerStyle={styles.content}>
          <B1 numberOfLines={2}>{title}</B1>
          {subtitle ? (
            <B2 color="tertiary" numberOfLines={3}>
              {subtitle}
            </B2>
          ) : null}
        </Column>
        {VIEWS.map((name) => (
          // Small, so that millions find room beside each other.
          <B3 key={name} align="center" maxFontSizeMultiplier={LARGEST_COUNT} style={styles.count}>
            {counts[name]}
          </B3>
        ))}
      </Row>
    </TouchableOpacity>
  );
}
