// Written by `npm run codegen`. Change the .graphql files instead.
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
import { ChatRoomInviteRequestActionEnum } from './enumerations';
import { ChatRoomNotificationStatusEnum } from './enumerations';
import { ChatRoomRoleEnum } from './enumerations';
import { ChatRoomTypeEnum } from './enumerations';
import { GiftCardOrderingEnum } from './enumerations';
import { GiftCardProductIdEnum } from './enumerations';
import { GiftCardStatusFilterEnum } from './enumerations';
import { IllegalSubReasonEnum } from './enumerations';
import { NavigationItemActionEnum } from './enumerations';
import { NavigationItemTypeEnum } from './enumerations';
import { NsfwSubReasonEnum } from './enumerations';
import { PostSubscriptionFrequencyEnum } from './enumerations';
import { ReportReasonEnum } from './enumerations';
import { RssFeedLastFetchStatusEnum } from './enumerations';
import { SearchFilterEnum } from './enumerations';
import { SearchMediaTypeEnum } from './enumerations';
import { SearchNsfwEnum } from './enumerations';
import { SecuritySubReasonEnum } from './enumerations';
import { SiteMembershipBillingPeriodEnum } from './enumerations';
import { SiteMembershipPricingModelEnum } from './enumerations';
import { DocumentTypeDecoration } from '@graphql-typed-document-node/core';
import { useQuery, useInfiniteQuery, useMutation, UseQueryOptions, UseInfiniteQueryOptions, InfiniteData, UseMutationOptions } from '@tanstack/react-query';
import { gqlFetcher } from './gqlFetcher';
export * from './enumerations';
/**
 * An explicitly exported name takes precedence over the same name arriving through export *, so
 * the two forms do not clash. Both lead to the same binding, and an importer can take the enum
 * from either module.
 */
export { ChatRoomInviteRequestActionEnum };

export { ChatRoomNotificationStatusEnum };

export { ChatRoomRoleEnum };

export { ChatRoomTypeEnum };

export { GiftCardOrderingEnum };

export { GiftCardProductIdEnum };

export { GiftCardStatusFilterEnum };

export { IllegalSubReasonEnum };

export { NavigationItemActionEnum };

export { NavigationItemTypeEnum };

export { NsfwSubReasonEnum };

export { PostSubscriptionFrequencyEnum };

export { ReportReasonEnum };

export { RssFeedLastFetchStatusEnum };

export { SearchFilterEnum };

export { SearchMediaTypeEnum };

export { SearchNsfwEnum };

export { SecuritySubReasonEnum };

export { SiteMembershipBillingPeriodEnum };

export { SiteMembershipPricingModelEnum };

/**
 * An index signature of never means that no property can be given a value, so {} is the object
 * that fits. The operation declares no variables.
 */
export type FetchOidcProvidersQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * The list is typed non-null, so having no providers shows up as an empty array and callers can
 * map over it without a null check.
 */
export type FetchOidcProvidersQuery = { oidcProviders: Array<{ id: number, name: string, loginUrl: string }> };

export type GetOnboardingStateQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * Two levels of absence: the whole onboardingState may be null, and within a present state
 * completedAt is null while there is no completion time.
 */
export type GetOnboardingStateQuery = { onboardingState: { userGuid: string, startedAt: number, completedAt: number | null } | null };

export type SetOnboardingStateMutationVariables = Exact<{
  /**
   * A required flag, so the same operation can be asked to mark onboarding as complete or as not
   * complete.
   */
  completed: boolean;
}>;


/**
 * Unlike the matching query, the state is non-null here. completedAt stays nullable, which fits a
 * call with completed set to false.
 */
export type SetOnboardingStateMutation = { setOnboardingState: { userGuid: string, startedAt: number, completedAt: number | null } };

export type GetOnboardingStepProgressQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * One entry per step, with completedAt null for a step that has no completion time. stepKey and
 * stepType are plain strings, so the compiler does not check comparisons against them.
 */
export type GetOnboardingStepProgressQuery = { onboardingStepProgress: Array<{ userGuid: string, stepKey: string, stepType: string, completedAt: number | null }> };

export type GetBoostFeedQueryVariables = Exact<{
  /**
   * Optional variables accept null and undefined as well as absence. In a query key they differ:
   * undefined is dropped when the key is hashed, while null is kept and makes a separate cache
   * entry.
   */
  targetLocation?: number | null | undefined;
  first?: number | null | undefined;
  /**
   * This offset is a required number, while pageInfo.endCursor in the result is string | null. A
   * caller that pages by endCursor has to handle null and convert, for example '12' to 12.
   */
  after: number;
  source: string;
}>;


/**
 * The activity arrives as the string field legacy plus a __typename, so its contents are opaque to
 * the type checker until the caller parses and types them.
 */
export type GetBoostFeedQuery = { boosts: { edges: Array<{ node: { guid: string, activity: { __typename: 'ActivityNode', legacy: string } } }>, pageInfo: { hasNextPage: boolean, endCursor: string | null, startCursor: string | null } } };

export type FetchPaymentMethodsQueryVariables = Exact<{
  /**
   * The name differs from the server argument: the document passes this value on as productId.
   */
  giftCardProductId?: GiftCardProductIdEnum | null | undefined;
}>;


/**
 * balance can be null, which is different from 0. A truthiness test would treat both alike, so
 * compare with null when the difference matters.
 */
export type FetchPaymentMethodsQuery = { paymentMethods: Array<{ id: string, name: string, balance: number | null }> };

export type GetSiteMembershipQueryVariables = Exact<{
  membershipGuid: string;
}>;


/**
 * The full membership, including roles, groups and the archived flag. purchaseUrl and manageUrl
 * are nullable whatever isExternal says, so the types do not link the flag to the links.
 */
export type GetSiteMembershipQuery = { siteMembership: { id: string, membershipGuid: string, membershipName: string, membershipDescription: string | null, membershipPriceInCents: number, priceCurrency: string, membershipBillingPeriod: SiteMembershipBillingPeriodEnum, membershipPricingModel: SiteMembershipPricingModelEnum, archived: boolean, isExternal: boolean, purchaseUrl: string | null, manageUrl: string | null, roles: Array<{ id: number, name: string }>, groups: Array<{ guid: string, name: string, membersCount: number, legacy: string }> } };

export type GetSiteMembershipForActivityQueryVariables = Exact<{
  activityGuid: string;
  /**
   * Required, so a caller has to state false explicitly to include memberships that are not
   * external.
   */
  externalOnly: boolean;
}>;


/**
 * The result is a single membership or null, so the caller must handle an activity with no match.
 * Roles, groups and manageUrl are not selected and need GetSiteMembership with the returned
 * membershipGuid.
 */
export type GetSiteMembershipForActivityQuery = { lowestPriceSiteMembershipForActivity: { membershipGuid: string, isExternal: boolean, purchaseUrl: string | null, membershipName: string, membershipDescription: string | null, membershipPriceInCents: number, priceCurrency: string, membershipBillingPeriod: SiteMembershipBillingPeriodEnum, membershipPricingModel: SiteMembershipPricingModelEnum } | null };

export type GetSiteMembershipsAndSubscriptionsQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * Two lists from one request. They are related by membershipGuid: to find out whether a membership
 * is held, look for a subscription entry with the same guid. Both validity timestamps can be null.
 */
export type GetSiteMembershipsAndSubscriptionsQuery = { siteMemberships: Array<{ id: string, membershipGuid: string, membershipName: string, membershipDescription: string | null, membershipPriceInCents: number, priceCurrency: string, membershipBillingPeriod: SiteMembershipBillingPeriodEnum, membershipPricingModel: SiteMembershipPricingModelEnum, isExternal: boolean, purchaseUrl: string | null, manageUrl: string | null, roles: Array<{ id: number, name: string }>, groups: Array<{ guid: string, name: string, membersCount: number, legacy: string }> }>, siteMembershipSubscriptions: Array<{ membershipGuid: string, membershipSubscriptionId: number, autoRenew: boolean, isManual: boolean, validFromTimestamp: number | null, validToTimestamp: number | null }> };

export type GetPostSubscriptionQueryVariables = Exact<{
  entityGuid: string;
}>;


/**
 * Typed non-null, so the caller gets a frequency value rather than null for an entity.
 */
export type GetPostSubscriptionQuery = { postSubscription: { userGuid: string, entityGuid: string, frequency: PostSubscriptionFrequencyEnum } };

export type UpdatePostSubscriptionsMutationVariables = Exact<{
  entityGuid: string;
  frequency: PostSubscriptionFrequencyEnum;
}>;


/**
 * The fields match those of GetPostSubscription but sit under updatePostSubscription, so the
 * object has to be rewrapped before it can be placed in that query's cache entry.
 */
export type UpdatePostSubscriptionsMutation = { updatePostSubscription: { userGuid: string, entityGuid: string, frequency: PostSubscriptionFrequencyEnum } };

export type InitChatQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * The payload is a bare number under one key. Zero is a valid result, so test for undefined rather
 * than falsiness to detect that loading is still going on.
 */
export type InitChatQuery = { chatUnreadMessagesCount: number };

export type GetChatRoomsListQueryVariables = Exact<{
  first?: number | null | undefined;
  /**
   * An opaque position in the list. Feed the endCursor of one page in here to ask for the page
   * after it.
   */
  after?: string | null | undefined;
}>;


/**
 * Each edge pairs a room node with data about that room for the list: unread count, last message
 * and a short member list. The last message fields are null when there is none to show.
 */
export type GetChatRoomsListQuery = { chatRoomList: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean, startCursor: string | null, endCursor: string | null }, edges: Array<{ cursor: string, unreadMessagesCount: number, lastMessagePlainText: string | null, lastMessageCreatedTimestamp: number | null, node: { id: string, guid: string, name: string, roomType: ChatRoomTypeEnum, groupGuid: string | null, timeCreatedISO8601: string, timeCreatedUnix: string }, members: { edges: Array<{ cursor: string, node: { id: string, guid: string, iconUrl: string, username: string, name: string } }> } }> } };

export type GetChatRoomQueryVariables = Exact<{
  roomGuid: string;
  firstMembers: number;
  /**
   * Unlike the string cursor of GetChatRoomMembers, this position is a required number, so the
   * first request has to pass a starting value such as 0.
   */
  afterMembers: number;
}>;


/**
 * chatRoom is a single edge, so room details are under chatRoom.node while counts and members sit
 * beside it. The pageInfo describes the member list, not a list of rooms.
 */
export type GetChatRoomQuery = { chatRoom: { cursor: string, totalMembers: number, unreadMessagesCount: number, lastMessagePlainText: string | null, lastMessageCreatedTimestamp: number | null, node: { guid: string, roomType: ChatRoomTypeEnum, id: string, name: string, groupGuid: string | null, isChatRequest: boolean, isUserRoomOwner: boolean, chatRoomNotificationStatus: ChatRoomNotificationStatusEnum }, members: { edges: Array<{ cursor: string, role: ChatRoomRoleEnum, node: { name: string, username: string, iconUrl: string, id: string, guid: string } }>, pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean, startCursor: string | null, endCursor: string | null } } } };

export type GetChatMessagesQueryVariables = Exact<{
  /**
   * Sent to the server as the argument first, so it caps the messages in one response.
   */
  pageSize: number;
  roomGuid: string;
  after?: string | null | undefined;
  /**
   * Separate from after, and both are optional, so the types allow a request that sets both.
   * Choosing one direction is up to the caller.
   */
  before?: string | null | undefined;
}>;


/**
 * richEmbed and image are independent nullable parts of a message, so plain text has null in both.
 * The sender is itself an edge, which puts the user's name at sender.node.name.
 */
export type GetChatMessagesQuery = { chatMessages: { edges: Array<{ cursor: string, node: { guid: string, id: string, plainText: string, timeCreatedISO8601: string, timeCreatedUnix: string, sender: { id: string, node: { id: string, guid: string, iconUrl: string, name: string, username: string } }, richEmbed: { id: string, url: string, canonicalUrl: string, title: string | null, thumbnailSrc: string | null } | null, image: { id: string, guid: string, url: string, height: number | null, width: number | null, blurhash: string | null } | null } }>, pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean, startCursor: string | null, endCursor: string | null } } };

export type GetChatRoomMembersQueryVariables = Exact<{
  roomGuid: string;
  first: number;
  after?: string | null | undefined;
  /**
   * Tri-state input: true, false, or left out so that the server's own default applies.
   */
  excludeSelf?: boolean | null | undefined;
}>;


/**
 * Carries urn for members, which the member lists inside the room queries do not select.
 */
export type GetChatRoomMembersQuery = { chatRoomMembers: { edges: Array<{ cursor: string, role: ChatRoomRoleEnum, node: { id: string, guid: string, name: string, iconUrl: string, username: string, urn: string } }>, pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean, startCursor: string | null, endCursor: string | null } } };

export type GetChatRoomInviteRequestsQueryVariables = Exact<{
  first?: number | null | undefined;
  after?: string | null | undefined;
}>;


/**
 * Has the shape of the room list plus a messages connection, and without an unread count.
 * isChatRequest is selected on the node, so the room can be recognised once it is taken out of
 * this list.
 */
export type GetChatRoomInviteRequestsQuery = { chatRoomInviteRequests: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean, startCursor: string | null, endCursor: string | null }, edges: Array<{ cursor: string, lastMessagePlainText: string | null, lastMessageCreatedTimestamp: number | null, node: { id: string, guid: string, name: string, roomType: ChatRoomTypeEnum, isChatRequest: boolean, timeCreatedISO8601: string, timeCreatedUnix: string }, members: { edges: Array<{ cursor: string, node: { id: string, guid: string, iconUrl: string, username: string, name: string } }> }, messages: { edges: Array<{ cursor: string, node: { id: string, guid: string, roomGuid: string, plainText: string, timeCreatedISO8601: string, timeCreatedUnix: string } }> } }> } };

export type GetTotalRoomInviteRequestsQueryVariables = Exact<{ [key: string]: never; }>;


export type GetTotalRoomInviteRequestsQuery = { totalRoomInviteRequests: number };

export type CreateChatRoomMutationVariables = Exact<{
  /**
   * GraphQL coerces a lone value given for a list input into a one-item list, which is why a plain
   * string is accepted: 'g1' means the same to the server as ['g1'].
   */
  otherMemberGuids: Array<string> | string;
  roomType?: ChatRoomTypeEnum | null | undefined;
  /**
   * Optional and nullable, in line with the result, where groupGuid is null for a room that
   * belongs to no group.
   */
  groupGuid?: string | null | undefined;
}>;


/**
 * Returns an edge with the new room's guid, which is what a caller needs in order to navigate to
 * it or load it with GetChatRoom. The name and members are not part of the answer.
 */
export type CreateChatRoomMutation = { createChatRoom: { cursor: string, node: { id: string, guid: string, roomType: ChatRoomTypeEnum, groupGuid: string | null, timeCreatedISO8601: string, timeCreatedUnix: string } } };

export type CreateGroupChatRoomMutationVariables = Exact<{
  groupGuid: string;
}>;


export type CreateGroupChatRoomMutation = { createGroupChatRoom: { cursor: string, node: { id: string, guid: string, roomType: ChatRoomTypeEnum, groupGuid: string | null, timeCreatedISO8601: string, timeCreatedUnix: string } } };

export type DeleteGroupChatRoomsMutationVariables = Exact<{
  groupGuid: string;
}>;


/**
 * A boolean is the whole answer. A resolved false still counts as a successful mutation for
 * react-query, so a caller that cares has to inspect the value in onSuccess.
 */
export type DeleteGroupChatRoomsMutation = { deleteGroupChatRooms: boolean };

export type CreateChatMessageMutationVariables = Exact<{
  plainText: string;
  roomGuid: string;
}>;


/**
 * Selects the message in nearly the form GetChatMessages uses, plus roomGuid, so a caller can add
 * the new edge to a cached message page. sender also has type and cursor here.
 */
export type CreateChatMessageMutation = { createChatMessage: { cursor: string, node: { id: string, guid: string, roomGuid: string, plainText: string, timeCreatedISO8601: string, timeCreatedUnix: string, richEmbed: { id: string, url: string, canonicalUrl: string, title: string | null, thumbnailSrc: string | null } | null, image: { id: string, guid: string, url: string, height: number | null, width: number | null, blurhash: string | null } | null, sender: { id: string, type: string, cursor: string, node: { name: string, username: string, iconUrl: string, guid: string, id: string } } } } };

export type DeleteChatMessageMutationVariables = Exact<{
  roomGuid: string;
  messageGuid: string;
}>;


export type DeleteChatMessageMutation = { deleteChatMessage: boolean };

export type DeleteChatRoomMutationVariables = Exact<{
  roomGuid: string;
}>;


export type DeleteChatRoomMutation = { deleteChatRoom: boolean };

export type DeleteChatRoomAndBlockUserMutationVariables = Exact<{
  roomGuid: string;
}>;


/**
 * One flag covers both effects, so the answer does not tell which of them a false refers to.
 */
export type DeleteChatRoomAndBlockUserMutation = { deleteChatRoomAndBlockUser: boolean };

export type LeaveChatRoomMutationVariables = Exact<{
  roomGuid: string;
}>;


export type LeaveChatRoomMutation = { leaveChatRoom: boolean };

export type AddMembersToChatRoomMutationVariables = Exact<{
  roomGuid: string;
  /**
   * Accepts one guid or a list, by the same list coercion as otherMemberGuids in CreateChatRoom.
   */
  memberGuids: Array<string> | string;
}>;


export type AddMembersToChatRoomMutation = { addMembersToChatRoom: boolean };

export type RemoveMemberFromChatRoomMutationVariables = Exact<{
  roomGuid: string;
  /**
   * Singular on purpose of the schema type: this is String!, so a list is rejected here and
   * several removals take several calls.
   */
  memberGuid: string;
}>;


export type RemoveMemberFromChatRoomMutation = { removeMemberFromChatRoom: boolean };

export type ReplyToRoomInviteRequestMutationVariables = Exact<{
  roomGuid: string;
  /**
   * Required and limited to the three enum values, so an arbitrary string does not compile.
   */
  action: ChatRoomInviteRequestActionEnum;
}>;


export type ReplyToRoomInviteRequestMutation = { replyToRoomInviteRequest: boolean };

export type SetReadReceiptMutationVariables = Exact<{
  roomGuid: string;
  messageGuid: string;
}>;


/**
 * The unread count comes back with the receipt, so a caller can update the room's badge from the
 * response without another request.
 */
export type SetReadReceiptMutation = { readReceipt: { id: string, unreadMessagesCount: number } };

export type UpdateChatRoomNameMutationVariables = Exact<{
  roomGuid: string;
  roomName: string;
}>;


export type UpdateChatRoomNameMutation = { updateChatRoomName: boolean };

export type UpdateChatRoomNotificationSettingsMutationVariables = Exact<{
  roomGuid: string;
  notificationStatus: ChatRoomNotificationStatusEnum;
}>;


/**
 * The result key is updateNotificationSettings, not the operation name, so reading
 * data.updateChatRoomNotificationSettings does not compile.
 */
export type UpdateChatRoomNotificationSettingsMutation = { updateNotificationSettings: boolean };

/**
 * The shape shared by the feed and search results. Cursors are null when the server has none, so
 * check hasNextPage before using endCursor to ask for more.
 */
export type PageInfoFragment = { hasPreviousPage: boolean, hasNextPage: boolean, startCursor: string | null, endCursor: string | null };

export type FetchNewsfeedQueryVariables = Exact<{
  algorithm: string;
  limit: number;
  cursor?: string | null | undefined;
  /**
   * Identifiers of notices that the client reports as delivered. As part of the variables it is
   * also part of the query key, so a changed list means a new cache entry and a new fetch.
   */
  inFeedNoticesDelivered?: Array<string> | string | null | undefined;
}>;


