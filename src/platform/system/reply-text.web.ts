/*
 * Leaves it to the browser's `text()` to reject a broken body.
 */
import type { ReadReplyText } from './reply-text';

export const readReplyText: ReadReplyText = (response) => response.text();
