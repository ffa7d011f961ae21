/*
 * Shows one group from its route params. `useGroup` turns these into a model, an error or neither
 * yet, and the screen draws the tabs, a retry or a spinner to match. The tabs get the group and
 * its stores from the context provider around them, not from props.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Part } from '@/frame/navigation/parts';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ErrorLoading } from '@/kit/status/ErrorLoading';

import { GroupScreenContextProvider } from './GroupScreenContextProvider';
import { GroupTabs } from './GroupTabs';
import { useGroup } from './useGroup';

/** A group: its posts, and who is in it. */
export default function GroupScreen({ route }: RouteScreenProps<'GroupView'>) {
  const { group, error, refetch } = useGroup(route.params);
  const { hideBack } = route.params;
  // Looked at before the group, so an error is shown even if there is a group as well.
  if (error) {
    return (
      <Screen safe>
        <ScreenHeader back={!hideBack} />
        <ErrorLoading
          message={serviceLocator.i18n.t('groups.errorLoading')}
          tryAgain={() => void refetch()}
        />
      </Screen>
    );
  }
  if (!group) {
    return (
      <Screen safe>
        <ScreenHeader back={!hideBack} />
        <CenteredLoading />
      </Screen>
    );
  }
  // The key gives another group a new provider and new tabs, so that no search, filter or scroll
  // position is carried over from the last one.
  return (
    <GroupScreenContextProvider key={group.guid} group={group}>
      <Screen hasMaxWidth={false}>
        <GroupTabs hideBack={hideBack} />
        <Part name="CaptureFab" />
      </Screen>
    </GroupScreenContextProvider>
  );
}
