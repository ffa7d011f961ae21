import { Asset } from 'expo-asset';

/** An exported page has begun to load the fonts of its texts before there was any script of the app. */
const faces = new Map([...document.fonts].map((face) => [face.family, face]));

export const isFontLoaded = (family: string): boolean => faces.get(family)?.status === 'loaded';

/**
 * The library writes all faces into one style sheet, which the browser reads anew with each of them:
 * every letter on the screen would lose its font for a moment.
 */
export async function loadFonts(files: Record<string, number | string>): Promise<void> {
  await Promise.all(Object.entries(files).map(([family, file]) => loadFont(family, file)));
}

async function loadFont(family: string, file: number | string): Promise<void> {
  const face = faces.get(family) ?? addFace(family, file);
  try {
    await face.load();
  } catch (failure) {
    // The next to ask for it tries again.
    document.fonts.delete(face);
    faces.delete(family);
    throw failure;
  }
}

function addFace(family: string, file: number | string): FontFace {
  const { uri } = Asset.fromModule(file);
  const face = new FontFace(family, `url(${JSON.stringify(uri)})`);
  document.fonts.add(face);
  faces.set(family, face);
  return face;
}
