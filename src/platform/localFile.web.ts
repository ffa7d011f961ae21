import type { LocalFile } from './localFile';

export type { LocalFile };

export async function readFile({ uri, type, name }: LocalFile): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type });
}
