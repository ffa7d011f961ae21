import { Asset } from 'expo-asset';

/**
 * An exported page knows the fonts of its texts before there is any script of the app. It has begun to load
 * those that are read first; the browser loads the others once a text is drawn with them.
 */
const faces = new Map([...document.fonts].map((face) => [face.family, face]));

export function isFontLoaded(family: string): boolean {
  const status = faces.get(family)?.status;
  return status === 'loaded' || status === 'unloaded';
}

/**
 * The library writes all faces into one style sheet, which the browser reads anew with each of them:
 * every letter on the screen would lose its font for a moment.
 */
export async function loadFonts(files: Record<string, number | string>): Promise<void> {
  await Promise.all(Object.entries(files).map(([family, file]) => loadFont(family, file)));
}

async function loadFont(family: string, file: number | string): Promise<void> {
  if (isFontLoaded(family)) return;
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
