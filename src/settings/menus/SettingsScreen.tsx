/*
 * Shows the settings sections and, with a gap above them, the actions on the app itself. Both
 * lists are built anew while rendering inside the observer, so a change in observable state read
 * on the way brings fresh rows. The header also carries the hidden tap area around it.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Spacer } from '@/kit/layout/Spacer';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import { HiddenTap } from '../developer/HiddenTap';
import { getAppActions, getSections } from './settingsEntries';
import { MenuList } from './MenuList';

/** The start of all settings, and what concerns the app as a whole. */
export default observer(function SettingsScreen({ navigation }: RouteScreenProps<'Settings'>) {
  // Without a user only the header is shown, as getSections reads the member's plans.
  const user = useCurrentUser();
  return (
    <Screen safe>
      <HiddenTap>
        <ScreenHeader back title={serviceLocator.i18n.t('moreScreen.settings')} vertical="M" />
      </HiddenTap>
      {user && (
        <ScrollView>
          <MenuList options={getSections(navigation, user)} />
          <Spacer top="XL">
            <MenuList options={getAppActions(navigation)} />
          </Spacer>
        </ScrollView>
      )}
    </Screen>
  );
});
