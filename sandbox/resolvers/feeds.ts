/*
 * Answers the newsfeed and search queries. For posts it picks a list together with a function that
 * ranks it, lets connect sort and page that list, and then has insert put notices, boosts,
 * highlights and recommendations between the posts. Rank and list must stay together, because
 * connect writes the rank into each cursor and compares it again on the next request. Members and
 * groups are paged by offset instead. The inserted rows are worked out after paging, so they
 * change neither the page size nor the pageInfo.
 */
import type { Activity, Guid } from '../data/records';
import type { Asker } from '../graphql';
import { findPosts } from '../search';
import type { SandboxState } from '../state';
import { noticesFor } from '../state/notices';
import { Refusal } from '../state/Refusal';
import { connect, connectByOffset, type PageArguments } from './connection';
import { activityNode, boostNode, groupNode, userNode } from './nodes';
import { viewerOf } from './viewer';

interface NewsfeedArguments extends PageArguments {
  algorithm: string;
  inFeedNoticesDelivered?: string[] | null;
}

interface SearchArguments extends PageArguments {
  query: string;
  filter: 'TOP' | 'LATEST' | 'USER' | 'GROUP';
  mediaType: 'ALL' | 'AUDIO' | 'BLOG' | 'IMAGE' | 'VIDEO';
  nsfw?: string[] | null;
}

interface FeedNode {
  __typename: string;
  id: string;
  [field: string]: unknown;
}

/** A row between the posts, and how many posts stand above it. */
type Extra = [position: number, node: FeedNode | null | false];

/**
 * The order matters: findOfKind turns a name into its place in this list plus one.
 */
const NSFW = ['NUDITY', 'PORNOGRAPHY', 'PROFANITY', 'VIOLENCE', 'RACE_RELIGION', 'OTHER'];
const HIGHLIGHTS = 3;
const RECOMMENDATIONS = 8;
/** So many votes more for each tag that a post has in common with the viewer. */
const SHARED_TAG_VOTES = 20;

