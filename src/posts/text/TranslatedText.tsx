/*
 * Renders the fields of a translation as a bordered box with one block for each text that is not
 * empty. As an observer it renders again when the store takes in another translation.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, type TextStyle, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Tags, type TagsProps } from '@/kit/text/Tags';

import type { TranslateStore } from './createTranslateStore';

const styles = themedStyleSheet({
  box: ['marginTop3x', 'paddingLeft3x', 'borderLeft3x', 'bcolorPrimaryBorder', 'gap2x'],
});

export interface TranslatedTextProps {
  translateStore: TranslateStore;
  navigation?: TagsProps['navigation'];
  style?: StyleProp<TextStyle>;
}

export const TranslatedText = observer(function TranslatedText({
  translateStore,
  navigation = serviceLocator.navigation,
  style,
}: TranslatedTextProps) {
  // Without this check the box would show its border and margin around nothing, since
  // getDataFromTranslation answers three empty strings while there is no translation.
  if (!translateStore.translated) return null;
  return (
    <View style={styles.box}>
      {translateStore.getDataFromTranslation().map(
        (text, index) =>
          !!text && (
            <View key={index}>
              <Tags navigation={navigation} selectable={false} style={style}>
                {text}
              </Tags>
            </View>
          ),
      )}
    </View>
  );
});
