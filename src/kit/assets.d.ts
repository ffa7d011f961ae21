/** Files that the bundler ships with the app: each import is what an image or font is loaded by. */
declare module '*.ttf' {
  const file: number;
  export default file;
}

declare module '*.svg' {
  const file: number;
  export default file;
}

declare module '*.png' {
  const file: number;
  export default file;
}