export function feedResolvers(state: SandboxState) {
  const { posts, members, groups, boosts, media } = state;

  const timeOf = (post: Activity) => post.time_created;

  /** The viewer's own votes don't count: they would move posts while they are being read. */
  const scoreFor = (viewer: Guid) => (post: Activity) => {
    // A revelm is scored by the votes of the post it repeats. If that post can't be found, its own
    // votes count.
    const { up, down, crowd } = ((post.is_revelm && posts.find(post.revelm_guid ?? '')) || post)
      .votes;
    const ofOthers = (guids: Guid[]) => guids.filter((guid) => guid !== viewer).length;
    // With 10 crowd votes up, an up vote by the viewer and one by another member, and nothing
    // down, the score is 10 + 1 = 11.
    return crowd.up + ofOthers(up) - crowd.down - ofOthers(down);
  };

  // Gives the posts and their rank in one pair. The rank is a time for 'latest' and 'groups' and a
  // score for 'top' and 'for-you', so a cursor is of use only with the kind of rank it was written
  // for.
  function selectFeed(viewer: Guid, algorithm: string): [Activity[], (post: Activity) => number] {
    switch (algorithm) {
      case 'latest':
        return [posts.subscribed(viewer), timeOf];
      case 'top':
        return [posts.feed(viewer), scoreFor(viewer)];
      case 'for-you': {
        const { tags } = members.get(viewer);
        const others = posts.feed(viewer, ({ owner_guid }) => owner_guid !== viewer);
        const shared = (post: Activity) => post.tags.filter((tag) => tags.includes(tag)).length;
        // A post with a score of 5 and two tags in common with the viewer ranks at 5 + 2 * 20 =
        // 45.
        return [others, (post) => scoreFor(viewer)(post) + SHARED_TAG_VOTES * shared(post)];
      }
      case 'groups': {
        const own = new Set(groups.of(viewer).map(({ guid }) => guid));
        return [posts.feed(viewer, (post) => own.has(post.container_guid ?? '')), timeOf];
      }
      default:
        throw new Refusal(400, `There is no feed "${algorithm}"`);
    }
  }

  // The three posts with the best score from channels that the viewer neither owns nor subscribes
  // to. With no such posts the result is false, which insert skips.
  function highlights(viewer: Guid, asker: Asker) {
    const others = posts.feed(
      viewer,
      ({ owner_guid }) => owner_guid !== viewer && !members.subscriptions.has(viewer, owner_guid),
    );
    const { edges, pageInfo } = connect(
      others,
      { first: HIGHLIGHTS },
      scoreFor(viewer),
      (post, cursor) => postEdge(post, cursor, asker),
    );
    return (
      edges.length > 0 && {
        __typename: 'FeedHighlightsConnection',
        id: 'highlights',
        edges,
        pageInfo,
      }
    );
  }

  // Up to eight groups or members that the viewer has no tie with yet, members with the largest
  // crowd first. Null when nobody is left, so no empty row appears.
  function recommendations(viewer: Guid, asker: Asker, ofGroups: boolean) {
    const nodes: FeedNode[] = ofGroups
      ? groups
          .all()
          .filter((group) => group.membership === 2 && !group.members.has(viewer))
          .map((group) => groupNode(asker.present, group))
      : members
          .all()
          .filter(
            ({ guid, banned }) =>
              guid !== viewer &&
              !banned &&
              !members.subscriptions.has(viewer, guid) &&
              !members.areApart(viewer, guid),
          )
          .sort((a, b) => b.crowd - a.crowd)
          .map((member) => userNode(asker.present, member));
    if (!nodes.length) return null;
    return {
      __typename: 'PublisherRecsConnection',
      id: 'recommendations',
      dismissible: true,
      ...connectByOffset(nodes, { first: RECOMMENDATIONS }, (node, cursor) => ({ node, cursor })),
    };
  }

  /** For those who have read everything from the channels they subscribe to. */
  function furtherReading(viewer: Guid): Extra[] {
    // At most three tags are offered, and without tags the header is left out too. Infinity puts
    // the rows below the last post, since insert cuts it down to the page length.
    const tags = members.get(viewer).tags.slice(0, 3);
    if (!tags.length) return [];
    return [
      [Infinity, { __typename: 'FeedHeaderNode', id: 'further-reading', text: 'More to explore' }],
      ...tags.map((tag): Extra => [
        Infinity,
        { __typename: 'FeedExploreTagNode', id: `tag-${tag}`, tag },
      ]),
    ];
  }

  // explicitVotes tells whether the viewer has voted on the post at all, up or down.
  const postEdge = (post: Activity, cursor: string, asker: Asker) => ({
    __typename: 'ActivityEdge',
    cursor,
    explicitVotes: [...post.votes.up, ...post.votes.down].includes(viewerOf(asker)),
    node: activityNode(asker.present, post),
  });

  function newsfeed(
    { algorithm, inFeedNoticesDelivered, ...page }: NewsfeedArguments,
    asker: Asker,
  ) {
    const viewer = viewerOf(asker);
    const [feed, rankOf] = selectFeed(viewer, algorithm);
    const { start, edges, pageInfo } = connect(feed, page, rankOf, (post, cursor) =>
      postEdge(post, cursor, asker),
    );
    // The first notice that the client doesn't list as delivered. Later pages can carry a notice
    // too, so it is this list that keeps one from being repeated.
    const notice = noticesFor(viewer, state).find((key) => !inFeedNoticesDelivered?.includes(key));
    const running = members.get(viewer).disabled_boost ? [] : boosts.running(1, viewer);
    // Moves on to another boost as the reader scrolls: with three running, start 0 takes the first
    // and start 12 on a page of 12 takes the second. An empty page or an empty list makes the
    // index NaN, which finds no boost.
    const boost = running[Math.ceil(start / edges.length) % running.length];
    const isFirst = start === 0;
    // Keep the positions in rising order, as insert relies on it. Rows whose condition fails
    // become false or null and are dropped there.
    const extras: Extra[] = [
      [0, !!notice && noticeNode(notice)],
      [3, !!boost && boostNode(asker.present, boost)],
      [5, isFirst && algorithm === 'latest' && highlights(viewer, asker)],
      [8, isFirst && recommendations(viewer, asker, algorithm === 'groups')],
      ...(algorithm === 'latest' && !pageInfo.hasNextPage ? furtherReading(viewer) : []),
    ];
    return { pageInfo, edges: insert(edges, extras) };
  }

  /** Without a text it answers what is trending. */
  function findOfKind(viewer: Guid, { query, mediaType, nsfw }: SearchArguments): Activity[] {
    // ['NUDITY', 'VIOLENCE'] becomes [1, 4]. Names that aren't in the list are ignored.
    const reasons = NSFW.flatMap((name, index) => (nsfw?.includes(name) ? index + 1 : []));
    // Blogs are known by their subtype, other media by the kind of the first attachment alone: an
    // image followed by a video is found under IMAGE, not under VIDEO.
    return findPosts(state, viewer, query, reasons).filter(
      ({ subtype, attachment_guids: [first = ''] }) =>
        mediaType === 'ALL' ||
        (mediaType === 'BLOG'
          ? subtype === 'blog'
          : media.find(first)?.kind === mediaType.toLowerCase()),
    );
  }

  // The count covers all matches, not just the page. Members who are kept apart from the viewer
  // are removed before counting and paging, so the offsets fit the list that is shown.
  function search(args: SearchArguments, asker: Asker) {
    const viewer = viewerOf(asker);
    const { query, filter } = args;
    if (filter === 'USER' || filter === 'GROUP') {
      const nodes: FeedNode[] =
        filter === 'GROUP'
          ? groups.search(query).map((group) => groupNode(asker.present, group))
          : members
              .search(query)
              .filter(({ guid }) => !members.areApart(viewer, guid))
              .map((member) => userNode(asker.present, member));
      const found = connectByOffset(nodes, args, (node, cursor) => ({ node, cursor }));
      return { ...found, count: nodes.length };
    }
    const found = findOfKind(viewer, args);
    const rankOf = filter === 'TOP' ? scoreFor(viewer) : timeOf;
    const { start, edges, pageInfo } = connect(found, args, rankOf, (post, cursor) => ({
      cursor,
      node: activityNode(asker.present, post),
    }));
    // Recommendations belong to the first page of trending posts and don't interrupt a real
    // search.
    const isTrending = filter === 'TOP' && !query && start === 0;
    return {
      count: found.length,
      pageInfo,
      edges: insert(edges, [[4, isTrending && recommendations(viewer, asker, false)]]),
    };
  }

  return { Query: { newsfeed, search } };
}

function noticeNode(key: string) {
  return {
    __typename: 'FeedNoticeNode',
    id: `notice-${key}`,
    key,
    location: 'inline',
    dismissible: true,
  };
}

/** On a page that is too short for them the rows stand at its end. */
function insert<Edge>(edges: Edge[], extras: Extra[]) {
  // Works on a copy and from the last extra to the first, so a row already placed never shifts the
  // position of the next. With two posts and extras at 0 and 3, the second goes to min(3, 2) = 2
  // and the first then to 0. Extras that share a position keep their order. The reverse changes
  // the array passed in, so callers hand over a fresh one.
  const rows: (Edge | { __typename: string; cursor: string; node: FeedNode })[] = [...edges];
  for (const [position, node] of extras.reverse()) {
    const edge = node && { __typename: 'FeedItemEdge', cursor: '', node };
    if (edge) rows.splice(Math.min(position, edges.length), 0, edge);
  }
  return rows;
}
