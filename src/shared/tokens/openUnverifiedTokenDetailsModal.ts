import { openSheet } from '@/navigation/navigation';

/** Explains the label "Unverified Token". */
export function openUnverifiedTokenDetailsModal() {
  openSheet('UnverifiedTokenDetailsModal');
}
