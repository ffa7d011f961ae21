/**
 * Makes the pictures, clips and sounds of the sandbox, all or those that are named:
 *
 *   npx tsx studio/make.ts [names]
 *
 * It needs ffmpeg; the results are committed, so nobody needs it to start the sandbox. With DRAFT=0.3
 * pictures come quickly and at that scale, into the temporary folder.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { encode } from 'blurhash';
import { chromium, type Page } from 'playwright-core';

import { findBrowser } from '../e2e/findBrowser';
import { clips, type Clip } from './clips';
import { landscapeShader, listPictures, type Picture } from './pictures';
import { spin } from './spin';
import { tunes } from './tunes';

interface Entry {
  file: string;
  mime: string;
  width: number;
  height: number;
  blurhash: string;
  seconds?: number;
  poster?: string;
  /** What a locked post shows of it, a WebP file in base64. */
  veil?: string;
}

const media = join(__dirname, '../sandbox/media');
/**
 * Zero and NaN both count as no draft, so a value that is not a number gives a full run. Only
 * pictures shrink; clips and the spin keep their size.
 */
const draft = Number(process.env.DRAFT ?? 0);
const folder = draft ? tmpdir() : join(media, 'files');
const catalogueFile = join(media, 'catalogue.json');
/**
 * Read once at the start and used for the covers of tunes; `main` reads the file afresh before it
 * saves.
 */
const catalogue = JSON.parse(readFileSync(catalogueFile, 'utf8')) as Record<string, Entry>;
const pictures = listPictures(draft ? 8 : 14);

/**
 * A failing ffmpeg throws and so ends the run. Output sent to `-` comes back as the return value,
 * which is how the veil is made.
 */
function ffmpeg(input: Buffer | null, ...options: string[]): Buffer {
  return execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...options], { input: input ?? '' });
}

/** Puts the picture on the page's `canvas`. */
async function paint(page: Page, { shader, svg }: Picture, [width, height]: number[]) {
  // As JSON the source becomes a quoted literal, so its quotes and line breaks survive inside the
  // evaluated code.
  const source = JSON.stringify(shader ?? svg);
  const making = shader
    ? `studio.createCamera(${source}, ${width}, ${height})(0)`
    : `studio.draw(${source}, ${width}, ${height})`;
  await page.evaluate(`(async () => { globalThis.canvas = await ${making}; })()`);
}

async function shoot(page: Page): Promise<Buffer> {
  return Buffer.from(String(await page.evaluate('studio.toPng(canvas)')), 'base64');
}

async function blurhashOf(page: Page): Promise<string> {
  // 32 by 32 points with four channels make the 4096 values that `encode` expects. They come from
  // the canvas painted last, so this has to run before the next `paint`.
  const pixels = (await page.evaluate('studio.sample(canvas, 32, 32)')) as number[];
  return encode(Uint8ClampedArray.from(pixels), 32, 32, 4, 4);
}

async function makePicture(page: Page, name: string, picture: Picture): Promise<Entry> {
  const size = picture.size.map((length) => Math.round(length * (draft || 1)));
  const [width = 0, height = 0] = size;
  await paint(page, picture, size);
  const file = `${name}.webp`;
  const png = await shoot(page);
  const smooth = picture.grainy ? ['-vf', 'nlmeans=s=4:p=5:r=13'] : [];
  ffmpeg(png, '-i', '-', ...smooth, '-quality', '80', join(folder, file));
  // A picture of 864 by 1080 goes to 96 by 120, is blurred and ends at 24 by 30; the -2 keeps the
  // ratio with an even height.
  const tiny = ['-vf', 'scale=96:-2,gblur=4,scale=24:-2', '-quality', '60', '-f', 'webp', '-'];
  const veil = ffmpeg(png, '-i', '-', ...tiny).toString('base64');
  return { file, mime: 'image/webp', width, height, blurhash: await blurhashOf(page), veil };
}