/**
 * The first arm is an edge with explicitVotes, which exists for activity edges alone, so narrow
 * with 'explicitVotes' in edge. After that narrow the node by __typename: group and user nodes
 * have just an id here because the document selects nothing more for them.
 */
export type FetchNewsfeedQuery = { newsfeed: { edges: Array<
      | { explicitVotes: boolean, cursor: string, node: { __typename: 'ActivityNode', legacy: string, id: string } }
      | { cursor: string, node:
          | { __typename: 'ActivityNode', legacy: string, id: string }
          | { __typename: 'BoostNode', goalButtonUrl: string | null, goalButtonText: number | null, legacy: string, id: string }
          | { __typename: 'FeedExploreTagNode', tag: string, id: string }
          | { __typename: 'FeedHeaderNode', text: string, id: string }
          | { __typename: 'FeedHighlightsConnection', id: string, edges: Array<{ node: { __typename: 'ActivityNode', id: string, legacy: string } }>, pageInfo: { hasPreviousPage: boolean, hasNextPage: boolean, startCursor: string | null, endCursor: string | null } }
          | { __typename: 'FeedNoticeNode', location: string, key: string, dismissible: boolean, id: string }
          | { __typename: 'GroupNode', id: string }
          | { __typename: 'PublisherRecsConnection', dismissible: boolean, id: string, edges: Array<{ publisherNode:
                | { __typename: 'BoostNode', legacy: string, id: string }
                | { __typename: 'GroupNode', legacy: string, id: string }
                | { __typename: 'UserNode', legacy: string, id: string }
               }>, pageInfo: { hasPreviousPage: boolean, hasNextPage: boolean, startCursor: string | null, endCursor: string | null } }
          | { __typename: 'UserNode', id: string }
         }
    >, pageInfo: { hasPreviousPage: boolean, hasNextPage: boolean, startCursor: string | null, endCursor: string | null } } };

export type FetchSearchQueryVariables = Exact<{
  query: string;
  filter: SearchFilterEnum;
  mediaType: SearchMediaTypeEnum;
  /**
   * Optional filter given as one value or a list. Order matters for caching but not for typing:
   * ['NUDITY', 'OTHER'] and ['OTHER', 'NUDITY'] hash to different query keys.
   */
  nsfw?: Array<SearchNsfwEnum> | SearchNsfwEnum | null | undefined;
  limit: number;
  cursor?: string | null | undefined;
}>;


/**
 * The same node union as the newsfeed with other fields selected. Group and user nodes carry
 * legacy here, while header, tag and highlights nodes are reduced to an id, so a renderer written
 * for the feed cannot assume text, tag or edges.
 */
export type FetchSearchQuery = { search: { edges: Array<{ cursor: string, node:
        | { __typename: 'ActivityNode', legacy: string, id: string }
        | { __typename: 'BoostNode', goalButtonUrl: string | null, goalButtonText: number | null, legacy: string, id: string }
        | { __typename: 'FeedExploreTagNode', id: string }
        | { __typename: 'FeedHeaderNode', id: string }
        | { __typename: 'FeedHighlightsConnection', id: string }
        | { __typename: 'FeedNoticeNode', location: string, key: string, id: string }
        | { __typename: 'GroupNode', legacy: string, id: string }
        | { __typename: 'PublisherRecsConnection', id: string, edges: Array<{ publisherNode:
              | { __typename: 'BoostNode', legacy: string, id: string }
              | { __typename: 'GroupNode', legacy: string, id: string }
              | { __typename: 'UserNode', legacy: string, id: string }
             }>, pageInfo: { hasPreviousPage: boolean, hasNextPage: boolean, startCursor: string | null, endCursor: string | null } }
        | { __typename: 'UserNode', legacy: string, id: string }
       }>, pageInfo: { hasPreviousPage: boolean, hasNextPage: boolean, startCursor: string | null, endCursor: string | null } } };

export type CountSearchQueryVariables = Exact<{
  query: string;
  filter: SearchFilterEnum;
  mediaType: SearchMediaTypeEnum;
  nsfw?: Array<SearchNsfwEnum> | SearchNsfwEnum | null | undefined;
  /**
   * Here the cursor marks the upper end of the range, since the document passes it as before and
   * not as after.
   */
  cursor?: string | null | undefined;
}>;


/**
 * Reads the same search field as FetchSearch but selects the number instead of the edges, so no
 * results come with it.
 */
export type CountSearchQuery = { search: { count: number, pageInfo: { hasPreviousPage: boolean, hasNextPage: boolean, startCursor: string | null, endCursor: string | null } } };

export type GetNavigationItemsQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * Visibility is given twice, as visible and visibleMobile, so a mobile menu has to pick the flag
 * it means. url and path are both nullable, and the types do not promise that one of them is set.
 */
export type GetNavigationItemsQuery = { customNavigationItems: Array<{ id: string, name: string, type: NavigationItemTypeEnum, action: NavigationItemActionEnum | null, iconId: string, order: number, url: string | null, visible: boolean, visibleMobile: boolean, path: string | null }> };

export type SetCommentPinnedStateMutationVariables = Exact<{
  commentGuid: string;
  /**
   * The target state, not a toggle: sending true twice asks for the same state both times.
   */
  pinned: boolean;
}>;


export type SetCommentPinnedStateMutation = { commentPinnedState: boolean };

export type GetRssFeedsQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * The fetch fields are both nullable, which covers a feed without a recorded fetch. Null is
 * therefore different from the failure values of the status enum.
 */
export type GetRssFeedsQuery = { rssFeeds: Array<{ feedId: string, userGuid: string, tenantId: string | null, title: string, url: string, createdAtTimestamp: number, lastFetchAtTimestamp: number | null, lastFetchStatus: RssFeedLastFetchStatusEnum | null }> };

export type CreateRssFeedMutationVariables = Exact<{
  url: string;
}>;


/**
 * Returns the full feed with the same fields as GetRssFeeds, so the object can be appended to a
 * cached list as it stands.
 */
export type CreateRssFeedMutation = { createRssFeed: { feedId: string, userGuid: string, title: string, url: string, tenantId: string | null, createdAtTimestamp: number, lastFetchAtTimestamp: number | null, lastFetchStatus: RssFeedLastFetchStatusEnum | null } };

export type RefreshRssFeedMutationVariables = Exact<{
  feedId: string;
}>;


/**
 * lastFetchStatus may be 'FETCH_IN_PROGRESS', so a returned feed does not prove that the refresh
 * has finished.
 */
export type RefreshRssFeedMutation = { refreshRssFeed: { feedId: string, userGuid: string, title: string, url: string, tenantId: string | null, createdAtTimestamp: number, lastFetchAtTimestamp: number | null, lastFetchStatus: RssFeedLastFetchStatusEnum | null } };

export type RemoveRssFeedMutationVariables = Exact<{
  feedId: string;
}>;


export type RemoveRssFeedMutation = { removeRssFeed: boolean };

export type GetDismissalsQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * Keys that were not dismissed are simply absent, so a lookup in this list can come back empty.
 */
export type GetDismissalsQuery = { dismissals: Array<{ userGuid: string, key: string, dismissalTimestamp: number }> };

export type GetDismissalQueryVariables = Exact<{
  key: string;
}>;


/**
 * Null is the answer for a key without a dismissal. While loading, data itself is undefined, so {
 * dismissalByKey: null } and undefined have to be told apart.
 */
export type GetDismissalQuery = { dismissalByKey: { userGuid: string, key: string, dismissalTimestamp: number } | null };

export type DismissMutationVariables = Exact<{
  key: string;
}>;


/**
 * Same object as in the dismissal queries, with the timestamp, so it can serve as the new cached
 * value.
 */
export type DismissMutation = { dismiss: { userGuid: string, key: string, dismissalTimestamp: number } };

export type CreateNewReportMutationVariables = Exact<{
  entityUrn: string;
  reason: ReportReasonEnum;
  /**
   * The three sub-reasons are independent optional variables. The types do not tie them to reason,
   * so pairing 'ILLEGAL' with an illegalSubReason such as 'FRAUD' is up to the caller.
   */
  illegalSubReason?: IllegalSubReasonEnum | null | undefined;
  nsfwSubReason?: NsfwSubReasonEnum | null | undefined;
  securitySubReason?: SecuritySubReasonEnum | null | undefined;
}>;


export type CreateNewReportMutation = { createNewReport: boolean };

export type GetCustomPageQueryVariables = Exact<{
  /**
   * A plain string in the schema operation, so a misspelt page type compiles and surfaces at run
   * time at the earliest.
   */
  pageType: string;
}>;


/**
 * content, externalLink and defaultContent are each nullable, so a caller needs an order of
 * preference and a fallback for the case where none is set.
 */
export type GetCustomPageQuery = { customPage: { pageType: string, content: string | null, externalLink: string | null, defaultContent: string | null } };

export type DeletePostHogPersonMutationVariables = Exact<{ [key: string]: never; }>;


export type DeletePostHogPersonMutation = { deletePostHogPerson: boolean };

export type GetGiftCardsQueryVariables = Exact<{
  first?: number | null | undefined;
  after?: string | null | undefined;
  ordering?: GiftCardOrderingEnum | null | undefined;
  productId?: GiftCardProductIdEnum | null | undefined;
  /**
   * With ordering and productId this forms the filter set. Changing one of them changes the query
   * key, so lists with different filters are cached apart.
   */
  statusFilter?: GiftCardStatusFilterEnum | null | undefined;
}>;


/**
 * pageInfo holds the forward fields alone, so this query supports loading more but gives no start
 * cursor for going back.
 */
export type GetGiftCardsQuery = { giftCards: { edges: Array<{ node: { guid: string, productId: GiftCardProductIdEnum, balance: number, amount: number, claimedByGuid: string | null, expiresAt: number } }>, pageInfo: { hasNextPage: boolean, endCursor: string | null } } };

export type GetGiftCardBalancesQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * One balance per product. The card that expires first is attached to it and can be null, so guard
 * that before reading expiresAt.
 */
export type GetGiftCardBalancesQuery = { giftCardsBalances: Array<{ productId: GiftCardProductIdEnum, balance: number, earliestExpiringGiftCard: { guid: string, balance: number, expiresAt: number } | null }> };

export type GetGiftCardByCodeQueryVariables = Exact<{
  claimCode: string;
}>;


/**
 * The card is typed non-null, so there is no null branch for an unknown code. claimedAt null marks
 * a card that has no claim time yet.
 */
export type GetGiftCardByCodeQuery = { giftCardByClaimCode: { guid: string, productId: GiftCardProductIdEnum, amount: number, balance: number, expiresAt: number, claimedAt: number | null } };

export type GetGiftCardTransactionsLedgerQueryVariables = Exact<{
  giftCardGuid: string;
  first?: number | null | undefined;
  after?: string | null | undefined;
}>;


/**
 * refundedAt and boostGuid are null for entries to which they do not apply, and the issuer fields
 * are nullable too, so a ledger row must cope with missing parts.
 */
export type GetGiftCardTransactionsLedgerQuery = { giftCardTransactionLedger: { edges: Array<{ node: { paymentGuid: string, giftCardGuid: string, amount: number, createdAt: number, refundedAt: number | null, boostGuid: string | null, id: string, giftCardIssuerGuid: string | null, giftCardIssuerName: string | null } }>, pageInfo: { hasNextPage: boolean, endCursor: string | null, startCursor: string | null } } };

export type ClaimGiftCardMutationVariables = Exact<{
  claimCode: string;
}>;


/**
 * Adds claimedByGuid to what the lookup by code selects, so the response also tells who holds the
 * card.
 */
export type ClaimGiftCardMutation = { claimGiftCard: { guid: string, productId: GiftCardProductIdEnum, amount: number, balance: number, expiresAt: number, claimedAt: number | null, claimedByGuid: string | null } };


/**
 * A query text that carries its result and variable types. It has to stand above the documents
 * below, since a class cannot be used before its declaration has run and they are built while the
 * module loads. Instances are String objects, so typeof gives 'object' and code that needs a
 * primitive has to call toString().
 */
export class TypedDocumentString<TResult, TVariables>
  extends String
  implements DocumentTypeDecoration<TResult, TVariables>
{
  /**
   * Exists for the type checker: it lets inference recover TResult and TVariables from a document.
   * Nothing here assigns a value to it, so do not read it at run time.
   */
  __apiType?: NonNullable<DocumentTypeDecoration<TResult, TVariables>['__apiType']>;
  /**
   * Keeps the primitive string beside the wrapped one held by the String base class, so that
   * toString() can return it directly.
   */
  private value: string;
  /**
   * Optional facts about the document that are not part of the query text, such as the fragment
   * name given to PageInfoFragmentDoc.
   */
  public __meta__?: Record<string, any> | undefined;

  /**
   * super(value) must run first, because a derived class cannot touch this before it. It also
   * fills the String base, so length and the other string methods work on the query text.
   */
  constructor(value: string, __meta__?: Record<string, any> | undefined) {
    super(value);
    this.value = value;
    this.__meta__ = __meta__;
  }

  /**
   * Returns the plain query text. The added DocumentTypeDecoration exists in the type alone, which
   * lets the types survive the conversion to a primitive string.
   */
  override toString(): string & DocumentTypeDecoration<TResult, TVariables> {
    return this.value;
  }
}
/**
 * Describes the fragment on its own. The feed and search documents that spread ...PageInfo repeat
 * this text at their end, because a GraphQL request must contain the fragments it uses.
 */
export const PageInfoFragmentDoc = new TypedDocumentString(`
    fragment PageInfo on PageInfo {
  hasPreviousPage
  hasNextPage
  startCursor
  endCursor
}
    `, {"fragmentName":"PageInfo"});
/**
 * The text is whitespace-insensitive GraphQL, so the uneven indentation has no effect. Fields not
 * listed here are not returned, and the result type above lists just these.
 */
export const FetchOidcProvidersDocument = new TypedDocumentString(`
    query FetchOidcProviders {
  oidcProviders {
    id
    name
    loginUrl
  }
}
    `);

/**
 * TData is the type after an optional select function, while the cache keeps the full
 * FetchOidcProvidersQuery. With select: d => d.oidcProviders, for instance, data is the array
 * itself.
 */
export const useFetchOidcProvidersQuery = <
      TData = FetchOidcProvidersQuery,
      TError = Error
    >(
      variables?: FetchOidcProvidersQueryVariables,
      options?: Omit<UseQueryOptions<FetchOidcProvidersQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<FetchOidcProvidersQuery, TError, TData>['queryKey'] }
    ) => {
    
    // gqlFetcher returns a function, which is handed over uncalled so that react-query decides
    // when to run it. options are spread last, so the caller can set enabled or staleTime and can
    // also replace the defaults above them.
    return useQuery<FetchOidcProvidersQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['FetchOidcProviders'] : ['FetchOidcProviders', variables],
    queryFn: gqlFetcher<FetchOidcProvidersQuery, FetchOidcProvidersQueryVariables>(FetchOidcProvidersDocument, variables),
    ...options
  }
    )};

// Builds the key the hook uses by default, for invalidating or reading its cache entry. Omitting
// variables gives ['FetchOidcProviders'] and passing {} gives ['FetchOidcProviders', {}], which
// are two entries, though the first also works as a prefix filter for both.
useFetchOidcProvidersQuery.getKey = (variables?: FetchOidcProvidersQueryVariables) => variables === undefined ? ['FetchOidcProviders'] : ['FetchOidcProviders', variables];

/**
 * options is mandatory here, unlike in the plain hook, because an infinite query needs paging
 * settings such as getNextPageParam from the caller. The data is { pages, pageParams } rather than
 * one response.
 */
