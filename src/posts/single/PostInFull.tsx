/*
 * Draws the body of a post from top to bottom: media with its lock, words with their translation,
 * boost and metrics, then the quoted post or a note that it was deleted. It keeps no state; the
 * refs it fills belong to the screen, which plays the video and starts translations through them.
 * The size of the words depends on their length and on whether anything else goes with them.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { Pressable, View } from 'react-native';

import type { AppNavigation } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MediaView, type MediaViewHandle } from '@/media/MediaView';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { Activity, type ActivityHandle } from '../activity/Activity';
import { BoostCTA } from '../activity/BoostCTA';
import { copyText } from '../activity/copyText';
import { LockOverlay } from '../activity/LockOverlay';
import { QuotedPost } from '../activity/QuotedPost';
import { ActivityMetrics } from '../footer/ActivityMetrics';
import { DeletedRevelm } from '../overlays/DeletedRevelm';
import { ExplicitText } from '../text/ExplicitText';
import { TranslateView, type TranslateViewHandle } from '../text/TranslateView';

/** A text that stands alone is written larger the shorter it is, in characters. */
const SHORT_TEXT = 110;
/**
 * Both bounds are exclusive: 109 characters get the largest size, 110 to 299 the middle one, and
 * 300 or more the smallest.
 */
const MEDIUM_TEXT = 300;

/**
 * The minimum height of `locked` leaves the overlay its room even where the media takes up little
 * or none.
 */
const styles = themedStyleSheet({
  locked: [{ minHeight: 150 }],
  words: ['paddingHorizontal4x', 'paddingVertical3x'],
  shortText: ['colorPrimaryText', 'fontXXXL', 'fontMedium'],
  mediumText: ['colorPrimaryText', 'fontXXL', 'fontMedium'],
  text: ['colorPrimaryText', 'fontLM', { lineHeight: 24 }],
});

/**
 * Each ref is set only while its part is mounted: `translation` needs words, and `quote` a quoted
 * post. Callers have to expect null.
 */
interface PostInFullProps {
  entity: ActivityModel;
  navigation: AppNavigation;
  media: Ref<MediaViewHandle>;
  translation: Ref<TranslateViewHandle>;
  quote: Ref<ActivityHandle>;
}

/** What a post says and shows, without anything cut off. */
export const PostInFull = observer(function PostInFull({
  entity,
  navigation,
  media,
  translation,
  quote,
}: PostInFullProps) {
  const quoted = entity.revelm_object;
  // A title alone is enough. Where this is false the translation view is not mounted, and the
  // empty ref sends a request to translate straight on to the quoted post.
  const hasWords = Boolean(entity.text || entity.title || entity.link_title);
  // Shared by the original and its translation, so both are written in the same size, chosen by
  // the length of the original.
  const style = getTextStyle(entity);
  return (
    <>
      <View style={!!entity.paywall && styles.locked}>
        {!!entity.paywall && <LockOverlay entity={entity} />}
        <MediaView ref={media} autoHeight entity={entity} ignoreDataSaver />
      </View>
      <Pressable
        accessibilityRole="none"
        // A screen reader has to reach the links and buttons inside.
        accessible={false}
        onLongPress={() => copyText(entity)}
      >
        {hasWords && (
          <View style={styles.words}>
            <ExplicitText
              entity={entity}
              navigation={navigation}
              noTruncate
              selectable
              style={style}
            />
            <TranslateView
              ref={translation}
              entity={entity}
              navigation={navigation}
              style={style}
            />
          </View>
        )}
        <BoostCTA entity={entity} />
        <ActivityMetrics entity={entity} />
      </Pressable>
      {quoted && (
        <QuotedPost entity={entity} navigation={navigation} quoted={quoted}>
          <Activity
            ref={quote}
            entity={quoted}
            hideTabs
            hydrateOnNav
            isRevelmed
            navigation={navigation}
          />
        </QuotedPost>
      )}
      {!!entity.revelm_deleted && <DeletedRevelm />}
    </>
  );
});

function getTextStyle(post: ActivityModel) {
  // A picture or a quoted post rules out the larger sizes, however short the text.
  const standsAlone = !post.hasMedia() && !post.revelm_object;
  // Only `text` is measured. A post that has just a title counts as length 0 and gets the largest
  // style.
  if (standsAlone && post.text.length < SHORT_TEXT) return styles.shortText;
  return standsAlone && post.text.length < MEDIUM_TEXT ? styles.mediumText : styles.text;
}
