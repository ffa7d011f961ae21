/*
 * Shows the photo under a row of swipeable pages, with a strip of thumbnails below. A swipe that
 * settles and a tap on a thumbnail both end in `choose`, which scrolls the strip, reports the
 * title, tells the previews what to draw next and sets the index that the carousel gets back. The
 * pictures come from one `FilterPreviews`, whose maps are observed, so a page or thumbnail is
 * replaced as soon as a better one is drawn.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import useLatestCallback from 'use-latest-callback';

import { type CarouselTurn, getOffset, useCarouselTurn } from '@/feeds/portrait/useCarouselTurn';
import { PressableScale } from '@/kit/buttons/PressableScale';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { glow } from '@/kit/typography/glow';
import { MText } from '@/kit/typography/MText';
import type { MediaObject } from '@/media/services/MediaObject';
import { Image } from '@/platform/Image';

import { FilterPreviews } from './FilterPreviews';
import { IMAGE_FILTERS } from './IMAGE_FILTERS';

/** Of a thumbnail with its margins, in points. */
const STEP = 100;

/** How long a title stays once its filter is chosen, in milliseconds. */
const TITLE_TIME = 1500;

/**
 * A thumbnail is 90 wide with a margin of 5 on either side, which makes the 100 of `STEP`. Change
 * them together, or the strip no longer centres the chosen one.
 */
const styles = themedStyleSheet({
  slider: ['flexContainer', { overflow: 'hidden' }],
  page: [StyleSheet.absoluteFill, { overflow: 'hidden' }],
  title: [
    'fontXXXL',
    {
      position: 'absolute',
      top: '20%',
      width: '100%',
      textAlign: 'center',
      color: 'white',
      ...glow('black', 4),
      pointerEvents: 'none',
    },
  ],
  strip: [{ position: 'absolute', bottom: 50, left: 0, right: 0, flexGrow: 0 }],
  thumb: [
    { width: 90, height: 90, margin: 5, borderRadius: 8, overflow: 'hidden', borderColor: 'white' },
  ],
  active: [{ borderWidth: 3 }],
});

interface ImageFilterSliderProps {
  image: MediaObject;
  /** Gets the title of the chosen filter, and nothing for the photo as it is. */
  onFilterChange: (title?: string) => void;
  /** A swipe has begun, or has come to rest at a filter. */
  onTurn: (isTurning: boolean) => void;
}

/** The photo with one filter after the other: a swipe wipes from one look to the next. */
export const ImageFilterSlider = observer(function ImageFilterSlider({
  image,
  onFilterChange,
  onTurn,
}: ImageFilterSliderProps) {
  const { width } = useWindowDimensions();
  const strip = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  // Made once, for the first `image`. Another photo needs a new mount of the slider.
  const [previews] = useState(() => new FilterPreviews(image));
  // Deletes the drawn files when the slider goes, and stops the drawing that is left.
  useEffect(() => () => previews.discard(), [previews]);

  const choose = (chosen: number) => {
    // Brings the middle of the thumbnail to the middle of the screen. At a width of 390, filter 5
    // scrolls to 500 + 50 - 195 = 355, while filter 1 would give -45 and stays at 0.
    strip.current?.scrollTo({ x: Math.max(0, chosen * STEP + STEP / 2 - width / 2) });
    onFilterChange(chosen > 0 ? IMAGE_FILTERS[chosen]!.title : undefined);
    previews.moveTo(chosen);
    setIndex(chosen);
  };
  const { length: count } = IMAGE_FILTERS;
  const { turn, gesture, settled, isHeld } = useCarouselTurn({
    count,
    width,
    index,
    onSettle: choose,
  });
  // Keeps its identity while `onTurn` changes, so the effect below runs at the mount and when
  // `isHeld` changes, not at each render.
  const tellTurn = useLatestCallback(onTurn);
  useLayoutEffect(() => tellTurn(isHeld), [tellTurn, isHeld]);
  // At most four pages are mounted: the settled one, its neighbours and the chosen one, which may
  // lie farther away. With 0 settled and 5 chosen these are 0, 1 and 5.
  const pages = [...IMAGE_FILTERS.keys()].filter(
    (page) => Math.abs(page - settled) <= 1 || page === index,
  );
  // A photo of unknown size counts as not wide and fills the page.
  const isWide = (image.width ?? 0) > (image.height ?? 0);

  return (
    <View style={styles.slider}>
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <View style={StyleSheet.absoluteFill}>
          {pages.map((page) => (
            <Page key={page} isActive={page === index} page={page} turn={turn} width={width}>
              <Image
                contentFit={isWide ? 'contain' : 'cover'}
                source={previews.getPage(page)}
                style={StyleSheet.absoluteFill}
              />
            </Page>
          ))}
        </View>
      </GestureDetector>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
      >
        {IMAGE_FILTERS.map(({ title }, place) => (
          <PressableScale
            key={title}
            accessibilityLabel={title}
            accessibilityRole="radio"
            aria-checked={place === index}
            onPress={() => choose(place)}
          >
            <View style={[styles.thumb, place === index && styles.active]}>
              <Image
                contentFit="cover"
                source={previews.getThumb(place)}
                style={StyleSheet.absoluteFill}
              />
            </View>
          </PressableScale>
        ))}
      </ScrollView>
    </View>
  );
});

interface PageProps {
  page: number;
  isActive: boolean;
  turn: CarouselTurn;
  width: number;
  /**
   * The image is created in the observer above, where its source is read. `Page` does not observe
   * the previews itself.
   */
  children: React.ReactNode;
}

/** Its edges move while the picture stands still. */
function Page({ page, isActive, turn, width, children }: PageProps) {
  // The frame moves and clips, and the picture inside moves back by as much. At an offset of 0.5
  // and a width of 390 the frame is at 195 and the picture at -195 within it, so it stays at 0 on
  // the screen.
  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: getOffset(page, turn) * width }],
  }));
  const still = useAnimatedStyle(() => ({
    transform: [{ translateX: -getOffset(page, turn) * width }],
  }));
  // The neighbours are mounted for the swipe, but a screen reader should find the chosen page
  // alone. The title sits outside the inner view, so it travels with the frame.
  return (
    <Animated.View aria-hidden={!isActive} style={[styles.page, moving]}>
      <Animated.View style={[StyleSheet.absoluteFill, still]}>{children}</Animated.View>
      <Title isShown={!isActive}>{IMAGE_FILTERS[page]!.title}</Title>
    </Animated.View>
  );
}

/**
 * Starts visible, so that a page that is swiped in already carries its title. Once the page is
 * active the title waits 1.5 seconds and fades; a page that is left gets it back after the same
 * wait. A change in between replaces the animation that was pending.
 */
function Title({ isShown, children }: { isShown: boolean; children: string }) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.set(withDelay(TITLE_TIME, withTiming(isShown ? 1 : 0)));
  }, [opacity, isShown]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }, fading]}>
      <MText style={styles.title}>{children}</MText>
    </Animated.View>
  );
}
