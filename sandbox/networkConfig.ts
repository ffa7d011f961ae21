/*
 * Builds the settings that a client reads at its start: permissions, prices, limits, keys, report
 * reasons and feature flags. Each call makes a new object that may be changed afterwards, and code
 * that holds the same object, such as the chat resolvers, sees the change at its next look. The
 * state is needed just for its clock, which places the last accepted terms 400 days back.
 */
import { ASSISTANT, NETWORK_CHANNELS, ZURO_TIER } from './data/network';
import type { SandboxState } from './state';

export interface PermissionIntent {
  permission_id: string;
  intent_type: 'HIDE' | 'WARNING_MESSAGE' | 'UPGRADE';
  membership_guid?: string;
}

/**
 * Inferred from the literal below, so a new setting becomes part of the type by being added there.
 * Where a later value may differ from the first one, the literal has to be widened, as is done for
 * the assistant's guid and the feature flags.
 */
export type NetworkConfig = ReturnType<typeof createNetworkConfig>;

/** What the network tells every client at its start. Tests change it to see how the client copes. */
export function createNetworkConfig(state: SandboxState) {
  // Kept apart for the sake of its type: an empty array written into the literal would be
  // inferred, under strict checks, as one that takes no entries.
  const intents: PermissionIntent[] = [];
  return {
    permissions: [
      'CAN_BOOST',
      'CAN_COMMENT',
      'CAN_CREATE_CHAT_ROOM',
      'CAN_CREATE_GROUP',
      'CAN_CREATE_PAYWALL',
      'CAN_CREATE_POST',
      'CAN_INTERACT',
      'CAN_UPLOAD_AUDIO',
      'CAN_UPLOAD_CHAT_MEDIA',
      'CAN_UPLOAD_VIDEO',
      'CAN_USE_RSS_SYNC',
    ],
    permission_intents: intents,
    nsfw_enabled: true,
    matrix: { chat_url: 'https://chat.velms.example' },
    zuro: { support_tier_urn: ZURO_TIER },
    handlers: NETWORK_CHANNELS,
    ai: { default_chat_user_guid: ASSISTANT } as { default_chat_user_guid?: string },
    upgrades: {
      zuro: {
        monthly: { usd: 7, tokens: 5, can_have_trial: true },
        yearly: { usd: 60, tokens: 50, can_have_trial: true },
        lifetime: { usd: 0, tokens: 100 },
      },
      pro: {
        monthly: { usd: 60, tokens: 240 },
        yearly: { usd: 600, tokens: 2400 },
      },
      networks_team: { monthly: { usd: 100 }, yearly: { usd: 960 } },
    },
    boost: {
      min: { cash: 2, offchain_tokens: 1, onchain_tokens: 1 },
      max: { cash: 200, offchain_tokens: 200, onchain_tokens: 200 },
      bid_increments: {
        cash: [2, 5, 10, 15, 20, 25, 50, 75, 100, 150, 200],
        offchain_tokens: [1, 5, 10, 15, 20, 25, 50, 75, 100, 150, 200],
        onchain_tokens: [1, 5, 10, 15, 20, 25, 50, 75, 100, 150, 200],
      },
      duration: { min: 1, max: 30 },
    },
    supervelm: { min_thresholds: { min_cash: 10, min_offchain_tokens: 1 } },
    max_video_length: 5700,
    livepeer_api_key: 'sandbox',
    stripe_key: 'pk_sandbox',
    blockchain: { token: { address: '0x0000000000000000000000000000000000000000' } },
    tenant: { boost_enabled: true },
    last_accepted_tos: state.now() - 400 * 86_400,
    report_reasons: [
      reason(1, 'Illegal', [
        'Terrorism',
        'Sexualization of minors',
        'Extortion',
        'Fraud',
        'Revenge Porn',
        'Trafficking',
        'Animal abuse',
      ]),
      reason(2, 'NSFW (not safe for work)', [
        'Nudity',
        'Pornography',
        'Profanity',
        'Violence and Gore',
        'Race, Religion, Gender',
      ]),
      reason(3, 'Incitement to violence'),
      reason(4, 'Harassment'),
      reason(5, 'Personal and confidential information'),
      reason(7, 'Impersonation'),
      reason(8, 'Spam'),
      { ...reason(10, 'Intellectual Property Violation'), hasMore: true },
      reason(13, 'Malware'),
      reason(16, 'Inauthentic engagement'),
      reason(17, 'Security', ['Hacked account']),
      { ...reason(11, 'Another reason'), hasMore: true },
    ],
    feature_flags: { 'mobile-create-group-chat-new': true } as Record<string, boolean | string>,
  };
}

/**
 * Details are numbered from 1 in the order of the list, so 'Fraud', fourth under 'Illegal', gets
 * the value 4, and moving an entry changes its number. Without details neither `hasMore` nor
 * `reasons` is set; a reason that has more to ask but no list adds `hasMore` at the call.
 */
function reason(value: number, label: string, details?: string[]) {
  if (!details) return { value, label };
  const reasons = details.map((detail, index) => ({ value: index + 1, label: detail }));
  return { value, label, hasMore: true, reasons };
}
