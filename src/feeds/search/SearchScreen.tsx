/*
 * Shows a search field with a cancel button, and the suggestions or the history below it. The text
 * lives in the search bar store and not in the screen: each key goes to `input`, and the results
 * follow from the store. Submitting the field opens the discovery search with the current text.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ButtonComponent } from '@/kit/buttons/ButtonComponent';
import { DoubleTapShield } from '@/kit/buttons/DoubleTapShield';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { useLegacyStores } from '@/models/stores/getStores';
import { useStores } from '@/models/stores/useStores';

import { SearchResults } from './SearchResults';
import { SearchView } from './SearchView';

/** A screen that slides in should be there before its keyboard, in milliseconds. */
const FOCUS_DELAY = 300;

const styles = themedStyleSheet({
  fill: ['flexContainer'],
  header: [
    'borderBottomHair',
    'bcolorPrimaryBorder',
    { flexDirection: 'row', gap: 12, paddingHorizontal: 12, paddingVertical: 8 },
  ],
});

/** Finds channels while the member types, and leads to everything else. */
export default observer(function SearchScreen({ navigation }: RouteScreenProps<'SearchScreen'>) {
  const { user } = useLegacyStores();
  const { searchBar } = useStores();
  const field = useRef<ComponentRef<typeof SearchView>>(null);

  // The store is not made here and may still hold the text of an earlier visit, so each opening
  // sets it up again.
  useEffect(() => {
    // Takes a fresh copy of the member's history, including what was searched for since the last
    // opening.
    searchBar.init(user);
    // Empties the text and the suggestions, and makes the store ignore an answer that is still on
    // its way. An empty text is too short to be sent, so this makes no request.
    void searchBar.input('');
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    // Whoever leaves within 300 ms must not get the focus call afterwards.
    return () => clearTimeout(timer);
  }, [searchBar, user]);

  // The value comes back from the store, so the field shows a key only once `input` has set
  // `searchText`. It does that before its first `await`, in the same turn as the key.
  return (
    <Screen hasMaxWidth={false} safe>
      <KeyboardSpacingView enabled safe style={styles.fill}>
        <View style={styles.header}>
          <SearchView
            ref={field}
            autoFocus
            onChangeText={(text) => void searchBar.input(text)}
            onSubmitEditing={searchBar.searchDiscovery}
            testID="searchInput"
            value={searchBar.searchText}
          />
          <ButtonComponent
            align="center"
            mode="flat"
            onPress={navigation.goBack}
            size="tiny"
            type="base"
          >
            {serviceLocator.i18n.t('cancel')}
          </ButtonComponent>
          <DoubleTapShield />
        </View>
        <SearchResults navigation={navigation} />
      </KeyboardSpacingView>
    </Screen>
  );
});
