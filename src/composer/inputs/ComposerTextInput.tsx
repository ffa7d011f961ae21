import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { HostInstance, ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { TagsInput, type TagsInputControls } from '@/kit/inputs/TagsInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { onImageInput } from '@/media/attachments/onImageInput';
import { ImageInputView } from '@/platform/ImageInputView';
import type { TextSelection } from '@/posts/autocomplete/typedTag';

import type { ComposeStore } from '../store/createComposeStore';

const styles = themedStyleSheet({
  // Room below the last line, where a tap reaches the field too.
  input: ['fullWidth', { minHeight: 50, marginTop: 8, paddingBottom: 30 }],
  large: ['colorPrimaryText', 'fontXXL'],
  small: ['colorPrimaryText', 'fontXL'],
});

const getTextStyle = ({ fontSize }: ComposeStore) => (fontSize > 18 ? styles.large : styles.small);

/** In points. */
const LINE_HEIGHT = 29;

/** Its type lacks what the component has. */
const getContent = (page: ScrollView) =>
  (page as ScrollView & { getInnerViewRef(): HostInstance }).getInnerViewRef();

export interface ComposerTextInputControls {
  /** Moves the caret too, if told where. */
  focus(caret?: TextSelection): void;
  /** Brings the line that is being written to the top of what the field scrolls in. */
  showLine(page: ScrollView): void;
}

export interface ComposerTextInputProps {
  store: ComposeStore;
  placeholder: string;
  ref?: Ref<ComposerTextInputControls>;
}

/** The text of a post. It grows with what is written: the screen scrolls, not the field. */
export const ComposerTextInput = observer(function ComposerTextInput({
  store,
  placeholder,
  ref,
}: ComposerTextInputProps) {
  const input = useRef<TagsInputControls>(null);
  /** Where the caret belongs, until the field tells that it is there. */
  const [caret, setCaret] = useState<TextSelection>();
  useImperativeHandle(ref, () => ({
    focus: (target) => {
      if (target) setCaret(target);
      input.current?.focus();
    },
    showLine: (page) =>
      input.current?.measureLayout(getContent(page), (_x, top) =>
        page.scrollTo({ y: top + store.textHeight - LINE_HEIGHT }),
      ),
  }));
  return (
    <ImageInputView onImage={onImageInput((media) => void store.onMediaFromGallery(media))}>
      <TagsInput
        ref={input}
        accessibilityLabel={placeholder}
        onChangeText={(text) => store.setText(text)}
        onLayout={({ nativeEvent }) => store.setTextWidth(nativeEvent.layout.width)}
        onSelectionChange={(event) => {
          if (caret) setCaret(undefined);
          void store.selectionChanged(event);
        }}
        placeholder={placeholder}
        placeholderTextColor={serviceLocator.styles.getColor('TertiaryText')}
        scrollEnabled={false}
        selection={caret}
        style={styles.input}
        testID="PostInput"
        text={store.text}
        textStyle={getTextStyle(store)}
        underlineColorAndroid="transparent"
      />
    </ImageInputView>
  );
});
