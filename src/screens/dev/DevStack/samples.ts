import { asNanoAmount } from '@/utils/amounts/amount';
import { getTimeSec } from '@/utils/timing/getTimeSec';
import { vd } from '@/wallet/vd';

/** The developer's own wallet: it asks, and is paid. */
export const getOwnAddress = () => vd.wallet?.bounceableAddress ?? sampleAddresses.account;

/** Nobody holds them, and nothing is there. */
export const sampleAddresses = {
  account: 'EQCiRQHOi3tXrde_j_B5qzBVp8pVeTIzV9L46N-xvgPShQlU',
  collection: 'EQC2OghMxjHSOFW9-HTMV6EGOj2BW7b4EH12lOfXkPdlNxNy',
  item: 'EQCaYI1A-wM67KSFJ91CRgaYJQP5wARJQIQuKrGHOaXYg9Xu',
  sale: 'EQBhwbJioj4Xva3duxwIcTOXEF-tn1n7U1j5cRig4gcWQ8HE',
  jetton: 'EQDHbmCjP_UCb9FdmS3sIh7BwKHjlMJuXudUblipaNus9LfZ',
  marketplace: 'EQAUbrhT1lldyCxJFN85Ek6APStu44B9jX2j1aNuod42dbUI',
};

/** A text comment. */
export const commentPayload = 'te6ccsEBAQEADgAAABgAAAAAQ29tbWVudCE07Pl9';

export const getExpiresSec = () => getTimeSec() + 600;

export const makeTransferWithComment = () => ({
  address: getOwnAddress(),
  amount: asNanoAmount('10000000'),
  payload: commentPayload,
});

/** A transfer, and another with a comment. */
export const makeTwoTransfers = () => [
  { address: getOwnAddress(), amount: asNanoAmount('100000000') },
  makeTransferWithComment(),
];
