/*
 * Shows the decoded description of a comment, cut at six lines, above a TranslateView for the same
 * comment. It is an observer, and CommentModel makes description observable, so an edited text
 * shows without new props.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FadingReadMore } from '@/kit/text/FadingReadMore';

import { TranslateView, type TranslateViewHandle } from '../text/TranslateView';
import type { CommentModel } from './CommentModel';

const styles = themedStyleSheet({
  text: ['fontL', 'colorPrimaryText', { lineHeight: 22 }],
});

interface CommentTextProps {
  comment: CommentModel;
  /** The colour value that it stands on. */
  background: string;
  translation: Ref<TranslateViewHandle>;
}

/** The words of a comment, with their translation below. */
export const CommentText = observer(function CommentText({
  comment,
  background,
  translation,
}: CommentTextProps) {
  // An empty or undefined description leaves out the TranslateView as well, so the translation ref
  // is not attached then, and its holder must allow for that.
  if (!comment.description) return null;
  return (
    <View>
      <FadingReadMore
        background={background}
        navigation={serviceLocator.navigation}
        numberOfLines={6}
        style={styles.text}
        text={decodeText(comment.description)}
      />
      <TranslateView ref={translation} entity={comment} style={styles.text} />
    </View>
  );
});
