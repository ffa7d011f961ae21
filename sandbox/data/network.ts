import type { SandboxState } from '../state';
import { blankMember } from '../state/Members';

/** The network's own channels, which sell its plans. Clients have the first one's guid built in. */
export const NETWORK_CHANNELS = { zuro: '100000000000000519', pro: '100000000000000520' };
/** Whom members chat with when they want to know something. Nobody answers here. */
export const ASSISTANT = '100000000000000521';

/** They talk business, and are suggested to nobody. */
export const isNetworkChannel = (guid: string) =>
  guid === ASSISTANT || Object.values(NETWORK_CHANNELS).includes(guid);

/** Opens what is written for members of the Zuro plan. */
export const ZURO_TIER = 'urn:support-tier:zuro';

export function addNetworkChannels(state: SandboxState): void {
  const opened = state.now() - 1000 * 86_400;
  for (const [guid, username, name] of [
    [NETWORK_CHANNELS.zuro, 'velms', 'Velms'],
    [NETWORK_CHANNELS.pro, 'velmspro', 'Velms Pro'],
    [ASSISTANT, 'velmsai', 'Velms AI'],
  ] as const) {
    state.members.add({
      ...blankMember(guid, username, opened),
      name,
      email_confirmed: true,
      verified: true,
    });
  }
  state.tiers.add({
    guid: state.newGuid(),
    urn: ZURO_TIER,
    entity_guid: NETWORK_CHANNELS.zuro,
    name: 'Velms+',
    description: 'For members of the Zuro plan',
    usd: '7',
    tokens: '5',
    has_usd: true,
    has_tokens: true,
    public: true,
  });
}
