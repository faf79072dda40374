import { ChooseAccounts } from '@/shared/wallets/ChooseAccounts';
import type { LockupConfig } from '@/utils/chain/lockup-config';
import type { WalletCandidate } from '@/wallet/adding/candidates';
import type { WalletContractVersion } from '@/wallet/model/contract-version';
import { useImportWallet } from '../useImportWallet';
import { describeCandidate, preselectVersions } from './candidate-rows';

export interface ChooseWalletsParams {
  walletsInfo: WalletCandidate[];
  /** Empty when `onDone` adds the wallets. */
  mnemonic: string;
  lockupConfig: LockupConfig | null;
  isTestnet: boolean;
  isMigration?: boolean;
  /** Takes the place of the import, and reports its own failures. */
  onDone?(versions: WalletContractVersion[]): Promise<void>;
}

/** The contract versions of one key, to choose from. */
export function ChooseWallets(params: ChooseWalletsParams) {
  const { walletsInfo, mnemonic, lockupConfig, isTestnet, isMigration, onDone } = params;
  const importWallet = useImportWallet();

  return (
    <ChooseAccounts
      // A pairing link can bring another key's wallets while this is open.
      key={walletsInfo[0]?.pubkey}
      choices={walletsInfo.map((candidate) => describeCandidate(candidate, isTestnet))}
      preselected={preselectVersions(walletsInfo)}
      onContinue={
        onDone ?? ((versions) => importWallet(mnemonic, lockupConfig, versions, isTestnet, isMigration))
      }
    />
  );
}
