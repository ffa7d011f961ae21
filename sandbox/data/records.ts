import type { Supervelm } from '../state/Supervelms';

/** A numeric text of 18 digits: too long for a number, so it must stay a text everywhere. */
export type Guid = string;

/** Seconds since 1970. */
export type Seconds = number;

export type VoteDirection = 'up' | 'down';

/**
 * What the server keeps. One record refers to another by guid; what a viewer is sent
 * (the `...Record` types below) is put together in Presenter.ts.
 */
export interface Member {
  guid: Guid;
  username: string;
  name: string;
  email: string;
  password: string;
  email_confirmed: boolean;
  /** Two-factor sign-in, for members who turned it on. */
  totp: { code: string; recovery_code: string } | null;
  /** The older kind, by text message. It is only told and switched off here. */
  sms: boolean;
  briefdescription: string;
  city: string;
  dob: string;
  tags: string[];
  social_profiles: SocialProfile[];
  /** The protocol over which a member of another network writes here; their name has an "@". */
  source: string;
  time_created: Seconds;
  /** Equals `time_created` until a face is uploaded. */
  icontime: Seconds;
  avatar_guid: Guid | null;
  banner_guid: Guid | null;
  /** 0 open, 1 moderated, 2 closed. */
  mode: 0 | 1 | 2;
  /** The member wants to see explicit content. */
  mature: boolean;
  /** The channel itself is explicit. */
  is_mature: boolean;
  nsfw: number[];
  is_admin: boolean;
  canary: boolean;
  verified: boolean;
  founder: boolean;
  rewards: boolean;
  zuro: boolean;
  pro: boolean;
  supervelm_settings: SupervelmSettings;
  banned: boolean;
  disabled_boost: boolean;
  disable_autoplay_videos: boolean;
  liquidity_spot_opt_out: boolean;
  last_accepted_tos: Seconds;
  eth_wallet: string;
  impressions: number;
  /** Subscribers beyond the sample members. */
  crowd: number;
}

export interface SocialProfile {
  key: string;
  value: string;
  verified?: boolean;
}

/** An uploaded or prepared picture, clip or sound. */
export interface Media {
  guid: Guid;
  owner_guid: Guid;
  kind: 'image' | 'video' | 'audio';
  /** A file of sandbox/media/files, or the path of an upload; empty until it has arrived. */
  content: string;
  mime: string;
  /** The still picture of a clip, the cover of a sound. */
  poster: string | null;
  /** What a locked post shows of it: a picture of a few points, in base64. */
  veil: string;
  width: number;
  height: number;
  blurhash: string;
  seconds: number;
  time_created: Seconds;
}

export interface Link {
  perma_url: string;
  title: string;
  description: string;
  thumbnail_src: string;
}

export interface SupportTier {
  guid: Guid;
  urn: string;
  entity_guid: Guid;
  name: string;
  description: string;
  usd: string;
  tokens: string;
  has_usd: boolean;
  has_tokens: boolean;
  public: boolean;
}

export type WireThreshold =
  { support_tier: SupportTier } | { type: 'tokens' | 'money'; min: number };

export interface Votes {
  up: Guid[];
  down: Guid[];
  /** Votes of people who are not among the sample members. */
  crowd: { up: number; down: number };
}

export interface Activity {
  guid: Guid;
  /** A blog is an "object" of its own; everything else in a feed is an "activity". */
  type: 'activity' | 'object';
  subtype: '' | 'blog';
  owner_guid: Guid;
  /** The group the post was made in. */
  container_guid: Guid | null;
  message: string;
  title: string;
  /** The body of a blog, in HTML. */
  description: string;
  slug: string;
  attachment_guids: Guid[];
  /** The first picture or clip, or the blog itself: clients name the post by it where there is one. */
  entity_guid: Guid;
  link: Link | null;
  /** The post that this one quotes or, when `is_revelm` is set, only passes on. */
  revelm_guid: Guid | null;
  is_revelm: boolean;
  tags: string[];
  license: string;
  /** "0" nobody else, "1" members, "2" everybody. That of a group's post is the group's guid. */
  access_id: string;
  nsfw: number[];
  mature: boolean;
  wire_threshold: WireThreshold | null;
  site_membership: boolean;
  allow_comments: boolean;
  pinned: boolean;
  pending: boolean;
  edited: boolean;
  /** In the future for a scheduled post. */
  time_created: Seconds;
  time_updated: Seconds;
  impressions: number;
  votes: Votes;
  /** Reposts and quotes of people who are not among the sample members. */
  crowd: { revelms: number; quotes: number };
}

