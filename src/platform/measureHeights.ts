import { requireOptionalNativeModule } from 'expo-modules-core';

export interface MeasuredTexts {
  texts: string[];
  /** In points, like the size of the font and the heights. */
  width: number;
  fontFamily: string;
  fontSize: number;
}

interface TextMeasurer {
  heights(texts: MeasuredTexts): Promise<number[]>;
}

const measurer = requireOptionalNativeModule<TextMeasurer>('MeasureTextSize');

/** The height that each text takes when it is laid out at a width. */
export async function measureHeights(texts: MeasuredTexts): Promise<number[]> {
  if (!measurer) throw new Error('This build cannot measure texts');
  return measurer.heights(texts);
}
