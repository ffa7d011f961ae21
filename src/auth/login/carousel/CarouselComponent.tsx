/*
 * Shows the logo, a strip of slides that can be dragged sideways, and a row of dots below. The
 * shared position from useSlides shifts the slides, while activeIndex picks the highlighted dot
 * and the slide that screen readers may reach. Only the strip sits inside the gesture detector, so
 * a drag that begins on the logo or the dots moves nothing.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IS_IOS, TENANT } from '@/foundation/config/constants';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { LogoAssets } from '@/kit/topbar/LogoAssets';
import { Image } from '@/platform/Image';
import { builtInSlides } from './builtInSlides';
import { Slide, type SlideData } from './Slide';
import { useSlides } from './useSlides';

/** What the window keeps for the logo, the dots and the ways in. */
const REST = IS_IOS ? 300 : 350;

const styles = StyleSheet.create({
  logo: { width: 30, height: 36, marginVertical: 30, alignSelf: 'center' },
  slides: { overflow: 'hidden' },
  dots: { gap: 8 },
});

const dotShape = { width: 8, height: 8, borderRadius: 4 };
const dots = themedStyleSheet({
  active: [dotShape, 'bgPrimaryText'],
  other: [dotShape, 'bgSecondaryText'],
});

/** What the network is about, in slides that follow each other. */
export function CarouselComponent({ data }: { data?: SlideData[] }) {
  const { width, height } = useWindowDimensions();
  // The insets come off the height of the slides together with REST: an iOS window 844 high with
  // insets of 47 and 34 leaves 844 - 300 - 47 - 34 = 463.
  const { top, bottom } = useSafeAreaInsets();
  // An empty list counts like a missing one. The count that goes to useSlides is thus never zero,
  // which its modulo for activeIndex relies on.
  const slides = data?.length ? data : builtInSlides;
  const { position, gesture, activeIndex } = useSlides(slides.length, width);
  return (
    <>
      <Image
        accessibilityLabel={TENANT}
        contentFit="contain"
        source={LogoAssets.LOGO_SQUARED}
        style={styles.logo}
      />
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <View style={[styles.slides, { height: height - REST - top - bottom }]}>
          {slides.map((slide, index) => (
            <Slide
              key={slide.title}
              {...slide}
              count={slides.length}
              index={index}
              isActive={index === activeIndex}
              position={position}
              width={width}
            />
          ))}
        </View>
      </GestureDetector>
      <Row align="centerBoth" containerStyle={styles.dots}>
        {data?.map(({ title }, index) => (
          <View key={title} style={index === activeIndex ? dots.active : dots.other} />
        ))}
      </Row>
    </>
  );
}
