import { serviceLocator } from '@/foundation/container/serviceLocator';
import { findScreen } from '@/frame/navigation/screens';

type Interaction = 'upVotes' | 'downVotes' | 'revelms' | 'quotes' | 'subscribersYouKnow';

/** What opens the list of those who did something with an entity. */
export function openInteractions(entity: object, interaction: Interaction) {
  if (!findScreen('Interactions')) return undefined;
  return () => serviceLocator.navigation.push('Interactions', { entity, interaction });
}
