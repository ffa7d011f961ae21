/*
 * Draws the first screen of the options sheet: a row for each option, with its present value as a
 * label. The rows come from getPosterRows, which is given the compose store, and a tap opens the
 * screen that the row names. Without a store only the top bar is drawn.
 */
import { BottomSheetScrollView, useBottomSheet } from '@gorhom/bottom-sheet';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MenuItem } from '@/kit/menus/MenuItem';

import { useComposeContext } from '../store/ComposeContext';
import { getPosterRows } from './getPosterRows';
import type { PosterNavigation } from './posterRoutes';
import { PosterTopBar } from './PosterTopBar';

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** What can be said about a post besides its text, each with what holds. */
export const PosterOptions = observer(function PosterOptions() {
  const { i18n } = serviceLocator;
  const navigation = useNavigation<PosterNavigation>();
  // Finds the sheet around this screen through context, so the screen has to be rendered inside
  // one.
  const sheet = useBottomSheet();
  const store = useComposeContext();
  // There is no screen below this one to go back to, so both buttons of the bar close the sheet.
  const close = () => sheet.close();
  return (
    <View style={styles.fill}>
      <PosterTopBar
        leftText={i18n.t('capture.postOptions')}
        onPressBack={close}
        onPressRight={close}
        rightText={i18n.t('close')}
      />
      <BottomSheetScrollView focusHook={useFocusEffect}>
        {store &&
          getPosterRows(store).map(({ title, label, route }, index) => (
            <MenuItem
              key={route}
              label={label}
              noBorderTop={index > 0}
              onPress={() => navigation.navigate(route)}
              title={title}
            />
          ))}
      </BottomSheetScrollView>
    </View>
  );
});
