import type { LocalFile } from './localFile';

export type { LocalFile };

/** Without a copy of the content if the file itself is known: a browser reads it while it sends it. */
export async function readFile({ uri, type, name, file }: LocalFile): Promise<Blob> {
  return new File([file ?? (await (await fetch(uri)).blob())], name, { type });
}

export const putFromDisk = undefined;

/** The browser frees it once nothing shows it. */
export const discardFile = async (uri: string): Promise<void> => URL.revokeObjectURL(uri);
