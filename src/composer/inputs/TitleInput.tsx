/*
 * Edits the title held in the compose store: each change goes to setTitle, and the field shows
 * store.title again, so it keeps no text of its own.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ThemedTextInput } from '@/kit/inputs/ThemedTextInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

import type { ComposeStore } from '../store/createComposeStore';

const styles = themedStyleSheet({
  input: ['colorPrimaryText', 'bold', 'fontXXL', 'fullWidth', { paddingVertical: 4 }],
});

export const TitleInput = observer(function TitleInput({ store }: { store: ComposeStore }) {
  const { i18n, styles: theme } = serviceLocator;
  // Focus is asked for only while store.posting is unset, and the label doubles as the
  // placeholder.
  return (
    <ThemedTextInput
      accessibilityLabel={i18n.t('title')}
      autoFocus={!store.posting}
      multiline
      onChangeText={(title) => store.setTitle(title)}
      placeholder={i18n.t('title')}
      placeholderTextColor={theme.getColor('TertiaryText')}
      style={styles.input}
      testID="PostTitleInput"
      underlineColorAndroid="transparent"
      value={store.title}
    />
  );
});
