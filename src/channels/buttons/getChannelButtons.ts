import { SUPERVELM_ENABLED, WIRE_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { UserModel } from '@/models/entities/UserModel';
import { FLAG_EDIT_CHANNEL, FLAG_SUBSCRIBE, FLAG_WIRE } from '@/network/config/permissionFlags';

/** For whom each button is, in the order in which they stand. */
const BUTTONS = {
  edit: (channel) => channel.isOwner() && channel.can(FLAG_EDIT_CHANNEL),
  wire: (channel) =>
    WIRE_ENABLED && !channel.blocked && !channel.isOwner() && channel.can(FLAG_WIRE),
  postSubscription: (channel) => !channel.isOwner() && channel.isSubscribed(),
  subscribe: (channel) => !channel.isOwner() && channel.can(FLAG_SUBSCRIBE),
  supervelm: (channel) => SUPERVELM_ENABLED && !channel.isOwner(),
  chat: (channel) =>
    !channel.isOwner() &&
    channel.isSubscribed() &&
    !serviceLocator.permissions.shouldHideCreateChatRoom(),
  more: () => true,
} satisfies Record<string, (channel: UserModel) => boolean>;

export type ChannelButton = keyof typeof BUTTONS;

/** What the viewer can do with a channel, but for what the place does not show. */
export function getChannelButtons(
  channel: UserModel,
  notShow: readonly ChannelButton[] = [],
): ChannelButton[] {
  return (Object.keys(BUTTONS) as ChannelButton[]).filter(
    (key) => !notShow.includes(key) && BUTTONS[key](channel),
  );
}
