/*
 * Lays out the form for a new feed above the list of those the member has. One call of useRssFeeds
 * serves both: the form and the rows get the same reload, so whatever they change on the server
 * comes back through a single query. The list area shows rows, a spinner or an error with a retry,
 * depending on what that query holds.
 */
import type { ReactNode } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { Screen } from '@/kit/screens/Screen';
import { ScreenSection } from '@/kit/screens/ScreenSection';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1, B2, H3 } from '@/kit/typography/texts';
import { AddRssFeed } from './AddRssFeed';
import { RssFeedRow } from './RssFeedRow';
import { useRssFeeds } from './useRssFeeds';

/** The sites whose new links the server posts for the member. */
export default function RssScreen() {
  const { i18n } = serviceLocator;
  // While there is no list, feeds is undefined, and only then can the spinner or the error show.
  // An empty list is not undefined, so it shows neither. During a retry isFetching hides the error
  // and brings the spinner back, and rows already there stay while a reload runs.
  const { feeds, isError, isFetching, reload } = useRssFeeds();
  return (
    <Screen>
      <FormScrollView bottomOffset={80}>
        <ScreenSection vertical="XL">
          <B1 align="center" color="secondary">
            {i18n.t('settings.rssScreen.description')}
          </B1>
        </ScreenSection>
        <Section title={i18n.t('settings.rssScreen.addFeedTitle')}>
          <AddRssFeed reload={reload} />
        </Section>
        <Section title={i18n.t('settings.rssScreen.activeFeedsTitle')}>
          <B2 color="secondary">{i18n.t('settings.rssScreen.activeDescription')}</B2>
          {feeds?.map((feed) => (
            <RssFeedRow key={feed.feedId} feed={feed} reload={reload} />
          ))}
          {!feeds && isFetching && <CenteredLoading />}
          {!feeds && isError && !isFetching && (
            <ErrorLoading
              message={i18n.t('cantLoad')}
              tryAgain={() => void reload().catch(() => undefined)}
            />
          )}
        </Section>
      </FormScrollView>
    </Screen>
  );
}

/**
 * Gives the form and the list the same heading, marked as a header for screen readers, and the
 * same distance below.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <ScreenSection bottom="XXL">
    <H3 accessibilityRole="header" bottom="M">
      {title}
    </H3>
    {children}
  </ScreenSection>
);
