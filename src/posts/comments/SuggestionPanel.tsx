/*
 * Lays the autocomplete over the comments and ties it to the CommentsStore: text and selection
 * flow down from the store, and changed text goes back through setText. AutoComplete reports
 * through onVisible whether it is showing, and that one flag moves the panel, hides it from screen
 * readers and turns its touches off.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';

import { CHAR_LIMIT } from '@/foundation/config/constants';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

import { AutoComplete, type AutoCompleteProps } from '../autocomplete/AutoComplete';
import type { CommentsStore } from './CommentsStore';

const styles = themedStyleSheet({
  panel: ['bgPrimaryBackground', { position: 'absolute', top: 35, right: 0, bottom: 0, left: 0 }],
  away: [{ pointerEvents: 'none' }],
});

interface SuggestionPanelProps extends Pick<
  AutoCompleteProps,
  'onSelectionChange' | 'onTextInputFocus'
> {
  store: CommentsStore;
}

/** Slides over the comments while a mention or a hashtag is written. */
export const SuggestionPanel = observer(function SuggestionPanel({
  store,
  ...callbacks
}: SuggestionPanelProps) {
  const { height } = useWindowDimensions();
  // The panel stays mounted while it is away, because AutoComplete itself reports when to come
  // back.
  const [isVisible, setVisible] = useState(false);
  // Away means one window height lower: with a height of 800 it springs between 800 and 0.
  const position = useAnimatedStyle(() => ({
    transform: [{ translateY: withSpring(isVisible ? 0 : height, { mass: 0.3 }) }],
  }));
  return (
    <Animated.View
      aria-hidden={!isVisible}
      style={[styles.panel, position, !isVisible && styles.away]}
    >
      <AutoComplete
        {...callbacks}
        flatListComponent={BottomSheetFlatList}
        maxLength={CHAR_LIMIT}
        onTextChange={(text) => store.setText(text)}
        onVisible={setVisible}
        selection={store.selection}
        text={store.text}
      />
    </Animated.View>
  );
});
