// Written by `npm run codegen`. Change the .graphql files instead.
export const AnalyticsMetricEnum = {
  DailyActiveUsers: 'DAILY_ACTIVE_USERS',
  MeanSessionSecs: 'MEAN_SESSION_SECS',
  NewUsers: 'NEW_USERS',
  TotalSiteMembershipSubscriptions: 'TOTAL_SITE_MEMBERSHIP_SUBSCRIPTIONS',
  TotalUsers: 'TOTAL_USERS',
  Visitors: 'VISITORS'
} as const;

/**
 * Type and value share one name because TypeScript keeps the two apart. keyof lists the member
 * names and the index swaps them for their values, so this is 'DAILY_ACTIVE_USERS' |
 * 'MEAN_SESSION_SECS' and so on.
 */
export type AnalyticsMetricEnum = typeof AnalyticsMetricEnum[keyof typeof AnalyticsMetricEnum];
/**
 * The as const at the end keeps the values as literals. Without it they would widen to string, and
 * the union derived from them would accept arbitrary text.
 */
export const AnalyticsTableEnum = {
  PopularActivities: 'POPULAR_ACTIVITIES',
  PopularGroups: 'POPULAR_GROUPS',
  PopularUsers: 'POPULAR_USERS'
} as const;

/**
 * Holds the values, not the member names: 'POPULAR_USERS' type-checks here and 'PopularUsers' does
 * not.
 */
export type AnalyticsTableEnum = typeof AnalyticsTableEnum[keyof typeof AnalyticsTableEnum];
export const ApiScopeEnum = {
  All: 'ALL',
  SiteMembershipWrite: 'SITE_MEMBERSHIP_WRITE',
  TenantCreateTrial: 'TENANT_CREATE_TRIAL'
} as const;

/**
 * Unlike a TypeScript enum, this union accepts a bare literal, so 'ALL' and ApiScopeEnum.All can
 * be used interchangeably.
 */
export type ApiScopeEnum = typeof ApiScopeEnum[keyof typeof ApiScopeEnum];
export const ChatMessageTypeEnum = {
  Audio: 'AUDIO',
  Image: 'IMAGE',
  RichEmbed: 'RICH_EMBED',
  Text: 'TEXT',
  Video: 'VIDEO'
} as const;

export type ChatMessageTypeEnum = typeof ChatMessageTypeEnum[keyof typeof ChatMessageTypeEnum];
export const ChatRoomInviteRequestActionEnum = {
  Accept: 'ACCEPT',
  Reject: 'REJECT',
  RejectAndBlock: 'REJECT_AND_BLOCK'
} as const;

/**
 * Type of the action variable in ReplyToRoomInviteRequest, where rejecting and rejecting with a
 * block are two separate answers.
 */
export type ChatRoomInviteRequestActionEnum = typeof ChatRoomInviteRequestActionEnum[keyof typeof ChatRoomInviteRequestActionEnum];
export const ChatRoomNotificationStatusEnum = {
  All: 'ALL',
  Mentions: 'MENTIONS',
  Muted: 'MUTED'
} as const;

/**
 * Travels both ways: GetChatRoom reads it as chatRoomNotificationStatus, and
 * UpdateChatRoomNotificationSettings sends it back as notificationStatus.
 */
export type ChatRoomNotificationStatusEnum = typeof ChatRoomNotificationStatusEnum[keyof typeof ChatRoomNotificationStatusEnum];
export const ChatRoomRoleEnum = {
  Member: 'MEMBER',
  Owner: 'OWNER'
} as const;

/**
 * In the member queries this value sits on the edge beside the cursor, not on the member's node,
 * because it describes membership of one room.
 */
export type ChatRoomRoleEnum = typeof ChatRoomRoleEnum[keyof typeof ChatRoomRoleEnum];
export const ChatRoomTypeEnum = {
  GroupOwned: 'GROUP_OWNED',
  MultiUser: 'MULTI_USER',
  OneToOne: 'ONE_TO_ONE'
} as const;

