/** What the server sends of an entity. The fields are those of the entity's model. */
export interface EntityRecord {
  guid: string;
  urn?: string;
  type?: string;
  subtype?: string;
  [field: string]: unknown;
}

/** A link from a member's channel to another place of theirs. */
export interface SocialProfile {
  key: string;
  value: string;
  verified?: boolean;
}

/** A membership that a channel offers for money. */
export interface SupportTier {
  guid: string;
  urn: string;
  name: string;
  description: string;
  /** Dollars a month. */
  usd: string;
  tokens: string;
  has_usd: boolean;
  has_tokens: boolean;
  public: boolean;
  /** Only where the viewer holds the membership. */
  subscription_urn?: string;
}

/** What it takes to see a post behind a paywall. */
export interface WireThreshold {
  support_tier?: SupportTier;
  type?: 'tokens' | 'money';
  min?: number;
}

export interface PictureData {
  guid?: string;
  src: string;
  width: string;
  height: string;
  blurhash?: string;
  gif?: boolean;
  mature?: boolean;
}

/** Of the one clip or sound of a post. */
export interface MediaData {
  guid?: string;
  src?: string;
  width?: string;
  height?: string;
  thumbnail_src?: string;
  duration_secs?: number;
  mature?: boolean;
}
