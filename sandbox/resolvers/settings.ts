/*
 * Answers the queries and mutations for RSS feeds, dismissed notices, custom pages and reports.
 * Resolvers for a member's own data first get the guid from viewerOf, which throws for visitors
 * and banned members, and then read or change the shared state under that guid. Only customPage is
 * answered without a viewer. Stored feeds and dismissals pass through small functions that give
 * queries and mutations the same shape.
 */
import type { Guid, Seconds } from '../data/records';
import type { Asker } from '../graphql';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { RssFeed } from '../state/RssFeeds';
import { viewerOf } from './viewer';

interface ReportInput {
  entityUrn: string;
  reason: string;
  illegalSubReason?: string | null;
  nsfwSubReason?: string | null;
  securitySubReason?: string | null;
}

export function settingsResolvers(state: SandboxState) {
  const { rssFeeds, dismissals } = state;

  const dismissal = (userGuid: Guid, key: string, dismissalTimestamp: Seconds) => ({
    userGuid,
    key,
    dismissalTimestamp,
  });

  // A feed without a fetch time has no status yet, so lastFetchStatus is null; with one it is
  // SUCCESS.
  const presentFeed = (feed: RssFeed) => ({
    feedId: feed.guid,
    userGuid: feed.owner_guid,
    title: feed.title,
    url: feed.url,
    createdAtTimestamp: feed.time_created,
    lastFetchAtTimestamp: feed.fetched,
    lastFetchStatus: feed.fetched ? 'SUCCESS' : null,
  });

  return {
    Query: {
      rssFeeds: (_: unknown, asker: Asker) => rssFeeds.of(viewerOf(asker)).map(presentFeed),

      dismissals(_: unknown, asker: Asker) {
        const viewer = viewerOf(asker);
        return dismissals.all(viewer).map(([key, time]) => dismissal(viewer, key, time));
      },

      dismissalByKey({ key }: { key: string }, asker: Asker) {
        const viewer = viewerOf(asker);
        const time = dismissals.get(viewer, key);
        // A key that was never dismissed gives null rather than an error.
        return time ? dismissal(viewer, key, time) : null;
      },

      customPage({ pageType }: { pageType: string }) {
        const page = state.customPages.get(pageType);
        if (!page) throw new Refusal(404, 'Page not found');
        return { pageType, ...page };
      },
    },

    Mutation: {
      createRssFeed: ({ rssFeed }: { rssFeed: { url: string } }, asker: Asker) =>
        presentFeed(rssFeeds.create(viewerOf(asker), rssFeed.url)),

      refreshRssFeed: ({ feedId }: { feedId: Guid }, asker: Asker) =>
        presentFeed(rssFeeds.refresh(viewerOf(asker), feedId)),

      removeRssFeed({ feedId }: { feedId: Guid }, asker: Asker) {
        rssFeeds.remove(viewerOf(asker), feedId);
        return true;
      },

      dismiss({ key }: { key: string }, asker: Asker) {
        const viewer = viewerOf(asker);
        // The time is set on the server; the client sends only the key.
        dismissals.set(viewer, key, state.now());
        return dismissal(viewer, key, state.now());
      },

      createNewReport({ reportInput }: { reportInput: ReportInput }, asker: Asker) {
        // The input has a separate field for the sub-reason of each kind of report, but one is
        // stored: the illegal one goes before nsfw, and nsfw before security. With none given,
        // sub_reason is null.
        const { entityUrn, reason, illegalSubReason, nsfwSubReason, securitySubReason } =
          reportInput;
        state.reports.push({
          member_guid: viewerOf(asker),
          entity_urn: entityUrn,
          reason,
          sub_reason: illegalSubReason ?? nsfwSubReason ?? securitySubReason ?? null,
          time_created: state.now(),
        });
        return true;
      },

      /** The sandbox passes nothing on to an analytics service, so there is nothing to delete. */
      deletePostHogPerson(_: unknown, asker: Asker) {
        // Called only for its refusal: visitors and banned members get an error instead of true.
        viewerOf(asker);
        return true;
      },
    },
  };
}
