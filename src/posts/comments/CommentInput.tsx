/*
 * Lays the field for a comment over the listing, with a backdrop that closes it, previews of what
 * is attached, and suggestions above the bar. The draft lives in the store: typing and caret moves
 * are written there, and the text comes back from there as a prop. Only the caret to be forced on
 * the field is local state. While the store is saving, the field is locked and a spinner takes the
 * place of the buttons and the character count.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CHAR_LIMIT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButton } from '@/kit/icons/IconButton';
import { TagsInput, type TagsInputControls } from '@/kit/inputs/TagsInput';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { DotSpinner } from '@/kit/status/DotSpinner';
import { B2, B3 } from '@/kit/typography/texts';
import { MediaPreview } from '@/media/attachments/MediaPreview';
import { onImageInput } from '@/media/attachments/onImageInput';
import { RichEmbedPreview } from '@/media/linkPreview/RichEmbedPreview';
import { ImageInputView } from '@/platform/ImageInputView';

import type { TextSelection } from '../autocomplete/typedTag';
import { CommentInputBottomMenu } from './CommentInputBottomMenu';
import type { CommentsStore } from './CommentsStore';
import { SuggestionPanel } from './SuggestionPanel';

/** The library or the camera has to be gone before the field can take the focus, in milliseconds. */
const RETURN = 400;

/**
 * `free` fills what the bar leaves over and aligns to its end, so previews and suggestions sit
 * right on top of the bar, and whatever is too tall is cut off instead of covering the bar.
 */
const styles = themedStyleSheet({
  layer: [StyleSheet.absoluteFill],
  backdrop: [StyleSheet.absoluteFill, { backgroundColor: 'rgba(0, 0, 0, 0.25)' }],
  pressedBackdrop: [{ opacity: 0.15 }],
  free: ['flexContainer', { justifyContent: 'flex-end', overflow: 'hidden' }],
  link: [{ width: 'auto', marginHorizontal: 16, marginBottom: 20 }],
  bar: [
    'bgPrimaryBackground',
    'borderTopHair',
    'bcolorPrimaryBorder',
    // A sheet may stand between two pixels, and the comments would show below.
    {
      marginBottom: -1,
      paddingTop: 7,
      paddingHorizontal: 16,
      boxShadow: '0 -2px 4px rgba(0, 0, 0, 0.1)',
    },
  ],
  row: [{ flexDirection: 'row', alignItems: 'flex-end' }],
  field: ['flexContainer'],
  input: [{ minHeight: 35 }],
  text: ['colorPrimaryText', { fontSize: 16, lineHeight: 22 }],
  side: [{ marginLeft: 12, alignItems: 'flex-end' }],
  buttons: [{ flexDirection: 'row', alignItems: 'center', gap: 22 }],
});

export interface CommentInputProps {
  /** Of the level that is in view. */
  store: CommentsStore;
}

/** Where a comment is written: over the comments, on top of the keyboard. */
export const CommentInput = observer(function CommentInput({ store }: CommentInputProps) {
  // The key mounts a fresh input whenever another comment is edited, or when editing gives way to
  // a new comment. Without it the caret of the previous draft would stay, since the initial state
  // is read only on mounting, and `autoFocus` would not act again.
  return store.showInput ? <OpenInput key={store.edit?.guid} store={store} /> : null;
});

const OpenInput = observer(function OpenInput({ store }: CommentInputProps) {
  // Limits the bar to 40% of the window and the field to 20%, less 50 points when the line above
  // it is shown. In a window 800 points high the bar gets at most 320 and the field 160, or 110
  // with that line.
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Gives the focus back after a suggestion is picked or the menu is done. The delayed call may
  // come when the input has closed already, and the ref is null by then, hence the optional calls.
  const input = useRef<TagsInputControls>(null);
  /** Where the caret belongs at first and after a pick, until the field itself tells. */
  const [caret, setCaret] = useState<TextSelection | undefined>(store.selection);

  const { i18n, styles: theme } = serviceLocator;
  // This only hides the input; nothing here empties the draft.
  const close = useSingleTap(() => store.setShowInput(false));
  const send = useSingleTap(() => store.post());
  const { attachment, edit, embed, parent, saving, text } = store;
  const answered = parent?.getOwner();
  // Editing comes before answering, so a reply that is being edited is labelled as an edit. For a
  // new comment on the post itself there is neither, and the line is left out.
  const purpose = edit
    ? i18n.t('edit')
    : answered && i18n.t('activity.replyTo', { user: answered.username });

  return (
    <KeyboardSpacingView enabled pointerEvents="box-none" safe style={styles.layer}>
      <Pressable
        accessibilityLabel={i18n.t('close')}
        accessibilityRole="button"
        onPress={close}
        style={({ pressed }) => [styles.backdrop, pressed && styles.pressedBackdrop]}
      />
      <View pointerEvents="box-none" style={styles.free}>
        <MediaPreview attachment={attachment} isSending={saving} />
        {!attachment.hasAttachment && embed.meta && (
          <RichEmbedPreview
            containerStyle={styles.link}
            meta={embed.meta}
            onRemove={() => embed.clearRichEmbed()}
          />
        )}
        <SuggestionPanel
          onSelectionChange={(selection) => {
            // The store and the field both have to learn of the new caret: the store keeps it for
            // whoever reads the selection next, and the state below moves the caret in the field
            // itself.
            store.setSelection(selection);
            setCaret(selection);
          }}
          onTextInputFocus={() => input.current?.focus()}
          store={store}
        />
      </View>
      <View style={[styles.bar, { maxHeight: height * 0.4, paddingBottom: bottom + 9 }]}>
        {purpose && (
          <B2 bottom="XS" color="secondary">
            {purpose}
          </B2>
        )}
        <View style={styles.row}>
          <View style={styles.field}>
            <ImageInputView onImage={onImageInput((media) => void store.onAttachedMedia(media))}>
              <TagsInput
                ref={input}
                accessibilityLabel={i18n.t('activity.typeComment')}
                autoFocus
                editable={!saving}
                maxLength={CHAR_LIMIT}
                onChangeText={(typed) => store.setText(typed)}
                onSelectionChange={({ nativeEvent }) => {
                  // Once the field reports a selection of its own, the forced one is let go. If it
                  // stayed, the prop would pull the caret back to the old place while the member
                  // types on.
                  setCaret(undefined);
                  store.setSelection(nativeEvent.selection);
                }}
                placeholder={i18n.t('activity.typeComment')}
                placeholderTextColor={theme.getColor('TertiaryText')}
                selection={caret}
                style={[styles.input, { maxHeight: height * 0.2 - (purpose ? 50 : 0) }]}
                testID="CommentTextInput"
                text={text}
                textStyle={styles.text}
                underlineColorAndroid="transparent"
              />
            </ImageInputView>
          </View>
          {saving ? (
            <DotSpinner color={theme.getColor('PrimaryText')} />
          ) : (
            <View style={styles.side}>
              <View style={styles.buttons}>
                <IconButton
                  accessibilityLabel={i18n.t('send')}
                  name="send"
                  onPress={send}
                  size={18}
                  testID="PostCommentButton"
                />
                <CommentInputBottomMenu
                  afterSelected={() => setTimeout(() => input.current?.focus(), RETURN)}
                  beforeSelect={() => input.current?.blur()}
                  store={store}
                />
              </View>
              <B3 color="secondary">
                {text.length} / {CHAR_LIMIT}
              </B3>
            </View>
          )}
        </View>
      </View>
    </KeyboardSpacingView>
  );
});
