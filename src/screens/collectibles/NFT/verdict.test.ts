/*
 * Checks which verdicts are reported to the server, and under which address and type a verdict is
 * stored.
 */
import { mapNewNftToOldNftData } from '@/shared/collectibles/OldNftItem';
import { network } from '@/utils/requests/network';
import { TrustType } from '@/wallet/indexer/words';
import { TokenApprovalStatus, TokenApprovalType } from '@/wallet/managers/TokenApprovalManager';
import { createNft, rawAddress } from '@/wallet/testing/fixtures';
import type { Wallet } from '@/wallet/Wallet';
import { judgeNft } from './verdict';

const { Approved, Declined, Spam } = TokenApprovalStatus;
const { Blacklist, None, Whitelist } = TrustType;

const updateTokenStatus = jest.fn();
/**
 * Each report fails, so these tests also run the path where `judgeNft` swallows the error.
 */
const post = jest.spyOn(network, 'post').mockRejectedValue(new Error('Offline'));
const walletOn = (isTestnet: boolean) =>
  ({ isTestnet, tokenApproval: { updateTokenStatus } }) as unknown as Wallet;
const createItem = (fields: object) => mapNewNftToOldNftData(createNft(fields));

// Clearing forgets the recorded calls but keeps the rejecting `post`; a reset would lose that too.
beforeEach(() => jest.clearAllMocks());

// Null stands for no report. Testnet silences a report of spam but not an approval, as the third
// and fourth rows show.
test.each([
  [Spam, None, false, true],
  [Spam, Blacklist, false, null],
  [Spam, None, true, null],
  [Approved, None, true, false],
  [Approved, Whitelist, false, null],
  [Declined, None, false, null],
])('"%s" on an item of trust "%s" (testnet: %s) reports %s', (status, trust, isTestnet, is_scam) => {
  judgeNft(walletOn(isTestnet), createItem({ trust }), status);
  expect(updateTokenStatus).toHaveBeenCalledTimes(1);
  const reports = post.mock.calls.map(([, { params }]) => params);
  expect(reports).toEqual(is_scam === null ? [] : [{ is_scam }]);
});

// The first item is stored under its collection's address, the second, which has no collection,
// under its own.
test('a word on an item is one on its collection', () => {
  const collection = { address: rawAddress(9), name: 'Doodles', description: '' };
  judgeNft(walletOn(false), createItem({ collection }), Declined);
  judgeNft(walletOn(false), createItem({}), Spam);
  expect(updateTokenStatus.mock.calls).toEqual([
    [rawAddress(9), Declined, TokenApprovalType.Collection],
    [rawAddress(3), Spam, TokenApprovalType.Token],
  ]);
});
