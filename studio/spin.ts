/**
 * Builds sixteen SVG strings at load, each with four spiral arms turned a little further, which
 * `makeSpin` paints in order and joins into a GIF.
 */
const ARMS = ['#e3a94a', '#c65b3f', '#f1e4cc', '#3c8a86'];
const FRAMES = 16;

/** A ball of yarn that winds itself up, over and over. */
export const spin = {
  size: [320, 320] as [number, number],
  frames: Array.from({ length: FRAMES }, (_, frame) => {
    const arms = ARMS.map((color, arm) => {
      const points = Array.from({ length: 90 }, (_, step) => {
        // Each frame adds 5.625 degrees, a sixteenth of the quarter turn between neighbouring
        // arms.
        const angle = step / 9 + ((arm + frame / FRAMES) / ARMS.length) * 2 * Math.PI;
        const radius = 2 + step * 1.55;
        return `${160 + radius * Math.cos(angle)},${160 + radius * Math.sin(angle)}`;
      });
      return `<polyline points="${points.join(' ')}" fill="none" stroke="${color}" stroke-width="17" stroke-linecap="round"/>`;
    });
    return `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="320"><rect width="320" height="320" fill="#24415e"/>${arms.join('')}</svg>`;
  }),
};
