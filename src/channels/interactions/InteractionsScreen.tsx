import type { RouteScreenProps } from '@/frame/navigation/routes';
import { capitalizeFirst } from '@/kit/layout/capitalizeFirst';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';

import { getTitle } from './getTitle';
import { Interactions } from './Interactions';
import { useShowAfterNavigation } from './useShowAfterNavigation';

/** Who has voted for a post, passed it on or quoted it, or subscribed to a channel. */
export default function InteractionsScreen({ route }: RouteScreenProps<'Interactions'>) {
  const { entity, interaction } = route.params;
  const isShown = useShowAfterNavigation();
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader back title={capitalizeFirst(getTitle(interaction))} />
      {isShown && <Interactions entity={entity} interaction={interaction} />}
    </Screen>
  );
}
