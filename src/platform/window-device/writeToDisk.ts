import { addToWindowDevice } from './addToWindowDevice';

const disk = { full: false };

addToWindowDevice({ disk });

/** Everything that the app keeps on the phone is written through this. */
export async function writeToDisk(write: () => Promise<void>): Promise<void> {
  if (disk.full) {
    throw new Error('The disk is full');
  }
  await write();
}
