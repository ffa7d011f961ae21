import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { MText } from '../typography/MText';

export interface MeasuredTexts {
  texts: readonly string[];
  /** In points, like the size of the font and the heights. */
  width: number;
  fontFamily: string;
  fontSize: number;
}

interface Measurement extends MeasuredTexts {
  /** By the place of their text, as far as they are known. */
  heights: Map<number, number>;
  resolve: (heights: number[]) => void;
}

/** Takes no room, but a last line that is still empty counts with it. */
const END = '\u200B';

const styles = StyleSheet.create({
  place: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
});

let measure: ((texts: MeasuredTexts) => Promise<number[]>) | undefined;

/**
 * The height that each text takes when it is laid out at a width. It needs a `TextMeasurer` on the screen,
 * and never answers once other texts are asked for.
 */
export async function measureHeights(texts: MeasuredTexts): Promise<number[]> {
  if (!measure) throw new Error('There is no TextMeasurer on the screen');
  return measure(texts);
}

/** Lays texts out unseen, since phones tell the height of a text only once it is drawn. */
export function TextMeasurer() {
  const [measurements, setMeasurements] = useState<{ count: number; latest?: Measurement }>({
    count: 0,
  });
  useEffect(() => {
    const own = (texts: MeasuredTexts) =>
      new Promise<number[]>((resolve) =>
        setMeasurements(({ count }) => ({
          count: count + 1,
          latest: { ...texts, heights: new Map(), resolve },
        })),
      );
    measure = own;
    return () => {
      if (measure === own) measure = undefined;
    };
  }, []);

  const { count, latest } = measurements;
  if (!latest) return null;
  const { texts, width, fontFamily, fontSize, heights, resolve } = latest;
  const onLayout = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    heights.set(index, nativeEvent.layout.height);
    if (heights.size === texts.length) resolve(texts.map((_, place) => heights.get(place) ?? 0));
  };
  return (
    // Anew each time, since a layout that has not changed is not told.
    <View key={count} aria-hidden style={[styles.place, { width }]}>
      {texts.map((text, index) => (
        <MText
          key={index}
          onLayout={(event) => onLayout(index, event)}
          style={{ fontFamily, fontSize }}
        >
          {text}
          {END}
        </MText>
      ))}
    </View>
  );
}
