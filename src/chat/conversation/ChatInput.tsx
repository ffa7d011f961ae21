/*
 * Lets the member write a message or send a picture. The text is kept here and reported to the
 * owner with each change, and sending passes on the trimmed text before emptying the field.
 * ChatUploadButton reports the start and end of an upload, during which a spinner takes the place
 * of both buttons. The component is an observer, so it renders again when observable values it
 * reads change.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';

import { CHAR_LIMIT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import { TagsInput, type TagsInputControls } from '@/kit/inputs/TagsInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { DotSpinner } from '@/kit/status/DotSpinner';

import { ChatUploadButton, type ChatUploadButtonProps } from './ChatUploadButton';
import { Touchable } from './Touchable';

/**
 * Both buttons show icons of 20 points, so the area that reacts is widened around them.
 */
const HIT_SLOP = 10;

const styles = themedStyleSheet({
  box: [
    'bgSecondaryBackground',
    {
      flexDirection: 'row',
      alignItems: 'flex-end',
      marginHorizontal: UNIT.M,
      marginVertical: UNIT.S,
      paddingLeft: UNIT.L,
      paddingRight: UNIT.M,
      borderRadius: 22,
    },
  ],
  field: ['flexContainer', { paddingVertical: 5 }],
  input: [{ minHeight: 35 }],
  text: ['colorPrimaryText', { fontSize: 16, lineHeight: 22, paddingVertical: 6 }],
  buttons: [
    {
      flexDirection: 'row',
      alignItems: 'center',
      height: 45,
      gap: UNIT.XL,
      marginLeft: UNIT.M,
    },
  ],
});

export interface ChatInputProps extends Pick<ChatUploadButtonProps, 'onUploadImage'> {
  /** What was typed before. */
  initialText?: string;
  /**
   * Gets the text exactly as typed, white space included, and an empty string after a message was
   * sent. An owner that stores drafts thereby drops the sent one.
   */
  onChangeText?: (text: string) => void;
  /** Takes the text without the white space around it. */
  onSendMessage: (text: string) => void;
}

/** Where messages are written. */
export const ChatInput = observer(function ChatInput({
  initialText = '',
  onChangeText,
  onSendMessage,
  onUploadImage,
}: ChatInputProps) {
  // The limits follow the window: at a height of 800 points the field grows to 160 at most and the
  // box around it to 320.
  const { height } = useWindowDimensions();
  const input = useRef<TagsInputControls>(null);
  // The initial text counts only at the first render; a later change of the prop does not
  // overwrite what is being typed.
  const [text, setText] = useState(initialText);
  // This has to live here and not in the upload button: showing the spinner unmounts that button,
  // while its upload goes on and later sets the value back to false. The text field stays usable
  // meanwhile.
  const [isUploading, setUploading] = useState(false);
  const { permissions, styles: theme } = serviceLocator;

  const track = (what: string) => serviceLocator.resolve('analytics').trackClick(what);
  // Every change of the text goes through here, so the field and its owner cannot drift apart.
  const write = (typed: string) => {
    setText(typed);
    onChangeText?.(typed);
  };
  // The click is counted even if there turns out to be nothing to send.
  const send = useSingleTap(() => {
    track('data-velms-chat-send-message-button');
    const message = text.trim();
    // Text of white space alone is neither sent nor cleared, so "  " stays in the field. From "
    // Hello \n" the message "Hello" remains.
    if (!message) return;
    onSendMessage(message);
    // Clearing goes through write and not setText, since the owner has to learn of it as well. It
    // does not wait for the message to arrive.
    write('');
    // A browser has given the focus to the button.
    if (Platform.OS === 'web') input.current?.focus();
  });

  return (
    <View style={[styles.box, { maxHeight: height * 0.4 }]}>
      <View style={styles.field}>
        <TagsInput
          ref={input}
          accessibilityLabel="Message"
          maxLength={CHAR_LIMIT}
          onChangeText={write}
          onFocus={() => track('data-velms-chat-message-input')}
          placeholder="Message"
          placeholderTextColor={theme.getColor('TertiaryText')}
          style={[styles.input, { maxHeight: height * 0.2 }]}
          testID="CommentTextInput"
          text={text}
          textStyle={styles.text}
          underlineColorAndroid="transparent"
        />
      </View>
      <View style={styles.buttons}>
        {isUploading ? (
          <DotSpinner color={theme.getColor('SecondaryText')} />
        ) : (
          <>
            {permissions.canUploadChatMedia() && (
              <ChatUploadButton
                hitSlop={HIT_SLOP}
                onUploadImage={onUploadImage}
                onUploadingStateChange={setUploading}
              />
            )}
            <Touchable
              accessibilityLabel={serviceLocator.i18n.t('send')}
              hitSlop={HIT_SLOP}
              onPress={send}
              testID="PostCommentButton"
            >
              <Icon color="SecondaryText" name="send" size={20} />
            </Touchable>
          </>
        )}
      </View>
    </View>
  );
});
