/*
 * Shows the text of a post and, under it, the view that translates it, both in the same style. The
 * size of the type depends on the length of the text and on whether media or a quoted post
 * accompanies it. The translation handle is passed in from outside, so the post around it can
 * start the translation.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { View } from 'react-native';

import type { AppNavigation } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { ExplicitText } from '../text/ExplicitText';
import { getPostText } from '../text/getPostText';
import { TranslateView, type TranslateViewHandle } from '../text/TranslateView';

/** In characters: a shorter text that stands alone is written larger. */
const SHORT_TEXT = 300;

const styles = themedStyleSheet({
  container: ['paddingHorizontal4x'],
  words: ['paddingVertical3x'],
  text: ['fontL', { lineHeight: 24 }],
  shortText: ['fontXL', 'colorPrimaryText', 'fontMedium', { lineHeight: 24 }],
});

export interface PostTextProps {
  entity: ActivityModel;
  navigation?: AppNavigation;
  translation: Ref<TranslateViewHandle>;
}

/** The words of a post, with their translation below. */
export const PostText = observer(function PostText({
  entity,
  navigation,
  translation,
}: PostTextProps) {
  // Nothing is mounted for a post without words, so the translation handle stays empty; the post
  // then goes straight on to translating its quote.
  if (!entity.text && !entity.title && !entity.link_title) return null;
  const standsAlone = !entity.hasMedia() && !entity.revelm_object;
  // Only the text is measured, not the title: 299 characters are still written large, 300 are not.
  const style = standsAlone && entity.text.length < SHORT_TEXT ? styles.shortText : styles.text;
  // The title of a link is not repeated above its card.
  const { title, body } = getPostText(entity);
  // A post with nothing but a link title gets this far, yet may have no words to draw, and then
  // takes no vertical padding.
  return (
    <View style={[styles.container, Boolean(title || body) && styles.words]}>
      <ExplicitText entity={entity} navigation={navigation} style={style} />
      <TranslateView ref={translation} entity={entity} navigation={navigation} style={style} />
    </View>
  );
});
