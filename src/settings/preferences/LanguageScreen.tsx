/*
 * Shows the current language and lets the member pick another in a selector. The text on the right
 * opens it at the current locale, and the choice goes to `i18n`. The screen is an observer so that
 * its own texts can follow the change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Row } from '@/kit/layout/Row';
import { Screen } from '@/kit/screens/Screen';
import { SelectorV2 } from '@/kit/sheets/SelectorV2';
import { PressableText } from '@/kit/typography/PressableText';
import { B1 } from '@/kit/typography/texts';

/**
 * The title takes the width that is left, so a long one wraps and the language name keeps its
 * place.
 */
const styles = StyleSheet.create({ title: { flex: 1 } });

/** Lets the member read the app in another language. */
export default observer(function LanguageScreen() {
  const { i18n } = serviceLocator;
  // The keys, the argument of `show` and that of `setLocale` have to be the same locale codes, or
  // the selector could not mark the current one.
  return (
    <Screen>
      <SelectorV2
        accessibilityLabel={i18n.t('settings.accountOptions.2')}
        data={i18n.getSupportedLocales()}
        keyExtractor={({ value }) => value}
        onItemSelect={({ value }) => i18n.setLocale(value)}
        valueExtractor={({ name }) => name}
      >
        {(show) => (
          <Row align="centerBetween" horizontal="L" vertical="L2">
            <B1 color="secondary" containerStyle={styles.title} right="M">
              {i18n.t('settings.accountOptions.2')}
            </B1>
            <PressableText onPress={() => show(i18n.getCurrentLocale())}>
              {i18n.getCurrentLanguageName()}
            </PressableText>
          </Row>
        )}
      </SelectorV2>
    </Screen>
  );
});