export const useInfiniteFetchOidcProvidersQuery = <
      TData = InfiniteData<FetchOidcProvidersQuery>,
      TError = Error
    >(
      variables: FetchOidcProvidersQueryVariables,
      options: Omit<UseInfiniteQueryOptions<FetchOidcProvidersQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<FetchOidcProvidersQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The arrow function is called on the spot. It gives room for the destructuring statement
    // while still producing a single options object for the call.
    return useInfiniteQuery<FetchOidcProvidersQuery, TError, TData>(
      (() => {
    // queryKey is taken out so that the spread of restOptions further down cannot overwrite the
    // key set in the returned object.
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['FetchOidcProviders.infinite'] : ['FetchOidcProviders.infinite', variables],
      // The page parameter is spread over the variables, so it must be an object of variables, not
      // a bare cursor. Null or undefined becomes {} and leaves the variables as they were. The
      // trailing () runs the function gqlFetcher returns, since this arrow must deliver the
      // response promise.
      queryFn: (metaData) => gqlFetcher<FetchOidcProvidersQuery, FetchOidcProvidersQueryVariables>(FetchOidcProvidersDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// The .infinite suffix keeps paged data apart from single responses, whose shape differs. It also
// means that invalidating ['FetchOidcProviders'] does not reach this entry, because the first key
// element is another string.
useInfiniteFetchOidcProvidersQuery.getKey = (variables?: FetchOidcProvidersQueryVariables) => variables === undefined ? ['FetchOidcProviders.infinite'] : ['FetchOidcProviders.infinite', variables];


// For use outside a component, for example in prefetchQuery. It returns a function and not a
// promise, and it is the one route here that accepts extra request headers.
useFetchOidcProvidersQuery.fetcher = (variables?: FetchOidcProvidersQueryVariables, options?: RequestInit['headers']) => gqlFetcher<FetchOidcProvidersQuery, FetchOidcProvidersQueryVariables>(FetchOidcProvidersDocument, variables, options);

/**
 * Takes no arguments, so the state returned depends on who is asking and not on the query text.
 */
export const GetOnboardingStateDocument = new TypedDocumentString(`
    query GetOnboardingState {
  onboardingState {
    userGuid
    startedAt
    completedAt
  }
}
    `);

/**
 * Passing no variables is the normal case. The parameter still comes first, so a caller with
 * options alone writes useGetOnboardingStateQuery(undefined, options).
 */
export const useGetOnboardingStateQuery = <
      TData = GetOnboardingStateQuery,
      TError = Error
    >(
      variables?: GetOnboardingStateQueryVariables,
      options?: Omit<UseQueryOptions<GetOnboardingStateQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetOnboardingStateQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Once loaded, data.onboardingState can still be null, so a successful query is not yet proof
    // that onboarding has begun.
    return useQuery<GetOnboardingStateQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetOnboardingState'] : ['GetOnboardingState', variables],
    queryFn: gqlFetcher<GetOnboardingStateQuery, GetOnboardingStateQueryVariables>(GetOnboardingStateDocument, variables),
    ...options
  }
    )};

// Use this after SetOnboardingState to invalidate the cached state; the mutation hook does not do
// so itself.
useGetOnboardingStateQuery.getKey = (variables?: GetOnboardingStateQueryVariables) => variables === undefined ? ['GetOnboardingState'] : ['GetOnboardingState', variables];

/**
 * The operation has no cursor, so different page parameters have nothing in the document to act
 * on. The hook follows the same pattern as the paged queries.
 */
export const useInfiniteGetOnboardingStateQuery = <
      TData = InfiniteData<GetOnboardingStateQuery>,
      TError = Error
    >(
      variables: GetOnboardingStateQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetOnboardingStateQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetOnboardingStateQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetOnboardingStateQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetOnboardingState.infinite'] : ['GetOnboardingState.infinite', variables],
      // With no variables and an empty page parameter the merge yields {}, so each page would
      // repeat the same request.
      queryFn: (metaData) => gqlFetcher<GetOnboardingStateQuery, GetOnboardingStateQueryVariables>(GetOnboardingStateDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// Differs from the plain key in its first element, so the state has to be invalidated under both
// keys if both hooks are in use.
useInfiniteGetOnboardingStateQuery.getKey = (variables?: GetOnboardingStateQueryVariables) => variables === undefined ? ['GetOnboardingState.infinite'] : ['GetOnboardingState.infinite', variables];


// Called with no arguments at all it is still valid, as variables are optional for this operation.
useGetOnboardingStateQuery.fetcher = (variables?: GetOnboardingStateQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetOnboardingStateQuery, GetOnboardingStateQueryVariables>(GetOnboardingStateDocument, variables, options);

/**
 * Returns the new state in the same fields as GetOnboardingState, but under setOnboardingState.
 */
export const SetOnboardingStateDocument = new TypedDocumentString(`
    mutation SetOnboardingState($completed: Boolean!) {
  setOnboardingState(completed: $completed) {
    userGuid
    startedAt
    completedAt
  }
}
    `);

/**
 * TContext is the value that a caller's onMutate returns and that reaches onError and onSettled,
 * which is the usual way to undo an optimistic change. Left alone it is unknown.
 */
export const useSetOnboardingStateMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<SetOnboardingStateMutation, TError, SetOnboardingStateMutationVariables, TContext>) => {
    
    // Nothing is sent on render; the request starts when the caller invokes mutate or mutateAsync
    // with { completed: true } or { completed: false }.
    return useMutation<SetOnboardingStateMutation, TError, SetOnboardingStateMutationVariables, TContext>(
      {
    mutationKey: ['SetOnboardingState'],
    // Here the fetch function is called straight away, with (), because react-query passes the
    // variables in at mutate time. The optional parameter is looser than the generic arguments,
    // which still make callers supply variables.
    mutationFn: (variables?: SetOnboardingStateMutationVariables) => gqlFetcher<SetOnboardingStateMutation, SetOnboardingStateMutationVariables>(SetOnboardingStateDocument, variables)(),
    ...options
  }
    )};


// Sends the mutation without the hook, so react-query's callbacks and status tracking do not
// apply. The returned function has to be called to start it.
useSetOnboardingStateMutation.fetcher = (variables: SetOnboardingStateMutationVariables, options?: RequestInit['headers']) => gqlFetcher<SetOnboardingStateMutation, SetOnboardingStateMutationVariables>(SetOnboardingStateDocument, variables, options);

/**
 * The progress rows repeat userGuid on each step, so the list can be read without the onboarding
 * state.
 */
export const GetOnboardingStepProgressDocument = new TypedDocumentString(`
    query GetOnboardingStepProgress {
  onboardingStepProgress {
    userGuid
    stepKey
    stepType
    completedAt
  }
}
    `);

/**
 * A select function can reduce the list, for example to the steps whose completedAt is null,
 * without changing what is cached.
 */
export const useGetOnboardingStepProgressQuery = <
      TData = GetOnboardingStepProgressQuery,
      TError = Error
    >(
      variables?: GetOnboardingStepProgressQueryVariables,
      options?: Omit<UseQueryOptions<GetOnboardingStepProgressQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetOnboardingStepProgressQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Cached under its own key, apart from GetOnboardingState, so refreshing one of the two does
    // not refresh the other.
    return useQuery<GetOnboardingStepProgressQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetOnboardingStepProgress'] : ['GetOnboardingStepProgress', variables],
    queryFn: gqlFetcher<GetOnboardingStepProgressQuery, GetOnboardingStepProgressQueryVariables>(GetOnboardingStepProgressDocument, variables),
    ...options
  }
    )};

// Without an argument the result is ['GetOnboardingStepProgress'], the right filter for
// invalidating the list after a step changes.
useGetOnboardingStepProgressQuery.getKey = (variables?: GetOnboardingStepProgressQueryVariables) => variables === undefined ? ['GetOnboardingStepProgress'] : ['GetOnboardingStepProgress', variables];

export const useInfiniteGetOnboardingStepProgressQuery = <
      TData = InfiniteData<GetOnboardingStepProgressQuery>,
      TError = Error
    >(
      variables: GetOnboardingStepProgressQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetOnboardingStepProgressQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetOnboardingStepProgressQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetOnboardingStepProgressQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetOnboardingStepProgress.infinite'] : ['GetOnboardingStepProgress.infinite', variables],
      // The list comes back whole and the document declares no paging variables, so an empty page
      // parameter is the one that matches the variables type.
      queryFn: (metaData) => gqlFetcher<GetOnboardingStepProgressQuery, GetOnboardingStepProgressQueryVariables>(GetOnboardingStepProgressDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetOnboardingStepProgressQuery.getKey = (variables?: GetOnboardingStepProgressQueryVariables) => variables === undefined ? ['GetOnboardingStepProgress.infinite'] : ['GetOnboardingStepProgress.infinite', variables];


// Returns raw query data. A select function given to a hook has no influence on it.
useGetOnboardingStepProgressQuery.fetcher = (variables?: GetOnboardingStepProgressQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetOnboardingStepProgressQuery, GetOnboardingStepProgressQueryVariables>(GetOnboardingStepProgressDocument, variables, options);

/**
 * Here after is an Int!, so the query cannot be sent without a starting offset, in contrast to the
 * optional string cursors of most other lists.
 */
export const GetBoostFeedDocument = new TypedDocumentString(`
    query GetBoostFeed($targetLocation: Int, $first: Int, $after: Int!, $source: String!) {
  boosts(
    targetLocation: $targetLocation
    first: $first
    after: $after
    source: $source
  ) {
    edges {
      node {
        guid
        activity {
          __typename
          legacy
        }
      }
    }
    pageInfo {
      hasNextPage
      endCursor
      startCursor
    }
  }
}
    `);

/**
 * variables is required because source and after have no default. To wait until source is known,
 * pass enabled: false in options instead of skipping the hook, since hooks must run in the same
 * order on each render.
 */
export const useGetBoostFeedQuery = <
      TData = GetBoostFeedQuery,
      TError = Error
    >(
      variables: GetBoostFeedQueryVariables,
      options?: Omit<UseQueryOptions<GetBoostFeedQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetBoostFeedQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The offset is part of the key, so after: 0 and after: 12 are two separate cache entries
    // here. The infinite hook collects the pages under one entry.
    return useQuery<GetBoostFeedQuery, TError, TData>(
      {
    queryKey: ['GetBoostFeed', variables],
    queryFn: gqlFetcher<GetBoostFeedQuery, GetBoostFeedQueryVariables>(GetBoostFeedDocument, variables),
    ...options
  }
    )};

// Key objects are hashed with their properties sorted, so { source, after } and { after, source }
// lead to the same entry.
useGetBoostFeedQuery.getKey = (variables: GetBoostFeedQueryVariables) => ['GetBoostFeed', variables];

/**
 * Gathers successive boost pages in data.pages. getNextPageParam has to return an object such as {
 * after: 12 }, or undefined when hasNextPage is false, which ends the paging.
 */
export const useInfiniteGetBoostFeedQuery = <
      TData = InfiniteData<GetBoostFeedQuery>,
      TError = Error
    >(
      variables: GetBoostFeedQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetBoostFeedQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetBoostFeedQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetBoostFeedQuery, TError, TData>(
      (() => {
    // Splits the key from the paging settings, which travel on in restOptions to react-query.
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // A queryKey from options wins, and otherwise the default with the .infinite suffix applies.
    // restOptions comes last, so a queryFn given there would replace the one below.
    return {
      queryKey: optionsQueryKey ?? ['GetBoostFeed.infinite', variables],
      // For variables { first: 12, after: 0, source: 'feed' } and page parameter { after: 12 },
      // the later spread wins and the request carries { first: 12, after: 12, source: 'feed' }.
      // With no page parameter the request starts at after: 0.
      queryFn: (metaData) => gqlFetcher<GetBoostFeedQuery, GetBoostFeedQueryVariables>(GetBoostFeedDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// Contains the starting variables, not the position of the last page loaded, so the key stays the
// same while more pages are added.
useInfiniteGetBoostFeedQuery.getKey = (variables: GetBoostFeedQueryVariables) => ['GetBoostFeed.infinite', variables];


// Variables are mandatory in this form, so a prefetch has to supply the same after value that the
// component will use if it is to fill the same entry.
useGetBoostFeedQuery.fetcher = (variables: GetBoostFeedQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetBoostFeedQuery, GetBoostFeedQueryVariables>(GetBoostFeedDocument, variables, options);

/**
 * $giftCardProductId is renamed to the argument productId on its way to the server. Both the
 * variable and its enum type are nullable.
 */
export const FetchPaymentMethodsDocument = new TypedDocumentString(`
    query FetchPaymentMethods($giftCardProductId: GiftCardProductIdEnum) {
  paymentMethods(productId: $giftCardProductId) {
    id
    name
    balance
  }
}
    `);

/**
 * Leaving out variables and passing { giftCardProductId: 'BOOST' } give different cache entries,
 * so a screen that switches product does not overwrite the general list.
 */
export const useFetchPaymentMethodsQuery = <
      TData = FetchPaymentMethodsQuery,
      TError = Error
    >(
      variables?: FetchPaymentMethodsQueryVariables,
      options?: Omit<UseQueryOptions<FetchPaymentMethodsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<FetchPaymentMethodsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // When the product changes, the key changes with it and react-query fetches the new list. The
    // previous one stays cached for its normal lifetime.
    return useQuery<FetchPaymentMethodsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['FetchPaymentMethods'] : ['FetchPaymentMethods', variables],
    queryFn: gqlFetcher<FetchPaymentMethodsQuery, FetchPaymentMethodsQueryVariables>(FetchPaymentMethodsDocument, variables),
    ...options
  }
    )};

// getKey() yields ['FetchPaymentMethods'], which as a filter covers the lists of the different
// products together.
useFetchPaymentMethodsQuery.getKey = (variables?: FetchPaymentMethodsQueryVariables) => variables === undefined ? ['FetchPaymentMethods'] : ['FetchPaymentMethods', variables];

export const useInfiniteFetchPaymentMethodsQuery = <
      TData = InfiniteData<FetchPaymentMethodsQuery>,
      TError = Error
    >(
      variables: FetchPaymentMethodsQueryVariables,
      options: Omit<UseInfiniteQueryOptions<FetchPaymentMethodsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<FetchPaymentMethodsQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<FetchPaymentMethodsQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['FetchPaymentMethods.infinite'] : ['FetchPaymentMethods.infinite', variables],
      // The document knows giftCardProductId and no cursor, so a page parameter with that key
      // would load another product's methods rather than a next page.
      queryFn: (metaData) => gqlFetcher<FetchPaymentMethodsQuery, FetchPaymentMethodsQueryVariables>(FetchPaymentMethodsDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteFetchPaymentMethodsQuery.getKey = (variables?: FetchPaymentMethodsQueryVariables) => variables === undefined ? ['FetchPaymentMethods.infinite'] : ['FetchPaymentMethods.infinite', variables];


// Takes the product filter as its first argument. To send headers without a filter, pass undefined
// in that place.
useFetchPaymentMethodsQuery.fetcher = (variables?: FetchPaymentMethodsQueryVariables, options?: RequestInit['headers']) => gqlFetcher<FetchPaymentMethodsQuery, FetchPaymentMethodsQueryVariables>(FetchPaymentMethodsDocument, variables, options);

/**
 * Selects the archived flag, which the list query GetSiteMembershipsAndSubscriptions leaves out,
 * so this is the document to use when that state matters.
 */
export const GetSiteMembershipDocument = new TypedDocumentString(`
    query GetSiteMembership($membershipGuid: String!) {
  siteMembership(membershipGuid: $membershipGuid) {
    id
    membershipGuid
    membershipName
    membershipDescription
    membershipPriceInCents
    priceCurrency
    membershipBillingPeriod
    membershipPricingModel
    archived
    roles {
      id
      name
    }
    groups {
      guid
      name
      membersCount
      legacy
    }
    isExternal
    purchaseUrl
    manageUrl
  }
}
    `);

export const useGetSiteMembershipQuery = <
      TData = GetSiteMembershipQuery,
      TError = Error
    >(
      variables: GetSiteMembershipQueryVariables,
      options?: Omit<UseQueryOptions<GetSiteMembershipQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetSiteMembershipQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Entries are kept per guid: ['GetSiteMembership', { membershipGuid: 'a' }] and the one for
    // 'b' live side by side, so going back to 'a' can show cached data at once.
    return useQuery<GetSiteMembershipQuery, TError, TData>(
      {
    queryKey: ['GetSiteMembership', variables],
    queryFn: gqlFetcher<GetSiteMembershipQuery, GetSiteMembershipQueryVariables>(GetSiteMembershipDocument, variables),
    ...options
  }
    )};

// Pass the same variables object shape as the hook received. Adding or omitting a defined property
// changes the hash and misses the entry.
useGetSiteMembershipQuery.getKey = (variables: GetSiteMembershipQueryVariables) => ['GetSiteMembership', variables];

export const useInfiniteGetSiteMembershipQuery = <
      TData = InfiniteData<GetSiteMembershipQuery>,
      TError = Error
    >(
      variables: GetSiteMembershipQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetSiteMembershipQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetSiteMembershipQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetSiteMembershipQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // Falls back to the suffixed key when options holds none. The default includes the guid, so
    // two memberships do not share one set of pages.
    return {
      queryKey: optionsQueryKey ?? ['GetSiteMembership.infinite', variables],
      // A single membership has no pages. Its one variable is membershipGuid, so a page parameter
      // can do no more than point the request at another membership.
      queryFn: (metaData) => gqlFetcher<GetSiteMembershipQuery, GetSiteMembershipQueryVariables>(GetSiteMembershipDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// Needs the same guid the hook was given, because the key has no form without variables.
useInfiniteGetSiteMembershipQuery.getKey = (variables: GetSiteMembershipQueryVariables) => ['GetSiteMembership.infinite', variables];


useGetSiteMembershipQuery.fetcher = (variables: GetSiteMembershipQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetSiteMembershipQuery, GetSiteMembershipQueryVariables>(GetSiteMembershipDocument, variables, options);

/**
 * The server picks the membership; the client receives one candidate and does not compare prices
 * itself.
 */
export const GetSiteMembershipForActivityDocument = new TypedDocumentString(`
    query GetSiteMembershipForActivity($activityGuid: String!, $externalOnly: Boolean!) {
  lowestPriceSiteMembershipForActivity(
    activityGuid: $activityGuid
    externalOnly: $externalOnly
  ) {
    membershipGuid
    isExternal
    purchaseUrl
    membershipName
    membershipDescription
    membershipPriceInCents
    priceCurrency
    membershipBillingPeriod
    membershipPricingModel
  }
}
    `);

/**
 * Switching externalOnly makes a new query for the same activity, as both variables are part of
 * the key.
 */
export const useGetSiteMembershipForActivityQuery = <
      TData = GetSiteMembershipForActivityQuery,
      TError = Error
    >(
      variables: GetSiteMembershipForActivityQueryVariables,
      options?: Omit<UseQueryOptions<GetSiteMembershipForActivityQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetSiteMembershipForActivityQuery, TError, TData>['queryKey'] }
    ) => {
    
    // A null membership is a successful result, so isSuccess alone does not say that there is
    // something to offer.
    return useQuery<GetSiteMembershipForActivityQuery, TError, TData>(
      {
    queryKey: ['GetSiteMembershipForActivity', variables],
    queryFn: gqlFetcher<GetSiteMembershipForActivityQuery, GetSiteMembershipForActivityQueryVariables>(GetSiteMembershipForActivityDocument, variables),
    ...options
  }
    )};

// As a filter, ['GetSiteMembershipForActivity', { activityGuid: 'x' }] would match both
// externalOnly variants, while this function needs both values and yields an exact key.
useGetSiteMembershipForActivityQuery.getKey = (variables: GetSiteMembershipForActivityQueryVariables) => ['GetSiteMembershipForActivity', variables];

export const useInfiniteGetSiteMembershipForActivityQuery = <
      TData = InfiniteData<GetSiteMembershipForActivityQuery>,
      TError = Error
    >(
      variables: GetSiteMembershipForActivityQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetSiteMembershipForActivityQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetSiteMembershipForActivityQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetSiteMembershipForActivityQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // The default key repeats both variables, so changing externalOnly starts a new series rather
    // than mixing results into the old one.
    return {
      queryKey: optionsQueryKey ?? ['GetSiteMembershipForActivity.infinite', variables],
      // Both variables are required and neither is a cursor, so an empty page parameter repeats
      // the lookup unchanged.
      queryFn: (metaData) => gqlFetcher<GetSiteMembershipForActivityQuery, GetSiteMembershipForActivityQueryVariables>(GetSiteMembershipForActivityDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetSiteMembershipForActivityQuery.getKey = (variables: GetSiteMembershipForActivityQueryVariables) => ['GetSiteMembershipForActivity.infinite', variables];


// Yields the nullable result as sent, so a caller outside React has to make the same null check as
// a component.
useGetSiteMembershipForActivityQuery.fetcher = (variables: GetSiteMembershipForActivityQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetSiteMembershipForActivityQuery, GetSiteMembershipForActivityQueryVariables>(GetSiteMembershipForActivityDocument, variables, options);

/**
 * Two root fields in one operation, so memberships and the user's subscriptions arrive together
 * and share one loading state and one cache entry.
 */
export const GetSiteMembershipsAndSubscriptionsDocument = new TypedDocumentString(`
    query GetSiteMembershipsAndSubscriptions {
  siteMemberships {
    id
    membershipGuid
    membershipName
    membershipDescription
    membershipPriceInCents
    priceCurrency
    membershipBillingPeriod
    membershipPricingModel
    roles {
      id
      name
    }
    groups {
      guid
      name
      membersCount
      legacy
    }
    isExternal
    purchaseUrl
    manageUrl
  }
  siteMembershipSubscriptions {
    membershipGuid
    membershipSubscriptionId
    autoRenew
    isManual
    validFromTimestamp
    validToTimestamp
  }
}
    `);

/**
 * To join the two lists for display, use select. The cached value then keeps both lists intact for
 * other users of the same key.
 */
export const useGetSiteMembershipsAndSubscriptionsQuery = <
      TData = GetSiteMembershipsAndSubscriptionsQuery,
      TError = Error
    >(
      variables?: GetSiteMembershipsAndSubscriptionsQueryVariables,
      options?: Omit<UseQueryOptions<GetSiteMembershipsAndSubscriptionsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetSiteMembershipsAndSubscriptionsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Both lists are refetched together, even if just one of them is out of date, since they
    // belong to one key.
    return useQuery<GetSiteMembershipsAndSubscriptionsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetSiteMembershipsAndSubscriptions'] : ['GetSiteMembershipsAndSubscriptions', variables],
    queryFn: gqlFetcher<GetSiteMembershipsAndSubscriptionsQuery, GetSiteMembershipsAndSubscriptionsQueryVariables>(GetSiteMembershipsAndSubscriptionsDocument, variables),
    ...options
  }
    )};

// Suitable for invalidation after a purchase or cancellation. The separate GetSiteMembership
// entries have keys of their own and stay untouched by it.
useGetSiteMembershipsAndSubscriptionsQuery.getKey = (variables?: GetSiteMembershipsAndSubscriptionsQueryVariables) => variables === undefined ? ['GetSiteMembershipsAndSubscriptions'] : ['GetSiteMembershipsAndSubscriptions', variables];

export const useInfiniteGetSiteMembershipsAndSubscriptionsQuery = <
      TData = InfiniteData<GetSiteMembershipsAndSubscriptionsQuery>,
      TError = Error
    >(
      variables: GetSiteMembershipsAndSubscriptionsQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetSiteMembershipsAndSubscriptionsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetSiteMembershipsAndSubscriptionsQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetSiteMembershipsAndSubscriptionsQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetSiteMembershipsAndSubscriptions.infinite'] : ['GetSiteMembershipsAndSubscriptions.infinite', variables],
      // Both lists come back complete and the document takes no variables, so the merged object is
      // {} for a page parameter of {} or null.
      queryFn: (metaData) => gqlFetcher<GetSiteMembershipsAndSubscriptionsQuery, GetSiteMembershipsAndSubscriptionsQueryVariables>(GetSiteMembershipsAndSubscriptionsDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetSiteMembershipsAndSubscriptionsQuery.getKey = (variables?: GetSiteMembershipsAndSubscriptionsQueryVariables) => variables === undefined ? ['GetSiteMembershipsAndSubscriptions.infinite'] : ['GetSiteMembershipsAndSubscriptions.infinite', variables];


// A prefetch under getKey() and a component that passes no variables meet at the same cache entry.
useGetSiteMembershipsAndSubscriptionsQuery.fetcher = (variables?: GetSiteMembershipsAndSubscriptionsQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetSiteMembershipsAndSubscriptionsQuery, GetSiteMembershipsAndSubscriptionsQueryVariables>(GetSiteMembershipsAndSubscriptionsDocument, variables, options);

/**
 * Looks up the subscription by entityGuid alone. The answer includes userGuid, which the client
 * does not send.
 */
export const GetPostSubscriptionDocument = new TypedDocumentString(`
    query GetPostSubscription($entityGuid: String!) {
  postSubscription(entityGuid: $entityGuid) {
    userGuid
    entityGuid
    frequency
  }
}
    `);

/**
 * One query per entity, so a list showing this setting for 20 different entities holds 20 entries
 * and loads them separately.
 */
export const useGetPostSubscriptionQuery = <
      TData = GetPostSubscriptionQuery,
      TError = Error
    >(
      variables: GetPostSubscriptionQueryVariables,
      options?: Omit<UseQueryOptions<GetPostSubscriptionQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetPostSubscriptionQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The response is stored as { postSubscription: ... }. Code that writes to this entry has to
    // keep that outer field, or consumers read undefined.
    return useQuery<GetPostSubscriptionQuery, TError, TData>(
      {
    queryKey: ['GetPostSubscription', variables],
    queryFn: gqlFetcher<GetPostSubscriptionQuery, GetPostSubscriptionQueryVariables>(GetPostSubscriptionDocument, variables),
    ...options
  }
    )};

// The exact target for setQueryData after UpdatePostSubscriptions: getKey({ entityGuid }) with the
// same guid that the mutation received.
useGetPostSubscriptionQuery.getKey = (variables: GetPostSubscriptionQueryVariables) => ['GetPostSubscription', variables];

export const useInfiniteGetPostSubscriptionQuery = <
      TData = InfiniteData<GetPostSubscriptionQuery>,
      TError = Error
    >(
      variables: GetPostSubscriptionQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetPostSubscriptionQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetPostSubscriptionQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetPostSubscriptionQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // A key from options replaces the whole default, including the suffix, so a custom key must
    // not match one that holds a single response.
    return {
      queryKey: optionsQueryKey ?? ['GetPostSubscription.infinite', variables],
      // The document has no cursor variable; with an empty page parameter the request is the same
      // as that of the plain hook.
      queryFn: (metaData) => gqlFetcher<GetPostSubscriptionQuery, GetPostSubscriptionQueryVariables>(GetPostSubscriptionDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetPostSubscriptionQuery.getKey = (variables: GetPostSubscriptionQueryVariables) => ['GetPostSubscription.infinite', variables];


// Reads the current frequency on demand without subscribing a component to later changes.
useGetPostSubscriptionQuery.fetcher = (variables: GetPostSubscriptionQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetPostSubscriptionQuery, GetPostSubscriptionQueryVariables>(GetPostSubscriptionDocument, variables, options);

/**
 * The operation name is plural and the field updatePostSubscription is singular. The mutation key
 * uses the first, and the response uses the second.
 */
export const UpdatePostSubscriptionsDocument = new TypedDocumentString(`
    mutation UpdatePostSubscriptions($entityGuid: String!, $frequency: PostSubscriptionFrequencyEnum!) {
  updatePostSubscription(entityGuid: $entityGuid, frequency: $frequency) {
    userGuid
    entityGuid
    frequency
  }
}
    `);

/**
 * The cached GetPostSubscription entry is not changed by this hook, so callers add an onSuccess
 * that invalidates it or writes the returned frequency into it.
 */
export const useUpdatePostSubscriptionsMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<UpdatePostSubscriptionsMutation, TError, UpdatePostSubscriptionsMutationVariables, TContext>) => {
    
    return useMutation<UpdatePostSubscriptionsMutation, TError, UpdatePostSubscriptionsMutationVariables, TContext>(
      {
    mutationKey: ['UpdatePostSubscriptions'],
    // The variables reach this function from mutate, for example { entityGuid: 'e1', frequency:
    // 'NEVER' }, and are passed on without change.
    mutationFn: (variables?: UpdatePostSubscriptionsMutationVariables) => gqlFetcher<UpdatePostSubscriptionsMutation, UpdatePostSubscriptionsMutationVariables>(UpdatePostSubscriptionsDocument, variables)(),
    ...options
  }
    )};


// The counterpart for code without a component. After it resolves, cached subscriptions are as
// they were before.
useUpdatePostSubscriptionsMutation.fetcher = (variables: UpdatePostSubscriptionsMutationVariables, options?: RequestInit['headers']) => gqlFetcher<UpdatePostSubscriptionsMutation, UpdatePostSubscriptionsMutationVariables>(UpdatePostSubscriptionsDocument, variables, options);

/**
 * Asks for a scalar, so there is no selection set in braces after the field.
 */
export const InitChatDocument = new TypedDocumentString(`
    query InitChat {
  chatUnreadMessagesCount
}
    `);

/**
 * With select: d => d.chatUnreadMessagesCount, TData becomes number and a component rerenders when
 * the count changes, not for unrelated parts of the result.
 */
export const useInitChatQuery = <
      TData = InitChatQuery,
      TError = Error
    >(
      variables?: InitChatQueryVariables,
      options?: Omit<UseQueryOptions<InitChatQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<InitChatQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Nothing here sets an interval, so the count follows react-query's normal refetch rules
    // unless options adds refetchInterval or another part of the program invalidates the key.
    return useQuery<InitChatQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['InitChat'] : ['InitChat', variables],
    queryFn: gqlFetcher<InitChatQuery, InitChatQueryVariables>(InitChatDocument, variables),
    ...options
  }
    )};

// Reading a message through SetReadReceipt does not alter this entry, which makes this key the one
// to invalidate when the total has to follow.
useInitChatQuery.getKey = (variables?: InitChatQueryVariables) => variables === undefined ? ['InitChat'] : ['InitChat', variables];

export const useInfiniteInitChatQuery = <
      TData = InfiniteData<InitChatQuery>,
      TError = Error
    >(
      variables: InitChatQueryVariables,
      options: Omit<UseInfiniteQueryOptions<InitChatQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<InitChatQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<InitChatQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['InitChat.infinite'] : ['InitChat.infinite', variables],
      // A scalar count offers no cursor, so paging has no effect beyond repeating the request.
      queryFn: (metaData) => gqlFetcher<InitChatQuery, InitChatQueryVariables>(InitChatDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteInitChatQuery.getKey = (variables?: InitChatQueryVariables) => variables === undefined ? ['InitChat.infinite'] : ['InitChat.infinite', variables];


// Gives the count as an object, { chatUnreadMessagesCount: n }, not as the number itself.
useInitChatQuery.fetcher = (variables?: InitChatQueryVariables, options?: RequestInit['headers']) => gqlFetcher<InitChatQuery, InitChatQueryVariables>(InitChatDocument, variables, options);

/**
 * members(first: 3) is fixed in the text, so an edge holds at most a three-person preview. Do not
 * take its length as the room size; GetChatRoom has totalMembers for that.
 */
export const GetChatRoomsListDocument = new TypedDocumentString(`
    query GetChatRoomsList($first: Int, $after: String) {
  chatRoomList(first: $first, after: $after) {
    pageInfo {
      hasNextPage
      hasPreviousPage
      startCursor
      endCursor
    }
    edges {
      cursor
      node {
        id
        guid
        name
        roomType
        groupGuid
        timeCreatedISO8601
        timeCreatedUnix
      }
      members(first: 3) {
        edges {
          cursor
          node {
            id
            guid
            iconUrl
            username
            name
          }
        }
      }
      unreadMessagesCount
      lastMessagePlainText
      lastMessageCreatedTimestamp
    }
  }
}
    `);

/**
 * Both paging variables are optional, so a call without them leaves the page size to the server.
 * For a growing list use the infinite hook, as each after value here is a separate entry.
 */
export const useGetChatRoomsListQuery = <
      TData = GetChatRoomsListQuery,
      TError = Error
    >(
      variables?: GetChatRoomsListQueryVariables,
      options?: Omit<UseQueryOptions<GetChatRoomsListQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetChatRoomsListQuery, TError, TData>['queryKey'] }
    ) => {
    
    // first is part of the key as well, so asking for 12 rooms and asking for 24 rooms do not
    // share data.
    return useQuery<GetChatRoomsListQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetChatRoomsList'] : ['GetChatRoomsList', variables],
    queryFn: gqlFetcher<GetChatRoomsListQuery, GetChatRoomsListQueryVariables>(GetChatRoomsListDocument, variables),
    ...options
  }
    )};

// getKey() gives the prefix that matches the plain lists of all page sizes. The paged list has a
// different first element and needs its own call.
useGetChatRoomsListQuery.getKey = (variables?: GetChatRoomsListQueryVariables) => variables === undefined ? ['GetChatRoomsList'] : ['GetChatRoomsList', variables];

/**
 * variables must be given even though both of its fields are optional, so pass {} or { first: 12
 * }. The cursor belongs in the page parameter and not in these starting variables.
 */
export const useInfiniteGetChatRoomsListQuery = <
      TData = InfiniteData<GetChatRoomsListQuery>,
      TError = Error
    >(
      variables: GetChatRoomsListQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetChatRoomsListQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetChatRoomsListQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetChatRoomsListQuery, TError, TData>(
      (() => {
    // The caller's initialPageParam and getNextPageParam remain in restOptions and drive the
    // loading of further rooms.
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetChatRoomsList.infinite'] : ['GetChatRoomsList.infinite', variables],
      // With { first: 12 } and page parameter { after: 'abc' } the request carries { first: 12,
      // after: 'abc' }. A bare 'abc' would be spread into { 0: 'a', 1: 'b', 2: 'c' }, and the
      // cursor would be lost.
      queryFn: (metaData) => gqlFetcher<GetChatRoomsListQuery, GetChatRoomsListQueryVariables>(GetChatRoomsListDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// With no argument this is ['GetChatRoomsList.infinite'], which as a filter matches the paged
// lists of different sizes. For setQueryData, pass the same variables as the hook, since that
// needs the exact key.
useInfiniteGetChatRoomsListQuery.getKey = (variables?: GetChatRoomsListQueryVariables) => variables === undefined ? ['GetChatRoomsList.infinite'] : ['GetChatRoomsList.infinite', variables];


// Loads a single page, even when the list on screen is paged. Its result has no pages array.
useGetChatRoomsListQuery.fetcher = (variables?: GetChatRoomsListQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetChatRoomsListQuery, GetChatRoomsListQueryVariables>(GetChatRoomsListDocument, variables, options);

/**
 * The members connection has its own paging variables, so the room fields are repeated with each
 * page of members while the list moves on.
 */
export const GetChatRoomDocument = new TypedDocumentString(`
    query GetChatRoom($roomGuid: String!, $firstMembers: Int!, $afterMembers: Int!) {
  chatRoom(roomGuid: $roomGuid) {
    cursor
    totalMembers
    unreadMessagesCount
    lastMessagePlainText
    lastMessageCreatedTimestamp
    node {
      guid
      roomType
      id
      name
      groupGuid
      isChatRequest
      isUserRoomOwner
      chatRoomNotificationStatus
    }
    members(first: $firstMembers, after: $afterMembers) {
      edges {
        cursor
        role
        node {
          name
          username
          iconUrl
          id
          guid
        }
      }
      pageInfo {
        hasNextPage
        hasPreviousPage
        startCursor
        endCursor
      }
    }
  }
}
    `);

/**
 * Three values are required even when just the room's name is wanted, because the member paging
 * arguments are non-null in the document.
 */
export const useGetChatRoomQuery = <
      TData = GetChatRoomQuery,
      TError = Error
    >(
      variables: GetChatRoomQueryVariables,
      options?: Omit<UseQueryOptions<GetChatRoomQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetChatRoomQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Two components that ask for the same room with different firstMembers do not share an entry,
    // so keep the numbers equal where sharing is wanted.
    return useQuery<GetChatRoomQuery, TError, TData>(
      {
    queryKey: ['GetChatRoom', variables],
    queryFn: gqlFetcher<GetChatRoomQuery, GetChatRoomQueryVariables>(GetChatRoomDocument, variables),
    ...options
  }
    )};

// To reach a room whatever its member paging, filter by ['GetChatRoom', { roomGuid }]: react-query
// matches partial objects in filters. This function returns the exact key with all three values.
useGetChatRoomQuery.getKey = (variables: GetChatRoomQueryVariables) => ['GetChatRoom', variables];

/**
 * Pages through the members of one room. The room fields are then found in each page, so read them
 * from one page, such as pages[0].chatRoom.node.
 */
export const useInfiniteGetChatRoomQuery = <
      TData = InfiniteData<GetChatRoomQuery>,
      TError = Error
    >(
      variables: GetChatRoomQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetChatRoomQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetChatRoomQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetChatRoomQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // roomGuid is inside the default key, so moving to another room starts with an empty set of
    // pages rather than with the former room's members.
    return {
      queryKey: optionsQueryKey ?? ['GetChatRoom.infinite', variables],
      // From { roomGuid: 'r1', firstMembers: 20, afterMembers: 0 } and page parameter {
      // afterMembers: 20 }, the request becomes { roomGuid: 'r1', firstMembers: 20, afterMembers:
      // 20 }.
      queryFn: (metaData) => gqlFetcher<GetChatRoomQuery, GetChatRoomQueryVariables>(GetChatRoomDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetChatRoomQuery.getKey = (variables: GetChatRoomQueryVariables) => ['GetChatRoom.infinite', variables];


// Resolves with one page of members for the given offset, together with the room details.
useGetChatRoomQuery.fetcher = (variables: GetChatRoomQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetChatRoomQuery, GetChatRoomQueryVariables>(GetChatRoomDocument, variables, options);

/**
 * pageSize feeds the argument first whether the caller uses after or before, so the same cap
 * applies in both directions.
 */
export const GetChatMessagesDocument = new TypedDocumentString(`
    query GetChatMessages($pageSize: Int!, $roomGuid: String!, $after: String, $before: String) {
  chatMessages(
    roomGuid: $roomGuid
    first: $pageSize
    after: $after
    before: $before
  ) {
    edges {
      cursor
      node {
        guid
        id
        plainText
        sender {
          id
          node {
            id
            guid
            iconUrl
            name
            username
          }
        }
        richEmbed {
          id
          url
          canonicalUrl
          title
          thumbnailSrc
        }
        image {
          id
          guid
          url
          height
          width
          blurhash
        }
        timeCreatedISO8601
        timeCreatedUnix
      }
    }
    pageInfo {
      hasNextPage
      hasPreviousPage
      startCursor
      endCursor
    }
  }
}
    `);

/**
 * Holds a single page. Changing after replaces what the component shows instead of extending it,
 * which is why a scrolling conversation is better served by the infinite hook.
 */
export const useGetChatMessagesQuery = <
      TData = GetChatMessagesQuery,
      TError = Error
    >(
      variables: GetChatMessagesQueryVariables,
      options?: Omit<UseQueryOptions<GetChatMessagesQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetChatMessagesQuery, TError, TData>['queryKey'] }
    ) => {
    
    // pageSize, cursors and room are all in the key, so a message added to one cached page does
    // not appear in the others.
    return useQuery<GetChatMessagesQuery, TError, TData>(
      {
    queryKey: ['GetChatMessages', variables],
    queryFn: gqlFetcher<GetChatMessagesQuery, GetChatMessagesQueryVariables>(GetChatMessagesDocument, variables),
    ...options
  }
    )};

// Invalidating with this key reloads one page of one room. The paged conversation is stored under
// GetChatMessages.infinite.
useGetChatMessagesQuery.getKey = (variables: GetChatMessagesQueryVariables) => ['GetChatMessages', variables];

/**
 * Each response becomes one element of pages, and a refetch loads the stored pages again one after
 * another. Paging back is possible too, with getPreviousPageParam and the start cursor.
 */
export const useInfiniteGetChatMessagesQuery = <
      TData = InfiniteData<GetChatMessagesQuery>,
      TError = Error
    >(
      variables: GetChatMessagesQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetChatMessagesQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetChatMessagesQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetChatMessagesQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // Code that inserts a new message into the cache must use this same key, either the default or
    // the one in options, or it will update an entry that no component reads.
    return {
      queryKey: optionsQueryKey ?? ['GetChatMessages.infinite', variables],
      // With { pageSize: 12, roomGuid: 'r1' } and page parameter { before: 'c5' }, the result is {
      // pageSize: 12, roomGuid: 'r1', before: 'c5' }. A cursor in the starting variables survives
      // the merge unless the page parameter has the same name.
      queryFn: (metaData) => gqlFetcher<GetChatMessagesQuery, GetChatMessagesQueryVariables>(GetChatMessagesDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// CreateChatMessage and DeleteChatMessage leave this entry unchanged, so it is the one their
// callers refresh or edit for a paged conversation.
useInfiniteGetChatMessagesQuery.getKey = (variables: GetChatMessagesQueryVariables) => ['GetChatMessages.infinite', variables];


// Useful for catching up outside the hook, for example by passing an after cursor and merging the
// edges by hand.
useGetChatMessagesQuery.fetcher = (variables: GetChatMessagesQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetChatMessagesQuery, GetChatMessagesQueryVariables>(GetChatMessagesDocument, variables, options);

/**
 * Selects the members directly, without the room itself, so a long member list does not repeat the
 * room fields on each page as GetChatRoom does.
 */
export const GetChatRoomMembersDocument = new TypedDocumentString(`
    query GetChatRoomMembers($roomGuid: String!, $first: Int!, $after: String, $excludeSelf: Boolean) {
  chatRoomMembers(
    roomGuid: $roomGuid
    first: $first
    after: $after
    excludeSelf: $excludeSelf
  ) {
    edges {
      cursor
      role
      node {
        id
        guid
        name
        iconUrl
        username
        urn
      }
    }
    pageInfo {
      hasNextPage
      hasPreviousPage
      startCursor
      endCursor
    }
  }
}
    `);

/**
 * With excludeSelf left out and with excludeSelf: false the keys differ, so both variants can be
 * cached even if the server treats them alike.
 */
export const useGetChatRoomMembersQuery = <
      TData = GetChatRoomMembersQuery,
      TError = Error
    >(
      variables: GetChatRoomMembersQueryVariables,
      options?: Omit<UseQueryOptions<GetChatRoomMembersQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetChatRoomMembersQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The role belongs to the edge, so a select function that keeps just the nodes would lose it.
    return useQuery<GetChatRoomMembersQuery, TError, TData>(
      {
    queryKey: ['GetChatRoomMembers', variables],
    queryFn: gqlFetcher<GetChatRoomMembersQuery, GetChatRoomMembersQueryVariables>(GetChatRoomMembersDocument, variables),
    ...options
  }
    )};

// Adding or removing a member does not touch this entry, so callers use this key, or a filter on
// roomGuid, to refresh the list afterwards.
useGetChatRoomMembersQuery.getKey = (variables: GetChatRoomMembersQueryVariables) => ['GetChatRoomMembers', variables];

/**
 * For long member lists: getNextPageParam can return { after: endCursor } while hasNextPage is
 * true. Check the cursor as well, since it is typed nullable.
 */
export const useInfiniteGetChatRoomMembersQuery = <
      TData = InfiniteData<GetChatRoomMembersQuery>,
      TError = Error
    >(
      variables: GetChatRoomMembersQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetChatRoomMembersQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetChatRoomMembersQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetChatRoomMembersQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // The default key contains excludeSelf when it is set, so a picker without the user and a full
    // member list keep separate pages.
    return {
      queryKey: optionsQueryKey ?? ['GetChatRoomMembers.infinite', variables],
      // roomGuid, first and excludeSelf carry over from the starting variables to later pages, as
      // the page parameter normally replaces after alone.
      queryFn: (metaData) => gqlFetcher<GetChatRoomMembersQuery, GetChatRoomMembersQueryVariables>(GetChatRoomMembersDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetChatRoomMembersQuery.getKey = (variables: GetChatRoomMembersQueryVariables) => ['GetChatRoomMembers.infinite', variables];


// The cursor is a string here, so a numeric offset such as the one GetChatRoom uses does not
// type-check.
useGetChatRoomMembersQuery.fetcher = (variables: GetChatRoomMembersQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetChatRoomMembersQuery, GetChatRoomMembersQueryVariables>(GetChatRoomMembersDocument, variables, options);

/**
 * Two limits are fixed in the text: three members and one message per room, enough to preview a
 * request but not to show the conversation.
 */
export const GetChatRoomInviteRequestsDocument = new TypedDocumentString(`
    query GetChatRoomInviteRequests($first: Int, $after: String) {
  chatRoomInviteRequests(first: $first, after: $after) {
    pageInfo {
      hasNextPage
      hasPreviousPage
      startCursor
      endCursor
    }
    edges {
      cursor
      node {
        id
        guid
        name
        roomType
        isChatRequest
        timeCreatedISO8601
        timeCreatedUnix
      }
      members(first: 3) {
        edges {
          cursor
          node {
            id
            guid
            iconUrl
            username
            name
          }
        }
      }
      messages(first: 1) {
        edges {
          cursor
          node {
            id
            guid
            roomGuid
            plainText
            timeCreatedISO8601
            timeCreatedUnix
          }
        }
      }
      lastMessagePlainText
      lastMessageCreatedTimestamp
    }
  }
}
    `);

/**
 * A separate list from GetChatRoomsList with a key of its own, so a room accepted from here does
 * not move between the two caches by itself.
 */
export const useGetChatRoomInviteRequestsQuery = <
      TData = GetChatRoomInviteRequestsQuery,
      TError = Error
    >(
      variables?: GetChatRoomInviteRequestsQueryVariables,
      options?: Omit<UseQueryOptions<GetChatRoomInviteRequestsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetChatRoomInviteRequestsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // An empty list is a normal success and gives edges: [], so test the length rather than the
    // presence of data.
    return useQuery<GetChatRoomInviteRequestsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetChatRoomInviteRequests'] : ['GetChatRoomInviteRequests', variables],
    queryFn: gqlFetcher<GetChatRoomInviteRequestsQuery, GetChatRoomInviteRequestsQueryVariables>(GetChatRoomInviteRequestsDocument, variables),
    ...options
  }
    )};

// After ReplyToRoomInviteRequest, getKey() is the prefix for refreshing the plain lists. The total
// has its own query and key.
useGetChatRoomInviteRequestsQuery.getKey = (variables?: GetChatRoomInviteRequestsQueryVariables) => variables === undefined ? ['GetChatRoomInviteRequests'] : ['GetChatRoomInviteRequests', variables];

export const useInfiniteGetChatRoomInviteRequestsQuery = <
      TData = InfiniteData<GetChatRoomInviteRequestsQuery>,
      TError = Error
    >(
      variables: GetChatRoomInviteRequestsQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetChatRoomInviteRequestsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetChatRoomInviteRequestsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The list shares its paging form with the room list, so the same kind of getNextPageParam
    // fits, reading from chatRoomInviteRequests.pageInfo.
    return useInfiniteQuery<GetChatRoomInviteRequestsQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetChatRoomInviteRequests.infinite'] : ['GetChatRoomInviteRequests.infinite', variables],
      // The first request uses initialPageParam. If that is undefined or null, the ?? turns it
      // into {} and the server receives just the starting variables, for example { first: 12 }.
      queryFn: (metaData) => gqlFetcher<GetChatRoomInviteRequestsQuery, GetChatRoomInviteRequestsQueryVariables>(GetChatRoomInviteRequestsDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// Needed besides the plain key when requests are shown in a paged list, since prefix matching
// compares the whole first element.
useInfiniteGetChatRoomInviteRequestsQuery.getKey = (variables?: GetChatRoomInviteRequestsQueryVariables) => variables === undefined ? ['GetChatRoomInviteRequests.infinite'] : ['GetChatRoomInviteRequests.infinite', variables];


useGetChatRoomInviteRequestsQuery.fetcher = (variables?: GetChatRoomInviteRequestsQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetChatRoomInviteRequestsQuery, GetChatRoomInviteRequestsQueryVariables>(GetChatRoomInviteRequestsDocument, variables, options);

/**
 * A count on its own, so a badge can be shown without loading the requests and their previews.
 */
export const GetTotalRoomInviteRequestsDocument = new TypedDocumentString(`
    query GetTotalRoomInviteRequests {
  totalRoomInviteRequests
}
    `);

/**
 * Select the number through options if a component needs nothing else; the cache then still holds
 * the object that other users of the key expect.
 */
export const useGetTotalRoomInviteRequestsQuery = <
      TData = GetTotalRoomInviteRequestsQuery,
      TError = Error
    >(
      variables?: GetTotalRoomInviteRequestsQueryVariables,
      options?: Omit<UseQueryOptions<GetTotalRoomInviteRequestsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetTotalRoomInviteRequestsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The count and the list are fetched separately, so for a moment they can disagree until both
    // have been refreshed.
    return useQuery<GetTotalRoomInviteRequestsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetTotalRoomInviteRequests'] : ['GetTotalRoomInviteRequests', variables],
    queryFn: gqlFetcher<GetTotalRoomInviteRequestsQuery, GetTotalRoomInviteRequestsQueryVariables>(GetTotalRoomInviteRequestsDocument, variables),
    ...options
  }
    )};

// To be invalidated together with GetChatRoomInviteRequests after a reply, because no hook here
// links the two entries.
useGetTotalRoomInviteRequestsQuery.getKey = (variables?: GetTotalRoomInviteRequestsQueryVariables) => variables === undefined ? ['GetTotalRoomInviteRequests'] : ['GetTotalRoomInviteRequests', variables];

export const useInfiniteGetTotalRoomInviteRequestsQuery = <
      TData = InfiniteData<GetTotalRoomInviteRequestsQuery>,
      TError = Error
    >(
      variables: GetTotalRoomInviteRequestsQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetTotalRoomInviteRequestsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetTotalRoomInviteRequestsQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetTotalRoomInviteRequestsQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetTotalRoomInviteRequests.infinite'] : ['GetTotalRoomInviteRequests.infinite', variables],
      // The document accepts no variables, so the page parameter has to be empty and the count is
      // merely asked for again.
      queryFn: (metaData) => gqlFetcher<GetTotalRoomInviteRequestsQuery, GetTotalRoomInviteRequestsQueryVariables>(GetTotalRoomInviteRequestsDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetTotalRoomInviteRequestsQuery.getKey = (variables?: GetTotalRoomInviteRequestsQueryVariables) => variables === undefined ? ['GetTotalRoomInviteRequests.infinite'] : ['GetTotalRoomInviteRequests.infinite', variables];


// Delivers { totalRoomInviteRequests: n } and stores nothing in the cache unless it is run through
// the query client.
useGetTotalRoomInviteRequestsQuery.fetcher = (variables?: GetTotalRoomInviteRequestsQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetTotalRoomInviteRequestsQuery, GetTotalRoomInviteRequestsQueryVariables>(GetTotalRoomInviteRequestsDocument, variables, options);

/**
 * [String!]! means that the list and its items must be non-null, though the list may be empty as
 * far as the type goes.
 */
export const CreateChatRoomDocument = new TypedDocumentString(`
    mutation CreateChatRoom($otherMemberGuids: [String!]!, $roomType: ChatRoomTypeEnum, $groupGuid: String) {
  createChatRoom(
    otherMemberGuids: $otherMemberGuids
    roomType: $roomType
    groupGuid: $groupGuid
  ) {
    cursor
    node {
      id
      guid
      roomType
      groupGuid
      timeCreatedISO8601
      timeCreatedUnix
    }
  }
}
    `);

/**
 * onSuccess receives the new edge as data.createChatRoom, from which the guid for opening the room
 * can be read.
 */
export const useCreateChatRoomMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<CreateChatRoomMutation, TError, CreateChatRoomMutationVariables, TContext>) => {
    
    return useMutation<CreateChatRoomMutation, TError, CreateChatRoomMutationVariables, TContext>(
      {
    mutationKey: ['CreateChatRoom'],
    // A single guid passes through as it is, so { otherMemberGuids: 'g1' } leaves the conversion
    // to a list to the server.
    mutationFn: (variables?: CreateChatRoomMutationVariables) => gqlFetcher<CreateChatRoomMutation, CreateChatRoomMutationVariables>(CreateChatRoomDocument, variables)(),
    ...options
  }
    )};


// Room lists in the cache do not learn of the new room from this call; invalidating them is left
// to the caller.
useCreateChatRoomMutation.fetcher = (variables: CreateChatRoomMutationVariables, options?: RequestInit['headers']) => gqlFetcher<CreateChatRoomMutation, CreateChatRoomMutationVariables>(CreateChatRoomDocument, variables, options);

/**
 * Identifies the room by its group alone and takes no member list, in contrast to CreateChatRoom.
 */
export const CreateGroupChatRoomDocument = new TypedDocumentString(`
    mutation CreateGroupChatRoom($groupGuid: String!) {
  createGroupChatRoom(groupGuid: $groupGuid) {
    cursor
    node {
      id
      guid
      roomType
      groupGuid
      timeCreatedISO8601
      timeCreatedUnix
    }
  }
}
    `);

/**
 * Its result has the same shape as that of CreateChatRoom under another field name, so shared
 * handling has to read createGroupChatRoom here.
 */
export const useCreateGroupChatRoomMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<CreateGroupChatRoomMutation, TError, CreateGroupChatRoomMutationVariables, TContext>) => {
    
    return useMutation<CreateGroupChatRoomMutation, TError, CreateGroupChatRoomMutationVariables, TContext>(
      {
    mutationKey: ['CreateGroupChatRoom'],
    // A failed request rejects this promise, which sets the mutation's error state and runs
    // onError. By default react-query does not repeat a failed mutation.
    mutationFn: (variables?: CreateGroupChatRoomMutationVariables) => gqlFetcher<CreateGroupChatRoomMutation, CreateGroupChatRoomMutationVariables>(CreateGroupChatRoomDocument, variables)(),
    ...options
  }
    )};


useCreateGroupChatRoomMutation.fetcher = (variables: CreateGroupChatRoomMutationVariables, options?: RequestInit['headers']) => gqlFetcher<CreateGroupChatRoomMutation, CreateGroupChatRoomMutationVariables>(CreateGroupChatRoomDocument, variables, options);

/**
 * Plural for a reason that matters to callers: the input is a group, not a room, so there is no
 * way to pick out one room with it.
 */
export const DeleteGroupChatRoomsDocument = new TypedDocumentString(`
    mutation DeleteGroupChatRooms($groupGuid: String!) {
  deleteGroupChatRooms(groupGuid: $groupGuid)
}
    `);

/**
 * Open queries for the deleted rooms stay in the cache. A caller that knows the room guid can drop
 * them with removeQueries and the GetChatRoom key.
 */
export const useDeleteGroupChatRoomsMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<DeleteGroupChatRoomsMutation, TError, DeleteGroupChatRoomsMutationVariables, TContext>) => {
    
    return useMutation<DeleteGroupChatRoomsMutation, TError, DeleteGroupChatRoomsMutationVariables, TContext>(
      {
    mutationKey: ['DeleteGroupChatRooms'],
    // Resolves to { deleteGroupChatRooms: true } or false, and the false case also goes through
    // onSuccess.
    mutationFn: (variables?: DeleteGroupChatRoomsMutationVariables) => gqlFetcher<DeleteGroupChatRoomsMutation, DeleteGroupChatRoomsMutationVariables>(DeleteGroupChatRoomsDocument, variables)(),
    ...options
  }
    )};


useDeleteGroupChatRoomsMutation.fetcher = (variables: DeleteGroupChatRoomsMutationVariables, options?: RequestInit['headers']) => gqlFetcher<DeleteGroupChatRoomsMutation, DeleteGroupChatRoomsMutationVariables>(DeleteGroupChatRoomsDocument, variables, options);

/**
 * Both arguments are required strings. An embed or an image appears in the answer but has no input
 * here, so it cannot be supplied through this mutation.
 */
export const CreateChatMessageDocument = new TypedDocumentString(`
    mutation CreateChatMessage($plainText: String!, $roomGuid: String!) {
  createChatMessage(plainText: $plainText, roomGuid: $roomGuid) {
    cursor
    node {
      id
      guid
      roomGuid
      plainText
      timeCreatedISO8601
      timeCreatedUnix
      richEmbed {
        id
        url
        canonicalUrl
        title
        thumbnailSrc
      }
      image {
        id
        guid
        url
        height
        width
        blurhash
      }
      sender {
        id
        type
        cursor
        node {
          name
          username
          iconUrl
          guid
          id
        }
      }
    }
  }
}
    `);

/**
 * For an optimistic message, a caller's onMutate can add a temporary edge and onSuccess replace it
 * by the returned one, whose guid and cursor come from the server.
 */
export const useCreateChatMessageMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<CreateChatMessageMutation, TError, CreateChatMessageMutationVariables, TContext>) => {
    
    return useMutation<CreateChatMessageMutation, TError, CreateChatMessageMutationVariables, TContext>(
      {
    mutationKey: ['CreateChatMessage'],
    // Two quick calls to mutate start two independent requests, so their responses may arrive in
    // either order. Sort by the returned creation time if order matters.
    mutationFn: (variables?: CreateChatMessageMutationVariables) => gqlFetcher<CreateChatMessageMutation, CreateChatMessageMutationVariables>(CreateChatMessageDocument, variables)(),
    ...options
  }
    )};


// Sends one message and resolves with its edge. The caller is responsible for showing it, as the
// cached conversation is not extended.
useCreateChatMessageMutation.fetcher = (variables: CreateChatMessageMutationVariables, options?: RequestInit['headers']) => gqlFetcher<CreateChatMessageMutation, CreateChatMessageMutationVariables>(CreateChatMessageDocument, variables, options);

/**
 * Needs the room as well as the message guid, so keep roomGuid at hand when a message is passed
 * around on its own.
 */
export const DeleteChatMessageDocument = new TypedDocumentString(`
    mutation DeleteChatMessage($roomGuid: String!, $messageGuid: String!) {
  deleteChatMessage(roomGuid: $roomGuid, messageGuid: $messageGuid)
}
    `);

/**
 * The answer is just a flag, so the caller has to remember which guid it sent in order to take
 * that message out of cached pages. onSuccess receives the variables as its second argument for
 * this.
 */
export const useDeleteChatMessageMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<DeleteChatMessageMutation, TError, DeleteChatMessageMutationVariables, TContext>) => {
    
    return useMutation<DeleteChatMessageMutation, TError, DeleteChatMessageMutationVariables, TContext>(
      {
    mutationKey: ['DeleteChatMessage'],
    // Passes { roomGuid, messageGuid } on as named variables, so their order in the object is of
    // no importance.
    mutationFn: (variables?: DeleteChatMessageMutationVariables) => gqlFetcher<DeleteChatMessageMutation, DeleteChatMessageMutationVariables>(DeleteChatMessageDocument, variables)(),
    ...options
  }
    )};


useDeleteChatMessageMutation.fetcher = (variables: DeleteChatMessageMutationVariables, options?: RequestInit['headers']) => gqlFetcher<DeleteChatMessageMutation, DeleteChatMessageMutationVariables>(DeleteChatMessageDocument, variables, options);

/**
 * Deletes by room guid and reports a boolean; leaving a room without deleting it is the separate
 * LeaveChatRoom.
 */
export const DeleteChatRoomDocument = new TypedDocumentString(`
    mutation DeleteChatRoom($roomGuid: String!) {
  deleteChatRoom(roomGuid: $roomGuid)
}
    `);

/**
 * After success, a mounted GetChatRoom query for that guid could ask for a room that is gone, so
 * callers leave the screen or remove the entry before invalidating widely.
 */
export const useDeleteChatRoomMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<DeleteChatRoomMutation, TError, DeleteChatRoomMutationVariables, TContext>) => {
    
    return useMutation<DeleteChatRoomMutation, TError, DeleteChatRoomMutationVariables, TContext>(
      {
    mutationKey: ['DeleteChatRoom'],
    // The room guid comes from mutate, so one hook instance can serve a whole list of rooms. Its
    // status fields then describe the latest call.
    mutationFn: (variables?: DeleteChatRoomMutationVariables) => gqlFetcher<DeleteChatRoomMutation, DeleteChatRoomMutationVariables>(DeleteChatRoomDocument, variables)(),
    ...options
  }
    )};


useDeleteChatRoomMutation.fetcher = (variables: DeleteChatRoomMutationVariables, options?: RequestInit['headers']) => gqlFetcher<DeleteChatRoomMutation, DeleteChatRoomMutationVariables>(DeleteChatRoomDocument, variables, options);

/**
 * The user to block is not a variable: the request names just the room.
 */
export const DeleteChatRoomAndBlockUserDocument = new TypedDocumentString(`
    mutation DeleteChatRoomAndBlockUser($roomGuid: String!) {
  deleteChatRoomAndBlockUser(roomGuid: $roomGuid)
}
    `);

/**
 * Has its own mutation key, so a filter on ['DeleteChatRoom'] does not include it, as key elements
 * are compared whole.
 */
export const useDeleteChatRoomAndBlockUserMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<DeleteChatRoomAndBlockUserMutation, TError, DeleteChatRoomAndBlockUserMutationVariables, TContext>) => {
    
    return useMutation<DeleteChatRoomAndBlockUserMutation, TError, DeleteChatRoomAndBlockUserMutationVariables, TContext>(
      {
    mutationKey: ['DeleteChatRoomAndBlockUser'],
    // Takes the same { roomGuid } as DeleteChatRoom, which makes the two easy to swap by mistake;
    // the document decides whether the block is requested.
    mutationFn: (variables?: DeleteChatRoomAndBlockUserMutationVariables) => gqlFetcher<DeleteChatRoomAndBlockUserMutation, DeleteChatRoomAndBlockUserMutationVariables>(DeleteChatRoomAndBlockUserDocument, variables)(),
    ...options
  }
    )};


useDeleteChatRoomAndBlockUserMutation.fetcher = (variables: DeleteChatRoomAndBlockUserMutationVariables, options?: RequestInit['headers']) => gqlFetcher<DeleteChatRoomAndBlockUserMutation, DeleteChatRoomAndBlockUserMutationVariables>(DeleteChatRoomAndBlockUserDocument, variables, options);

/**
 * No user is named in the arguments, so the request can express leaving for oneself but not
 * removing somebody else. That is RemoveMemberFromChatRoom.
 */
export const LeaveChatRoomDocument = new TypedDocumentString(`
    mutation LeaveChatRoom($roomGuid: String!) {
  leaveChatRoom(roomGuid: $roomGuid)
}
    `);

/**
 * The room list keeps showing the room until its entries are refreshed, since the hook adds no
 * cache handling.
 */
export const useLeaveChatRoomMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<LeaveChatRoomMutation, TError, LeaveChatRoomMutationVariables, TContext>) => {
    
    return useMutation<LeaveChatRoomMutation, TError, LeaveChatRoomMutationVariables, TContext>(
      {
    mutationKey: ['LeaveChatRoom'],
    // A resolved promise means that the request went through; whether the room was left is in the
    // leaveChatRoom flag.
    mutationFn: (variables?: LeaveChatRoomMutationVariables) => gqlFetcher<LeaveChatRoomMutation, LeaveChatRoomMutationVariables>(LeaveChatRoomDocument, variables)(),
    ...options
  }
    )};


useLeaveChatRoomMutation.fetcher = (variables: LeaveChatRoomMutationVariables, options?: RequestInit['headers']) => gqlFetcher<LeaveChatRoomMutation, LeaveChatRoomMutationVariables>(LeaveChatRoomDocument, variables, options);

/**
 * Adds several people in one request, and a single boolean answers for the whole list.
 */
export const AddMembersToChatRoomDocument = new TypedDocumentString(`
    mutation AddMembersToChatRoom($roomGuid: String!, $memberGuids: [String!]!) {
  addMembersToChatRoom(roomGuid: $roomGuid, memberGuids: $memberGuids)
}
    `);

/**
 * The new members are not returned, so the member list has to be fetched again to show them with
 * their roles and icons.
 */
export const useAddMembersToChatRoomMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<AddMembersToChatRoomMutation, TError, AddMembersToChatRoomMutationVariables, TContext>) => {
    
    return useMutation<AddMembersToChatRoomMutation, TError, AddMembersToChatRoomMutationVariables, TContext>(
      {
    mutationKey: ['AddMembersToChatRoom'],
    // With memberGuids: ['a', 'b'] one request is sent and not one per member, so the call
    // succeeds or fails as one mutation for react-query.
    mutationFn: (variables?: AddMembersToChatRoomMutationVariables) => gqlFetcher<AddMembersToChatRoomMutation, AddMembersToChatRoomMutationVariables>(AddMembersToChatRoomDocument, variables)(),
    ...options
  }
    )};


useAddMembersToChatRoomMutation.fetcher = (variables: AddMembersToChatRoomMutationVariables, options?: RequestInit['headers']) => gqlFetcher<AddMembersToChatRoomMutation, AddMembersToChatRoomMutationVariables>(AddMembersToChatRoomDocument, variables, options);

/**
 * Names both the room and the member, so the same person can be removed from one room without
 * touching others.
 */
export const RemoveMemberFromChatRoomDocument = new TypedDocumentString(`
    mutation RemoveMemberFromChatRoom($roomGuid: String!, $memberGuid: String!) {
  removeMemberFromChatRoom(roomGuid: $roomGuid, memberGuid: $memberGuid)
}
    `);

/**
 * Affects both ways of reading members: the GetChatRoomMembers entries and the members and
 * totalMembers in GetChatRoom. Refresh both where both are shown.
 */
export const useRemoveMemberFromChatRoomMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<RemoveMemberFromChatRoomMutation, TError, RemoveMemberFromChatRoomMutationVariables, TContext>) => {
    
    return useMutation<RemoveMemberFromChatRoomMutation, TError, RemoveMemberFromChatRoomMutationVariables, TContext>(
      {
    mutationKey: ['RemoveMemberFromChatRoom'],
    // Removing three people takes three calls. Use mutateAsync when they have to run one after
    // another, as it returns a promise to await.
    mutationFn: (variables?: RemoveMemberFromChatRoomMutationVariables) => gqlFetcher<RemoveMemberFromChatRoomMutation, RemoveMemberFromChatRoomMutationVariables>(RemoveMemberFromChatRoomDocument, variables)(),
    ...options
  }
    )};


useRemoveMemberFromChatRoomMutation.fetcher = (variables: RemoveMemberFromChatRoomMutationVariables, options?: RequestInit['headers']) => gqlFetcher<RemoveMemberFromChatRoomMutation, RemoveMemberFromChatRoomMutationVariables>(RemoveMemberFromChatRoomDocument, variables, options);

/**
 * The variable is called action for callers, while the server argument is
 * chatRoomInviteRequestActionEnum. Renaming one side means adjusting this mapping.
 */
export const ReplyToRoomInviteRequestDocument = new TypedDocumentString(`
    mutation ReplyToRoomInviteRequest($roomGuid: String!, $action: ChatRoomInviteRequestActionEnum!) {
  replyToRoomInviteRequest(
    roomGuid: $roomGuid
    chatRoomInviteRequestActionEnum: $action
  )
}
    `);

/**
 * Accepting affects more than one cache entry: the request list, the total of requests and the
 * normal room list are all separate queries.
 */
export const useReplyToRoomInviteRequestMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<ReplyToRoomInviteRequestMutation, TError, ReplyToRoomInviteRequestMutationVariables, TContext>) => {
    
    return useMutation<ReplyToRoomInviteRequestMutation, TError, ReplyToRoomInviteRequestMutationVariables, TContext>(
      {
    mutationKey: ['ReplyToRoomInviteRequest'],
    // For { roomGuid: 'r1', action: 'REJECT_AND_BLOCK' } the enum literal goes out as it is; the
    // const in enumerations maps RejectAndBlock to exactly that text.
    mutationFn: (variables?: ReplyToRoomInviteRequestMutationVariables) => gqlFetcher<ReplyToRoomInviteRequestMutation, ReplyToRoomInviteRequestMutationVariables>(ReplyToRoomInviteRequestDocument, variables)(),
    ...options
  }
    )};


useReplyToRoomInviteRequestMutation.fetcher = (variables: ReplyToRoomInviteRequestMutationVariables, options?: RequestInit['headers']) => gqlFetcher<ReplyToRoomInviteRequestMutation, ReplyToRoomInviteRequestMutationVariables>(ReplyToRoomInviteRequestDocument, variables, options);

/**
 * The operation is SetReadReceipt and the field is readReceipt, so the count is read from
 * data.readReceipt.unreadMessagesCount.
 */
export const SetReadReceiptDocument = new TypedDocumentString(`
    mutation SetReadReceipt($roomGuid: String!, $messageGuid: String!) {
  readReceipt(roomGuid: $roomGuid, messageGuid: $messageGuid) {
    id
    unreadMessagesCount
  }
}
    `);

/**
 * Usually fired by viewing messages rather than by a button, so callers may want to guard against
 * sending the same messageGuid again; the hook does not filter repeats.
 */
export const useSetReadReceiptMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<SetReadReceiptMutation, TError, SetReadReceiptMutationVariables, TContext>) => {
    
    return useMutation<SetReadReceiptMutation, TError, SetReadReceiptMutationVariables, TContext>(
      {
    mutationKey: ['SetReadReceipt'],
    // The message guid marks how far the user has read, so it is sent along with the room it
    // belongs to.
    mutationFn: (variables?: SetReadReceiptMutationVariables) => gqlFetcher<SetReadReceiptMutation, SetReadReceiptMutationVariables>(SetReadReceiptDocument, variables)(),
    ...options
  }
    )};


// The returned count concerns the receipt's room. The overall count of InitChat is not part of the
// response.
useSetReadReceiptMutation.fetcher = (variables: SetReadReceiptMutationVariables, options?: RequestInit['headers']) => gqlFetcher<SetReadReceiptMutation, SetReadReceiptMutationVariables>(SetReadReceiptDocument, variables, options);

/**
 * Returns a flag and not the room, so the new name has to be taken from the variables or from a
 * refetch.
 */
export const UpdateChatRoomNameDocument = new TypedDocumentString(`
    mutation UpdateChatRoomName($roomGuid: String!, $roomName: String!) {
  updateChatRoomName(roomGuid: $roomGuid, roomName: $roomName)
}
    `);

/**
 * The name is cached in several places, such as the room list and GetChatRoom, and each of them
 * keeps the old text until refreshed.
 */
export const useUpdateChatRoomNameMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<UpdateChatRoomNameMutation, TError, UpdateChatRoomNameMutationVariables, TContext>) => {
    
    return useMutation<UpdateChatRoomNameMutation, TError, UpdateChatRoomNameMutationVariables, TContext>(
      {
    mutationKey: ['UpdateChatRoomName'],
    // roomName is sent as given, without trimming or a length check, so such rules belong before
    // the call to mutate.
    mutationFn: (variables?: UpdateChatRoomNameMutationVariables) => gqlFetcher<UpdateChatRoomNameMutation, UpdateChatRoomNameMutationVariables>(UpdateChatRoomNameDocument, variables)(),
    ...options
  }
    )};


useUpdateChatRoomNameMutation.fetcher = (variables: UpdateChatRoomNameMutationVariables, options?: RequestInit['headers']) => gqlFetcher<UpdateChatRoomNameMutation, UpdateChatRoomNameMutationVariables>(UpdateChatRoomNameDocument, variables, options);

/**
 * The two variables are required, so a change of status cannot be sent without naming the room it
 * applies to.
 */
export const UpdateChatRoomNotificationSettingsDocument = new TypedDocumentString(`
    mutation UpdateChatRoomNotificationSettings($roomGuid: String!, $notificationStatus: ChatRoomNotificationStatusEnum!) {
  updateNotificationSettings(
    roomGuid: $roomGuid
    notificationStatus: $notificationStatus
  )
}
    `);

/**
 * GetChatRoom holds the current value in node.chatRoomNotificationStatus, so that entry is the one
 * to update when a toggle has to show the new state.
 */
export const useUpdateChatRoomNotificationSettingsMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<UpdateChatRoomNotificationSettingsMutation, TError, UpdateChatRoomNotificationSettingsMutationVariables, TContext>) => {
    
    return useMutation<UpdateChatRoomNotificationSettingsMutation, TError, UpdateChatRoomNotificationSettingsMutationVariables, TContext>(
      {
    mutationKey: ['UpdateChatRoomNotificationSettings'],
    // Sends one of 'ALL', 'MENTIONS' or 'MUTED'. The response says whether it worked but does not
    // echo the value.
    mutationFn: (variables?: UpdateChatRoomNotificationSettingsMutationVariables) => gqlFetcher<UpdateChatRoomNotificationSettingsMutation, UpdateChatRoomNotificationSettingsMutationVariables>(UpdateChatRoomNotificationSettingsDocument, variables)(),
    ...options
  }
    )};


useUpdateChatRoomNotificationSettingsMutation.fetcher = (variables: UpdateChatRoomNotificationSettingsMutationVariables, options?: RequestInit['headers']) => gqlFetcher<UpdateChatRoomNotificationSettingsMutation, UpdateChatRoomNotificationSettingsMutationVariables>(UpdateChatRoomNotificationSettingsDocument, variables, options);

/**
 * limit and cursor become first and after on the server. Inline fragments ask for fields by node
 * type, and publisherNode: node is an alias, so recommendations are read from edge.publisherNode.
 * The PageInfo fragment stands once at the end and serves all three spreads.
 */
export const FetchNewsfeedDocument = new TypedDocumentString(`
    query FetchNewsfeed($algorithm: String!, $limit: Int!, $cursor: String, $inFeedNoticesDelivered: [String!]) {
  newsfeed(
    algorithm: $algorithm
    first: $limit
    after: $cursor
    inFeedNoticesDelivered: $inFeedNoticesDelivered
  ) {
    edges {
      cursor
      ... on ActivityEdge {
        explicitVotes
      }
      node {
        id
        __typename
        ... on ActivityNode {
          legacy
        }
        ... on BoostNode {
          goalButtonUrl
          goalButtonText
          legacy
        }
        ... on FeedNoticeNode {
          location
          key
          dismissible
        }
        ... on FeedHighlightsConnection {
          edges {
            node {
              __typename
              id
              legacy
            }
          }
          pageInfo {
            ...PageInfo
          }
        }
        ... on PublisherRecsConnection {
          dismissible
          edges {
            publisherNode: node {
              __typename
              id
              ... on UserNode {
                legacy
              }
              ... on BoostNode {
                legacy
              }
              ... on GroupNode {
                legacy
              }
            }
          }
          pageInfo {
            ...PageInfo
          }
        }
        ... on FeedHeaderNode {
          __typename
          text
        }
        ... on FeedExploreTagNode {
          __typename
          tag
        }
      }
    }
    pageInfo {
      ...PageInfo
    }
  }
}
    fragment PageInfo on PageInfo {
  hasPreviousPage
  hasNextPage
  startCursor
  endCursor
}`);

/**
 * algorithm is a free string in the variables, so its spelling is not checked by the compiler, and
 * each algorithm has its own cached feed.
 */
export const useFetchNewsfeedQuery = <
      TData = FetchNewsfeedQuery,
      TError = Error
    >(
      variables: FetchNewsfeedQueryVariables,
      options?: Omit<UseQueryOptions<FetchNewsfeedQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<FetchNewsfeedQuery, TError, TData>['queryKey'] }
    ) => {
    
    // inFeedNoticesDelivered is in the key. If a component rebuilds that list with new contents
    // while scrolling, this hook treats it as another query and loads again.
    return useQuery<FetchNewsfeedQuery, TError, TData>(
      {
    queryKey: ['FetchNewsfeed', variables],
    queryFn: gqlFetcher<FetchNewsfeedQuery, FetchNewsfeedQueryVariables>(FetchNewsfeedDocument, variables),
    ...options
  }
    )};

// Arrays in a key are compared by content and order, not by identity, so a fresh array with the
// same items still finds the entry.
useFetchNewsfeedQuery.getKey = (variables: FetchNewsfeedQueryVariables) => ['FetchNewsfeed', variables];

/**
 * Feed pages are stored as separate responses, so a flat list needs pages.flatMap(p =>
 * p.newsfeed.edges). getNextPageParam has to return the variable name used here, { cursor: ... },
 * and not { after: ... }.
 */
export const useInfiniteFetchNewsfeedQuery = <
      TData = InfiniteData<FetchNewsfeedQuery>,
      TError = Error
    >(
      variables: FetchNewsfeedQueryVariables,
      options: Omit<UseInfiniteQueryOptions<FetchNewsfeedQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<FetchNewsfeedQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The explicit type arguments fix the response type as one feed page, while TData describes
    // the collected pages or whatever select makes of them.
    return useInfiniteQuery<FetchNewsfeedQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // Supplying a queryKey in options is the way to leave a changing variable out of the key,
    // because the default contains all the starting variables.
    return {
      queryKey: optionsQueryKey ?? ['FetchNewsfeed.infinite', variables],
      // { algorithm: 'latest', limit: 12 } with page parameter { cursor: 'c1' } gives { algorithm:
      // 'latest', limit: 12, cursor: 'c1' }. The document then hands cursor to the server as
      // after.
      queryFn: (metaData) => gqlFetcher<FetchNewsfeedQuery, FetchNewsfeedQueryVariables>(FetchNewsfeedDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// Matches the hook's entry just when options had no key of its own; with a custom key, use that
// one for invalidation.
useInfiniteFetchNewsfeedQuery.getKey = (variables: FetchNewsfeedQueryVariables) => ['FetchNewsfeed.infinite', variables];


// Fetches one page by cursor. Checking for newer posts this way leaves the pages on screen as they
// are.
useFetchNewsfeedQuery.fetcher = (variables: FetchNewsfeedQueryVariables, options?: RequestInit['headers']) => gqlFetcher<FetchNewsfeedQuery, FetchNewsfeedQueryVariables>(FetchNewsfeedDocument, variables, options);

/**
 * Fields are requested per node type, and types without a fragment here, such as FeedHeaderNode,
 * come back with __typename and id. As in the feed, the recommended publishers are under the alias
 * publisherNode.
 */
export const FetchSearchDocument = new TypedDocumentString(`
    query FetchSearch($query: String!, $filter: SearchFilterEnum!, $mediaType: SearchMediaTypeEnum!, $nsfw: [SearchNsfwEnum!], $limit: Int!, $cursor: String) {
  search(
    query: $query
    filter: $filter
    mediaType: $mediaType
    nsfw: $nsfw
    first: $limit
    after: $cursor
  ) {
    edges {
      cursor
      node {
        __typename
        id
        ... on ActivityNode {
          legacy
        }
        ... on UserNode {
          legacy
        }
        ... on GroupNode {
          legacy
        }
        ... on BoostNode {
          goalButtonUrl
          goalButtonText
          legacy
        }
        ... on FeedNoticeNode {
          location
          key
        }
        ... on PublisherRecsConnection {
          edges {
            publisherNode: node {
              id
              __typename
              ... on UserNode {
                legacy
              }
              ... on BoostNode {
                legacy
              }
              ... on GroupNode {
                legacy
              }
            }
          }
          pageInfo {
            ...PageInfo
          }
        }
      }
    }
    pageInfo {
      ...PageInfo
    }
  }
}
    fragment PageInfo on PageInfo {
  hasPreviousPage
  hasNextPage
  startCursor
  endCursor
}`);

/**
 * query here is the search text, one of the variables, and not the GraphQL query. As it is part of
 * the key, each typed character makes a new entry and request unless the caller debounces it.
 */
export const useFetchSearchQuery = <
      TData = FetchSearchQuery,
      TError = Error
    >(
      variables: FetchSearchQueryVariables,
      options?: Omit<UseQueryOptions<FetchSearchQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<FetchSearchQuery, TError, TData>['queryKey'] }
    ) => {
    
    // A new search text starts without data, which makes the list go blank for a moment.
    // placeholderData in options can keep the former results visible.
    return useQuery<FetchSearchQuery, TError, TData>(
      {
    queryKey: ['FetchSearch', variables],
    queryFn: gqlFetcher<FetchSearchQuery, FetchSearchQueryVariables>(FetchSearchDocument, variables),
    ...options
  }
    )};

// A single nsfw value and a list with just that value mean the same to the server but hash
// differently, so stay with one form for a given screen.
useFetchSearchQuery.getKey = (variables: FetchSearchQueryVariables) => ['FetchSearch', variables];

/**
 * filter, mediaType and text stay fixed across the pages, and changing one of them starts a new
 * series, because they are part of the default key.
 */
export const useInfiniteFetchSearchQuery = <
      TData = InfiniteData<FetchSearchQuery>,
      TError = Error
    >(
      variables: FetchSearchQueryVariables,
      options: Omit<UseInfiniteQueryOptions<FetchSearchQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<FetchSearchQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<FetchSearchQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // The key from options is used as it stands if there is one. Otherwise the full set of search
    // variables separates one result list from another.
    return {
      queryKey: optionsQueryKey ?? ['FetchSearch.infinite', variables],
      // limit must be in the starting variables, since the page parameter normally carries just {
      // cursor }. That cursor then overrides one given at the start.
      queryFn: (metaData) => gqlFetcher<FetchSearchQuery, FetchSearchQueryVariables>(FetchSearchDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// Takes the starting variables and not those of the page last loaded, because the hook builds its
// key from the same starting set.
useInfiniteFetchSearchQuery.getKey = (variables: FetchSearchQueryVariables) => ['FetchSearch.infinite', variables];


// Search from code outside a component; results are returned in one page with pageInfo for
// continuing by hand.
useFetchSearchQuery.fetcher = (variables: FetchSearchQueryVariables, options?: RequestInit['headers']) => gqlFetcher<FetchSearchQuery, FetchSearchQueryVariables>(FetchSearchDocument, variables, options);

/**
 * The cursor goes to the argument before, opposite to FetchSearch, where it goes to after. Giving
 * this query the startCursor of a loaded list therefore asks for a count on the other side of that
 * list.
 */
export const CountSearchDocument = new TypedDocumentString(`
    query CountSearch($query: String!, $filter: SearchFilterEnum!, $mediaType: SearchMediaTypeEnum!, $nsfw: [SearchNsfwEnum!], $cursor: String) {
  search(
    query: $query
    filter: $filter
    mediaType: $mediaType
    nsfw: $nsfw
    before: $cursor
  ) {
    count
    pageInfo {
      ...PageInfo
    }
  }
}
    fragment PageInfo on PageInfo {
  hasPreviousPage
  hasNextPage
  startCursor
  endCursor
}`);

/**
 * Well suited to a notice about new results: keep the cursor fixed and let options set a
 * refetchInterval, so that the same entry is updated with a changing count.
 */
export const useCountSearchQuery = <
      TData = CountSearchQuery,
      TError = Error
    >(
      variables: CountSearchQueryVariables,
      options?: Omit<UseQueryOptions<CountSearchQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<CountSearchQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Stored under its own name, so counting does not disturb the results of FetchSearch although
    // both read the server's search field.
    return useQuery<CountSearchQuery, TError, TData>(
      {
    queryKey: ['CountSearch', variables],
    queryFn: gqlFetcher<CountSearchQuery, CountSearchQueryVariables>(CountSearchDocument, variables),
    ...options
  }
    )};

// Contains the cursor, so once the list is reloaded and its first cursor changes, the count starts
// a new entry.
useCountSearchQuery.getKey = (variables: CountSearchQueryVariables) => ['CountSearch', variables];

export const useInfiniteCountSearchQuery = <
      TData = InfiniteData<CountSearchQuery>,
      TError = Error
    >(
      variables: CountSearchQueryVariables,
      options: Omit<UseInfiniteQueryOptions<CountSearchQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<CountSearchQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<CountSearchQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // Like the plain form, the default key has the cursor from the starting variables in it, so a
    // different starting point does not reuse old counts.
    return {
      queryKey: optionsQueryKey ?? ['CountSearch.infinite', variables],
      // The document has no limit variable, so the variables type offers no way to set a page
      // size; the page parameter can shift cursor and nothing else of use.
      queryFn: (metaData) => gqlFetcher<CountSearchQuery, CountSearchQueryVariables>(CountSearchDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteCountSearchQuery.getKey = (variables: CountSearchQueryVariables) => ['CountSearch.infinite', variables];


useCountSearchQuery.fetcher = (variables: CountSearchQueryVariables, options?: RequestInit['headers']) => gqlFetcher<CountSearchQuery, CountSearchQueryVariables>(CountSearchDocument, variables, options);

/**
 * The operation name begins with a lower-case letter, unlike the hook and type names made from it.
 * The cache keys below follow this spelling.
 */
export const GetNavigationItemsDocument = new TypedDocumentString(`
    query getNavigationItems {
  customNavigationItems {
    id
    name
    type
    action
    iconId
    order
    url
    visible
    visibleMobile
    path
  }
}
    `);

/**
 * The items carry an order number, and nothing here sorts by it, so a caller that depends on the
 * order can sort in select.
 */
export const useGetNavigationItemsQuery = <
      TData = GetNavigationItemsQuery,
      TError = Error
    >(
      variables?: GetNavigationItemsQueryVariables,
      options?: Omit<UseQueryOptions<GetNavigationItemsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetNavigationItemsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Navigation rarely needs reloading within a session, and a longer staleTime for it can be
    // passed in options, as no such setting is made here.
    return useQuery<GetNavigationItemsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['getNavigationItems'] : ['getNavigationItems', variables],
    queryFn: gqlFetcher<GetNavigationItemsQuery, GetNavigationItemsQueryVariables>(GetNavigationItemsDocument, variables),
    ...options
  }
    )};

// The key is 'getNavigationItems' with a small g. A hand-written ['GetNavigationItems'] matches
// nothing, since keys are case-sensitive, so use this function.
useGetNavigationItemsQuery.getKey = (variables?: GetNavigationItemsQueryVariables) => variables === undefined ? ['getNavigationItems'] : ['getNavigationItems', variables];

export const useInfiniteGetNavigationItemsQuery = <
      TData = InfiniteData<GetNavigationItemsQuery>,
      TError = Error
    >(
      variables: GetNavigationItemsQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetNavigationItemsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetNavigationItemsQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetNavigationItemsQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['getNavigationItems.infinite'] : ['getNavigationItems.infinite', variables],
      // The document declares neither variables nor a cursor, so the full set of items is returned
      // for each page requested.
      queryFn: (metaData) => gqlFetcher<GetNavigationItemsQuery, GetNavigationItemsQueryVariables>(GetNavigationItemsDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// Keeps the lower-case spelling as well: the first element is 'getNavigationItems.infinite'.
useInfiniteGetNavigationItemsQuery.getKey = (variables?: GetNavigationItemsQueryVariables) => variables === undefined ? ['getNavigationItems.infinite'] : ['getNavigationItems.infinite', variables];


// Allows the items to be loaded before the first screen is drawn, for example by prefetching them
// under getKey().
useGetNavigationItemsQuery.fetcher = (variables?: GetNavigationItemsQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetNavigationItemsQuery, GetNavigationItemsQueryVariables>(GetNavigationItemsDocument, variables, options);

/**
 * The field commentPinnedState answers with a boolean, and since pinned is a variable, one
 * operation covers pinning and unpinning.
 */
export const SetCommentPinnedStateDocument = new TypedDocumentString(`
    mutation SetCommentPinnedState($commentGuid: String!, $pinned: Boolean!) {
  commentPinnedState(commentGuid: $commentGuid, pinned: $pinned)
}
    `);

/**
 * Comments are not read by a query in this module, so a refresh after pinning has to happen
 * wherever the caller keeps them.
 */
export const useSetCommentPinnedStateMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<SetCommentPinnedStateMutation, TError, SetCommentPinnedStateMutationVariables, TContext>) => {
    
    return useMutation<SetCommentPinnedStateMutation, TError, SetCommentPinnedStateMutationVariables, TContext>(
      {
    mutationKey: ['SetCommentPinnedState'],
    // With { commentGuid: 'c1', pinned: false } the comment is to be unpinned. The flag false is a
    // real value and is passed on like true.
    mutationFn: (variables?: SetCommentPinnedStateMutationVariables) => gqlFetcher<SetCommentPinnedStateMutation, SetCommentPinnedStateMutationVariables>(SetCommentPinnedStateDocument, variables)(),
    ...options
  }
    )};


useSetCommentPinnedStateMutation.fetcher = (variables: SetCommentPinnedStateMutationVariables, options?: RequestInit['headers']) => gqlFetcher<SetCommentPinnedStateMutation, SetCommentPinnedStateMutationVariables>(SetCommentPinnedStateDocument, variables, options);

/**
 * Takes no variables and has no paging, so the feeds are delivered as one complete list.
 */
export const GetRssFeedsDocument = new TypedDocumentString(`
    query GetRssFeeds {
  rssFeeds {
    feedId
    userGuid
    tenantId
    title
    url
    createdAtTimestamp
    lastFetchAtTimestamp
    lastFetchStatus
  }
}
    `);

/**
 * If a feed's status is 'FETCH_IN_PROGRESS', the entry does not change by itself when the fetch
 * ends. A refetchInterval in options can follow it.
 */
export const useGetRssFeedsQuery = <
      TData = GetRssFeedsQuery,
      TError = Error
    >(
      variables?: GetRssFeedsQueryVariables,
      options?: Omit<UseQueryOptions<GetRssFeedsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetRssFeedsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // The list is one cache entry, so refreshing a single feed's row means editing that entry or
    // loading the whole list again.
    return useQuery<GetRssFeedsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetRssFeeds'] : ['GetRssFeeds', variables],
    queryFn: gqlFetcher<GetRssFeedsQuery, GetRssFeedsQueryVariables>(GetRssFeedsDocument, variables),
    ...options
  }
    )};

// The shared target for the create, refresh and remove mutations below, none of which update the
// list on their own.
useGetRssFeedsQuery.getKey = (variables?: GetRssFeedsQueryVariables) => variables === undefined ? ['GetRssFeeds'] : ['GetRssFeeds', variables];

export const useInfiniteGetRssFeedsQuery = <
      TData = InfiniteData<GetRssFeedsQuery>,
      TError = Error
    >(
      variables: GetRssFeedsQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetRssFeedsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetRssFeedsQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetRssFeedsQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetRssFeeds.infinite'] : ['GetRssFeeds.infinite', variables],
      // Without a cursor in the document there is no second page to reach; the page parameter has
      // to stay empty.
      queryFn: (metaData) => gqlFetcher<GetRssFeedsQuery, GetRssFeedsQueryVariables>(GetRssFeedsDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetRssFeedsQuery.getKey = (variables?: GetRssFeedsQueryVariables) => variables === undefined ? ['GetRssFeeds.infinite'] : ['GetRssFeeds.infinite', variables];


// Returns the list once. Unlike the hook, it does not share a request with another caller that
// asks at the same moment.
useGetRssFeedsQuery.fetcher = (variables?: GetRssFeedsQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetRssFeedsQuery, GetRssFeedsQueryVariables>(GetRssFeedsDocument, variables, options);

/**
 * The url is wrapped into an input object, rssFeed: {url: $url}, while callers pass it flat as {
 * url }.
 */
export const CreateRssFeedDocument = new TypedDocumentString(`
    mutation CreateRssFeed($url: String!) {
  createRssFeed(rssFeed: {url: $url}) {
    feedId
    userGuid
    title
    url
    tenantId
    createdAtTimestamp
    lastFetchAtTimestamp
    lastFetchStatus
  }
}
    `);

/**
 * The returned feed can be added to the GetRssFeeds entry in onSuccess, under rssFeeds, which
 * saves a second request.
 */
export const useCreateRssFeedMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<CreateRssFeedMutation, TError, CreateRssFeedMutationVariables, TContext>) => {
    
    return useMutation<CreateRssFeedMutation, TError, CreateRssFeedMutationVariables, TContext>(
      {
    mutationKey: ['CreateRssFeed'],
    // The address goes to the server unchecked by this code, so an unusable one shows up as an
    // error or, on the feed, as a failure in lastFetchStatus.
    mutationFn: (variables?: CreateRssFeedMutationVariables) => gqlFetcher<CreateRssFeedMutation, CreateRssFeedMutationVariables>(CreateRssFeedDocument, variables)(),
    ...options
  }
    )};


useCreateRssFeedMutation.fetcher = (variables: CreateRssFeedMutationVariables, options?: RequestInit['headers']) => gqlFetcher<CreateRssFeedMutation, CreateRssFeedMutationVariables>(CreateRssFeedDocument, variables, options);

/**
 * Asks the server to fetch the feed again. This differs from refetching GetRssFeeds, which merely
 * reads the stored state.
 */
export const RefreshRssFeedDocument = new TypedDocumentString(`
    mutation RefreshRssFeed($feedId: String!) {
  refreshRssFeed(feedId: $feedId) {
    feedId
    userGuid
    title
    url
    tenantId
    createdAtTimestamp
    lastFetchAtTimestamp
    lastFetchStatus
  }
}
    `);

/**
 * The feed returned has the same feedId as the one sent, so a caller can replace the matching row
 * in the cached list.
 */
export const useRefreshRssFeedMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<RefreshRssFeedMutation, TError, RefreshRssFeedMutationVariables, TContext>) => {
    
    return useMutation<RefreshRssFeedMutation, TError, RefreshRssFeedMutationVariables, TContext>(
      {
    mutationKey: ['RefreshRssFeed'],
    // Several feeds can be refreshed through one hook instance, but isPending then reflects the
    // latest call, so a spinner per row needs its own instance or its own state.
    mutationFn: (variables?: RefreshRssFeedMutationVariables) => gqlFetcher<RefreshRssFeedMutation, RefreshRssFeedMutationVariables>(RefreshRssFeedDocument, variables)(),
    ...options
  }
    )};


useRefreshRssFeedMutation.fetcher = (variables: RefreshRssFeedMutationVariables, options?: RequestInit['headers']) => gqlFetcher<RefreshRssFeedMutation, RefreshRssFeedMutationVariables>(RefreshRssFeedDocument, variables, options);

/**
 * Identifies the feed by feedId, not by url, so the id from the list or from the create response
 * is needed.
 */
export const RemoveRssFeedDocument = new TypedDocumentString(`
    mutation RemoveRssFeed($feedId: String!) {
  removeRssFeed(feedId: $feedId)
}
    `);

/**
 * As just a boolean returns, the row to drop is found from the variables: filter rssFeeds by
 * feedId !== variables.feedId in onSuccess.
 */
export const useRemoveRssFeedMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<RemoveRssFeedMutation, TError, RemoveRssFeedMutationVariables, TContext>) => {
    
    return useMutation<RemoveRssFeedMutation, TError, RemoveRssFeedMutationVariables, TContext>(
      {
    mutationKey: ['RemoveRssFeed'],
    // On a false result the promise still resolves, so check removeRssFeed before taking the row
    // away.
    mutationFn: (variables?: RemoveRssFeedMutationVariables) => gqlFetcher<RemoveRssFeedMutation, RemoveRssFeedMutationVariables>(RemoveRssFeedDocument, variables)(),
    ...options
  }
    )};


useRemoveRssFeedMutation.fetcher = (variables: RemoveRssFeedMutationVariables, options?: RequestInit['headers']) => gqlFetcher<RemoveRssFeedMutation, RemoveRssFeedMutationVariables>(RemoveRssFeedDocument, variables, options);

/**
 * Loads the dismissals in one go, which suits a screen that has to check several keys.
 */
export const GetDismissalsDocument = new TypedDocumentString(`
    query GetDismissals {
  dismissals {
    userGuid
    key
    dismissalTimestamp
  }
}
    `);

/**
 * A select such as d => d.dismissals.some(x => x.key === 'k') reduces the list to the one boolean
 * a component needs.
 */
export const useGetDismissalsQuery = <
      TData = GetDismissalsQuery,
      TError = Error
    >(
      variables?: GetDismissalsQueryVariables,
      options?: Omit<UseQueryOptions<GetDismissalsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetDismissalsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Independent of the GetDismissal entries: the same dismissal can be in both caches, and one
    // of them may be older than the other.
    return useQuery<GetDismissalsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetDismissals'] : ['GetDismissals', variables],
    queryFn: gqlFetcher<GetDismissalsQuery, GetDismissalsQueryVariables>(GetDismissalsDocument, variables),
    ...options
  }
    )};

// After Dismiss, this list and the single GetDismissal entry for the key need refreshing
// separately.
useGetDismissalsQuery.getKey = (variables?: GetDismissalsQueryVariables) => variables === undefined ? ['GetDismissals'] : ['GetDismissals', variables];

export const useInfiniteGetDismissalsQuery = <
      TData = InfiniteData<GetDismissalsQuery>,
      TError = Error
    >(
      variables: GetDismissalsQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetDismissalsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetDismissalsQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetDismissalsQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetDismissals.infinite'] : ['GetDismissals.infinite', variables],
      // No variables are declared, so asking for a further page would return the same dismissals
      // again.
      queryFn: (metaData) => gqlFetcher<GetDismissalsQuery, GetDismissalsQueryVariables>(GetDismissalsDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetDismissalsQuery.getKey = (variables?: GetDismissalsQueryVariables) => variables === undefined ? ['GetDismissals.infinite'] : ['GetDismissals.infinite', variables];


useGetDismissalsQuery.fetcher = (variables?: GetDismissalsQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetDismissalsQuery, GetDismissalsQueryVariables>(GetDismissalsDocument, variables, options);

/**
 * key is the name of the dismissed item and a GraphQL variable. It has nothing to do with the
 * queryKey used for caching.
 */
export const GetDismissalDocument = new TypedDocumentString(`
    query GetDismissal($key: String!) {
  dismissalByKey(key: $key) {
    userGuid
    key
    dismissalTimestamp
  }
}
    `);

/**
 * Use it for a single notice. For many notices, the list query avoids one request per key.
 */
export const useGetDismissalQuery = <
      TData = GetDismissalQuery,
      TError = Error
    >(
      variables: GetDismissalQueryVariables,
      options?: Omit<UseQueryOptions<GetDismissalQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetDismissalQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Wait for isSuccess before showing a notice. Before that data is undefined, and treating it
    // like null would flash a notice that was dismissed earlier.
    return useQuery<GetDismissalQuery, TError, TData>(
      {
    queryKey: ['GetDismissal', variables],
    queryFn: gqlFetcher<GetDismissalQuery, GetDismissalQueryVariables>(GetDismissalDocument, variables),
    ...options
  }
    )};

// getKey({ key: 'k' }) gives ['GetDismissal', { key: 'k' }], the exact entry to write to once that
// key has been dismissed.
useGetDismissalQuery.getKey = (variables: GetDismissalQueryVariables) => ['GetDismissal', variables];

export const useInfiniteGetDismissalQuery = <
      TData = InfiniteData<GetDismissalQuery>,
      TError = Error
    >(
      variables: GetDismissalQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetDismissalQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetDismissalQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetDismissalQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // The dismissal key is inside the default query key, so the entries for two notices do not
    // overwrite each other.
    return {
      queryKey: optionsQueryKey ?? ['GetDismissal.infinite', variables],
      // The merge could replace key itself, which would load another notice's dismissal; an empty
      // page parameter keeps it as given.
      queryFn: (metaData) => gqlFetcher<GetDismissalQuery, GetDismissalQueryVariables>(GetDismissalDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetDismissalQuery.getKey = (variables: GetDismissalQueryVariables) => ['GetDismissal.infinite', variables];


// Lets code decide on a notice before rendering it. The result may hold null for the dismissal.
useGetDismissalQuery.fetcher = (variables: GetDismissalQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetDismissalQuery, GetDismissalQueryVariables>(GetDismissalDocument, variables, options);

/**
 * Sends just the key. The user and the timestamp in the response are supplied by the server.
 */
export const DismissDocument = new TypedDocumentString(`
    mutation Dismiss($key: String!) {
  dismiss(key: $key) {
    userGuid
    key
    dismissalTimestamp
  }
}
    `);

/**
 * To hide a notice at once, a caller can write to the cache in onMutate and restore the old value
 * from the context in onError.
 */
export const useDismissMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<DismissMutation, TError, DismissMutationVariables, TContext>) => {
    
    return useMutation<DismissMutation, TError, DismissMutationVariables, TContext>(
      {
    mutationKey: ['Dismiss'],
    // The response has the row under dismiss, while GetDismissal reads it from dismissalByKey, so
    // rename the outer field when copying it into that entry.
    mutationFn: (variables?: DismissMutationVariables) => gqlFetcher<DismissMutation, DismissMutationVariables>(DismissDocument, variables)(),
    ...options
  }
    )};


useDismissMutation.fetcher = (variables: DismissMutationVariables, options?: RequestInit['headers']) => gqlFetcher<DismissMutation, DismissMutationVariables>(DismissDocument, variables, options);

/**
 * The flat variables are gathered into one reportInput object. Sub-reasons that were not given
 * stay undefined variables, which GraphQL treats as left out.
 */
export const CreateNewReportDocument = new TypedDocumentString(`
    mutation CreateNewReport($entityUrn: String!, $reason: ReportReasonEnum!, $illegalSubReason: IllegalSubReasonEnum, $nsfwSubReason: NsfwSubReasonEnum, $securitySubReason: SecuritySubReasonEnum) {
  createNewReport(
    reportInput: {entityUrn: $entityUrn, reason: $reason, securitySubReason: $securitySubReason, illegalSubReason: $illegalSubReason, nsfwSubReason: $nsfwSubReason}
  )
}
    `);

/**
 * The answer is a boolean without an id, so the report cannot be looked up afterwards through
 * anything returned here.
 */
export const useCreateNewReportMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<CreateNewReportMutation, TError, CreateNewReportMutationVariables, TContext>) => {
    
    return useMutation<CreateNewReportMutation, TError, CreateNewReportMutationVariables, TContext>(
      {
    mutationKey: ['CreateNewReport'],
    // An example of a full call: { entityUrn: 'u1', reason: 'NSFW', nsfwSubReason: 'NUDITY' }. The
    // other two sub-reasons may be missing, as their variables are nullable in the document.
    mutationFn: (variables?: CreateNewReportMutationVariables) => gqlFetcher<CreateNewReportMutation, CreateNewReportMutationVariables>(CreateNewReportDocument, variables)(),
    ...options
  }
    )};


useCreateNewReportMutation.fetcher = (variables: CreateNewReportMutationVariables, options?: RequestInit['headers']) => gqlFetcher<CreateNewReportMutation, CreateNewReportMutationVariables>(CreateNewReportDocument, variables, options);

/**
 * Returns the page's own content and the default side by side, which leaves the choice between
 * them to the client.
 */
export const GetCustomPageDocument = new TypedDocumentString(`
    query GetCustomPage($pageType: String!) {
  customPage(pageType: $pageType) {
    pageType
    content
    externalLink
    defaultContent
  }
}
    `);

/**
 * Each page type has its own entry, so opening the terms and then the privacy page loads and
 * caches both.
 */
export const useGetCustomPageQuery = <
      TData = GetCustomPageQuery,
      TError = Error
    >(
      variables: GetCustomPageQueryVariables,
      options?: Omit<UseQueryOptions<GetCustomPageQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetCustomPageQuery, TError, TData>['queryKey'] }
    ) => {
    
    // A page without own content is still a success with content: null, so the fallback belongs in
    // the rendering code and not in error handling.
    return useQuery<GetCustomPageQuery, TError, TData>(
      {
    queryKey: ['GetCustomPage', variables],
    queryFn: gqlFetcher<GetCustomPageQuery, GetCustomPageQueryVariables>(GetCustomPageDocument, variables),
    ...options
  }
    )};

// Spelling counts here, as pageType is compared as text: two spellings of one page would be cached
// twice.
useGetCustomPageQuery.getKey = (variables: GetCustomPageQueryVariables) => ['GetCustomPage', variables];

export const useInfiniteGetCustomPageQuery = <
      TData = InfiniteData<GetCustomPageQuery>,
      TError = Error
    >(
      variables: GetCustomPageQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetCustomPageQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetCustomPageQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetCustomPageQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // With no key in options the default is used, and it names the page type, so different pages
    // stay apart.
    return {
      queryKey: optionsQueryKey ?? ['GetCustomPage.infinite', variables],
      // pageType is the sole variable, so the merge has nothing to advance and an empty page
      // parameter repeats the request.
      queryFn: (metaData) => gqlFetcher<GetCustomPageQuery, GetCustomPageQueryVariables>(GetCustomPageDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetCustomPageQuery.getKey = (variables: GetCustomPageQueryVariables) => ['GetCustomPage.infinite', variables];


useGetCustomPageQuery.fetcher = (variables: GetCustomPageQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetCustomPageQuery, GetCustomPageQueryVariables>(GetCustomPageDocument, variables, options);

/**
 * Takes no arguments, so the person concerned is determined by the server from the request itself.
 */
export const DeletePostHogPersonDocument = new TypedDocumentString(`
    mutation DeletePostHogPerson {
  deletePostHogPerson
}
    `);

/**
 * Although the operation has no variables, its variables type is an object type, so passing {} to
 * mutate satisfies the compiler.
 */
export const useDeletePostHogPersonMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<DeletePostHogPersonMutation, TError, DeletePostHogPersonMutationVariables, TContext>) => {
    
    return useMutation<DeletePostHogPersonMutation, TError, DeletePostHogPersonMutationVariables, TContext>(
      {
    mutationKey: ['DeletePostHogPerson'],
    // variables may be undefined at this point and is handed to gqlFetcher as it is; the document
    // declares none, so there is nothing to supply.
    mutationFn: (variables?: DeletePostHogPersonMutationVariables) => gqlFetcher<DeletePostHogPersonMutation, DeletePostHogPersonMutationVariables>(DeletePostHogPersonDocument, variables)(),
    ...options
  }
    )};


// The only mutation here whose fetcher has optional variables, because it is the only one whose
// document declares none.
useDeletePostHogPersonMutation.fetcher = (variables?: DeletePostHogPersonMutationVariables, options?: RequestInit['headers']) => gqlFetcher<DeletePostHogPersonMutation, DeletePostHogPersonMutationVariables>(DeletePostHogPersonDocument, variables, options);

/**
 * The filters and the paging arguments are all nullable, so the same document serves an unfiltered
 * list and a narrow one.
 */
export const GetGiftCardsDocument = new TypedDocumentString(`
    query GetGiftCards($first: Int, $after: String, $ordering: GiftCardOrderingEnum, $productId: GiftCardProductIdEnum, $statusFilter: GiftCardStatusFilterEnum) {
  giftCards(
    first: $first
    after: $after
    ordering: $ordering
    productId: $productId
    statusFilter: $statusFilter
  ) {
    edges {
      node {
        guid
        productId
        balance
        amount
        claimedByGuid
        expiresAt
      }
    }
    pageInfo {
      hasNextPage
      endCursor
    }
  }
}
    `);

/**
 * Pass the filters in variables rather than filtering in select if paging is involved, because a
 * page filtered on the client can turn out empty while more cards follow.
 */
export const useGetGiftCardsQuery = <
      TData = GetGiftCardsQuery,
      TError = Error
    >(
      variables?: GetGiftCardsQueryVariables,
      options?: Omit<UseQueryOptions<GetGiftCardsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetGiftCardsQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Switching statusFilter from 'ACTIVE' to 'EXPIRED' selects another entry, so the two tabs
    // keep their own data and loading state.
    return useQuery<GetGiftCardsQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetGiftCards'] : ['GetGiftCards', variables],
    queryFn: gqlFetcher<GetGiftCardsQuery, GetGiftCardsQueryVariables>(GetGiftCardsDocument, variables),
    ...options
  }
    )};

// getKey() is the prefix for the plain lists under every filter, which suits invalidation after
// ClaimGiftCard.
useGetGiftCardsQuery.getKey = (variables?: GetGiftCardsQueryVariables) => variables === undefined ? ['GetGiftCards'] : ['GetGiftCards', variables];

/**
 * For the growing list: getNextPageParam reads giftCards.pageInfo and returns { after: endCursor }
 * while hasNextPage holds.
 */
export const useInfiniteGetGiftCardsQuery = <
      TData = InfiniteData<GetGiftCardsQuery>,
      TError = Error
    >(
      variables: GetGiftCardsQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetGiftCardsQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetGiftCardsQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetGiftCardsQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetGiftCards.infinite'] : ['GetGiftCards.infinite', variables],
      // With { first: 12, statusFilter: 'ACTIVE' } and page parameter { after: 'c12' }, the
      // request has all three values, so later pages keep the filter and size of the first.
      queryFn: (metaData) => gqlFetcher<GetGiftCardsQuery, GetGiftCardsQueryVariables>(GetGiftCardsDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// A paged card list is not reached by the plain prefix, so a claim that should show up there needs
// this key invalidated as well.
useInfiniteGetGiftCardsQuery.getKey = (variables?: GetGiftCardsQueryVariables) => variables === undefined ? ['GetGiftCards.infinite'] : ['GetGiftCards.infinite', variables];


// Returns one page. To walk through all cards, repeat the call with the last endCursor until
// hasNextPage is false.
useGetGiftCardsQuery.fetcher = (variables?: GetGiftCardsQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetGiftCardsQuery, GetGiftCardsQueryVariables>(GetGiftCardsDocument, variables, options);

/**
 * Balances are delivered per product by the server, so the client does not have to add up the
 * cards, of which it may have loaded just a page.
 */
export const GetGiftCardBalancesDocument = new TypedDocumentString(`
    query GetGiftCardBalances {
  giftCardsBalances {
    productId
    balance
    earliestExpiringGiftCard {
      guid
      balance
      expiresAt
    }
  }
}
    `);

/**
 * To read one product's balance, find its productId in the list and allow for no match, since the
 * type does not promise an entry for each product.
 */
export const useGetGiftCardBalancesQuery = <
      TData = GetGiftCardBalancesQuery,
      TError = Error
    >(
      variables?: GetGiftCardBalancesQueryVariables,
      options?: Omit<UseQueryOptions<GetGiftCardBalancesQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetGiftCardBalancesQuery, TError, TData>['queryKey'] }
    ) => {
    
    // A different entry from the card lists, so spending or claiming calls for refreshing both
    // where both are visible.
    return useQuery<GetGiftCardBalancesQuery, TError, TData>(
      {
    queryKey: variables === undefined ? ['GetGiftCardBalances'] : ['GetGiftCardBalances', variables],
    queryFn: gqlFetcher<GetGiftCardBalancesQuery, GetGiftCardBalancesQueryVariables>(GetGiftCardBalancesDocument, variables),
    ...options
  }
    )};

// Refresh this after ClaimGiftCard: the mutation returns the claimed card but not the new product
// total.
useGetGiftCardBalancesQuery.getKey = (variables?: GetGiftCardBalancesQueryVariables) => variables === undefined ? ['GetGiftCardBalances'] : ['GetGiftCardBalances', variables];

export const useInfiniteGetGiftCardBalancesQuery = <
      TData = InfiniteData<GetGiftCardBalancesQuery>,
      TError = Error
    >(
      variables: GetGiftCardBalancesQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetGiftCardBalancesQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetGiftCardBalancesQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetGiftCardBalancesQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    return {
      queryKey: optionsQueryKey ?? variables === undefined ? ['GetGiftCardBalances.infinite'] : ['GetGiftCardBalances.infinite', variables],
      // The document has neither variables nor a cursor, so the balances arrive complete with the
      // first request.
      queryFn: (metaData) => gqlFetcher<GetGiftCardBalancesQuery, GetGiftCardBalancesQueryVariables>(GetGiftCardBalancesDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetGiftCardBalancesQuery.getKey = (variables?: GetGiftCardBalancesQueryVariables) => variables === undefined ? ['GetGiftCardBalances.infinite'] : ['GetGiftCardBalances.infinite', variables];


// Gives the current balances on demand, for example just before a payment choice is made, without
// relying on a cached value.
useGetGiftCardBalancesQuery.fetcher = (variables?: GetGiftCardBalancesQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetGiftCardBalancesQuery, GetGiftCardBalancesQueryVariables>(GetGiftCardBalancesDocument, variables, options);

/**
 * A read without side effects on the client's part: the card can be shown by its code first, and
 * claiming it is a separate mutation.
 */
export const GetGiftCardByCodeDocument = new TypedDocumentString(`
    query GetGiftCardByCode($claimCode: String!) {
  giftCardByClaimCode(claimCode: $claimCode) {
    guid
    productId
    amount
    balance
    expiresAt
    claimedAt
  }
}
    `);

/**
 * The code is part of the query key, so binding this hook directly to an input field would send a
 * request for each partial code. Pass the code when it is complete.
 */
export const useGetGiftCardByCodeQuery = <
      TData = GetGiftCardByCodeQuery,
      TError = Error
    >(
      variables: GetGiftCardByCodeQueryVariables,
      options?: Omit<UseQueryOptions<GetGiftCardByCodeQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetGiftCardByCodeQuery, TError, TData>['queryKey'] }
    ) => {
    
    // A code that the server rejects ends in the error state and is retried by react-query's
    // default rules, so set retry: false in options for a quick answer to a mistyped code.
    return useQuery<GetGiftCardByCodeQuery, TError, TData>(
      {
    queryKey: ['GetGiftCardByCode', variables],
    queryFn: gqlFetcher<GetGiftCardByCodeQuery, GetGiftCardByCodeQueryVariables>(GetGiftCardByCodeDocument, variables),
    ...options
  }
    )};

// After a claim, the entry for the same claimCode still has the old claimedAt, so this is the key
// to refresh or replace.
useGetGiftCardByCodeQuery.getKey = (variables: GetGiftCardByCodeQueryVariables) => ['GetGiftCardByCode', variables];

export const useInfiniteGetGiftCardByCodeQuery = <
      TData = InfiniteData<GetGiftCardByCodeQuery>,
      TError = Error
    >(
      variables: GetGiftCardByCodeQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetGiftCardByCodeQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetGiftCardByCodeQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetGiftCardByCodeQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // The default key holds the claim code, so the lookup of one card is not mixed with that of
    // another.
    return {
      queryKey: optionsQueryKey ?? ['GetGiftCardByCode.infinite', variables],
      // Nothing here can be paged: claimCode is the one variable, and replacing it would look up a
      // different card.
      queryFn: (metaData) => gqlFetcher<GetGiftCardByCodeQuery, GetGiftCardByCodeQueryVariables>(GetGiftCardByCodeDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

useInfiniteGetGiftCardByCodeQuery.getKey = (variables: GetGiftCardByCodeQueryVariables) => ['GetGiftCardByCode.infinite', variables];


// Fits a check on submit: call the returned function with the finished code and handle a rejection
// as an invalid one.
useGetGiftCardByCodeQuery.fetcher = (variables: GetGiftCardByCodeQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetGiftCardByCodeQuery, GetGiftCardByCodeQueryVariables>(GetGiftCardByCodeDocument, variables, options);

/**
 * The ledger is tied to one card by giftCardGuid. Amounts and timestamps come as numbers, and the
 * entry id is separate from paymentGuid.
 */
export const GetGiftCardTransactionsLedgerDocument = new TypedDocumentString(`
    query GetGiftCardTransactionsLedger($giftCardGuid: String!, $first: Int, $after: String) {
  giftCardTransactionLedger(
    giftCardGuid: $giftCardGuid
    first: $first
    after: $after
  ) {
    edges {
      node {
        paymentGuid
        giftCardGuid
        amount
        createdAt
        refundedAt
        boostGuid
        id
        giftCardIssuerGuid
        giftCardIssuerName
      }
    }
    pageInfo {
      hasNextPage
      endCursor
      startCursor
    }
  }
}
    `);

/**
 * Needs the card's guid, not its claim code. The guid is available from the card lists and from
 * the lookup by code.
 */
export const useGetGiftCardTransactionsLedgerQuery = <
      TData = GetGiftCardTransactionsLedgerQuery,
      TError = Error
    >(
      variables: GetGiftCardTransactionsLedgerQueryVariables,
      options?: Omit<UseQueryOptions<GetGiftCardTransactionsLedgerQuery, TError, TData>, 'queryKey'> & { queryKey?: UseQueryOptions<GetGiftCardTransactionsLedgerQuery, TError, TData>['queryKey'] }
    ) => {
    
    // Refunds change existing rows through refundedAt, so a cached ledger can be out of date even
    // when no row was added.
    return useQuery<GetGiftCardTransactionsLedgerQuery, TError, TData>(
      {
    queryKey: ['GetGiftCardTransactionsLedger', variables],
    queryFn: gqlFetcher<GetGiftCardTransactionsLedgerQuery, GetGiftCardTransactionsLedgerQueryVariables>(GetGiftCardTransactionsLedgerDocument, variables),
    ...options
  }
    )};

// To clear a card's ledger whatever page size was used, filter by
// ['GetGiftCardTransactionsLedger', { giftCardGuid }], which matches larger variable objects too.
useGetGiftCardTransactionsLedgerQuery.getKey = (variables: GetGiftCardTransactionsLedgerQueryVariables) => ['GetGiftCardTransactionsLedger', variables];

/**
 * Collects the ledger in data.pages. Rows have an id, which is a stable list key when the pages
 * are joined for display.
 */
export const useInfiniteGetGiftCardTransactionsLedgerQuery = <
      TData = InfiniteData<GetGiftCardTransactionsLedgerQuery>,
      TError = Error
    >(
      variables: GetGiftCardTransactionsLedgerQueryVariables,
      options: Omit<UseInfiniteQueryOptions<GetGiftCardTransactionsLedgerQuery, TError, TData>, 'queryKey'> & { queryKey?: UseInfiniteQueryOptions<GetGiftCardTransactionsLedgerQuery, TError, TData>['queryKey'] }
    ) => {
    
    return useInfiniteQuery<GetGiftCardTransactionsLedgerQuery, TError, TData>(
      (() => {
    const { queryKey: optionsQueryKey, ...restOptions } = options;
    // If options brings no key, the card's guid and page size in the default key separate the
    // histories of different cards.
    return {
      queryKey: optionsQueryKey ?? ['GetGiftCardTransactionsLedger.infinite', variables],
      // For { giftCardGuid: 'g1', first: 12 } and page parameter { after: 'c2' }, the request is {
      // giftCardGuid: 'g1', first: 12, after: 'c2' }, so the card stays the same from page to
      // page.
      queryFn: (metaData) => gqlFetcher<GetGiftCardTransactionsLedgerQuery, GetGiftCardTransactionsLedgerQueryVariables>(GetGiftCardTransactionsLedgerDocument, {...variables, ...(metaData.pageParam ?? {})})(),
      ...restOptions
    }
  })()
    )};

// Takes the starting variables. Including an after value here that the hook was not given would
// point to an entry that does not exist.
useInfiniteGetGiftCardTransactionsLedgerQuery.getKey = (variables: GetGiftCardTransactionsLedgerQueryVariables) => ['GetGiftCardTransactionsLedger.infinite', variables];


// One page of the ledger for use in code; giftCardGuid is required, the paging values are not.
useGetGiftCardTransactionsLedgerQuery.fetcher = (variables: GetGiftCardTransactionsLedgerQueryVariables, options?: RequestInit['headers']) => gqlFetcher<GetGiftCardTransactionsLedgerQuery, GetGiftCardTransactionsLedgerQueryVariables>(GetGiftCardTransactionsLedgerDocument, variables, options);

/**
 * Uses the same claimCode as the lookup query but changes state on the server, so it is a mutation
 * and does not run on render.
 */
export const ClaimGiftCardDocument = new TypedDocumentString(`
    mutation ClaimGiftCard($claimCode: String!) {
  claimGiftCard(claimCode: $claimCode) {
    guid
    productId
    amount
    balance
    expiresAt
    claimedAt
    claimedByGuid
  }
}
    `);

/**
 * A claim affects the card list, the balances and the lookup by code, three separate cache entries
 * that the caller has to refresh.
 */
export const useClaimGiftCardMutation = <
      TError = Error,
      TContext = unknown
    >(options?: UseMutationOptions<ClaimGiftCardMutation, TError, ClaimGiftCardMutationVariables, TContext>) => {
    
    return useMutation<ClaimGiftCardMutation, TError, ClaimGiftCardMutationVariables, TContext>(
      {
    mutationKey: ['ClaimGiftCard'],
    // The code is taken from mutate({ claimCode }), and the resolved card's balance and expiresAt
    // can be shown right away without another query.
    mutationFn: (variables?: ClaimGiftCardMutationVariables) => gqlFetcher<ClaimGiftCardMutation, ClaimGiftCardMutationVariables>(ClaimGiftCardDocument, variables)(),
    ...options
  }
    )};


// As with the other fetchers, nothing is returned until the resulting function is called, and a
// failed claim has to be caught by the caller because no onError applies.
useClaimGiftCardMutation.fetcher = (variables: ClaimGiftCardMutationVariables, options?: RequestInit['headers']) => gqlFetcher<ClaimGiftCardMutation, ClaimGiftCardMutationVariables>(ClaimGiftCardDocument, variables, options);
