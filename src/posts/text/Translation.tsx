/*
 * Shows one of two things, as the translation store has it: a loading sign while a request runs,
 * or else the translated text with a row below it that opens the list of languages. A choice in
 * that list calls translate on the same store, which sets translating and so brings the loading
 * sign back until the request has ended. The row needs the languages in the store; without them
 * the text stands alone.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { SelectorV2 } from '@/kit/sheets/SelectorV2';
import { MText } from '@/kit/typography/MText';

import { TranslatedText, type TranslatedTextProps } from './TranslatedText';

const styles = themedStyleSheet({
  row: ['marginTop3x', { flexDirection: 'row', alignItems: 'center' }],
  text: ['fontM', 'colorSecondaryText', 'marginLeft2x'],
  language: ['fontMedium'],
});

interface TranslationProps extends TranslatedTextProps {
  /** Of the post or comment. */
  guid: string;
}

/** A translated text, and the way to another language. */
export const Translation = observer(function Translation({ guid, ...textProps }: TranslationProps) {
  const store = textProps.translateStore;
  // This takes the selector out of the tree as well, so the row offers no other language while one
  // is on its way. When a request fails, the store clears translating, and an earlier translation
  // returns together with its row.
  if (store.translating) return <CenteredLoading />;
  const { i18n, styles: theme } = serviceLocator;
  return (
    <View>
      <TranslatedText {...textProps} />
      {store.languages && (
        <SelectorV2
          accessibilityLabel={i18n.t('translate.changeLanguage')}
          data={store.languages}
          keyExtractor={({ language }) => language}
          onItemSelect={({ language }) => void store.translate(language, guid)}
          valueExtractor={({ name }) => name}
        >
          {(show) => (
            <View style={styles.row}>
              <VectorIcon
                color={theme.getColor('PrimaryText')}
                name="globe-sharp"
                size={14}
                type="ionicon"
              />
              <MText accessibilityRole="button" onPress={() => show()} style={styles.text}>
                {`${i18n.t('translate.from')} `}
                <MText style={styles.language}>{store.translatedFrom}</MText>
                {`  ·  ${i18n.t('translate.changeLanguage')}`}
              </MText>
            </View>
          )}
        </SelectorV2>
      )}
    </View>
  );
});
