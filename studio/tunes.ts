/*
 * Writes short pieces of music as code: each function lays notes on a new Tape and returns it.
 * Melodies and chords are strings that `notes` splits into steps, and a step's index times the
 * length of a beat gives its start in seconds. The length given to Tape is set by hand, so it has
 * to grow with the notes. The table at the end holds the functions themselves, so a tune is
 * computed when its `play` is called, anew each time.
 */
import { Tape } from './Tape';

/** Notes in a row; "." is a rest. */
const notes = (text: string): string[] => text.trim().split(/\s+/);

function nocturne(): Tape {
  const tape = new Tape(44);
  const beat = 0.46;
  const left = notes(`
    A2 E3 A3 C4 A3 E3   F2 C3 F3 A3 F3 C3   C3 G3 C4 E4 C4 G3   G2 D3 G3 B3 G3 D3
    D2 A2 D3 F3 D3 A2   A2 E3 A3 C4 A3 E3   E2 B2 E3 G#3 E3 B2  A2 E3 A3 C4 A3 E3
    F2 C3 F3 A3 F3 C3   G2 D3 G3 B3 G3 D3   E3 B3 E4 G4 E4 B3   A2 E3 A3 C4 A3 E3
    D2 A2 D3 F3 D3 A2   E2 B2 E3 G#3 E3 B2  A2 E3 A3 C4 E4 A4`);
  const right = notes(`
    . . E5 . . D5    C5 . . . A4 C5    G5 . . . E5 .    D5 . . . . .
    . . F5 . E5 D5   E5 . . C5 . .     B4 . . D5 . C5   A4 . . . . .
    . . A5 . G5 F5   G5 . . . D5 .     B5 . . . G5 E5   C5 . . . . .
    F5 . . E5 . D5   B4 . . C5 . B4    A4 . . . . .`);
  // Sways each step by up to 12 ms. Both hands use it with the same index, so they drift together;
  // step 0 gets no shift and cannot start before the tape.
  const hurry = (i: number) => i * beat + 0.012 * Math.sin(i * 2.3);
  left.forEach((note, i) => tape.piano(hurry(i), note, i % 6 === 0 ? 0.55 : 0.36));
  right.forEach((note, i) => note === '.' || tape.piano(hurry(i) + 0.015, note, 0.85));
  tape.room(0.5);
  return tape;
}

function strings(): Tape {
  const tape = new Tape(36);
  const beat = 0.27;
  const chords = [
    notes('C3 G3 E4 C4 G3 E4 C4 G3'),
    notes('A2 E3 C4 A3 E3 C4 A3 E3'),
    notes('F2 C3 A3 F3 C3 A3 C4 A3'),
    notes('G2 D3 B3 G3 D3 B3 D4 B3'),
  ];
  const tune = notes(`
    E5 . . D5 . C5 . .   C5 . . B4 . A4 . .   A4 . C5 . F5 . E5 .   D5 . . . G4 . . .
    E5 . G5 . . E5 . D5  C5 . . . E5 . A4 .   F4 . A4 . C5 . F5 .   D5 . . B4 . . . .`);
  for (let i = 0; i < 124; i++) {
    const chord = chords[Math.floor(i / 8) % 4] ?? [];
    tape.string(
      i * beat + 0.008 * Math.sin(i * 1.7),
      chord[i % 8] ?? 'C3',
      i % 8 === 0 ? 0.9 : 0.5,
    );
    const note = tune[i % tune.length] ?? '.';
    // The melody joins after four chords, at 32 * 0.27 = 8.64 s. As the index is not reset, it
    // enters with the second line of `tune`; the first follows at step 64.
    if (i >= 32 && note !== '.') tape.string(i * beat + 0.01, note, 0.75);
  }
  tape.string(124 * beat, 'C3', 0.9);
  tape.string(124 * beat + 0.05, 'E4', 0.7);
  tape.string(124 * beat + 0.1, 'C5', 0.7);
  tape.room(0.28);
  return tape;
}

