/*
 * Wraps the themed text input in a rounded bar with a search icon and a button to clear it. It
 * keeps no text of its own: the caller passes `value` and gets each change through `onChangeText`.
 */
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Icon } from '@/kit/icons/Icon';
import { IconButton } from '@/kit/icons/IconButton';
import { ThemedTextInput, type ThemedTextInputProps } from '@/kit/inputs/ThemedTextInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

/**
 * A radius of 23 is just over half the height of 45, which makes the ends fully round.
 */
const styles = themedStyleSheet({
  field: [
    'bgSecondaryBackground',
    {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      height: 45,
      borderRadius: 23,
      paddingHorizontal: 12,
      gap: 8,
    },
  ],
  input: ['colorPrimaryText', 'fontL', { flex: 1, alignSelf: 'stretch' }],
});

/** The field for what is searched for. A touch selects all of it, and a button empties it. */
export function SearchView({ value, onChangeText, ...inputProps }: ThemedTextInputProps) {
  const { i18n, styles: theme } = serviceLocator;
  // The order of the props decides who wins. What stands before `inputProps` is a default that a
  // caller can replace, as the search screen does with `testID`; a `style` from the caller is
  // overruled. The clear button reports an empty text the same way typing does, and goes away once
  // the value is empty.
  return (
    <View style={styles.field}>
      <Icon color="Icon" name="search" size={22} />
      <ThemedTextInput
        autoCapitalize="none"
        autoCorrect={false}
        placeholder={i18n.t('discovery.search')}
        placeholderTextColor={theme.getColor('SecondaryText')}
        returnKeyType="search"
        selectTextOnFocus
        testID="MessengerContactText"
        underlineColorAndroid="transparent"
        {...inputProps}
        onChangeText={onChangeText}
        style={styles.input}
        value={value}
      />
      {value ? (
        <IconButton
          accessibilityLabel={i18n.t('searchBar.clear')}
          name="close-circle"
          onPress={() => onChangeText?.('')}
          size="tiny"
        />
      ) : null}
    </View>
  );
}
