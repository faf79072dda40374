export * from '../../contracts/LockupContractV1';
export * from '../../contracts/WalletContractV4R1';
export * from './apis';
export { exists, mapValues } from './defineModel';
export * from './models';
export * from './runtime';
