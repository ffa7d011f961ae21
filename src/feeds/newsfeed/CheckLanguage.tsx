/*
 * Draws a card that offers to switch the app to the best locale, or nothing when there is no
 * reason to. It holds no state of its own: its buttons change the locale or the stored refusal,
 * and the observer then renders again and finds that the card is no longer due.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { shieldApp } from '@/kit/buttons/AppShield';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { IconButton } from '@/kit/icons/IconButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  card: [
    'border',
    'bcolorPrimaryBorder',
    'margin4x',
    'padding4x',
    { borderRadius: 12, alignItems: 'center' },
  ],
  close: [{ position: 'absolute', top: 8, right: 8, zIndex: 1 }],
});

/** Offers the device's own language to whoever uses the app in another. */
export const CheckLanguage = observer(function CheckLanguage() {
  const { i18n } = serviceLocator;
  const settings = serviceLocator.resolve('settings');
  const best = i18n.bestLocale;
  const language = i18n.getSupportedLocales().find(({ value }) => value === best);
  // Only the refused language is stored, not a general refusal. With 'de' as the best locale, 'en'
  // in use and 'de' refused, nothing is drawn; should the best locale become 'fr', the card is due
  // again.
  if (!language || best === i18n.getCurrentLocale() || best === settings.ignoreBestLanguage) {
    return null;
  }
  return (
    <View style={styles.card}>
      <IconButton
        accessibilityLabel={i18n.t('close')}
        name="close"
        onPress={() => {
          shieldApp();
          settings.setIgnoreBestLanguage(language.value);
        }}
        size={20}
        style={styles.close}
      />
      <B1 align="center" bottom="M" horizontal="L">
        {`Did you know Velms is now available in ${language.name}?`}
      </B1>
      <LegacyButton
        onPress={() => i18n.setLocale(language.value)}
        text={`Switch to ${language.name}`}
      />
    </View>
  );
});
