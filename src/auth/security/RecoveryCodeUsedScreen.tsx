/*
 * Draws a panel over the lower part of the window with a notice, a button to the two-factor
 * settings and a link for writing to support. Its actions either go back or leave for another
 * place; it keeps no state of its own.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openScreen } from '@/frame/links/openScreen';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, H3 } from '@/kit/typography/texts';
import { InlineLink } from '../InlineLink';

/**
 * The close label is positioned absolutely, so it takes no room in the header and the title stays
 * centred over the full width.
 */
const styles = themedStyleSheet({
  panel: [
    'flexContainer',
    'bgPrimaryBackground',
    'alignSelfCenterMaxWidth',
    'padding4x',
    'borderTopHair',
    'bcolorPrimaryBorder',
    { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  ],
  header: [{ minHeight: 44, justifyContent: 'center' }],
  close: [{ position: 'absolute', right: 0 }],
  button: ['marginVertical7x'],
});

/** Tells that two-factor authentication is off, because the recovery code was used to sign in. */
export default function RecoveryCodeUsedScreen({
  navigation,
}: RouteScreenProps<'RecoveryCodeUsedScreen'>) {
  const { i18n, resolve } = serviceLocator;
  const { height } = useWindowDimensions();
  // The address comes from the translations and serves twice, as the visible text of the link and
  // as the target of its mailto.
  const address = i18n.t('settings.TFARecoveryCodeUsedMailto');

  // Goes back first, so that this notice is gone from the stack when the settings are pushed, and
  // going back from there does not lead to it again.
  const openSettings = () => {
    navigation.goBack();
    openScreen({ path: ['More', 'TwoFactorAuthSettingsScreen'], type: 'push', params: {} });
  };

  // The top margin follows the window: at a height of 800 the panel starts 240 down, and a
  // rotation moves it, as useWindowDimensions renders anew.
  return (
    <View style={[styles.panel, { marginTop: 0.3 * height }]}>
      <View style={styles.header}>
        <H3 accessibilityRole="header" align="center">
          {i18n.t('settings.TFADisabled')}
        </H3>
        <View style={styles.close}>
          <B1 onPress={() => navigation.goBack()}>{i18n.t('close')}</B1>
        </View>
      </View>
      <ScrollView>
        <B1 color="secondary" top="XL">
          {i18n.t('settings.TFARecoveryCodeUsedDesc', { TENANT })}
        </B1>
        <LegacyButton
          action
          containerStyle={styles.button}
          onPress={openSettings}
          text={i18n.t('settings.TFARecoveryCodeUsedEnable')}
        />
        <B1 color="secondary">
          {`${i18n.t('settings.TFARecoveryCodeUsedContact')} `}
          <InlineLink onPress={() => resolve('openURL').open(`mailto:${address}`)}>
            {address}
          </InlineLink>
        </B1>
      </ScrollView>
    </View>
  );
}
