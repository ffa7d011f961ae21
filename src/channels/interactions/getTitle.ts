/*
 * Finds the translated title for each kind of list.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { Interaction } from '@/posts/single/pushInteractionsScreen';

/** What the list is called, not always with a capital letter. */
export function getTitle(interaction: Interaction): string {
  const { i18n } = serviceLocator;
  switch (interaction) {
    case 'channelSubscribers':
      return i18n.t('subscribers');
    case 'channelSubscriptions':
      return i18n.t('subscriptions');
    case 'subscribersYouKnow':
      return i18n.t('interactions.subscribersYouKnow');
    // The other kinds are their own translation keys, such as `interactions.upVotes`; the count of
    // 2 asks for the plural.
    default:
      return i18n.t(`interactions.${interaction}`, { count: 2 });
  }
}
