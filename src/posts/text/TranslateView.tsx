import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useRemade } from '@/kit/layout/useRemade';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { SelectorV2 } from '@/kit/sheets/SelectorV2';
import { MText } from '@/kit/typography/MText';

import { createTranslateStore } from './createTranslateStore';
import { TranslatedText, type TranslatedTextProps } from './TranslatedText';

const styles = themedStyleSheet({
  row: ['marginTop3x', { flexDirection: 'row', alignItems: 'center' }],
  text: ['fontM', 'colorSecondaryText', 'marginLeft2x'],
  language: ['fontMedium'],
});

export interface TranslateViewHandle {
  /** Answers the code of the language that it translates into; nothing while the viewer has none. */
  show(): Promise<string | undefined>;
}

export interface TranslateViewProps extends Omit<TranslatedTextProps, 'translateStore'> {
  /** A post or a comment. */
  entity: { guid: string };
  ref?: Ref<TranslateViewHandle>;
}

/** Adds a translation below a text, once it is asked for. */
export const TranslateView = observer(function TranslateView({
  entity: { guid },
  ref,
  ...textProps
}: TranslateViewProps) {
  const store = useRemade(createTranslateStore, [guid]);

  useImperativeHandle(ref, () => ({
    async show() {
      const service = serviceLocator.resolve('translation');
      const language = await service.getUserDefaultLanguage();
      // Only who translates needs the languages, and not every post of a list.
      store.setLanguages(await service.getLanguages());
      store.setShow(true);
      if (!language) return undefined;
      void store.translate(language, guid);
      return language;
    },
  }));

  if (store.translating) return <CenteredLoading />;
  if (!store.show) return null;
  const { i18n, styles: theme } = serviceLocator;
  return (
    <View>
      <TranslatedText {...textProps} translateStore={store} />
      {store.languages && (
        <SelectorV2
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
