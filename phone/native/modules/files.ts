/*
 * Plays the file system as a map from a URI to the chunks in which the file came. Downloads fill
 * it, and a file object looks its URI up at each access, so two objects with one URI see the same
 * file.
 */
import { emitExpoEvent, playExpoModules, SharedObject } from '../expo-modules';
import { host } from '../host';

// The app's files and its downloads. They end with the run.

const files = new Map<string, Uint8Array[]>();

const sizeOf = (chunks: Uint8Array[]) => chunks.reduce((size, { length }) => size + length, 0);

/** The beginning of a file, as text. */
export const readStart = (uri: string) =>
  String.fromCharCode(...(files.get(uri)?.[0]?.subarray(0, 1000) ?? []));

class Path extends SharedObject {
  constructor(readonly uri: string) {
    super();
  }
  validatePath() {}
}

class PlayedFile extends Path {
  get exists() {
    return files.has(this.uri);
  }
  get size() {
    return sizeOf(files.get(this.uri) ?? []);
  }
  get contentUri() {
    return this.uri.replace('file:', 'content:');
  }
  delete() {
    files.delete(this.uri);
  }
}

async function downloadFileAsync(url: string, { uri }: Path, _options: object, uuid: string) {
  const reply = await host.network.request(url, { method: 'GET' });
  // This comes before the map is touched, so a refused download leaves an older file as it was.
  if (reply.status >= 300) throw new Error(`Status ${reply.status}`);
  const chunks: Uint8Array[] = [];
  // The array is stored while still empty, so the file exists and grows during the download.
  files.set(uri, chunks);
  await reply.stream(
    (bytes) => {
      chunks.push(bytes);
      // After chunks of 1000 and 500 bytes the app hears 1000, then 1500.
      const data = { bytesWritten: sizeOf(chunks), totalBytes: -1 };
      emitExpoEvent('FileSystem', 'downloadProgress', { uuid, data });
    },
    (failure) => {
      if (failure) throw new Error(failure);
    },
  );
  return uri;
}

playExpoModules({
  FileSystem: {
    documentDirectory: 'file:///data/user/0/app/files/',
    FileSystemDirectory: Path,
    FileSystemFile: PlayedFile,
    downloadFileAsync,
  },
});