export interface Comment {
  /** For every operation on the comment. */
  guid: Guid;
  /** For urns, parent paths and socket events. */
  _guid: Guid;
  entity_guid: Guid;
  owner_guid: Guid;
  /** The `_guid` of the ancestors, "0" where there is none. */
  parent_guid_l1: Guid;
  parent_guid_l2: Guid;
  description: string;
  attachment_guid: Guid | null;
  link: Link | null;
  mature: boolean;
  spam: boolean;
  pinned: boolean;
  edited: boolean;
  time_created: Seconds;
  votes: Votes;
}

export type GroupRole = 'owner' | 'moderator' | 'member';

export interface Group {
  guid: Guid;
  name: string;
  briefdescription: string;
  owner_guid: Guid;
  /** 0 private, 2 public. */
  membership: 0 | 2;
  tags: string[];
  nsfw: number[];
  moderated: boolean;
  conversationDisabled: boolean;
  show_boosts: 0 | 1;
  time_created: Seconds;
  icontime: Seconds;
  avatar_guid: Guid | null;
  banner_guid: Guid | null;
  members: Map<Guid, GroupRole>;
  awaiting: Set<Guid>;
  invited: Set<Guid>;
  banned: Set<Guid>;
  /** Members beyond the sample. */
  crowd: number;
}

export type ChatRoomType = 'ONE_TO_ONE' | 'MULTI_USER' | 'GROUP_OWNED';

export interface ChatMember {
  guid: Guid;
  role: 'OWNER' | 'MEMBER';
  /** The room waits among the member's requests until it is accepted. */
  request: boolean;
  notifications: 'ALL' | 'MENTIONS' | 'MUTED';
  /** The newest message that the member has read. */
  read_guid: Guid | null;
}

export interface ChatRoom {
  guid: Guid;
  /** Empty for a room that is named after its members. */
  name: string;
  roomType: ChatRoomType;
  groupGuid: Guid | null;
  time_created: Seconds;
  members: Map<Guid, ChatMember>;
}

export interface ChatMessage {
  guid: Guid;
  roomGuid: Guid;
  senderGuid: Guid;
  plainText: string;
  time_created: Seconds;
  image_guid: Guid | null;
  link: Link | null;
}

/** The least that a member takes for a reply. */
export interface SupervelmSettings {
  min_cash: number;
  min_offchain_tokens: number;
}

export interface Boost {
  guid: Guid;
  owner_guid: Guid;
  /** The boosted post, channel or group. */
  entity_guid: Guid;
  /** 1 newsfeed, 2 sidebar. */
  target_location: 1 | 2;
  /** 1 safe, 2 mature. */
  target_suitability: 1 | 2;
  /** 1 pending, 2 approved, 3 rejected, 9 completed, 10 cancelled (and more). */
  boost_status: number;
  /** 1 cash, 2 tokens. */
  payment_method: 1 | 2;
  payment_amount: number;
  daily_bid: number;
  duration_days: number;
  created_timestamp: Seconds;
  approved_timestamp: Seconds | null;
  rejection_reason: number | null;
  goal: number | null;
  goal_button_text: number | null;
  goal_button_url: string | null;
  views_delivered: number;
  total_clicks: number;
}

export interface Notification {
  guid: Guid;
  urn: string;
  type: string;
  from_guid: Guid;
  to_guid: Guid;
  entity_guid: Guid | null;
  data: Record<string, unknown>;
  merged_from_guids: Guid[];
  merged_count: number;
  created_timestamp: Seconds;
  read: boolean;
}

export interface Report {
  member_guid: Guid;
  entity_urn: string;
  reason: string;
  sub_reason: string | null;
  /** In the member's own words. */
  note?: string;
  time_created: Seconds;
}

export type PostAlerts = 'ALWAYS' | 'HIGHLIGHTS' | 'NEVER';

/**
 * What the server sends, with its own field names.
 */
export interface UserRecord {
  guid: Guid;
  urn: string;
  type: 'user';
  subtype: '';
  username: string;
  name: string;
  briefdescription: string;
  city: string;
  dob: string;
  tags: string[];
  social_profiles: SocialProfile[];
  source?: string;
  time_created: string;
  icontime: string;
  carousels: { src: string }[] | false;
  mode: 0 | 1 | 2;
  is_mature: boolean;
  nsfw: number[];
  is_admin: boolean;
  canary: boolean;
  verified: boolean;
  founder: boolean;
  rewards: boolean;
  zuro: boolean;
  pro: boolean;
  merchant: false | { service: string; id: string };
  supervelm_settings: SupervelmSettings;
  banned: 'yes' | 'no';
  eth_wallet: string;
  impressions: number;
  subscribers_count: number;
  subscriptions_count: number;
  subscribed: boolean;
  subscriber: boolean;
  blocked: boolean;
  /** Only on the viewer's own record. */
  mature?: boolean;
  email_confirmed?: boolean;
  disabled_boost?: boolean;
  disable_autoplay_videos?: boolean;
  liquidity_spot_opt_out?: boolean;
  last_accepted_tos?: Seconds;
}

