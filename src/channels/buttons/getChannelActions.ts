/*
 * Builds the entries of a channel's menu from whose channel it is, its state and the features that
 * are switched on. The list is made anew with each call, and its titles hold for that moment,
 * while the work waits in onPress. Failures in sending a message or changing a subscription end in
 * the log and do not reach the menu.
 */
import { compact } from 'es-toolkit/array/compact';

import { APP_URI, BOOSTS_ENABLED, CHAT_ENABLED, IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { isWebAddress } from '@/foundation/text/isWebAddress';
import { openLinkInInAppBrowser } from '@/frame/links/openLinkInInAppBrowser';
import { openScreen } from '@/frame/links/openScreen';
import type { SheetAction } from '@/kit/sheets/pushActionSheet';
import type { SupportTier } from '@/models/entities/records';
import type { UserModel } from '@/models/entities/UserModel';
import type { AppStores } from '@/models/stores/StoreMap';
import { copyToClipboardOptions } from '@/posts/menu/copyToClipboard';

/**
 * Narrowed to the two calls in use, so that a test can pass a plain object.
 */
type ChatApp = Pick<AppStores['chat'], 'checkAppInstalled' | 'directMessage'>;

interface ChannelMenuOptions {
  onSearchChannelPressed?: () => void;
  /** Whether the viewer pays the channel for a membership. */
  isSubscribedToTier: boolean;
  /** The separate chat app. */
  chat?: ChatApp;
}

/**
 * One tier with a string is enough, and an empty list gives false.
 */
export const isSubscribedToTier = (tiers: readonly SupportTier[]): boolean =>
  tiers.some(({ subscription_urn }) => typeof subscription_urn === 'string');

/** The menu of a channel. */
export function getChannelActions(
  channel: UserModel,
  { onSearchChannelPressed, isSubscribedToTier, chat }: ChannelMenuOptions,
): SheetAction[] {
  const { i18n, navigation, permissions } = serviceLocator;
  const isOwn = channel.isOwner();
  const home = getHomePage(channel);
  const link = APP_URI + encodeURIComponent(channel.username);
  // Made once and placed twice below, near the top for another's channel and at the end for one's
  // own. The conditions exclude each other, so it appears once.
  const share: SheetAction = {
    title: i18n.t('channel.share'),
    iconName: 'share',
    onPress: () => serviceLocator.resolve('share').share(i18n.t('channel.share'), link),
  };

  // The order here is that of the menu. A condition that fails leaves a false or undefined in its
  // place, which compact drops.
  return compact<SheetAction | false | undefined>([
    home && {
      title: i18n.t('viewOnExternal', { external: home.source }),
      iconName: 'language',
      onPress: () => openLinkInInAppBrowser(home.address),
    },
    !isOwn && share,
    CHAT_ENABLED &&
      !isOwn &&
      chat && {
        title: i18n.t('channel.message'),
        iconName: 'message-outline',
        iconType: 'material-community',
        onPress: () => sendMessage(chat, channel),
      },
    BOOSTS_ENABLED &&
      isOwn &&
      permissions.canBoost() && {
        title: i18n.t('boosts.boostChannel'),
        iconName: 'trending-up',
        iconType: 'material-community',
        onPress: () =>
          navigation.navigate('BoostScreenV2', { entity: channel, boostType: 'channel' }),
      },
    onSearchChannelPressed && {
      title: 'Search Channel',
      iconName: 'search',
      onPress: onSearchChannelPressed,
    },
    { ...copyToClipboardOptions(link), staysOpen: true },
    !isOwn && {
      title: i18n.t(channel.isSubscribed() ? 'channel.unsubscribe' : 'channel.subscribe'),
      iconName: channel.isSubscribed() ? 'person-remove' : 'person-add',
      // Switches whatever holds at the press, while the title above was chosen when the menu was
      // built.
      onPress: () => toggleSubscription(channel),
    },
    isSubscribedToTier &&
      !IS_IOS && {
        title: i18n.t('settings.billingOptions.2'),
        iconName: 'attach-money',
        onPress: () =>
          openScreen({ path: ['More', 'RecurringPayments'], type: 'push', params: {} }),
      },
    !isOwn && {
      title: i18n.t(channel.blocked ? 'channel.unblock' : 'channel.block'),
      iconName: 'block',
      onPress: () => channel.toggleBlock(),
    },
    !isOwn && {
      title: i18n.t('channel.report'),
      iconName: 'outlined-flag',
      // Uses push, so the report opens as a new screen on top of the present one.
      onPress: () => navigation.push('Report', { entity: channel }),
    },
    isOwn && share,
  ]);
}

/** Where a channel of another network is at home. The name comes from there, and may be anything. */
function getHomePage(channel: UserModel): { source: string; address: string } | undefined {
  const external = channel.source === 'activitypub' ? channel.getExternalData() : undefined;
  // The source becomes the host of the address. Letters, digits, underscores, dots and hyphens may
  // pass, so a slash, colon or @ cannot turn the rest into something else: example.social passes,
  // example.social/path gives undefined.
  if (!external || !/^[\w.-]+$/.test(external.source)) return undefined;
  const address = `https://${external.source}/@${encodeURIComponent(external.handle)}`;
  // The pattern alone would let a source of mere dots through, so the whole address is checked as
  // well.
  return isWebAddress(address) ? { source: external.source, address } : undefined;
}

async function sendMessage(chat: ChatApp, { guid }: UserModel): Promise<void> {
  try {
    // The chat app is asked to open the conversation only once it is known to be installed.
    if (await chat.checkAppInstalled()) await chat.directMessage(guid);
  } catch (failure) {
    serviceLocator.log.exception('[ChannelMoreMenu]', failure);
  }
}

/** The model takes its change back by itself. */
async function toggleSubscription(channel: UserModel): Promise<void> {
  try {
    await channel.toggleSubscription();
  } catch (failure) {
    // An aborted request is left out of the log, as nothing has gone wrong.
    if (!isAbort(failure)) serviceLocator.log.exception('[ChannelMoreMenu]', failure);
  }
}
