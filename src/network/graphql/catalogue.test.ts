/*
 * Sends the app's generated GraphQL operations through its own fetcher to the sandbox's server and
 * compares the answers. The requests end in the `post` registered here, which asks on behalf of
 * whoever `signedIn` names at that moment. One SandboxState, filled while the module loads, is
 * shared by the tests, and what one changes stays changed for the next. The table of operations
 * therefore runs from top to bottom, and a later refusal builds on it. The last two tests page
 * through a chat and a newsfeed while their contents change.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';

import type { Member } from '../../../sandbox/data/records';
import { createGraphQL } from '../../../sandbox/graphql';
import { createNetworkConfig } from '../../../sandbox/networkConfig';
import { Presenter } from '../../../sandbox/Presenter';
import { SandboxState } from '../../../sandbox/state';
import type { ApiService } from '../rest/ApiService';
import * as catalogue from './generated';
import { gqlFetcher } from './gqlFetcher';

const state = new SandboxState();
const server = createGraphQL(state, createNetworkConfig(state));
const register = (username: string): Member =>
  state.members.register({ username, email: `${username}@example.com`, password: 'Sandbox1!' });
const ada = register('ada');
const grace = register('grace');
const linus = register('linus');

/**
 * Read anew by each `post`, so a test changes who is asking by assigning it before the request is
 * called. Null stands for a visitor.
 */
let signedIn: Member | null = ada;

/**
 * The body has to arrive as serialised text: `String` leaves that as it is, but would turn a plain
 * object into '[object Object]'.
 */
async function post(path: string, body?: object | string) {
  const present = new Presenter(state, 'http://sandbox/', signedIn?.guid ?? null);
  const reply = await server.fetch(
    `http://sandbox/${path}`,
    { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: String(body) },
    { member: signedIn, present },
  );
  return reply.json();
}

// The cast hides that only `post` is there. An operation that needed another method of the api
// would fail on calling it.
serviceLocator.register('api', () => ({ post }) as Partial<ApiService> as ApiService);

// Some tests sign in someone else, and nothing but this puts ada back.
beforeEach(() => {
  signedIn = ada;
});

/**
 * The one post that the search for 'harbour' finds. CountSearch expects exactly 1 and
 * FetchNewsfeed a single activity, so further posts created up here could break both.
 */
const activity = state.posts.create(ada.guid, { message: 'For #harbour', site_membership: true });
const comment = state.comments.post(grace.guid, activity.guid, '0:0:0', { description: 'Hello!' });
const group = state.groups.create(ada.guid, {
  name: 'Sailors',
  briefdescription: '',
  membership: 2,
  tags: [],
});
const { guid: boost } = state.boosts.create(grace.guid, {
  entity_guid: activity.guid,
  target_location: 1,
  target_suitability: 1,
  payment_method: 1,
  daily_bid: 10,
  duration_days: 3,
});
state.boosts.get(boost).boost_status = 2;
/**
 * GetSiteMembership gives back the price of 500 and, by way of `group_guids`, the group 'Sailors'.
 * The entry in `members` makes ada the subscriber whom the subscriptions query expects.
 */
const membership = state.memberships.add({
  guid: state.newGuid(),
  name: 'Friend',
  description: '',
  priceInCents: 500,
  billingPeriod: 'MONTHLY',
  pricingModel: 'RECURRING',
  archived: false,
  group_guids: [group.guid],
  purchaseUrl: 'https://example.com/join',
  members: new Map([[ada.guid, { since: state.now(), until: null }]]),
});
/**
 * Not claimed yet, so GetGiftCardByCode still sees `claimedAt` as null. ClaimGiftCard then makes
 * it ada's, and the balances, the ledger and the payment methods after it expect the full 20, as
 * nothing is spent.
 */
