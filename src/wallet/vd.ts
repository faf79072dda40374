import { secureStore } from '@/platform/system/secure-store';
import { AddressFormatter } from './address/AddressFormatter';
import { AppStorage } from './state/AppStorage';
import { Verdane } from './Verdane';
import { AppVault } from './vault/AppVault';

export const storage = new AppStorage();
export const vault = new AppVault(secureStore);

/** The app's one engine. */
export const vd = new Verdane(storage, vault);

/** Prints addresses for the network of the wallet that is current at the moment of printing. */
export const Address = new AddressFormatter({ testOnly: () => vd.wallet?.isTestnet ?? false });
