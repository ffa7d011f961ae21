import { startTransition, useEffect, useRef, useState } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import useLatestCallback from 'use-latest-callback';

import type { UserModel } from '@/models/entities/UserModel';

import { findTypedTag, replaceTypedTag, type TextSelection } from './typedTag';

/** How long the panel waits before it comes or goes, in milliseconds. */
const PANEL_DELAY = 100;
const LINE_HEIGHT = 29;
/** Until a new text is in its field, in milliseconds. */
const TEXT_DELAY = 50;

export interface AutoCompleteOptions {
  text: string;
  /** Without it the caret is at the end of the text. */
  selection?: TextSelection;
  /** One line by default. */
  textHeight?: number;
  /** Of the area in which the text scrolls. */
  scrollOffset?: number;
  /** Asked to bring the line that is being written into view, above the suggestions. */
  onScrollToOffset?: (offset: number) => void;
  onTextChange: (text: string) => void;
  /** What would make the text longer cannot be picked. */
  maxLength?: number;
  onChannelSelect?: (channel: UserModel) => void;
  /** Told where the caret belongs after a pick. */
  onSelectionChange?: (selection: TextSelection) => void;
  /** Gives the focus back to the field after a pick. */
  onTextInputFocus?: () => void;
  /** Whether there is something to complete, even if nothing is found for it. */
  onVisible?: (isVisible: boolean) => void;
}

export type PickSuggestion = (value: string, channel?: UserModel) => void;

/** Follows the word that is being written, and puts what the member picks in its place. */
export function useAutoComplete(options: AutoCompleteOptions) {
  const { text, selection, textHeight = LINE_HEIGHT, scrollOffset = 0 } = options;
  const { maxLength = Infinity } = options;
  const [query, setQuery] = useState('');
  const latest = useRef(options);
  latest.current = options;

  const caret = selection?.start;
  const wasVisible = useRef<boolean>(undefined);
  useEffect(() => {
    const findTag = () => findTypedTag(text, caret === undefined ? undefined : { start: caret });
    const tell = (isVisible: boolean) => {
      if (isVisible === wasVisible.current) return;
      wasVisible.current = isVisible;
      latest.current.onVisible?.(isVisible);
    };
    if (wasVisible.current === undefined) tell(false);
    // Text and caret are reported one after the other, and between the two they don't fit together.
    const frame = requestAnimationFrame(() => {
      // The next key does not wait for the list.
      startTransition(() => setQuery(findTag()?.query ?? ''));
    });
    const timer = setTimeout(() => tell(findTag() !== undefined), PANEL_DELAY);
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [text, caret]);

  const hasQuery = query !== '';
  const window = useWindowDimensions();
  const keyboardHeight = useKeyboardState((keyboard) => keyboard.height);
  const room = (window.height - keyboardHeight) / 3;
  useEffect(() => {
    if (hasQuery && textHeight - scrollOffset > room) {
      latest.current.onScrollToOffset?.(textHeight - LINE_HEIGHT);
    }
  }, [hasQuery, textHeight, scrollOffset, room]);

  // The list is drawn anew for other suggestions, not for every key.
  const pick = useLatestCallback<PickSuggestion>((value, channel) => {
    const tag = findTypedTag(text, selection);
    if (!tag) return;
    const result = replaceTypedTag(text, tag, value);
    if (result.text.length > maxLength) return;
    options.onTextChange(result.text);
    if (channel) options.onChannelSelect?.(channel);
    const moveCaret = () => options.onSelectionChange?.({ start: result.caret, end: result.caret });
    // Android moves the caret first and changes the text afterwards, which would push the caret on.
    if (Platform.OS === 'android') setTimeout(moveCaret, TEXT_DELAY);
    else moveCaret();
    // At once: letters that are typed right after the tap would be lost.
    options.onTextInputFocus?.();
  });
  return { query, pick };
}