function rainbeat(): Tape {
  const tape = new Tape(46);
  const beat = 60 / 84;
  // `map` also passes an index, which `notes` ignores; a second parameter there would change this
  // call.
  const chords = ['D3 F3 A3 C4 E4', 'G2 F3 B3 E4', 'C3 E3 G3 B3 D4', 'A2 G3 C4 E4'].map(notes);
  const tune = notes(
    '. . A4 C5 . E5 . .  D5 . . B4 . . . .  . G4 . B4 D5 . . .  C5 . . . A4 . . .',
  );
  for (let bar = 0; bar < 15; bar++) {
    const start = bar * 4 * beat;
    for (const note of chords[bar % 4] ?? []) {
      tape.bell(start, beat * 2.6, note, 0.9);
      tape.bell(start + beat * 2.5, beat * 1.4, note, 0.6);
    }
    // Bars 0 and 1 have chords alone, drums join in bar 2 and the melody in bar 4.
    if (bar < 2) continue;
    for (const place of [0, 1.75, 2.5]) tape.kick(start + place * beat);
    for (const place of [1, 3]) tape.brush(start + place * beat + 0.012, 0.2, 0.085);
    for (let i = 0; i < 8; i++)
      tape.brush(start + (i / 2 + (i % 2 ? 0.07 : 0)) * beat, 0.04, 0.035);
    if (bar < 4) continue;
    for (let i = 0; i < 8; i++) {
      // Eight half-beat steps a bar: bar 5 reads 8 to 15, from "D5".
      const note = tune[((bar % 4) * 8 + i) % tune.length] ?? '.';
      if (note !== '.') tape.bell(start + (i * beat) / 2 + 0.01, 1.1, note, 1.1);
    }
  }
  tape.room(0.3);
  tape.hiss(0.05, 0.4);
  return tape;
}

function harbour(): Tape {
  const tape = new Tape(34);
  const beat = 0.42;
  const bars = [
    'G2 B3 D4',
    'G2 B3 D4',
    'C3 C4 E4',
    'G2 B3 D4',
    'E3 B3 E4',
    'A2 C4 E4',
    'D3 C4 F#4',
    'G2 B3 D4',
  ].map(notes);
  const tune = notes(`
    D5 . B4  G4 . B4  E5 . D5  B4 . .   G4 . B4  C5 . E5  D5 . F#4  G4 . .
    D5 . G5  F#5 . D5 E5 . C5  B4 . D5  G5 . E5  C5 . A4  F#4 . A4  G4 . .
    D5 . B4  G4 . B4  E5 . D5  B4 . .   G4 . B4  C5 . E5  D5 . F#4  G4 . .`);
  tune.forEach((note, i) => {
    const [low = 'G2', ...chord] = bars[Math.floor(i / 3) % 8] ?? [];
    if (i % 3 === 0) tape.accordion(i * beat, beat * 0.9, low, 0.9);
    else for (const high of chord) tape.accordion(i * beat, beat * 0.42, high, 0.4);
    // A note lasts through the rests after it, up to three beats: "D5 . B4" holds D5 for two, 0.42
    // * 2 * 0.97 = 0.81 s. Past the end `tune` gives undefined, which counts as no rest.
    const length = tune[i + 1] === '.' ? (tune[i + 2] === '.' ? 3 : 2) : 1;
    if (note !== '.') tape.accordion(i * beat, beat * length * 0.97, note, 0.85);
  });
  tape.room(0.35);
  tape.hiss(0.1, 0.03, (t) => 0.5 + 0.5 * Math.sin(t * 0.9));
  return tape;
}

/** Waves that come in and go out again. */
export function surf(seconds: number): Tape {
  const tape = new Tape(seconds);
  // The curve rises from 0.35 at the start to 1 halfway and returns to 0.35, so both ends match.
  tape.hiss(0.5, 0.12, (t) => 0.35 + 0.65 * Math.sin((Math.PI * t) / seconds) ** 2);
  return tape;
}

/** Each with the picture that is its cover. */
export const tunes = {
  nocturne: { cover: 'moonrise', play: nocturne },
  strings: { cover: 'hills', play: strings },
  rainbeat: { cover: 'storm', play: rainbeat },
  harbour: { cover: 'sunset', play: harbour },
};