/**
 * Returned with chat rooms and also accepted, as an optional input, when CreateChatRoom is called.
 */
export type ChatRoomTypeEnum = typeof ChatRoomTypeEnum[keyof typeof ChatRoomTypeEnum];
export const CheckoutPageKeyEnum = {
  Addons: 'ADDONS',
  Confirmation: 'CONFIRMATION'
} as const;

export type CheckoutPageKeyEnum = typeof CheckoutPageKeyEnum[keyof typeof CheckoutPageKeyEnum];
export const CheckoutTimePeriodEnum = {
  Monthly: 'MONTHLY',
  Yearly: 'YEARLY'
} as const;

/**
 * Structurally the same union as SiteMembershipBillingPeriodEnum, 'MONTHLY' | 'YEARLY', so the
 * compiler lets a value of one pass as the other.
 */
export type CheckoutTimePeriodEnum = typeof CheckoutTimePeriodEnum[keyof typeof CheckoutTimePeriodEnum];
/**
 * Several values share a stem but are distinct literals. A comparison with 'ACTIVE' matches
 * neither 'ACTIVE_REDEPLOYING' nor 'TEST_ACTIVE', so a check for a group of states has to name its
 * members.
 */
export const CustomHostnameStatusEnum = {
  Active: 'ACTIVE',
  ActiveRedeploying: 'ACTIVE_REDEPLOYING',
  Blocked: 'BLOCKED',
  Deleted: 'DELETED',
  Moved: 'MOVED',
  Pending: 'PENDING',
  PendingBlocked: 'PENDING_BLOCKED',
  PendingDeletion: 'PENDING_DELETION',
  PendingMigration: 'PENDING_MIGRATION',
  PendingProvisioned: 'PENDING_PROVISIONED',
  Provisioned: 'PROVISIONED',
  TestActive: 'TEST_ACTIVE',
  TestActiveApex: 'TEST_ACTIVE_APEX',
  TestBlocked: 'TEST_BLOCKED',
  TestFailed: 'TEST_FAILED',
  TestPending: 'TEST_PENDING'
} as const;

export type CustomHostnameStatusEnum = typeof CustomHostnameStatusEnum[keyof typeof CustomHostnameStatusEnum];
export const CustomPageTypesEnum = {
  CommunityGuidelines: 'COMMUNITY_GUIDELINES',
  PrivacyPolicy: 'PRIVACY_POLICY',
  TermsOfService: 'TERMS_OF_SERVICE'
} as const;

/**
 * GetCustomPage declares its pageType as a plain string, so this union is not enforced on that
 * query's variables.
 */
export type CustomPageTypesEnum = typeof CustomPageTypesEnum[keyof typeof CustomPageTypesEnum];
/**
 * Name and value coincide for A alone. Cname maps to 'CNAME' and Txt to 'TXT', so code must pass
 * the value and not the key.
 */
export const DnsRecordEnum = {
  A: 'A',
  Cname: 'CNAME',
  Txt: 'TXT'
} as const;

export type DnsRecordEnum = typeof DnsRecordEnum[keyof typeof DnsRecordEnum];
export const FeaturedEntityTypeEnum = {
  Group: 'GROUP',
  User: 'USER'
} as const;

export type FeaturedEntityTypeEnum = typeof FeaturedEntityTypeEnum[keyof typeof FeaturedEntityTypeEnum];
export const GiftCardOrderingEnum = {
  CreatedAsc: 'CREATED_ASC',
  CreatedDesc: 'CREATED_DESC',
  ExpiringAsc: 'EXPIRING_ASC',
  ExpiringDesc: 'EXPIRING_DESC'
} as const;

/**
 * Two sort fields times two directions give the four values. GetGiftCards takes one of them per
 * request, so sorting by both fields at once cannot be expressed.
 */
