/*
 * Shows the recovery code that the store received when the authenticator app was connected, and
 * offers to copy it. Nothing is fetched here, so the store in the route must hold the code before
 * the screen opens. The button to continue leads back to the two-factor settings.
 */
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSaveButton } from '@/kit/buttons/useSaveButton';
import { Spacer } from '@/kit/layout/Spacer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { B1, H3 } from '@/kit/typography/texts';
import { CopyRow } from './CopyRow';

/**
 * The code gets half the width of its box, so a longer one breaks into lines.
 */
const styles = themedStyleSheet({
  box: [
    'bgPrimaryBackgroundHighlight',
    'borderTopHair',
    'borderBottomHair',
    'bcolorPrimaryBorder',
    'padding4x',
  ],
  code: [{ width: '50%' }],
});

/** Shows, this once, the code that signs the member in without the authenticator app. */
export default observer(function RecoveryCodesScreen({
  navigation,
  route,
}: RouteScreenProps<'RecoveryCodesScreen'>) {
  const { i18n } = serviceLocator;
  // The settings screen reads the same store when it comes into focus again, and tells the member
  // then that the factor is on.
  const { store } = route.params;

  // Goes back to the settings screen that is already in the stack, dropping whatever lies above
  // it. If there is none, as can be when this screen was opened from outside the settings, popTo
  // puts a new one in place of this screen.
  const finish = useCallback(() => navigation.popTo('TwoFactorAuthSettingsScreen'), [navigation]);
  useSaveButton(navigation, { onPress: finish, text: i18n.t('continue') });

  return (
    <Screen>
      <ScrollView>
        <Spacer space="L">
          <H3 accessibilityRole="header" font="medium">
            {i18n.t('settings.TFARecoveryCodesTitle')}
          </H3>
          <B1 color="secondary" top="L">
            {i18n.t('settings.TFARecoveryCodesDesc')}
          </B1>
          <B1 color="secondary" vertical="L">
            {i18n.t('settings.TFARecoveryCodesBeSure')}
          </B1>
        </Spacer>
        <Spacer containerStyle={styles.box}>
          <CopyRow onCopy={store.copyRecoveryCode}>
            <B1>{i18n.t('settings.TFARecoveryCodes')}</B1>
          </CopyRow>
          <B1 selectable font="bold" style={styles.code}>
            {store.recoveryCode}
          </B1>
        </Spacer>
      </ScrollView>
    </Screen>
  );
});
