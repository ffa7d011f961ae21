import { Random } from '../sandbox/data/random';

export const RATE = 32_000;

/** "A4" is 440 Hz; "C#5" and "Eb3" work as well. */
export function pitch(note: string): number {
  const [, letter = 'A', sign = '', octave = '4'] = /^([A-G])([#b]?)(\d)$/.exec(note) ?? [];
  const step = 'C D EF G A B'.indexOf(letter) + (sign === '#' ? 1 : sign === 'b' ? -1 : 0);
  return 440 * 2 ** ((step - 9) / 12 + Number(octave) - 4);
}

/** One channel of sound, onto which instruments play at any moment. */
export class Tape {
  readonly samples: Float32Array;
  private readonly random = new Random(3);

  constructor(readonly seconds: number) {
    this.samples = new Float32Array(Math.ceil(seconds * RATE));
  }

  /** `wave` gives the value at a time after the start of the tone. */
  play(at: number, length: number, wave: (time: number) => number): void {
    const start = Math.round(at * RATE);
    const end = Math.min(start + length * RATE, this.samples.length);
    for (let i = Math.max(start, 0); i < end; i++) {
      this.samples[i] = (this.samples[i] ?? 0) + wave((i - start) / RATE);
    }
  }

  piano(at: number, note: string, loud = 1): void {
    const base = pitch(note);
    const partials = [1, 2, 3, 4, 5, 6, 7].filter((n) => n * base < RATE / 2.5);
    this.play(at, 5, (t) => {
      let sum = 0;
      for (const n of partials) {
        // The strings of a real piano are stiff, which spreads the overtones.
        const frequency = n * base * Math.sqrt(1 + 0.0005 * n * n);
        const fading = Math.exp(-t * (0.5 + 0.4 * n) * Math.sqrt(base / 220));
        sum += (Math.sin(2 * Math.PI * frequency * t) * fading) / n ** (2.1 - 0.5 * loud);
      }
      return 0.16 * loud * sum * Math.min(1, t * 260);
    });
  }

  /** A noise goes round in a loop as long as the string and loses its edges. */
  string(at: number, note: string, loud = 1): void {
    const loop = Array.from({ length: Math.round(RATE / pitch(note)) }, () => this.noise());
    let place = 0;
    this.play(at, 3.2, (t) => {
      const next = (place + 1) % loop.length;
      const value = loop[place] ?? 0;
      loop[place] = 0.498 * (value + (loop[next] ?? 0));
      place = next;
      return 0.34 * loud * value * Math.min(1, (3.2 - t) * 9);
    });
  }

  /** Two reeds, a little out of tune with each other. */
  accordion(at: number, length: number, note: string, loud = 1): void {
    const base = pitch(note);
    const swell = (t: number) => Math.min(1, t * 16, (length - t) * 14);
    this.play(at, length, (t) => {
      let sum = 0;
      for (let n = 1; n < 9 && n * base < RATE / 2.5; n++) {
        const reeds =
          Math.sin(2 * Math.PI * n * base * t) + Math.sin(2 * Math.PI * n * base * 1.0045 * t);
        sum += reeds / n ** 1.25;
      }
      return 0.045 * loud * sum * swell(t);
    });
  }

  bell(at: number, length: number, note: string, loud = 1): void {
    const base = pitch(note);
    this.play(at, length, (t) => {
      const metal = 1.4 * Math.exp(-t * 7) * Math.sin(2 * Math.PI * base * 7 * t);
      const body =
        Math.sin(2 * Math.PI * base * t + metal) * (1 + 0.16 * Math.sin(2 * Math.PI * 5 * t));
      return 0.09 * loud * body * Math.exp(-t * 0.9) * Math.min(1, t * 90, (length - t) * 12);
    });
  }

  kick(at: number): void {
    this.play(
      at,
      0.3,
      (t) =>
        0.5 * Math.sin(2 * Math.PI * (46 * t + 2.6 * (1 - Math.exp(-t * 32)))) * Math.exp(-t * 11),
    );
  }

  /** A short breath of noise: a brush on the snare, or the hat when it is very short. */
  brush(at: number, length: number, loud: number): void {
    let last = 0;
    this.play(at, length, (t) => {
      const now = this.noise();
      const bright = now - last;
      last = now;
      return loud * bright * Math.exp((-t * 5) / length);
    });
  }

  /** Rain, or the sea when it swells. `soft` keeps the high tones out. */
  hiss(loud: number, soft: number, swell: (time: number) => number = () => 1): void {
    let low = 0;
    this.play(0, this.seconds, (t) => {
      low += (this.noise() - low) * soft;
      return loud * low * swell(t);
    });
  }

  /** The room around the instruments: echoes that echo each other. */
  room(amount: number): void {
    const dry = this.samples.slice();
    for (const delay of [0.0297, 0.0371, 0.0411, 0.0437, 0.0533]) {
      const steps = Math.round(delay * RATE);
      const echo = new Float32Array(this.samples.length);
      let low = 0;
      for (let i = steps; i < echo.length; i++) {
        low += ((echo[i - steps] ?? 0) - low) * 0.55;
        echo[i] = (dry[i - steps] ?? 0) + 0.82 * low;
        this.samples[i] = (this.samples[i] ?? 0) + (amount / 5) * (echo[i] ?? 0);
      }
    }
  }

  /** A WAV file as loud as it can be, with a soft start and end. */
  toWav(): Buffer {
    const loudest = this.samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
    const wav = Buffer.alloc(44 + this.samples.length * 2);
    wav.write('RIFF', 0);
    wav.writeUInt32LE(wav.length - 8, 4);
    wav.write('WAVEfmt ', 8);
    wav.writeUInt32LE(16, 16);
    wav.writeUInt16LE(1, 20);
    wav.writeUInt16LE(1, 22);
    wav.writeUInt32LE(RATE, 24);
    wav.writeUInt32LE(RATE * 2, 28);
    wav.writeUInt16LE(2, 32);
    wav.writeUInt16LE(16, 34);
    wav.write('data', 36);
    wav.writeUInt32LE(this.samples.length * 2, 40);
    this.samples.forEach((value, i) => {
      const fade = Math.min(1, i / 900, (this.samples.length - i) / (RATE * 1.2));
      wav.writeInt16LE(Math.round((value / loudest) * 29_000 * fade), 44 + i * 2);
    });
    return wav;
  }

  private noise(): number {
    return this.random.next() * 2 - 1;
  }
}