export type GiftCardOrderingEnum = typeof GiftCardOrderingEnum[keyof typeof GiftCardOrderingEnum];
export const GiftCardProductIdEnum = {
  Boost: 'BOOST',
  Pro: 'PRO',
  Supervelm: 'SUPERVELM',
  Zuro: 'ZURO'
} as const;

/**
 * Used as a filter on gift card and payment method queries and also returned on the cards
 * themselves, so a returned productId can be fed straight back as a filter.
 */
export type GiftCardProductIdEnum = typeof GiftCardProductIdEnum[keyof typeof GiftCardProductIdEnum];
export const GiftCardStatusFilterEnum = {
  Active: 'ACTIVE',
  Expired: 'EXPIRED'
} as const;

/**
 * There is no value for both states together. GetGiftCards declares its filter nullable, so it can
 * be left out instead.
 */
export type GiftCardStatusFilterEnum = typeof GiftCardStatusFilterEnum[keyof typeof GiftCardStatusFilterEnum];
export const IllegalSubReasonEnum = {
  AnimalAbuse: 'ANIMAL_ABUSE',
  Extortion: 'EXTORTION',
  Fraud: 'FRAUD',
  MinorsSexualization: 'MINORS_SEXUALIZATION',
  RevengePorn: 'REVENGE_PORN',
  Terrorism: 'TERRORISM',
  Trafficking: 'TRAFFICKING'
} as const;

/**
 * Accompanies the 'ILLEGAL' report reason in CreateNewReport, in a variable of its own.
 */
export type IllegalSubReasonEnum = typeof IllegalSubReasonEnum[keyof typeof IllegalSubReasonEnum];
export const InviteEmailStatusEnum = {
  Accepted: 'ACCEPTED',
  Cancelled: 'CANCELLED',
  Failed: 'FAILED',
  Pending: 'PENDING',
  Sending: 'SENDING',
  Sent: 'SENT'
} as const;

export type InviteEmailStatusEnum = typeof InviteEmailStatusEnum[keyof typeof InviteEmailStatusEnum];
export const MobilePreviewStatusEnum = {
  Error: 'ERROR',
  NoPreview: 'NO_PREVIEW',
  Pending: 'PENDING',
  Ready: 'READY'
} as const;

export type MobilePreviewStatusEnum = typeof MobilePreviewStatusEnum[keyof typeof MobilePreviewStatusEnum];
export const MobileSplashScreenTypeEnum = {
  Contain: 'CONTAIN',
  Cover: 'COVER'
} as const;

export type MobileSplashScreenTypeEnum = typeof MobileSplashScreenTypeEnum[keyof typeof MobileSplashScreenTypeEnum];
export const MobileWelcomeScreenLogoTypeEnum = {
  Horizontal: 'HORIZONTAL',
  Square: 'SQUARE'
} as const;

export type MobileWelcomeScreenLogoTypeEnum = typeof MobileWelcomeScreenLogoTypeEnum[keyof typeof MobileWelcomeScreenLogoTypeEnum];
export const MultiTenantColorScheme = {
  Dark: 'DARK',
  Light: 'LIGHT'
} as const;

/**
 * The one const and type pair here whose name lacks the Enum suffix, so a search or import by that
 * suffix does not find it.
 */
export type MultiTenantColorScheme = typeof MultiTenantColorScheme[keyof typeof MultiTenantColorScheme];
export const NavigationItemActionEnum = {
  ShowSidebarMore: 'SHOW_SIDEBAR_MORE'
} as const;

/**
 * With a single member the union is just 'SHOW_SIDEBAR_MORE'. Navigation items type the field as
 * this or null, so null has to be handled as well.
 */
export type NavigationItemActionEnum = typeof NavigationItemActionEnum[keyof typeof NavigationItemActionEnum];
export const NavigationItemTypeEnum = {
  Core: 'CORE',
  CustomLink: 'CUSTOM_LINK'
} as const;

