import type * as native from './documentFolder';

/** A browser keeps whole answers, by an address. Nothing is ever asked of this one. */
const getAddress = (path: string) => new URL(`/documents/${path}`, window.location.origin).href;

const openFolder = () => caches.open('documents');

/** The page holds the file by this address until `URL.revokeObjectURL`. */
export const findDocument: typeof native.findDocument = async (path) => {
  const kept = await (await openFolder()).match(getAddress(path));
  return kept && URL.createObjectURL(await kept.blob());
};

export const downloadDocument: typeof native.downloadDocument = async ({ uri, headers }, path) => {
  const response = await fetch(uri, { headers });
  if (!response.ok) throw new Error(`The file cannot be loaded: ${response.status}`);
  await (await openFolder()).put(getAddress(path), response);
};

export const deleteDocument: typeof native.deleteDocument = async (path) => {
  await (await openFolder()).delete(getAddress(path));
};

export const deleteFolder: typeof native.deleteFolder = async (path) => {
  const kept = await openFolder();
  const inFolder = (await kept.keys()).filter(({ url }) => url.startsWith(getAddress(`${path}/`)));
  await Promise.all(inFolder.map((request) => kept.delete(request)));
};