interface VoteFields {
  'thumbs:up:count': number;
  'thumbs:down:count': number;
  'thumbs:up:user_guids': Guid[];
  'thumbs:down:user_guids': Guid[];
}

export interface PictureData {
  /** Missing while the post is locked. */
  guid?: Guid;
  src: string;
  width: string;
  height: string;
  blurhash: string;
  gif: boolean;
  mature: boolean;
}

export interface VideoData {
  guid?: Guid;
  width: string;
  height: string;
  thumbnail_src: string;
}

export interface AudioData {
  src: string;
  thumbnail_src: string;
  duration_secs: number;
}

export interface MediaFields {
  custom_type: '' | 'image' | 'batch' | 'video' | 'audio';
  custom_data: PictureData[] | VideoData | AudioData | [];
  thumbnails: Record<string, string> | [];
  thumbnail_src: string;
  perma_url: string;
  blurhash: string;
}

export interface ActivityRecord extends VoteFields, MediaFields {
  guid: Guid;
  urn: string;
  type: 'activity' | 'object';
  subtype: string;
  source?: string;
  owner_guid: Guid;
  ownerObj: UserRecord;
  container_guid: Guid;
  containerObj: GroupRecord | null;
  entity_guid: Guid;
  message: string;
  title: string;
  link_title: string;
  blurb: string;
  description?: string;
  slug?: string;
  license: string;
  tags: string[];
  access_id: string;
  nsfw: number[];
  mature: boolean;
  flags: { mature: boolean };
  paywall: '' | '1';
  paywall_unlocked: boolean;
  paywall_thumbnail?: { width: number; height: number } | null;
  wire_threshold: WireThreshold | null;
  site_membership: boolean;
  site_membership_unlocked: boolean;
  allow_comments: boolean;
  pinned: boolean;
  pending: '0' | '1';
  edited: '0' | '1';
  time_created: string;
  time_updated: string;
  revelm_object: ActivityRecord | null;
  revelm_deleted?: boolean;
  revelm_users?: { guid: Guid; username: string }[];
  revelms: number;
  quotes: number;
  impressions: number;
  'comments:count': number;
  'is:following': boolean;
  boosted?: boolean;
  boosted_guid?: Guid;
  goal_button_text?: number | null;
  goal_button_url?: string | null;
}

export interface CommentRecord extends VoteFields, MediaFields {
  guid: Guid;
  _guid: Guid;
  urn: string;
  type: 'comment';
  entity_guid: Guid;
  parent_guid_l1: Guid;
  parent_guid_l2: Guid;
  child_path: string;
  replies_count: number;
  can_reply: boolean;
  /** HTML entities are escaped. */
  description: string;
  title: string;
  blurb: string;
  attachment_guid: Guid;
  mature: boolean;
  spam: boolean;
  pinned: boolean;
  edited: '0' | '1';
  owner_guid: Guid;
  ownerObj: UserRecord;
  time_created: string;
  luid: string;
  body: string;
}

export interface GroupRecord {
  guid: Guid;
  urn: string;
  type: 'group';
  name: string;
  briefdescription: string;
  brief_description: string;
  owner_guid: Guid;
  membership: 0 | 2;
  tags: string[];
  nsfw: number[];
  moderated: boolean;
  conversationDisabled: boolean;
  show_boosts: 0 | 1;
  time_created: string;
  icontime: string;
  banner: string;
  'members:count': number;
  'comments:count': number;
  'is:member': boolean;
  'is:awaiting': boolean;
  'is:invited': boolean;
  'is:banned': boolean;
  'is:owner': boolean;
  'is:moderator': boolean;
}

export interface BoostRecord {
  guid: Guid;
  urn: string;
  owner_guid: Guid;
  entity_guid: Guid;
  entity: ActivityRecord | UserRecord | GroupRecord | null;
  ownerObj: UserRecord;
  target_location: 1 | 2;
  target_suitability: 1 | 2;
  boost_status: number;
  payment_method: 1 | 2;
  payment_amount: number;
  daily_bid: number;
  duration_days: number;
  created_timestamp: Seconds;
  approved_timestamp: Seconds | null;
  rejection_reason: number | null;
  goal: number | null;
  goal_button_text: number | null;
  goal_button_url: string | null;
  summary: { views_delivered: number; total_clicks: number };
}

export interface SupervelmRecord extends Supervelm {
  urn: string;
  entity: ActivityRecord | null;
  receiver_entity: UserRecord;
}

export interface NotificationRecord {
  urn: string;
  type: string;
  from_guid: Guid;
  from: UserRecord;
  to_guid: Guid;
  entity:
    | ActivityRecord
    | CommentRecord
    | UserRecord
    | GroupRecord
    | BoostRecord
    | SupervelmRecord
    | null;
  data: Record<string, unknown>;
  merged_from: UserRecord[];
  merged_count: number;
  created_timestamp: Seconds;
  read: boolean;
}
