/** What Hermes brings beside the language itself. The app sees nothing else of what Node adds to it. */
export const hermes = {
  /** React Native asks before it puts its own promises in the place of the engine's. */
  HermesInternal: { hasPromise: () => true },
  TextEncoder,
  atob,
  btoa,
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  requestAnimationFrame: (draw: (time: number) => void) =>
    setTimeout(() => draw(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
};

/** Parts of the language that Node's engine has and Hermes lacks. */
export const UNKNOWN_TO_HERMES = [
  'Atomics',
  'SharedArrayBuffer',
  'WebAssembly',
  'Intl.DisplayNames',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
];