async function makeClip(page: Page, name: string, clip: Clip): Promise<Entry> {
  const [width, height] = clip.size;
  const frames = mkdtempSync(join(tmpdir(), 'frames-'));
  const shader = JSON.stringify(landscapeShader(clip.settings));
  // The camera stays on the page, so it is created once for all frames. The closing 0 is what
  // `evaluate` sends back, in place of a function that cannot be sent.
  await page.evaluate(`globalThis.camera = studio.createCamera(${shader}, ${width}, ${height}); 0`);
  for (let frame = 0; frame < clip.seconds * clip.rate; frame++) {
    await page.evaluate(`globalThis.canvas = camera(${frame / clip.rate}); 0`);
    writeFileSync(join(frames, `${frame}.png`), await shoot(page));
  }
  const file = `${name}.mp4`;
  const poster = `${name}-still.webp`;
  const sound = join(frames, 'sound.wav');
  writeFileSync(sound, clip.sound().toWav());
  const input = ['-framerate', String(clip.rate), '-i', join(frames, '%d.png'), '-i', sound];
  // With yuv420p the colours have half the resolution, so libx264 needs an even width and height.
  const video = ['-c:v', 'libx264', '-preset', 'veryslow', '-crf', '32', '-pix_fmt', 'yuv420p'];
  // `-t` cuts the sound off where the film ends.
  const audio = ['-c:a', 'aac', '-b:a', '48k', '-t', String(clip.seconds)];
  ffmpeg(null, ...input, ...video, ...audio, '-movflags', '+faststart', join(folder, file));
  ffmpeg(null, '-i', join(frames, '0.png'), '-quality', '78', join(folder, poster));
  rmSync(frames, { recursive: true });
  const blurhash = await blurhashOf(page);
  return { file, mime: 'video/mp4', width, height, blurhash, seconds: clip.seconds, poster };
}

function makeTune(name: keyof typeof tunes): Entry {
  const { cover, play } = tunes[name];
  const tape = play();
  const file = `${name}.mp3`;
  ffmpeg(tape.toWav(), '-i', '-', '-b:a', '56k', join(folder, file));
  // The cover has to be in the catalogue before the run starts; for one that is not, the defaults
  // are used.
  const { file: poster = '', blurhash = '', veil } = catalogue[cover] ?? {};
  const seconds = tape.seconds;
  return { file, mime: 'audio/mpeg', width: 0, height: 0, blurhash, seconds, poster, veil };
}

/** A short film that goes round in a circle. */
async function makeSpin(page: Page): Promise<Entry> {
  const frames = mkdtempSync(join(tmpdir(), 'frames-'));
  for (const [frame, svg] of spin.frames.entries()) {
    await paint(page, { size: spin.size, svg }, spin.size);
    writeFileSync(join(frames, `${frame}.png`), await shoot(page));
  }
  // One palette of 24 colours is worked out from all frames together; without dithering, flat
  // areas stay flat.
  const palette = 'split[a][b];[a]palettegen=max_colors=24[p];[b][p]paletteuse=dither=none';
  const input = ['-framerate', '16', '-i', join(frames, '%d.png')];
  ffmpeg(null, ...input, '-vf', palette, join(folder, 'spin.gif'));
  rmSync(frames, { recursive: true });
  const [width, height] = spin.size;
  return { file: 'spin.gif', mime: 'image/gif', width, height, blurhash: await blurhashOf(page) };
}

/**
 * The first kind that knows the name wins, so a name must not be used by two kinds.
 */
async function make(page: Page, name: string): Promise<Entry> {
  const picture = pictures[name];
  const clip = clips[name];
  if (picture) return makePicture(page, name, picture);
  if (clip) return makeClip(page, name, clip);
  if (name === 'spin') return makeSpin(page);
  if (name in tunes) return makeTune(name as keyof typeof tunes);
  throw new Error(`There is nothing named ${name}`);
}

async function main(wanted: string[]): Promise<void> {
  // SwiftShader runs the shaders on the processor, so no graphics card is needed, and with the
  // watchdog off a slow frame is not cut short.
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-gpu-watchdog'],
  });
  const page = await browser.newPage();
  await page.addScriptTag({ path: join(__dirname, 'studio.js') });
  const all = [pictures, clips, tunes, { spin }].flatMap((kind) => Object.keys(kind));
  // One at a time, since they share the `canvas` on the page. Each entry is saved as soon as it is
  // made, so a later failure does not lose it.
  for (const name of wanted.length ? wanted : all) {
    const start = Date.now();
    const entry = await make(page, name);
    process.stdout.write(`${name} ${Math.round((Date.now() - start) / 1000)} s\n`);
    if (draft) continue;
    // Another run may have written in the meantime.
    const latest = JSON.parse(readFileSync(catalogueFile, 'utf8')) as Record<string, Entry>;
    // Replaces just this entry: a known name keeps its place, a new one goes to the end.
    writeFileSync(catalogueFile, `${JSON.stringify({ ...latest, [name]: entry }, null, 2)}\n`);
  }
  await browser.close();
}

void main(process.argv.slice(2));
