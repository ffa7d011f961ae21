import type * as native from './mediaLibrary';

/** A browser has a folder for downloads. */
export const saveToGallery: typeof native.saveToGallery = async (url, fileName) => {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The picture cannot be loaded: ${response.status}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(await response.blob());
  link.download = fileName;
  link.click();
  URL.revokeObjectURL(link.href);
};

/** A browser has no albums. */
export const saveToAlbum: typeof native.saveToAlbum = async () => {};
