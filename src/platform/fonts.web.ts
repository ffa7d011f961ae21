import { Asset } from 'expo-asset';

const loading = new Map<string, Promise<void>>();
const loaded = new Set<string>();

export const isFontLoaded = (family: string): boolean => loaded.has(family);

/**
 * The library writes all faces into one style sheet, which the browser reads anew with each of them:
 * every letter on the screen would lose its font for a moment.
 */
export async function loadFonts(files: Record<string, number | string>): Promise<void> {
  await Promise.all(Object.entries(files).map(([family, file]) => loadFont(family, file)));
}

function loadFont(family: string, file: number | string): Promise<void> {
  const known = loading.get(family);
  if (known) return known;
  const { uri } = Asset.fromModule(file);
  const font = new FontFace(family, `url(${JSON.stringify(uri)})`).load().then(
    (face) => {
      document.fonts.add(face);
      loaded.add(family);
    },
    (failure: unknown) => {
      loading.delete(family);
      throw failure;
    },
  );
  loading.set(family, font);
  return font;
}
