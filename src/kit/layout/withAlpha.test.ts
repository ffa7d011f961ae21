/*
 * Checks that hex and rgba colours lose their own alpha, and that 1 prints as plain rgb.
 */
import { withAlpha } from './withAlpha';

test.each(['#1e1e1e', '#1e1e1eff', 'rgba(30, 30, 30, 0.25)'])(
  'the alpha of %s is replaced',
  (color) => {
    expect([withAlpha(color, 0), withAlpha(color, 1)]).toEqual([
      'rgba(30, 30, 30, 0)',
      'rgb(30, 30, 30)',
    ]);
  },
);
