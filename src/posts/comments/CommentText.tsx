import { decode } from 'html-entities';
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FadeView } from '@/kit/status/FadeView';
import { ReadMore } from '@/kit/text/ReadMore';
import { MText } from '@/kit/typography/MText';

import { TranslateView, type TranslateViewHandle } from '../text/TranslateView';
import type { CommentModel } from './CommentModel';

/** How far the cut lines fade, in points. */
const FADE = 52;

const styles = themedStyleSheet({
  text: ['fontL', 'colorPrimaryText', { lineHeight: 22 }],
  toggle: ['colorLink', 'fontM', 'paddingTop1x'],
  fade: [{ position: 'absolute', left: 0, right: 0, bottom: '100%', height: FADE }],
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
  if (!comment.description) return null;
  const { i18n, navigation } = serviceLocator;
  return (
    <View>
      <ReadMore
        navigation={navigation}
        numberOfLines={6}
        renderRevealedFooter={(hide) => (
          <MText accessibilityRole="button" onPress={hide} style={styles.toggle}>
            {i18n.t('showLess')}
          </MText>
        )}
        renderTruncatedFooter={(reveal) => (
          <>
            <FadeView
              backgroundColor={background}
              fadeLength={FADE}
              fades={['bottom']}
              pointerEvents="none"
              style={styles.fade}
            />
            <MText accessibilityRole="button" onPress={reveal} style={styles.toggle}>
              {i18n.t('readMore')}
            </MText>
          </>
        )}
        style={styles.text}
        text={decode(comment.description)}
      />
      <TranslateView ref={translation} entity={comment} style={styles.text} />
    </View>
  );
});
