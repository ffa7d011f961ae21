import { createContext, type Ref, useContext, useDeferredValue, useMemo } from 'react';
import {
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Tags, type TagsProps } from '../text/Tags';
import { MText } from '../typography/MText';
import { ThemedTextInput } from './ThemedTextInput';

export type TagsInputControls = TextInput;

export interface TagsInputProps extends Omit<
  TextInputProps,
  'value' | 'children' | 'multiline' | 'style'
> {
  text: string;
  /** Of the field. */
  style?: StyleProp<TextStyle>;
  /** Of what is written in it. */
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<TagsInputControls>;
}

/** A field of several lines, in which links, mentions and hashtags stand out while they are written. */
export function TagsInput({ text, style, textStyle, ...inputProps }: TagsInputProps) {
  // The same one for as long as it can be: a browser draws all texts anew that are inside a new one.
  const drawnText = useMemo(
    () => (
      <MText aria-hidden style={[textStyle, styles.drawn]}>
        <WrittenTags style={textStyle} />
        {END}
      </MText>
    ),
    [textStyle],
  );
  if (Platform.OS !== 'web') {
    return (
      <ThemedTextInput {...inputProps} multiline style={[textStyle, style]}>
        <Tags style={textStyle}>{text}</Tags>
      </ThemedTextInput>
    );
  }
  // The fields of browsers hold plain text: this one is see-through, and lies over the text with its tags.
  return (
    <ScrollView keyboardShouldPersistTaps="always" style={[styles.box, style]}>
      <WrittenText value={text}>{drawnText}</WrittenText>
      <ThemedTextInput
        {...inputProps}
        multiline
        style={[
          textStyle,
          styles.field,
          { caretColor: serviceLocator.styles.getColor('PrimaryText') } as TextStyle,
        ]}
        value={text}
      />
    </ScrollView>
  );
}

/** In characters. */
const LONG_PASTE = 200;

const WrittenText = createContext('');

/** A long text that is pasted shows at once, as on a phone, and its tags stand out a moment later. */
function WrittenTags({ style }: Pick<TagsProps, 'style'>) {
  const text = useContext(WrittenText);
  // In steps: each change is drawn twice, and most keys are not to be.
  const steps = Math.floor(text.length / LONG_PASTE);
  const before = useDeferredValue(steps);
  return steps > before + 1 ? text : <Tags style={style}>{text}</Tags>;
}

/** Takes no room, but makes the browser draw a last line that is still empty. */
const END = '\u200B';

const styles = StyleSheet.create({
  box: { flexGrow: 0 },
  drawn: { pointerEvents: 'none' },
  field: {
    position: 'absolute',
    inset: 0,
    padding: 0,
    color: 'transparent',
    // The line is as high as Latin letters; a placeholder in Chinese or Thai reaches below it.
    overflow: 'clip' as 'hidden',
    overflowClipMargin: '8px',
  } as TextStyle,
});