const card = state.giftCards.issue(grace.guid, {
  claimCode: 'for-ada',
  amount: 20,
  productId: 'BOOST',
  expiresAt: state.now() + 1000,
});
const room = state.chats.create(ada.guid, [grace.guid, linus.guid]);
/**
 * Leaves ada with one unread message, which InitChat counts and SetReadReceipt brings to 0. The
 * receipt has to precede DeleteChatMessage, as both name this message.
 */
const message = state.chats.send(grace.guid, room.guid, 'Ahoy');
/**
 * Rooms that others opened with ada are requests until she answers. With this one and the next the
 * total is 2; DeleteChatRoomAndBlockUser then removes `unwanted`, so the list of requests holds
 * `asked` alone, which is accepted and finally deleted.
 */
const asked = state.chats.create(linus.guid, [ada.guid]);
const unwanted = state.chats.create(grace.guid, [ada.guid]);
/**
 * The table refreshes and then removes this feed, and CreateRssFeed adds another, so GetRssFeeds
 * expects only the other.
 */
const feed = state.rssFeeds.create(ada.guid, 'https://example.com/feed');
state.oidcProviders.push({ id: 1, name: 'Harbour', loginUrl: 'https://example.com/login' });

/**
 * Ada quits this room in LeaveChatRoom, so whatever else she does in it stands before that entry.
 * Linus is removed before he is added, as he is a member from the start.
 */
const inRoom = { roomGuid: room.guid };
const search = { query: 'harbour', filter: 'TOP', mediaType: 'ALL' } as const;
const giftCardGuid = card.guid;

