import { serviceLocator } from '@/foundation/container/serviceLocator';

/** What people do with a post or a channel. */
export type Interaction =
  | 'upVotes'
  | 'downVotes'
  | 'revelms'
  | 'quotes'
  | 'subscribers'
  | 'channelSubscribers'
  | 'channelSubscriptions'
  | 'subscribersYouKnow';

export interface InteractionsParams {
  /** The post or the channel. */
  entity: { readonly guid: string };
  interaction: Interaction;
}

/** Opens the list of who they are. */
export function pushInteractionsScreen({ entity, interaction }: InteractionsParams): void {
  serviceLocator.navigation.push('Interactions', { entity, interaction });
}