export type NavigationItemTypeEnum = typeof NavigationItemTypeEnum[keyof typeof NavigationItemTypeEnum];
export const NsfwSubReasonEnum = {
  Nudity: 'NUDITY',
  Pornography: 'PORNOGRAPHY',
  Profanity: 'PROFANITY',
  RaceReligionGender: 'RACE_RELIGION_GENDER',
  ViolenceGore: 'VIOLENCE_GORE'
} as const;

/**
 * Not interchangeable with SearchNsfwEnum: reports use 'RACE_RELIGION_GENDER' and 'VIOLENCE_GORE',
 * while search uses 'RACE_RELIGION' and 'VIOLENCE'.
 */
export type NsfwSubReasonEnum = typeof NsfwSubReasonEnum[keyof typeof NsfwSubReasonEnum];
export const PermissionIntentTypeEnum = {
  Hide: 'HIDE',
  Upgrade: 'UPGRADE',
  WarningMessage: 'WARNING_MESSAGE'
} as const;

export type PermissionIntentTypeEnum = typeof PermissionIntentTypeEnum[keyof typeof PermissionIntentTypeEnum];
export const PermissionsEnum = {
  CanAssignPermissions: 'CAN_ASSIGN_PERMISSIONS',
  CanBoost: 'CAN_BOOST',
  CanComment: 'CAN_COMMENT',
  CanCreateChatRoom: 'CAN_CREATE_CHAT_ROOM',
  CanCreateGroup: 'CAN_CREATE_GROUP',
  CanCreatePaywall: 'CAN_CREATE_PAYWALL',
  CanCreatePost: 'CAN_CREATE_POST',
  CanInteract: 'CAN_INTERACT',
  CanModerateContent: 'CAN_MODERATE_CONTENT',
  CanUploadAudio: 'CAN_UPLOAD_AUDIO',
  CanUploadChatMedia: 'CAN_UPLOAD_CHAT_MEDIA',
  CanUploadVideo: 'CAN_UPLOAD_VIDEO',
  CanUseRssSync: 'CAN_USE_RSS_SYNC'
} as const;

export type PermissionsEnum = typeof PermissionsEnum[keyof typeof PermissionsEnum];
export const PostSubscriptionFrequencyEnum = {
  Always: 'ALWAYS',
  Highlights: 'HIGHLIGHTS',
  Never: 'NEVER'
} as const;

/**
 * Read through GetPostSubscription and written through UpdatePostSubscriptions. 'NEVER' is an
 * ordinary stored value here, distinct from null.
 */
export type PostSubscriptionFrequencyEnum = typeof PostSubscriptionFrequencyEnum[keyof typeof PostSubscriptionFrequencyEnum];
export const ReportActionEnum = {
  Ban: 'BAN',
  Delete: 'DELETE',
  Ignore: 'IGNORE'
} as const;

export type ReportActionEnum = typeof ReportActionEnum[keyof typeof ReportActionEnum];
export const ReportReasonEnum = {
  ActivityPubReport: 'ACTIVITY_PUB_REPORT',
  AnotherReason: 'ANOTHER_REASON',
  Harassment: 'HARASSMENT',
  Illegal: 'ILLEGAL',
  Impersonation: 'IMPERSONATION',
  InauthenticEngagement: 'INAUTHENTIC_ENGAGEMENT',
  IncitementToViolence: 'INCITEMENT_TO_VIOLENCE',
  IntellectualPropertyViolation: 'INTELLECTUAL_PROPERTY_VIOLATION',
  Malware: 'MALWARE',
  Nsfw: 'NSFW',
  PersonalConfidentialInformation: 'PERSONAL_CONFIDENTIAL_INFORMATION',
  Security: 'SECURITY',
  Spam: 'SPAM',
  ViolatesPremiumContentPolicy: 'VIOLATES_PREMIUM_CONTENT_POLICY'
} as const;