/** What each operation is asked and must answer. They follow one another: some change things. */
const operations: Record<string, [request: () => Promise<object>, answer: object]> = {
  FetchNewsfeed: [
    catalogue.useFetchNewsfeedQuery.fetcher({
      algorithm: 'latest',
      limit: 12,
      inFeedNoticesDelivered: ['verify-email'],
    }),
    {
      newsfeed: {
        edges: [
          { node: { __typename: 'FeedNoticeNode', key: 'setup-channel' } },
          { node: { __typename: 'ActivityNode' } },
          { node: { __typename: 'BoostNode' } },
          { node: { __typename: 'PublisherRecsConnection' } },
        ],
      },
    },
  ],
  FetchSearch: [
    catalogue.useFetchSearchQuery.fetcher({ ...search, limit: 12 }),
    { search: { edges: [{ node: { __typename: 'ActivityNode' } }] } },
  ],
  CountSearch: [catalogue.useCountSearchQuery.fetcher(search), { search: { count: 1 } }],
  SetCommentPinnedState: [
    catalogue.useSetCommentPinnedStateMutation.fetcher({ commentGuid: comment.guid, pinned: true }),
    { commentPinnedState: true },
  ],

  GetBoostFeed: [
    catalogue.useGetBoostFeedQuery.fetcher({ after: 0, source: 'feed/boosts' }),
    { boosts: { edges: [{ node: { activity: { __typename: 'ActivityNode' } } }] } },
  ],
  GetSiteMembership: [
    catalogue.useGetSiteMembershipQuery.fetcher({ membershipGuid: membership.guid }),
    { siteMembership: { membershipPriceInCents: 500, groups: [{ name: 'Sailors' }] } },
  ],
  GetSiteMembershipForActivity: [
    catalogue.useGetSiteMembershipForActivityQuery.fetcher({
      activityGuid: activity.guid,
      externalOnly: true,
    }),
    { lowestPriceSiteMembershipForActivity: { membershipName: 'Friend' } },
  ],
  GetSiteMembershipsAndSubscriptions: [
    catalogue.useGetSiteMembershipsAndSubscriptionsQuery.fetcher(),
    { siteMemberships: [{}], siteMembershipSubscriptions: [{ autoRenew: true }] },
  ],

  GetGiftCardByCode: [
    catalogue.useGetGiftCardByCodeQuery.fetcher({ claimCode: 'for-ada' }),
    { giftCardByClaimCode: { amount: 20, claimedAt: null } },
  ],
  ClaimGiftCard: [
    catalogue.useClaimGiftCardMutation.fetcher({ claimCode: 'for-ada' }),
    { claimGiftCard: { claimedByGuid: ada.guid } },
  ],
  GetGiftCards: [
    catalogue.useGetGiftCardsQuery.fetcher({ statusFilter: 'ACTIVE', ordering: 'EXPIRING_ASC' }),
    { giftCards: { edges: [{ node: { balance: 20 } }] } },
  ],
  GetGiftCardBalances: [
    catalogue.useGetGiftCardBalancesQuery.fetcher(),
    { giftCardsBalances: [{ balance: 20, earliestExpiringGiftCard: { guid: giftCardGuid } }] },
  ],
  GetGiftCardTransactionsLedger: [
    catalogue.useGetGiftCardTransactionsLedgerQuery.fetcher({ giftCardGuid }),
    { giftCardTransactionLedger: { edges: [{ node: { amount: 20 } }] } },
  ],
  FetchPaymentMethods: [
    catalogue.useFetchPaymentMethodsQuery.fetcher({ giftCardProductId: 'BOOST' }),
    { paymentMethods: [{ balance: 20 }] },
  ],

  InitChat: [catalogue.useInitChatQuery.fetcher(), { chatUnreadMessagesCount: 1 }],
  GetChatRoomsList: [
    catalogue.useGetChatRoomsListQuery.fetcher({ first: 12, after: '' }),
    { chatRoomList: { edges: [{ node: { name: 'grace, linus' }, unreadMessagesCount: 1 }] } },
  ],
  GetChatRoom: [
    catalogue.useGetChatRoomQuery.fetcher({ ...inRoom, firstMembers: 12, afterMembers: 0 }),
    { chatRoom: { totalMembers: 3, node: { isUserRoomOwner: true, roomType: 'MULTI_USER' } } },
  ],
  GetChatMessages: [
    catalogue.useGetChatMessagesQuery.fetcher({ ...inRoom, pageSize: 12 }),
    { chatMessages: { edges: [{ node: { plainText: 'Ahoy', richEmbed: null } }] } },
  ],
  GetChatRoomMembers: [
    catalogue.useGetChatRoomMembersQuery.fetcher({ ...inRoom, first: 24, excludeSelf: true }),
    { chatRoomMembers: { edges: [{ role: 'MEMBER' }, { role: 'MEMBER' }] } },
  ],
  SetReadReceipt: [
    catalogue.useSetReadReceiptMutation.fetcher({ ...inRoom, messageGuid: message.guid }),
    { readReceipt: { unreadMessagesCount: 0 } },
  ],
  DeleteChatMessage: [
    catalogue.useDeleteChatMessageMutation.fetcher({ ...inRoom, messageGuid: message.guid }),
    { deleteChatMessage: true },
  ],
  CreateChatMessage: [
    catalogue.useCreateChatMessageMutation.fetcher({
      ...inRoom,
      plainText: 'See https://example.com/boats',
    }),
    { createChatMessage: { node: { richEmbed: { url: 'https://example.com/boats' } } } },
  ],
  UpdateChatRoomName: [
    catalogue.useUpdateChatRoomNameMutation.fetcher({ ...inRoom, roomName: 'Boats' }),
    { updateChatRoomName: true },
  ],
  UpdateChatRoomNotificationSettings: [
    catalogue.useUpdateChatRoomNotificationSettingsMutation.fetcher({
      ...inRoom,
      notificationStatus: 'MUTED',
    }),
    { updateNotificationSettings: true },
  ],
  RemoveMemberFromChatRoom: [
    catalogue.useRemoveMemberFromChatRoomMutation.fetcher({ ...inRoom, memberGuid: linus.guid }),
    { removeMemberFromChatRoom: true },
  ],
  AddMembersToChatRoom: [
    catalogue.useAddMembersToChatRoomMutation.fetcher({ ...inRoom, memberGuids: [linus.guid] }),
    { addMembersToChatRoom: true },
  ],
  LeaveChatRoom: [catalogue.useLeaveChatRoomMutation.fetcher(inRoom), { leaveChatRoom: true }],
  CreateChatRoom: [
    catalogue.useCreateChatRoomMutation.fetcher({ otherMemberGuids: [grace.guid, linus.guid] }),
    { createChatRoom: { node: { roomType: 'MULTI_USER' } } },
  ],
  CreateGroupChatRoom: [
    catalogue.useCreateGroupChatRoomMutation.fetcher({ groupGuid: group.guid }),
    { createGroupChatRoom: { node: { roomType: 'GROUP_OWNED', groupGuid: group.guid } } },
  ],
  DeleteGroupChatRooms: [
    catalogue.useDeleteGroupChatRoomsMutation.fetcher({ groupGuid: group.guid }),
    { deleteGroupChatRooms: true },
  ],
  GetTotalRoomInviteRequests: [
    catalogue.useGetTotalRoomInviteRequestsQuery.fetcher(),
    { totalRoomInviteRequests: 2 },
  ],
  DeleteChatRoomAndBlockUser: [
    catalogue.useDeleteChatRoomAndBlockUserMutation.fetcher({ roomGuid: unwanted.guid }),
    { deleteChatRoomAndBlockUser: true },
  ],
  GetChatRoomInviteRequests: [
    catalogue.useGetChatRoomInviteRequestsQuery.fetcher({ first: 12, after: '' }),
    { chatRoomInviteRequests: { edges: [{ node: { guid: asked.guid, isChatRequest: true } }] } },
  ],
  ReplyToRoomInviteRequest: [
    catalogue.useReplyToRoomInviteRequestMutation.fetcher({
      roomGuid: asked.guid,
      action: 'ACCEPT',
    }),
    { replyToRoomInviteRequest: true },
  ],
  DeleteChatRoom: [
    catalogue.useDeleteChatRoomMutation.fetcher({ roomGuid: asked.guid }),
    { deleteChatRoom: true },
  ],

  UpdatePostSubscriptions: [
    catalogue.useUpdatePostSubscriptionsMutation.fetcher({
      entityGuid: grace.guid,
      frequency: 'ALWAYS',
    }),
    { updatePostSubscription: { frequency: 'ALWAYS' } },
  ],
  GetPostSubscription: [
    catalogue.useGetPostSubscriptionQuery.fetcher({ entityGuid: grace.guid }),
    { postSubscription: { userGuid: ada.guid, frequency: 'ALWAYS' } },
  ],
  CreateRssFeed: [
    catalogue.useCreateRssFeedMutation.fetcher({ url: 'https://example.com/other' }),
    { createRssFeed: { userGuid: ada.guid, lastFetchAtTimestamp: null } },
  ],
  RefreshRssFeed: [
    catalogue.useRefreshRssFeedMutation.fetcher({ feedId: feed.guid }),
    { refreshRssFeed: { lastFetchStatus: 'SUCCESS' } },
  ],
  RemoveRssFeed: [
    catalogue.useRemoveRssFeedMutation.fetcher({ feedId: feed.guid }),
    { removeRssFeed: true },
  ],
  GetRssFeeds: [
    catalogue.useGetRssFeedsQuery.fetcher(),
    { rssFeeds: [{ url: 'https://example.com/other' }] },
  ],
  GetDismissals: [catalogue.useGetDismissalsQuery.fetcher(), { dismissals: [] }],
  Dismiss: [
    catalogue.useDismissMutation.fetcher({ key: 'wallet' }),
    { dismiss: { userGuid: ada.guid, key: 'wallet' } },
  ],
  GetDismissal: [
    catalogue.useGetDismissalQuery.fetcher({ key: 'wallet' }),
    { dismissalByKey: { userGuid: ada.guid, key: 'wallet' } },
  ],
  CreateNewReport: [
    catalogue.useCreateNewReportMutation.fetcher({
      entityUrn: `urn:activity:${activity.guid}`,
      reason: 'ILLEGAL',
      illegalSubReason: 'FRAUD',
    }),
    { createNewReport: true },
  ],
  GetCustomPage: [
    catalogue.useGetCustomPageQuery.fetcher({ pageType: 'terms' }),
    { customPage: { pageType: 'terms', content: null, defaultContent: expect.any(String) } },
  ],
  DeletePostHogPerson: [
    catalogue.useDeletePostHogPersonMutation.fetcher({}),
    { deletePostHogPerson: true },
  ],
  GetNavigationItems: [
    catalogue.useGetNavigationItemsQuery.fetcher(),
    { customNavigationItems: expect.arrayContaining([expect.objectContaining({ id: 'chat' })]) },
  ],
  FetchOidcProviders: [
    catalogue.useFetchOidcProvidersQuery.fetcher(),
    { oidcProviders: [{ name: 'Harbour' }] },
  ],
  GetOnboardingState: [catalogue.useGetOnboardingStateQuery.fetcher(), { onboardingState: null }],
  SetOnboardingState: [
    catalogue.useSetOnboardingStateMutation.fetcher({ completed: true }),
    { setOnboardingState: { userGuid: ada.guid, completedAt: expect.any(Number) } },
  ],
  GetOnboardingStepProgress: [
    catalogue.useGetOnboardingStepProgressQuery.fetcher(),
    { onboardingStepProgress: [{ stepKey: 'VERIFY_EMAIL', completedAt: null }, {}, {}] },
  ],
};

