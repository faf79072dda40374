/*
 * Checks how verdicts are recorded, removed and carried over from the device-wide document, and
 * what they mean for visibility. The manager tests share one storage and use a different path
 * each, so their own documents stay apart while the old document is common to them. The visibility
 * tests need no manager: they pass hand-made verdict maps straight to the functions.
 */
import { delay } from '@/utils/timing/delay';
import { Address } from '../address/Address';
import { JettonVerificationType, TrustType } from '../indexer/words';
import { AppStorage } from '../state/AppStorage';
import { rawAddress } from '../testing/fixtures';
import { TokenApprovalManager, TokenApprovalStatus, TokenApprovalType } from './TokenApprovalManager';
import { getNftVisibility, isInscriptionEnabled, isJettonEnabled, isJettonListed } from './token-visibility';

const { Approved, Declined, Spam } = TokenApprovalStatus;
const TOKEN = rawAddress(1);
const COLLECTION = rawAddress(2);
const storage = new AppStorage();

/**
 * Without a status this gives undefined, so a table row can describe an unmarked token through the
 * same map.
 */
const verdict = (current?: TokenApprovalStatus) =>
  current && { type: TokenApprovalType.Token, current, updated_at: 1, approved_meta_revision: 0 };

afterEach(() => jest.restoreAllMocks());

test('a second verdict keeps the type of the first; any form of the address removes it', () => {
  const approval = new TokenApprovalManager('verdicts', storage);
  approval.updateTokenStatus(TOKEN, Approved, TokenApprovalType.Collection);
  approval.updateTokenStatus(TOKEN, Spam, TokenApprovalType.Token);
  // The key was first recorded as a collection; the second call changes the status but not the
  // type.
  expect(approval.state.data.tokens[TOKEN]).toMatchObject({ type: 'collection', current: 'spam' });

  // The verdict is stored under the raw address, so removing it by the friendly form shows that
  // the key is converted.
  approval.removeTokenStatus(Address.parse(TOKEN).toFriendly());
  expect(approval.state.data.tokens).toEqual({});
});

describe('the verdicts of an older version', () => {
  // The entry named odd lacks the fields of a verdict. It must be dropped without costing the
  // valid one beside it.
  const legacy = JSON.stringify({ state: { tokens: { [TOKEN]: verdict(Declined), odd: {} } } });
  // Returns the promise, so the document is written before the test body begins.
  beforeEach(() => storage.setItem('tokenApproval', legacy));

  test("join the wallet's own", async () => {
    await storage.setItem('older/tokenApproval', JSON.stringify({ tokens: { [COLLECTION]: verdict(Spam) } }));
    await new TokenApprovalManager('older', storage).rehydrate();
    // The constructor starts the migration without handing out its promise; this gives it a turn
    // to finish.
    await delay(0);
    expect(await storage.getItem('tokenApproval')).toBeNull();

    // A second manager reads from storage, which proves that the merged verdicts were written and
    // not just held in memory.
    const restarted = new TokenApprovalManager('older', storage);
    await restarted.rehydrate();
    expect(restarted.state.data.tokens).toEqual({ [TOKEN]: verdict(Declined), [COLLECTION]: verdict(Spam) });
  });

  test('stay where they are while the storage is full', async () => {
    // Replaced after beforeEach has written the old document, so only the migration's own write
    // fails.
    jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('Full'));
    await new TokenApprovalManager('full', storage).rehydrate();
    await delay(0);
    expect(await storage.getItem('tokenApproval')).toBe(legacy);
  });
});

describe('visibility', () => {
  const { Blacklist, None } = JettonVerificationType;

  // A declined mark hides the jetton under both verifications, and approval lifts the blacklist. A
  // spam mark on a blacklisted jetton leaves it enabled but unlisted.
  test.each([
    [None, undefined, true, true],
    [None, Spam, true, true],
    [None, Declined, false, false],
    [Blacklist, undefined, false, false],
    [Blacklist, Approved, true, true],
    [Blacklist, Spam, true, false],
    [Blacklist, Declined, false, false],
  ])(
    'a jetton verified as %s and marked %s is enabled: %s, listed: %s',
    (verification, mark, enabled, listed) => {
      const jetton = { jettonAddress: TOKEN, verification };
      const tokens = { [TOKEN]: verdict(mark) };
      expect([isJettonEnabled(jetton, tokens), isJettonListed(jetton, tokens)]).toEqual([enabled, listed]);
    },
  );

  // The last row shows the precedence: a declined collection outweighs the approval of the item
  // itself.
  test.each([
    [TrustType.Graylist, undefined, undefined, 'enabled'],
    [TrustType.Blacklist, undefined, undefined, 'spam'],
    [TrustType.Blacklist, undefined, Approved, 'enabled'],
    [TrustType.Whitelist, Spam, undefined, 'spam'],
    [TrustType.None, Declined, Approved, 'disabled'],
  ])(
    'an NFT trusted as %s, its collection marked %s and itself %s, is %s',
    (trust, collection, item, expected) => {
      const nft = { address: TOKEN, collection: { address: COLLECTION }, trust };
      expect(getNftVisibility(nft, { [COLLECTION]: verdict(collection), [TOKEN]: verdict(item) })).toBe(
        expected,
      );
    },
  );

  test('an inscription is hidden by ticker and type together', () => {
    // The key joins ticker and type, so declining nano of type ton20 leaves nano of type gram20
    // visible.
    const tokens = { nano_ton20: verdict(Declined) };
    expect(isInscriptionEnabled({ ticker: 'nano', type: 'ton20' }, tokens)).toBe(false);
    expect(isInscriptionEnabled({ ticker: 'nano', type: 'gram20' }, tokens)).toBe(true);
  });
});
