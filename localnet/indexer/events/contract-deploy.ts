import { walletInterface } from '../ledger/wallet-codes';
import type { Recogniser } from './action';

/** A message brings a contract to an address that had none. */
export const contractDeploy: Recogniser = async (step, { contracts, refer }) => {
  const { source, destination, init, transaction } = step;
  const deployed = transaction?.transaction;
  if (deployed?.endStatus !== 'active' || deployed.oldStatus === 'active') return null;
  // A foreseen contract can't be asked yet, but the code of a common wallet is known.
  const wallet = init?.code && walletInterface(init.code);
  const interfaces = wallet ? [wallet] : (await contracts.at(destination)).interfaces;
  return {
    covers: [],
    action: {
      type: 'ContractDeploy',
      failed: false,
      payload: { address: destination.toRawString(), interfaces },
      preview: {
        name: 'Contract Deploy',
        description: `Deploying ${interfaces.join(', ') || 'a contract'}`,
        accounts: [await refer(destination)],
      },
      parties: source ? [source, destination] : [destination],
    },
  };
};