/**
 * Three of these values, 'ILLEGAL', 'NSFW' and 'SECURITY', have a matching sub-reason enum in this
 * module; the others stand on their own.
 */
export type ReportReasonEnum = typeof ReportReasonEnum[keyof typeof ReportReasonEnum];
export const ReportStatusEnum = {
  Actioned: 'ACTIONED',
  Pending: 'PENDING'
} as const;

export type ReportStatusEnum = typeof ReportStatusEnum[keyof typeof ReportStatusEnum];
export const RssFeedLastFetchStatusEnum = {
  FailedToConnect: 'FAILED_TO_CONNECT',
  FailedToParse: 'FAILED_TO_PARSE',
  FetchInProgress: 'FETCH_IN_PROGRESS',
  Success: 'SUCCESS'
} as const;

/**
 * Two failures are kept apart: the feed could not be reached, or it was reached and could not be
 * parsed. The field that carries this is nullable on a feed.
 */
export type RssFeedLastFetchStatusEnum = typeof RssFeedLastFetchStatusEnum[keyof typeof RssFeedLastFetchStatusEnum];
export const SearchFilterEnum = {
  Group: 'GROUP',
  Latest: 'LATEST',
  Top: 'TOP',
  User: 'USER'
} as const;

export type SearchFilterEnum = typeof SearchFilterEnum[keyof typeof SearchFilterEnum];
export const SearchMediaTypeEnum = {
  All: 'ALL',
  Audio: 'AUDIO',
  Blog: 'BLOG',
  Image: 'IMAGE',
  Video: 'VIDEO'
} as const;

/**
 * The search queries require a media type, so the absence of a restriction is stated with 'ALL'
 * rather than by omitting the variable.
 */
export type SearchMediaTypeEnum = typeof SearchMediaTypeEnum[keyof typeof SearchMediaTypeEnum];
export const SearchNsfwEnum = {
  Nudity: 'NUDITY',
  Other: 'OTHER',
  Pornography: 'PORNOGRAPHY',
  Profanity: 'PROFANITY',
  RaceReligion: 'RACE_RELIGION',
  Violence: 'VIOLENCE'
} as const;

/**
 * Passed to the search queries as a list, so several values can apply at once.
 */
export type SearchNsfwEnum = typeof SearchNsfwEnum[keyof typeof SearchNsfwEnum];
export const SecuritySubReasonEnum = {
  HackedAccount: 'HACKED_ACCOUNT'
} as const;

export type SecuritySubReasonEnum = typeof SecuritySubReasonEnum[keyof typeof SecuritySubReasonEnum];
export const SiteMembershipBillingPeriodEnum = {
  Monthly: 'MONTHLY',
  Yearly: 'YEARLY'
} as const;

/**
 * Appears on a membership next to membershipPricingModel, and is typed non-null there even when
 * that model is 'ONE_TIME'.
 */
export type SiteMembershipBillingPeriodEnum = typeof SiteMembershipBillingPeriodEnum[keyof typeof SiteMembershipBillingPeriodEnum];
export const SiteMembershipPricingModelEnum = {
  OneTime: 'ONE_TIME',
  Recurring: 'RECURRING'
} as const;

export type SiteMembershipPricingModelEnum = typeof SiteMembershipPricingModelEnum[keyof typeof SiteMembershipPricingModelEnum];
export const TenantPlanEnum = {
  Community: 'COMMUNITY',
  Enterprise: 'ENTERPRISE',
  Team: 'TEAM'
} as const;

export type TenantPlanEnum = typeof TenantPlanEnum[keyof typeof TenantPlanEnum];
export const TenantUserRoleEnum = {
  Admin: 'ADMIN',
  Owner: 'OWNER',
  User: 'USER'
} as const;

export type TenantUserRoleEnum = typeof TenantUserRoleEnum[keyof typeof TenantUserRoleEnum];
