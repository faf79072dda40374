/*
 * Keeps downloads as blobs in the browser's IndexedDB, with the path as the key, and counts the
 * bytes as they stream through.
 */
import { del, get, set } from 'idb-keyval';
import { files } from '../window-device/files';
import { writeToDisk } from '../window-device/writeToDisk';
import type { Downloads } from './downloads';

export const downloads: Downloads = {
  directory: 'documents',
  async fetch(url, path, onProgress) {
    const { ok, status, headers, body } = await fetch(url);
    if (!ok || !body) throw new Error(`The download ended with status ${status}`);
    // A missing header gives 0 and an unreadable one NaN; both become undefined, the unknown
    // total.
    const totalBytes = Number(headers.get('content-length')) || undefined;
    let writtenBytes = 0;
    const counter = new TransformStream<Uint8Array, Uint8Array>({
      transform(chunk, controller) {
        writtenBytes += chunk.length;
        onProgress(writtenBytes, totalBytes);
        controller.enqueue(chunk);
      },
    });
    // The whole body is gathered before anything is written, so a download that breaks off rejects
    // and leaves the earlier file in place.
    const file = await new Response(body.pipeThrough(counter)).blob();
    await writeToDisk(() => set(path, file, files));
  },
  getSize: async (path) => (await get<Blob>(path, files))?.size ?? 0,
  delete: (path) => del(path, files),
};
