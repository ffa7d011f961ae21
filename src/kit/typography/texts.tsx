/*
 * Short forms of Typography that preset its type, and for headings the font. The caller's props
 * are spread last, so they win over the presets.
 */
import type { ComponentProps } from 'react';

import { Typography } from './Typography';

type TextPreset = ComponentProps<typeof Typography>;

export const H1 = (props: TextPreset) => <Typography type="H1" font="bold" {...props} />;
export const H2 = (props: TextPreset) => <Typography type="H2" font="bold" {...props} />;
export const H3 = (props: TextPreset) => <Typography type="H3" font="bold" {...props} />;
export const H4 = (props: TextPreset) => <Typography type="H4" font="bold" {...props} />;

/**
 * No font is set from here on, so these fall back to Typography's 'regular' unless the caller
 * names one, as in font="medium".
 */
export const B1 = (props: TextPreset) => <Typography type="B1" {...props} />;
export const B2 = (props: TextPreset) => <Typography type="B2" {...props} />;
export const B3 = (props: TextPreset) => <Typography type="B3" {...props} />;
export const B4 = (props: TextPreset) => <Typography type="B4" {...props} />;

export const Btn1 = (props: TextPreset) => <Typography type="Btn1" {...props} />;
export const Btn2 = (props: TextPreset) => <Typography type="Btn2" {...props} />;
export const Btn3 = (props: TextPreset) => <Typography type="Btn3" {...props} />;
