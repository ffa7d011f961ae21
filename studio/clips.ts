import { landscapes } from './landscapes';
import type { Tape } from './Tape';
import { surf, tunes } from './tunes';

export interface Clip {
  size: [width: number, height: number];
  seconds: number;
  rate: number;
  /** Of a landscape in which `time` moves. */
  settings: Record<string, string>;
  sound: () => Tape;
}

export const clips: Record<string, Clip> = {
  /** Over the ridge and towards the peaks. */
  flight: {
    size: [640, 360],
    seconds: 20,
    rate: 20,
    settings: {
      ...landscapes.alpine?.settings,
      TIME: 'time',
      SAMPLES: '1',
      CAMERA: 'vec3(0.35 * sin(time * 0.16), 1.02 + 0.05 * sin(time * 0.3), 0.14 * time)',
      YAW: '0.3 * sin(time * 0.12)',
      PITCH: '-0.16',
    },
    sound: tunes.nocturne.play,
  },
  /** The sea at sunset, upright. */
  waves: {
    size: [432, 768],
    seconds: 2,
    rate: 25,
    settings: { ...landscapes.sunset?.settings, TIME: 'time', SAMPLES: '1', PITCH: '-0.06' },
    sound: () => surf(2),
  },
};
