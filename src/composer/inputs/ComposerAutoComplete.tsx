/*
 * Opens a panel of suggestions while a tag is written, and keeps the line being typed in view.
 * Suggestions passes the store's text state to AutoComplete, which reports through onVisible
 * whether the panel is to open. A choice goes back into the store as text and caret. The list
 * stays mounted at a height of 0, since it is what asks for the opening.
 */
import { pick } from 'es-toolkit/object/pick';
import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect, useState } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import useLatestCallback from 'use-latest-callback';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { runAfterInteractions } from '@/platform/runAfterInteractions';
import { AutoComplete, type AutoCompleteProps } from '@/posts/autocomplete/AutoComplete';

import type { ComposeStore } from '../store/createComposeStore';
import type { ComposerTextInputControls } from './ComposerTextInput';

/** What the panel needs to open, in milliseconds. */
const OPENING = 350;

const styles = themedStyleSheet({
  panel: [{ overflow: 'hidden' }],
  open: ['borderTopHair', 'bcolorPrimaryBorder'],
});

export interface ComposerAutoCompleteProps {
  store: ComposeStore;
  inputRef: RefObject<ComposerTextInputControls | null>;
  /** What the text input scrolls in. */
  scrollViewRef: RefObject<ScrollView | null>;
}

/** Comes up between text and keyboard while a mention or a hashtag is written. */
export function ComposerAutoComplete({ scrollViewRef, ...suggestions }: ComposerAutoCompleteProps) {
  const [isOpen, setOpen] = useState(false);
  const window = useWindowDimensions();
  const keyboardHeight = useKeyboardState((keyboard) => keyboard.height);
  // Half of what the keyboard leaves: a window of 800 with a keyboard of 300 gives 250.
  const height = isOpen ? (window.height - keyboardHeight) / 2 : 0;
  const panelStyle = useAnimatedStyle(() => ({ height: withTiming(height) }));

  const showLine = useLatestCallback(() => {
    if (scrollViewRef.current) suggestions.inputRef.current?.showLine(scrollViewRef.current);
  });
  // The text has less room once the panel is up, so the line is scrolled to after the opening time
  // and any running interactions. Closing or unmounting before that clears the timer.
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => runAfterInteractions(showLine), OPENING);
    return () => clearTimeout(timer);
  }, [isOpen, showLine]);

  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.panel, isOpen && styles.open, panelStyle]}>
      <Suggestions {...suggestions} onScrollToOffset={showLine} onVisible={setOpen} />
    </Animated.View>
  );
}

interface SuggestionsProps
  extends
    Pick<ComposerAutoCompleteProps, 'store' | 'inputRef'>,
    Pick<AutoCompleteProps, 'onScrollToOffset' | 'onVisible'> {}

/** Follows the keys of a mention or a hashtag, and the panel around it does not. */
const Suggestions = observer(function Suggestions({
  store,
  inputRef,
  ...callbacks
}: SuggestionsProps) {
  // An observer renders again for what it has read. Outside a tag only isWritingTag is read, so
  // ordinary typing doesn't render the list.
  const writing = store.isWritingTag
    ? pick(store, ['scrollOffset', 'selection', 'text', 'textHeight'])
    : { text: '' };
  return (
    <AutoComplete
      {...callbacks}
      {...writing}
      onSelectionChange={(caret) => {
        store.setSelection(caret);
        // The input gets the same caret as the store, along with the focus.
        inputRef.current?.focus(caret);
      }}
      onTextChange={(text) => store.setText(text)}
    />
  );
});
