import type { Open } from '@/navigation/open-requests';
import { createPort } from '@/utils/createPort';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';

interface SignRequest {
  messages: SignRawMessage[];
  /** Unix time. */
  validUntil: number;
  walletIdentifier: string;
  open: Open;
  /** Calls the request off, until the user confirms it. */
  signal?: AbortSignal;
  /** Shows the history after a success. */
  redirectToActivity: boolean;
  /** Gets the signed message in Base64. */
  onSuccess(boc: string): void;
  /** Always comes last, with the failure of the last try to send. */
  onDismiss(failure?: unknown): void;
}

/** Has the user confirm an app's transaction. After false the request is invalid, and nobody is called. */
export const signRequestPort = createPort<(request: SignRequest) => Promise<boolean>>('signRequest');
