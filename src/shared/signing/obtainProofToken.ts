import { t } from '@/i18n/translator';
import { unlockPort } from '@/wallet/ports';
import type { Wallet } from '@/wallet/Wallet';

/** Our services serve only wallets that have proven themselves. Rejects when the user declines to, or it fails. */
export async function obtainProofToken({ tonProof, identifier }: Wallet): Promise<string> {
  if (!tonProof.tonProofToken) {
    const keys = await unlockPort.get()(identifier);
    await tonProof.obtainProof(await keys.getKeyPair());
  }
  if (!tonProof.tonProofToken) throw new Error(t('error_occurred'));
  return tonProof.tonProofToken;
}
