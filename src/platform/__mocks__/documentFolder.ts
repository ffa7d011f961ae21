/*
 * Keeps documents in a map in place of a disk, while the download still goes through axios, so the
 * answer to that request decides what is stored.
 */
import axios from 'axios';

import type * as actual from '../documentFolder';

/** What lies on the device, by its path. */
export const documents = new Map<string, ArrayBuffer>();

export const findDocument: typeof actual.findDocument = async (path) =>
  documents.has(path) ? `file:///documents/${path}` : undefined;

export const downloadDocument: typeof actual.downloadDocument = async ({ uri, headers }, path) => {
  const { data } = await axios.get<ArrayBuffer>(uri, { headers, responseType: 'arraybuffer' });
  documents.set(path, data);
};

export const deleteDocument: typeof actual.deleteDocument = async (path) => {
  documents.delete(path);
};

export const deleteFolder: typeof actual.deleteFolder = async (path) => {
  for (const key of documents.keys()) {
    // The slash keeps folder `a` from taking `ab/1` with it.
    if (key.startsWith(`${path}/`)) documents.delete(key);
  }
};
