/*
 * Turns a notification's kind and contents into navigation calls. The hook takes the navigation
 * object of the surrounding screen and passes it, with the notification, to a factory that returns
 * handlers closed over both. The handler for the whole row switches on `kind.opens`; the one for
 * the noun either reuses that switch or opens a channel. Where the target is missing, most paths
 * quietly do nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import { GOOGLE_PLAY_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { BlogModel } from '@/models/entities/BlogModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';
import type { NotificationModel } from './NotificationModel';

const BESIDE_FEEDS = 2;

export type NotificationRouter = ReturnType<typeof createNotificationRouter>;

/** Leads from the parts of a notification to what they are about. */
export function useNotificationRouter(
  notification: NotificationModel,
  onShowSubscribers?: () => void,
): NotificationRouter {
  const navigation = useNavigation<AppNavigation>();
  // The handlers keep their identity as long as these three inputs do. A caller that passes a new
  // `onShowSubscribers` function on each render gets a new router each time.
  return useMemo(
    () => createNotificationRouter(notification, navigation, onShowSubscribers),
    [notification, navigation, onShowSubscribers],
  );
}

export function createNotificationRouter(
  notification: NotificationModel,
  navigation: AppNavigation,
  onShowSubscribers?: () => void,
) {
  const { from, kind } = notification;
  // Entity and data are read once, when the router is made, and a null becomes undefined or an
  // empty object so that later reads need no separate null check. `mappedEntity` is read only at
  // the tap.
  const entity = notification.entity ?? undefined;
  const data = notification.data ?? {};

  const navToChannel = (channel: UserModel | undefined) => {
    if (channel) navigation.navigate('Channel', { guid: channel.guid, entity: channel });
  };
  const navToOwnChannel = () => navToChannel(serviceLocator.session.getUser());

  // `initial: false` lets the More navigator keep its own first screen beneath the wallet when it
  // is mounted by this call, so that going back leads there.
  const openWallet = (currency: 'tokens' | 'usd', section: string) =>
    navigation.navigate('More', {
      screen: 'Wallet',
      params: { currency, section },
      initial: false,
    });

  const openEntity = () => {
    const { mappedEntity } = notification;
    const { comment_urn } = data;
    // Without a comment this is a falsy value, and spreading it below adds nothing to the params.
    const focus = comment_urn && { focusedCommentUrn: comment_urn };
    // Comments are told by the raw entity's type and come first, because they open the activity
    // they belong to, found by `entity_guid`, and not a screen of their own. The other cases go by
    // the class of the mapped entity, and one that fits no class leads nowhere.
    if (entity?.type === 'comment') {
      const focusedCommentUrn = comment_urn ?? entity.urn;
      navigation.navigate('Activity', { guid: entity.entity_guid, focusedCommentUrn });
    } else if (mappedEntity instanceof GroupModel) {
      navigation.navigate('GroupView', { guid: mappedEntity.guid });
    } else if (mappedEntity instanceof UserModel) {
      navToChannel(mappedEntity);
    } else if (mappedEntity instanceof BlogModel) {
      // By its guid it opens in the reader, too, and its comments above.
      if (focus) navigation.navigate('Activity', { guid: mappedEntity.guid, ...focus });
      else navigation.navigate('BlogView', { blog: mappedEntity });
    } else if (mappedEntity instanceof ActivityModel) {
      navigation.navigate('Activity', { entity: mappedEntity, ...focus });
    }
  };

  const openBoost = () => {
    if (entity?.guid) navigation.navigate('SingleBoostConsole', { guid: entity.guid });
    else {
      // Reached only without an entity guid. A `boost_location` of 2 opens the console at its
      // sidebar; another value, or none, opens it without params.
      const isBeside = data.boost_location === BESIDE_FEEDS;
      navigation.navigate('BoostConsole', isBeside ? { location: 'sidebar' } : undefined);
    }
  };

  const openOffer = () => {
    if (entity?.guid) navigation.navigate('Supervelm', { guid: entity.guid });
    else serviceLocator.log.error('Entity has no guid');
  };

  const navToEntity = () => {
    switch (kind.opens) {
      case 'subscriber':
        // A merged notification stands for several subscribers, so it does not fall back to one
        // channel: without the callback the tap does nothing.
        if (notification.hasMerged) onShowSubscribers?.();
        else navToChannel(from);
        break;
      case 'offer':
        openOffer();
        break;
      case 'reply':
        navigation.navigate('Activity', { guid: entity?.reply_activity_guid });
        break;
      case 'gift': {
        const code = data.gift_card?.claimCode;
        if (code) navigation.navigate('GifCardClaim', { code });
        break;
      }
      case 'boost':
        openBoost();
        break;
      case 'tokenTransactions':
        openWallet('tokens', 'transactions');
        break;
      case 'cashEarnings':
        // With `GOOGLE_PLAY_STORE` set, a tap on an earnings notification leads nowhere.
        if (!GOOGLE_PLAY_STORE) openWallet('usd', 'earnings');
        break;
      // Takes 'entity', and also any value later added to `opens` without a case here, with no
      // type error to tell of it.
      default:
        openEntity();
    }
  };

  const navigateToObject = () => {
    // A `tag` has `nounOpensSame`, so its noun opens the entity like the row does. A `vote_up` has
    // not: its noun opens the member's own channel if `to_guid` is the session's guid, and the
    // sender's channel if not.
    if (kind.nounOpensSame) navToEntity();
    else if (notification.to_guid === serviceLocator.session.guid) navToOwnChannel();
    else navToChannel(from);
  };

  return { navigation, navToChannel, navToOwnChannel, navToEntity, navigateToObject };
}
