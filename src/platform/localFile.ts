/** A file on the device, as the camera and the pickers name it. */
export interface LocalFile {
  uri: string;
  type: string;
  name: string;
}

/** What a request takes as the content of a file. React Native reads the file while it sends it. */
export function readFile(file: LocalFile): Promise<Blob> {
  return Promise.resolve(file as unknown as Blob);
}
