/** What the controls lie on is always dark. */
export const CONTROL_COLOR = '#F7F7F7';
export const CONTROL_SIZE = 26;

/** Glyphs of the ionicon font. */
export const PLAY = 0xf4c6;
export const PAUSE = 0xf493;
export const EXPAND = 0xf2e0;
export const VOLUME_HIGH = 0xf613;
export const VOLUME_MUTE = 0xf61c;
