/*
 * Lists the looks by position, and that position is how the previews and the slider refer to a
 * filter. The first entry has to stay the one without a look: its small picture stands in for
 * thumbnails that are not drawn yet, its page is the photo itself, and choosing it reports no
 * title. Moving an entry changes both the swiping order and which filters count as near.
 */
import { brightness, contrast, inTurn, type PhotoLook, saturation, sepia } from './PhotoLook';

/**
 * The steps in `colors` apply from left to right. A middle grey of 0.5 in Aden stays 0.5 after the
 * contrast (0.5 × 0.9 + 0.05) and the saturation, and becomes 0.575 with the brightness, before
 * the layer is blended in.
 */
interface ImageFilter {
  /**
   * Has to be unique, as it is also the key of the thumbnail in the strip.
   */
  title: string;
  /** Without one the photo is as it was taken. */
  look?: PhotoLook;
}

/** In the order in which the member swipes through them. */
export const IMAGE_FILTERS: readonly ImageFilter[] = [
  { title: 'Normal' },
  {
    title: 'Aden',
    look: {
      colors: inTurn(contrast(0.9), saturation(0.8), brightness(1.15)),
      layers: [{ blend: 'softLight', inner: [1, 0.85, 0.75, 0.35] }],
    },
  },
  {
    title: 'Rise',
    look: {
      colors: inTurn(sepia(0.2), contrast(0.92), saturation(0.95), brightness(1.05)),
      layers: [
        { blend: 'overlay', inner: [0.91, 0.77, 0.6, 0.45], outer: [0.91, 0.77, 0.6, 0] },
        { blend: 'multiply', inner: [1, 1, 1, 0], outer: [0.2, 0.12, 0.03, 0.35], from: 0.55 },
      ],
    },
  },
  {
    title: '1977',
    look: {
      colors: inTurn(contrast(1.1), saturation(1.25)),
      layers: [{ blend: 'screen', inner: [0.95, 0.42, 0.74, 0.28] }],
    },
  },
  {
    title: 'Mayfair',
    look: {
      colors: inTurn(contrast(1.1), saturation(1.15)),
      layers: [
        { blend: 'overlay', inner: [1, 0.9, 0.88, 0.3], outer: [0.07, 0.07, 0.07, 0.4], from: 0.2 },
      ],
    },
  },
  {
    title: 'Inkwell',
    look: { colors: inTurn(saturation(0), contrast(1.15), brightness(1.08)), layers: [] },
  },
  {
    title: 'Reyes',
    look: {
      colors: inTurn(sepia(0.22), contrast(0.85), saturation(0.75), brightness(1.1)),
      layers: [{ blend: 'softLight', inner: [0.94, 0.8, 0.68, 0.5] }],
    },
  },
  {
    title: 'Willow',
    look: {
      colors: inTurn(saturation(0.2), contrast(0.95), brightness(0.95)),
      layers: [
        { blend: 'overlay', inner: [0.83, 0.66, 0.69, 0.35], outer: [0, 0, 0, 0.25], from: 0.5 },
        { blend: 'tint', inner: [0.85, 0.8, 0.8, 0.8] },
      ],
    },
  },
  {
    title: 'Xpro2',
    look: {
      colors: inTurn(sepia(0.2), contrast(1.15), saturation(1.25)),
      layers: [
        {
          blend: 'multiply',
          inner: [0.95, 0.95, 0.9, 0.5],
          outer: [0.17, 0.16, 0.5, 0.6],
          from: 0.35,
        },
      ],
    },
  },
];
