import { createStore } from 'idb-keyval';

/** The phone's files, by their paths. */
export const files = createStore('verdane-files', 'files');
