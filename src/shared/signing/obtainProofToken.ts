import { unlockPort } from '@/wallet/ports';
import type { Wallet } from '@/wallet/Wallet';

/** Our services serve only wallets that have proven themselves. False when the user declines to. */
export async function obtainProofToken({ tonProof, identifier }: Wallet): Promise<boolean> {
  if (tonProof.tonProofToken) return true;
  try {
    const keys = await unlockPort.get()(identifier);
    await tonProof.obtainProof(await keys.getKeyPair());
    return true;
  } catch {
    return false;
  }
}