// The requests go out here, not while the table is built. Object.entries keeps the order in which
// the entries were written and Jest runs the cases in that order. A case picked out by name can
// fail: GetDismissal, for one, needs Dismiss before it.
test.each(Object.entries(operations))('%s', async (_name, [request, answer]) => {
  // Fields that the expected answer leaves out are ignored, but arrays must have the same length.
  // The two empty objects among the onboarding steps thus demand three steps while describing only
  // the first.
  expect(await request()).toMatchObject(answer);
});

test('no operation is left out', () => {
  // 'InitChat' in the table answers for the export `InitChatDocument`. The comparison works both
  // ways: an operation without an entry fails, and so does an entry without an operation.
  // `TypedDocumentString` ends otherwise and is not picked up.
  const documents = Object.keys(catalogue).filter((name) => name.endsWith('Document'));
  expect(documents.sort()).toEqual(
    Object.keys(operations)
      .map((name) => `${name}Document`)
      .sort(),
  );
});

// Grace is refused because ClaimGiftCard in the table has already given the card to ada, so that
// case cannot run alone. The unknown field goes through `gqlFetcher` directly, as a handwritten
// query has no generated hook.
test.each([
  ['a visitor', null, catalogue.useInitChatQuery.fetcher(), 'You must be logged in'],
  [
    'a stranger to a chat',
    register('stranger'),
    catalogue.useGetChatMessagesQuery.fetcher({ ...inRoom, pageSize: 12 }),
    'You are not a member of this chat',
  ],
  [
    'who comes too late for a gift',
    grace,
    catalogue.useClaimGiftCardMutation.fetcher({ claimCode: 'for-ada' }),
    'This gift card has already been claimed',
  ],
  [
    'an unknown field',
    ada,
    gqlFetcher(new catalogue.TypedDocumentString('{ dismissals { colour } }')),
    'Cannot query field "colour" on type "Dismissal".',
  ],
])('refuses %s', async (_who, member, request, message) => {
  // Has to come before the call: the request was prepared with the table, but `post` settles who
  // sends it.
  signedIn = member;
  await expect(request()).rejects.toThrow(message);
});

