export { openInscriptionLink } from './links/openInscriptionLink';
export { openBlankTransferLink, openTransferLink } from './links/transfer-links';
export { NewConfirmSending } from './NewConfirmSending';
export { Send } from './Send';
export { SendNew } from './SendNew';
