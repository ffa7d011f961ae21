import type { PermissionIntentTypeEnum, PermissionsEnum } from '../graphql/enumerations';

/** What the member can do about a permission that is missing. */
export interface PermissionIntent {
  permission_id: PermissionsEnum;
  intent_type: PermissionIntentTypeEnum;
  /** The membership that grants the permission. */
  membership_guid?: string;
}

type PaymentType = 'cash' | 'offchain_tokens' | 'onchain_tokens';

type PerPaymentType<Value> = Partial<Record<PaymentType, Value>>;

/** The prices of a plan, by the length of its period: "monthly", "yearly", "lifetime". */
export type PlanPrices = Record<
  string,
  { usd?: number; tokens?: number; can_have_trial?: boolean }
>;

export interface ReportReason {
  value: number;
  label: string;
  /** Leads on: to the reasons below it, to a note, or out of the app. */
  hasMore?: boolean;
  reasons?: ReportReason[];
}

/** What the network tells the app about itself and about the member, as far as the app reads it. */
export interface NetworkConfig {
  /** False when the server took us for a visitor. */
  LoggedIn?: boolean;
  /** None for visitors, who are told at the first attempt. */
  permissions?: Partial<Record<PermissionsEnum, true>>;
  permission_intents?: Partial<Record<PermissionsEnum, PermissionIntent>>;
  nsfw_enabled: boolean;
  posthog?: { opt_out?: boolean; feature_flags?: Record<string, boolean | string> };
  /** The support tier that stands for the Zuro membership. */
  zuro?: { support_tier_urn?: string };
  boost?: {
    min: PerPaymentType<number>;
    max: PerPaymentType<number>;
    bid_increments: PerPaymentType<number[]>;
    /** In days. */
    duration: { min: number; max: number };
  };
  upgrades?: { zuro?: PlanPrices; pro?: PlanPrices; networks_team?: PlanPrices };
  /** The channels that are paid for a plan. */
  handlers?: { zuro?: string; pro?: string };
  /** In seconds. */
  max_video_length?: number;
  /** The contract of the network's token. */
  blockchain?: { token?: { address?: string } };
  /** The least that a paid reply may offer. */
  supervelm?: { min_thresholds?: { min_cash: number; min_offchain_tokens: number } };
  tenant?: {
    logged_in_landing_page_id_mobile?: string;
    boost_enabled?: boolean;
    delete_account_disclaimer?: string;
    disable_account_disclaimer?: string;
  };
  /** Where the separate chat is found on the web. */
  matrix?: { chat_url?: string };
  livepeer_api_key?: string;
  ai?: { default_chat_user_guid?: string };
  report_reasons?: ReportReason[];
  /** When the terms of service were changed last. */
  last_accepted_tos?: number;
  stripe_key?: string;
}

/** The same as the server sends it, with lists where we look things up. */
export interface NetworkConfigReply extends Omit<
  NetworkConfig,
  'permissions' | 'permission_intents' | 'nsfw_enabled'
> {
  permissions?: PermissionsEnum[];
  permission_intents?: PermissionIntent[];
  nsfw_enabled?: boolean;
}

export function readNetworkConfig(reply: NetworkConfigReply): NetworkConfig {
  // Some networks answer every request with a sign-in page of their own until one has signed in there.
  if (typeof reply !== 'object') throw new TypeError('The answer is no configuration');
  const { permissions, permission_intents: intents, nsfw_enabled = true, ...others } = reply;
  return {
    ...others,
    nsfw_enabled,
    ...(permissions &&
      reply.LoggedIn && {
        permissions: Object.fromEntries(permissions.map((permission) => [permission, true])),
      }),
    ...(intents && {
      permission_intents: Object.fromEntries(
        intents.map((intent) => [intent.permission_id, intent]),
      ),
    }),
  };
}
