import { beginCell, Cell } from '@ton/core';
import { OwnWalletContract } from './OwnWalletContract';

const code =
  'te6cckECHgEAAmEAART/APSkE/S88sgLAQIBIAIDAgFIBAUB8vKDCNcYINMf0x/TH4AkA/gjuxPy8vADgCJRqboa8vSAI1G3uhvy9IAfC/kBVBDF+RAa8vT4AFBX+CPwBlCY+CPwBiBxKJMg10qOi9MHMdRRG9s8ErAB6DCSKaDfcvsCBpMg10qW0wfUAvsA6NEDpEdoFBVDMPAE7VQdAgLNBgcCASATFAIBIAgJAgEgDxACASAKCwAtXtRNDTH9Mf0//T//QE+gD0BPoA9ATRgD9wB0NMDAXGwkl8D4PpAMCHHAJJfA+AB0x8hwQKSXwTg8ANRtPABghCC6vnEUrC9sJJfDOCAKIIQgur5xBu6GvL0gCErghA7msoAvvL0B4MI1xiAICH5AVQQNvkQEvL00x+AKYIQNzqp9BO6EvL00wDTHzAB4w8QSBA3XjKAMDQ4AEwh10n0qG+lbDGAADBA5SArwBQAWEDdBCvAFCBBXUFYAEBAkQwDwBO1UAgEgERIARUjh4igCD0lm+lIJMwI7uRMeIgmDX6ANEToUATkmwh4rPmMIADUCMjKHxfKHxXL/xPL//QAAfoC9AAB+gL0AMmAAQxRIqBTE4Ag9A5voZb6ANEToAKRMOLIUAP6AkATgCD0QwGACASAVFgAVven3gBiCQvhHgAwCASAXGAIBSBscAC21GH4AbYiGioJgngDGIH4Axj8E7eILMAIBWBkaABetznaiaGmfmOuF/8AAF6x49qJoaY+Y64WPwAARsyX7UTQ1wsfgABex0b4I4IBCMPtQ9iAAKAHQ0wMBeLCSW3/g+kAx+kAwAfABqA7apA==';

export interface LockupParams {
  /** The key that may change the restrictions, in Base64. */
  lockupPubKey?: string;
  /** A bag of cells in Base64 that lists where restricted money may go. */
  allowedDestinations?: string;
}

/** A wallet that holds part of its money back until a date, or for certain receivers. */
export class LockupContractV1 extends OwnWalletContract {
  static create(options: { workchain: number; publicKey: Buffer; additionalParams?: LockupParams }) {
    const { lockupPubKey = '', allowedDestinations } = options.additionalParams ?? {};
    return new LockupContractV1(options.workchain, options.publicKey, allowedDestinations, lockupPubKey);
  }

  constructor(
    workchain: number,
    publicKey: Buffer,
    allowedDestinations: string | undefined,
    configPubKey: string,
    walletId?: number,
  ) {
    const destinations = allowedDestinations ? Cell.fromBase64(allowedDestinations) : null;
    const nothingHeld = beginCell().storeCoins(0).storeBit(false);
    const state = beginCell()
      // A shorter key would make an address whose money nobody could ever move.
      .storeBuffer(Buffer.from(configPubKey, 'base64'), 32)
      .storeMaybeRef(destinations)
      .storeBuilder(nothingHeld)
      .storeBuilder(nothingHeld);
    super(workchain, publicKey, walletId, code, state);
  }
}
