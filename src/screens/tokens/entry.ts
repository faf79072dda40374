export { InscriptionScreen } from './InscriptionScreen';
export { Jetton } from './Jetton/Jetton';
export { ManageTokens } from './ManageTokens/ManageTokens';
export { TokenDetails } from './TokenDetails';
export { ToncoinScreen } from './Toncoin/ToncoinScreen';
