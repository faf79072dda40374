import { File, Paths } from 'expo-file-system';

/** Files that the app fetches and keeps, in a folder that no other app reads. */
export interface Downloads {
  directory: string;
  /**
   * Replaces what lies at the path. The total is unknown if the server doesn't say it. Rejects unless the file has
   * come whole, with a status from 200 to 299.
   */
  fetch(
    url: string,
    path: string,
    onProgress: (writtenBytes: number, totalBytes: number | undefined) => void,
  ): Promise<void>;
  /** 0 for a missing file. */
  getSize(path: string): Promise<number>;
  /** Does nothing if the file is missing. */
  delete(path: string): Promise<void>;
}

export const downloads: Downloads = {
  get directory() {
    return Paths.document.uri.replace(/\/$/, '');
  },
  async fetch(url, path, onProgress) {
    await File.downloadFileAsync(url, new File(path), {
      idempotent: true,
      onProgress: ({ bytesWritten, totalBytes }) =>
        onProgress(bytesWritten, totalBytes > 0 ? totalBytes : undefined),
    });
  },
  getSize: async (path) => new File(path).size,
  async delete(path) {
    const file = new File(path);
    if (file.exists) file.delete();
  },
};
