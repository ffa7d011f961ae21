import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { AuthType } from '@/network/sessions/Session';
import { SessionsList } from './SessionsList';

const styles = themedStyleSheet({
  entry: ['bgPrimaryBackgroundHighlight'],
  firstEntry: ['bgPrimaryBackgroundHighlight', 'marginTop10x'],
});

/** The accounts that are signed in on this device, to move between them and to add more. */
export default observer(function MultiUserScreen({
  navigation,
}: RouteScreenProps<'MultiUserScreen'>) {
  const { i18n, resolve, session } = serviceLocator;
  const active = session.getSessionForIndex(session.activeIndex);
  return (
    <ModalFullScreen
      back
      loading={session.switchingAccount || resolve('auth').endingSession}
      title={i18n.t('multiUser.switchChannel')}
    >
      <FitScrollView>
        <SessionsList />
        {/* Who signed in on the web site has the device to themselves. */}
        {active?.authType !== AuthType.Cookie && (
          <>
            <MenuItem
              containerItemStyle={styles.firstEntry}
              onPress={() => navigation.navigate('MultiUserRegister')}
              title={i18n.t('multiUser.create')}
            />
            <MenuItem
              containerItemStyle={styles.entry}
              noBorderTop
              onPress={() => navigation.navigate('MultiUserLogin')}
              testID="multiUserLogin"
              title={i18n.t('multiUser.login')}
            />
          </>
        )}
      </FitScrollView>
    </ModalFullScreen>
  );
});
