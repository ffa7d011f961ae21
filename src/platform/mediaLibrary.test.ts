import { saveToGallery } from './mediaLibrary';

/** What lies where, and what the gallery has got. */
const mockDisk = new Map<string, string>();
const mockSaved: (string | undefined)[] = [];

jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
  }
  class Directory extends Entry {
    create() {}
    delete() {
      for (const uri of mockDisk.keys()) if (uri.startsWith(this.uri)) mockDisk.delete(uri);
    }
  }
  class File extends Entry {
    static async downloadFileAsync(url: string, file: File) {
      if (url.includes('missing')) throw new Error('404');
      mockDisk.set(file.uri, url);
      await new Promise((resolve) => setTimeout(resolve, 10));
      return file;
    }
  }
  return { Directory, File, Paths: { cache: 'cache' } };
});
jest.mock('expo-crypto', () => ({ randomUUID: () => crypto.randomUUID() }));
jest.mock('expo-media-library', () => ({
  getPermissionsAsync: () => Promise.resolve({ granted: true }),
  Asset: { create: (uri: string) => Promise.resolve(mockSaved.push(mockDisk.get(uri))) },
}));

test('two pictures of a post that are saved at once do not mix, and leave no files', async () => {
  await Promise.all([saveToGallery('/1', 'post.jpg'), saveToGallery('/2', 'post.jpg')]);
  await expect(saveToGallery('/missing', 'post.jpg')).rejects.toThrow('404');
  expect(mockSaved.sort()).toEqual(['/1', '/2']);
  expect(mockDisk.size).toBe(0);
});
