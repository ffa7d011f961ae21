/*
 * Saves pictures through a fake disk, network and gallery. The disk maps each path to the address
 * its content came from, so what the gallery has got tells which picture it was given. Folders
 * have to be created before anything is written into them, as on a device.
 */
import { saveToGallery } from './mediaLibrary';

/** What lies where, and what the gallery has got. */
const mockDisk = new Map<string, string>();
const mockFolders = new Set<string>();
const mockSaved: (string | undefined)[] = [];

jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    get parentDirectory() {
      return new Directory(this.uri.slice(0, this.uri.lastIndexOf('/')));
    }
  }
  class Directory extends Entry {
    create() {
      mockFolders.add(this.uri);
    }
    delete() {
      // Takes along whatever lies deeper, as the folder may contain another.
      for (const uri of mockDisk.keys()) if (uri.startsWith(this.uri)) mockDisk.delete(uri);
    }
  }
  class File extends Entry {
    static async downloadFileAsync(url: string, file: File) {
      // Makes the test of the camera's file fail unless that file is copied instead.
      if (!url.startsWith('https:')) throw new Error('Expected a server');
      if (url.includes('missing')) throw new Error('404');
      file.write(url);
      // Keeps both downloads open at once: with a shared path, the second would overwrite the
      // first before the gallery reads it.
      await new Promise((resolve) => setTimeout(resolve, 10));
      return file;
    }
    async copy(file: File) {
      file.write(this.uri);
    }
    write(content: string) {
      if (!mockFolders.has(this.parentDirectory.uri)) throw new Error('No such folder');
      mockDisk.set(this.uri, content);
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
  await Promise.all([
    saveToGallery('https://1', 'post.jpg'),
    saveToGallery('https://2', 'post.jpg'),
  ]);
  await expect(saveToGallery('https://missing', 'post.jpg')).rejects.toThrow('404');
  // Taking the entries out leaves the list empty for the next test.
  expect(mockSaved.splice(0).sort()).toEqual(['https://1', 'https://2']);
  expect(mockDisk.size).toBe(0);
});

test('what the camera took is saved under a name with a folder', async () => {
  // The file lies in "shots" within the random folder, so creating the random folder alone would
  // not be enough.
  await saveToGallery('file:///shot.jpg', 'shots/1.jpg');
  expect(mockSaved).toEqual(['file:///shot.jpg']);
});
