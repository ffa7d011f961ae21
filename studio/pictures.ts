import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { drawings } from './drawings';
import { faces } from './faces';
import { landscapes } from './landscapes';

export interface Picture {
  size: [width: number, height: number];
  /** A shader with a function `paint`, or an SVG drawing. */
  shader?: string;
  svg?: string;
  /** Made from so few rays of light that the grain must be smoothed out. */
  grainy?: boolean;
}

const read = (...path: string[]) => readFileSync(join(__dirname, ...path), 'utf8');

/** A shader whose settings are names in capitals. */
export function landscapeShader(settings: Record<string, string>): string {
  return withSettings(read('landscape.glsl'), settings);
}

function withSettings(source: string, settings: Record<string, string>): string {
  const lines = Object.entries(settings).map(([name, value]) => `#define ${name} ${value}`);
  return [...lines, source].join('\n');
}

/** `samples` is how often light is followed for each point of a traced picture. */
export function listPictures(samples: number): Record<string, Picture> {
  const pictures: Record<string, Picture> = {};
  for (const [name, { size, settings }] of Object.entries(landscapes)) {
    const shader = landscapeShader({ ...settings, TIME: '0.0', SAMPLES: '2' });
    pictures[name] = { size, shader };
  }
  const trace = (scene: string, settings: Record<string, string>) =>
    withSettings([read('shapes.glsl'), scene, read('trace.glsl')].join('\n'), settings);
  for (const file of readdirSync(join(__dirname, 'still-lifes'))) {
    const scene = read('still-lifes', file);
    const [, width = '', height = ''] = /SIZE vec2\((\d+), (\d+)\)/.exec(scene) ?? [];
    pictures[file.replace('.glsl', '')] = {
      size: [Number(width), Number(height)],
      shader: trace(scene, { SAMPLES: String(samples) }),
      grainy: true,
    };
  }
  for (const [name, settings] of Object.entries(faces)) {
    const shader = trace(read('portrait.glsl'), { ...settings, SAMPLES: String(samples * 2) });
    pictures[`face-${name}`] = { size: [320, 320], shader, grainy: true };
  }
  return { ...pictures, ...drawings };
}