test('a conversation is read in both directions while messages come and go', async () => {
  const { guid: roomGuid } = state.chats.create(ada.guid, [linus.guid]);
  const write = (count: number) =>
    Array.from({ length: count }, (_, index) => state.chats.send(linus.guid, roomGuid, `${index}`));
  // Without a cursor this reads the newest page; `before` leads to older messages and `after` to
  // newer ones. The guids are expected oldest first either way.
  const read = async (page: { after?: string | null; before?: string | null }) => {
    const request = catalogue.useGetChatMessagesQuery.fetcher({ roomGuid, pageSize: 12, ...page });
    const { edges, pageInfo } = (await request()).chatMessages;
    return { ...pageInfo, guids: edges.map(({ node }) => node.guid) };
  };
  const early = write(20).map(({ guid }) => guid);

  const newest = await read({});
  // Of 20 messages the newest 12 are those at index 8 to 19, which leaves 0 to 7 for an earlier
  // page and nothing for a later one.
  expect(newest).toMatchObject({
    guids: early.slice(8),
    hasPreviousPage: true,
    hasNextPage: false,
  });

  // Both ends of the page in hand are deleted; the pages beside it must not notice.
  state.chats.deleteMessage(linus.guid, roomGuid, early[8] ?? '');
  state.chats.deleteMessage(linus.guid, roomGuid, early[19] ?? '');
  // One more than a page holds, so reading on takes two steps: 12 messages, then 1.
  const late = write(13).map(({ guid }) => guid);

  // The page began at index 8, which is now deleted. Going back must still give 0 to 7 in full,
  // with nothing before them.
  const older = await read({ before: newest.startCursor });
  expect(older).toMatchObject({ guids: early.slice(0, 8), hasPreviousPage: false });
  // Going on from the deleted message 19 must start at the first late one, without a gap.
  const newer = await read({ after: newest.endCursor });
  expect(newer).toMatchObject({ guids: late.slice(0, 12), hasNextPage: true });
  const last = await read({ after: newer.endCursor });
  expect(last).toMatchObject({ guids: late.slice(12), hasNextPage: false });
  expect(await read({ after: last.endCursor })).toMatchObject({ guids: [], hasNextPage: false });
});

