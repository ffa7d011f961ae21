import { SUPERVELM_ENABLED, WIRE_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { findScreen, type ScreenName } from '@/frame/navigation/screens';
import type { UserModel } from '@/models/entities/UserModel';
import { FLAG_EDIT_CHANNEL, FLAG_SUBSCRIBE, FLAG_WIRE } from '@/network/config/permissionFlags';

interface ButtonRule {
  isFor(channel: UserModel): boolean;
  /** What it opens. */
  screen?: ScreenName;
}

/** In the order in which they stand. */
const BUTTONS = {
  edit: {
    isFor: (channel) => channel.isOwner() && channel.can(FLAG_EDIT_CHANNEL),
    screen: 'ChannelEdit',
  },
  wire: {
    isFor: (channel) =>
      WIRE_ENABLED && !channel.blocked && !channel.isOwner() && channel.can(FLAG_WIRE),
    screen: 'WireFab',
  },
  postSubscription: { isFor: (channel) => !channel.isOwner() && channel.isSubscribed() },
  subscribe: { isFor: (channel) => !channel.isOwner() && channel.can(FLAG_SUBSCRIBE) },
  supervelm: {
    isFor: (channel) => SUPERVELM_ENABLED && !channel.isOwner(),
    screen: 'SupervelmCompose',
  },
  chat: {
    isFor: (channel) =>
      !channel.isOwner() &&
      channel.isSubscribed() &&
      !serviceLocator.permissions.shouldHideCreateChatRoom(),
    screen: 'ChatStack',
  },
  more: { isFor: () => true },
} satisfies Record<string, ButtonRule>;

export type ChannelButton = keyof typeof BUTTONS;

/** What the viewer can do with a channel, but for what the place does not show. */
export function getChannelButtons(
  channel: UserModel,
  notShow: readonly ChannelButton[] = [],
): ChannelButton[] {
  return (Object.entries(BUTTONS) as [ChannelButton, ButtonRule][])
    .filter(([, { screen }]) => !screen || findScreen(screen))
    .flatMap(([key, { isFor }]) => (!notShow.includes(key) && isFor(channel) ? key : []));
}
