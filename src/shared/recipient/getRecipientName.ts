/*
 * Picks the name to show for a recipient: its domain, else its own name, else the account's.
 */
import type { RecipientAccountInfo, SendRecipient } from './types';

interface Choice {
  recipient: SendRecipient | null;
  recipientAccountInfo: RecipientAccountInfo | null;
}

export const getRecipientName = ({ recipient, recipientAccountInfo }: Choice) =>
  recipient?.domain || recipient?.name || recipientAccountInfo?.name;