test('a feed is read to its end while members post and are blocked', async () => {
  const reader = register('reader');
  const authors = [register('author'), register('nuisance')] as const;
  for (const { guid } of authors) state.members.subscribe(reader.guid, guid, true);
  // Even indexes go to 'author' and odd ones to 'nuisance', 30 posts each.
  const posts = Array.from({ length: 60 }, (_, index) =>
    state.posts.create(authors[index % 2 ? 1 : 0].guid, { message: `${index}` }),
  );
  // Moves the posts into the past in threes: indexes 0 to 2 by 1000, 3 to 5 by 1001, up to 57 to
  // 59 by 1019. Posts made in the same instant thus share their time, and a cursor that knew only
  // the time could lose or repeat some at the edge of a page. This relies on `create` returning
  // the records that the state itself holds.
  posts.forEach((each, index) => (each.time_created -= 1000 + Math.floor(index / 3)));
  signedIn = reader;

  const seen: string[] = [];
  let cursor: string | null | undefined;
  do {
    const request = catalogue.useFetchNewsfeedQuery.fetcher({
      algorithm: 'latest',
      limit: 12,
      cursor,
    });
    const { edges, pageInfo } = (await request()).newsfeed;
    for (const { node } of edges) if (node.__typename === 'ActivityNode') seen.push(node.id);
    // The cursor is unset in the first round only, so the block falls between the first page and
    // the second. The nuisance's posts drop out, and paging by position would then skip some of
    // the author's.
    if (!cursor) state.members.block(reader.guid, authors[1].guid, true);
    // A new post in every round pushes the older ones down, so paging by position would show some
    // of them twice.
    state.posts.create(authors[0].guid, { message: 'Meanwhile' });
    cursor = pageInfo.hasNextPage ? pageInfo.endCursor : null;
  } while (cursor);

  expect(new Set(seen).size).toBe(seen.length);
  const expected = posts.filter(({ owner_guid }) => owner_guid === authors[0].guid);
  // All 30 posts of the author must have been seen. More are allowed, since the first page was
  // read before the block and may hold posts of the nuisance.
  expect(seen).toEqual(expect.arrayContaining(expected.map(({ guid }) => `activity-${guid}`)));
});
