/*
 * Checks the generated converters against a hand-kept table of wire keys. For each model in the
 * table, `write` builds a sample document, which is read into a record, tested with the model's
 * `instanceOf` and written back; the result must equal the document. This happens once with the
 * optional keys and once without them, so a renamed, missing or wrongly required key shows up. Two
 * short tests cover what the table leaves out: the shared enumerations, and null or undefined in
 * place of a document.
 */
import { converters } from './converters';

/** The keys of each reply and request as the indexer spells them: "?" may be absent, ":" names what stands inside. */
const wireKeys: Record<string, string> = {
  Account: 'address balance last_activity status interfaces? name? is_scam? icon? memo_required? get_methods',
  AccountAddress: 'address name? is_scam icon?',
  AccountEvent: 'event_id account:AccountAddress timestamp actions:Action[] is_scam lt in_progress extra',
  AccountEvents: 'events:AccountEvent[] next_from',
  AccountInfoByStateInit: 'public_key address',
  AccountStaking: 'pools:AccountStakingInfo[]',
  AccountStakingInfo: 'pool amount pending_deposit pending_withdraw ready_withdraw',
  AccountStorageInfo: 'used_cells used_bits used_public_cells last_paid due_payment',
  Accounts: 'accounts:Account[]',
  Action:
    'type status TonTransfer?:TonTransferAction ContractDeploy?:ContractDeployAction JettonTransfer?:JettonTransferAction NftItemTransfer?:NftItemTransferAction Subscribe?:SubscriptionAction UnSubscribe?:UnSubscriptionAction AuctionBid?:AuctionBidAction NftPurchase?:NftPurchaseAction DepositStake?:DepositStakeAction RecoverStake?:RecoverStakeAction JettonSwap?:JettonSwapAction SmartContractExec?:SmartContractAction simple_preview:ActionSimplePreview',
  ActionPhase: 'success total_actions skipped_actions fwd_fees total_fees',
  ActionSimplePreview: 'name description action_image? value? value_image? accounts:AccountAddress[]',
  ApyHistory: 'apy time',
  Auction: 'domain owner price bids date',
  AuctionBidAction: 'auction_type amount:Price nft?:NftItem bidder:AccountAddress auction:AccountAddress',
  Auctions: 'data:Auction[] total',
  Block:
    'workchain_id shard seqno root_hash file_hash global_id version after_merge before_split after_split want_split want_merge key_block gen_utime start_lt end_lt vert_seqno gen_catchain_seqno min_ref_mc_seqno prev_key_block_seqno gen_software_version? gen_software_capabilities? master_ref? prev_refs in_msg_descr_length out_msg_descr_length rand_seed created_by',
  BlockRaw: 'workchain shard seqno root_hash file_hash',
  ComputePhase: 'skipped skip_reason? success? gas_fees? gas_used? vm_steps? exit_code?',
  Config:
    'raw 0 1 2 4 32?:ValidatorsSet 33?:ValidatorsSet 34?:ValidatorsSet 35?:ValidatorsSet 36?:ValidatorsSet 37?:ValidatorsSet',
  ContractDeployAction: 'address interfaces',
  CreditPhase: 'fees_collected credit',
  DepositStakeAction: 'amount staker:AccountAddress',
  DnsExpiring: 'items:DnsExpiringItemsInner[]',
  DnsExpiringItemsInner: 'expiring_at name dns_item?:NftItem',
  DnsRecord: 'wallet?:WalletDNS next_resolver? sites storage?',
  DomainBid: 'success value txTime txHash bidder:AccountAddress',
  DomainBids: 'data:DomainBid[]',
  DomainInfo: 'name expiring_at? item?:NftItem',
  DomainNames: 'domains',
  EncryptedComment: 'encryption_type cipher_text',
  Event: 'event_id timestamp actions:Action[] value_flow:ValueFlow[] is_scam lt in_progress',
  FoundAccounts: 'addresses:FoundAccountsAddressesInner[]',
  FoundAccountsAddressesInner: 'address name',
  GetAccountInfoByStateInitRequest: 'state_init',
  GetAccountStateLiteServer200Response: 'id:BlockRaw shardblk:BlockRaw shard_proof proof state',
  GetAccountsRequest: 'account_ids',
  GetAllShardsInfoLiteServer200Response: 'id:BlockRaw proof data',
  GetBlockDefaultResponse: 'error',
  GetBlockHeaderLiteServer200Response: 'id:BlockRaw mode header_proof',
  GetBlockLiteServer200Response: 'id:BlockRaw data',
  GetBlockProofLiteServer200Response:
    'complete from:BlockRaw to:BlockRaw steps:GetBlockProofLiteServer200ResponseStepsInner[]',
  GetBlockProofLiteServer200ResponseStepsInner:
    'lite_server_block_link_back:GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkBack lite_server_block_link_forward:GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForward',
  GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkBack:
    'to_key_block from:BlockRaw to:BlockRaw dest_proof proof state_proof',
  GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForward:
    'to_key_block from:BlockRaw to:BlockRaw dest_proof config_proof signatures:GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignatures',
  GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignatures:
    'validator_set_hash catchain_seqno signatures:GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignaturesSignaturesInner[]',
  GetBlockProofLiteServer200ResponseStepsInnerLiteServerBlockLinkForwardSignaturesSignaturesInner:
    'node_id_short signature',
  GetChartRates200Response: 'points',
  GetConfigAllLiteServer200Response: 'mode id:BlockRaw state_proof config_proof',
  GetListBlockTransactionsLiteServer200Response:
    'id:BlockRaw req_count incomplete ids:GetListBlockTransactionsLiteServer200ResponseIdsInner[] proof',
  GetListBlockTransactionsLiteServer200ResponseIdsInner: 'mode account? lt? hash?',
  GetMasterchainInfoExtLiteServer200Response:
    'mode version capabilities last:BlockRaw last_utime now state_root_hash init:InitStateRaw',
  GetMasterchainInfoLiteServer200Response: 'last:BlockRaw state_root_hash init:InitStateRaw',
  GetPublicKeyByAccountID200Response: 'public_key',
  GetRates200Response: 'rates',
  GetShardBlockProofLiteServer200Response:
    'masterchain_id:BlockRaw links:GetShardBlockProofLiteServer200ResponseLinksInner[]',
  GetShardBlockProofLiteServer200ResponseLinksInner: 'id:BlockRaw proof',
  GetShardInfoLiteServer200Response: 'id:BlockRaw shardblk:BlockRaw shard_proof shard_descr',
  GetStateLiteServer200Response: 'id:BlockRaw root_hash file_hash data',
  GetStorageProviders200Response: 'providers:StorageProvider[]',
  GetTimeLiteServer200Response: 'time',
  GetTonConnectPayload200Response: 'payload',
  GetTransactionsLiteServer200Response: 'ids:BlockRaw[] transactions',
  GetWalletBackup200Response: 'dump',
  ImagePreview: 'resolution url',
  InitStateRaw: 'workchain root_hash file_hash',
  JettonBalance: 'balance wallet_address:AccountAddress jetton:JettonPreview',
  JettonInfo: 'mintable total_supply metadata:JettonMetadata verification',
  JettonMetadata: 'address name symbol decimals image? description? social? websites? catalogs?',
  JettonPreview: 'address name symbol decimals image verification',
  JettonQuantity: 'quantity wallet_address:AccountAddress jetton:JettonPreview',
  JettonSwapAction:
    'dex amount_in amount_out user_wallet:AccountAddress router:AccountAddress jetton_wallet_in jetton_master_in:JettonPreview jetton_wallet_out jetton_master_out:JettonPreview',
  JettonTransferAction:
    'sender?:AccountAddress recipient?:AccountAddress senders_wallet recipients_wallet amount comment? encrypted_comment?:EncryptedComment refund?:Refund jetton:JettonPreview',
  Jettons: 'jettons:JettonInfo[]',
  JettonsBalances: 'balances:JettonBalance[]',
  Message:
    'created_lt ihr_disabled bounce bounced value fwd_fee ihr_fee destination?:AccountAddress source?:AccountAddress import_fee created_at op_code? init?:StateInit raw_body? decoded_op_name? decoded_body?',
  MessageConsequences: 'trace:Trace risk:Risk event:AccountEvent',
  MethodExecutionResult: 'success exit_code stack:TvmStackRecord[] decoded?',
  ModelError: 'error',
  NftCollection: 'address next_item_index owner?:AccountAddress raw_collection_content metadata?',
  NftCollections: 'nft_collections:NftCollection[]',
  NftItem:
    'address index owner?:AccountAddress collection?:NftItemCollection verified metadata sale?:Sale previews?:ImagePreview[] dns? approved_by',
  NftItemCollection: 'address name description',
  NftItemTransferAction:
    'sender?:AccountAddress recipient?:AccountAddress nft comment? encrypted_comment?:EncryptedComment payload? refund?:Refund',
  NftItems: 'nft_items:NftItem[]',
  NftPurchaseAction: 'auction_type amount:Price nft:NftItem seller:AccountAddress buyer:AccountAddress',
  PoolImplementation: 'name description url',
  PoolInfo:
    'address name total_amount implementation apy min_stake cycle_start cycle_end verified current_nominators max_nominators liquid_jetton_master?',
  Price: 'value token_name',
  RawAccount:
    'address balance extra_balance? code? data? last_transaction_lt status storage:AccountStorageInfo',
  RecoverStakeAction: 'amount staker:AccountAddress',
  Refund: 'type origin',
  Risk: 'transfer_all_remaining_balance ton jettons:JettonQuantity[] nfts:NftItem[]',
  Sale: 'address market:AccountAddress owner?:AccountAddress price:Price',
  SendMessageLiteServer200Response: 'code',
  SendMessageLiteServerRequest: 'body',
  SendMessageRequest: 'boc',
  Seqno: 'seqno',
  SmartContractAction:
    'executor:AccountAddress contract:AccountAddress ton_attached operation payload? refund?:Refund',
  StakingPoolHistory200Response: 'apy:ApyHistory[]',
  StakingPoolInfo200Response: 'implementation:PoolImplementation pool:PoolInfo',
  StakingPools200Response: 'pools:PoolInfo[] implementations:PoolImplementation{}',
  StateInit: 'boc',
  StoragePhase: 'fees_collected fees_due? status_change',
  StorageProvider:
    'address accept_new_contracts rate_per_mb_day max_span minimal_file_size maximal_file_size',
  Subscription:
    'address wallet_address beneficiary_address amount period start_time timeout last_payment_time last_request_time subscription_id failed_attempts',
  SubscriptionAction: 'subscriber:AccountAddress subscription beneficiary:AccountAddress amount initial',
  Subscriptions: 'subscriptions:Subscription[]',
  TonConnectProof200Response: 'token',
  TonConnectProofRequest: 'address proof:TonConnectProofRequestProof',
  TonConnectProofRequestProof:
    'timestamp domain:TonConnectProofRequestProofDomain signature payload state_init?',
  TonConnectProofRequestProofDomain: 'length_bytes? value',
  TonTransferAction:
    'sender:AccountAddress recipient:AccountAddress amount comment? encrypted_comment?:EncryptedComment refund?:Refund',
  Trace: 'transaction:Transaction interfaces children?:Trace[]',
  TraceId: 'id utime',
  TraceIds: 'traces:TraceId[]',
  Transaction:
    'hash lt account:AccountAddress success utime orig_status end_status total_fees transaction_type state_update_old state_update_new in_msg?:Message out_msgs:Message[] block prev_trans_hash? prev_trans_lt? compute_phase?:ComputePhase storage_phase?:StoragePhase credit_phase?:CreditPhase action_phase?:ActionPhase bounce_phase? aborted destroyed',
  Transactions: 'transactions:Transaction[]',
  TvmStackRecord: 'type cell? slice? num? tuple?:TvmStackRecord[]',
  UnSubscriptionAction: 'subscriber:AccountAddress subscription beneficiary:AccountAddress',
  Validator: 'address',
  Validators: 'validators:Validator[]',
  ValidatorsSet: 'utime_since utime_until total main total_weight? list:ValidatorsSetListInner[]',
  ValidatorsSetListInner: 'public_key',
  ValueFlow: 'account:AccountAddress ton fees jettons?:ValueFlowJettonsInner[]',
  ValueFlowJettonsInner: 'account:AccountAddress quantity',
  WalletDNS: 'address is_wallet has_method_pubkey has_method_seqno names',
};

type Json = Record<string, unknown>;
/**
 * One signature stands in for the `FromJSON`, `ToJSON` and `instanceOf` functions, so that they
 * can be looked up by a name built at run time. `instanceOf` really gives a boolean, which `toBe`
 * accepts whatever the declared type.
 */
type Convert = (value: unknown) => Json;

/** A document with a value of its own under every key; what contains itself does so once. */
function write(model: string, skip: RegExp, parents: string[] = []): Json {
  // The pattern is tried on the raw spelling, before the name is cut out of it. That is why a
  // pattern for "?" can find the optional keys: `icon?` and `children?:Trace[]` both go, while
  // `address` stays.
  const keys = wireKeys[model].split(' ').filter((key) => !skip.test(key));
  // `flatMap` removes one level of nesting, so a callback that returns `[]` drops its key and one
  // that returns `[[name, value]]` leaves a single pair for `fromEntries`.
  return Object.fromEntries(
    keys.flatMap((key) => {
      // Splits a key into its name, the model inside and the shape around it.
      // `jettons?:ValueFlowJettonsInner[]` gives `jettons`, `ValueFlowJettonsInner` and `[]`; a
      // plain `address` gives that name, an undefined model and an empty shape. The "?" is matched
      // outside the groups, so it never becomes part of the name.
      const [, name, inner, shape] = key.match(/^(\w+)\??(?::(\w+))?(.*)$/) ?? [];
      // Ends the recursion for models that contain themselves, here `Trace` and `TvmStackRecord`.
      // The model at the top isn't among its own parents: for `Trace` the list is `[]`, then
      // `[Trace]`, then `[Trace, Trace]`. The root and its child therefore get `children`, and the
      // grandchild, with two matches, goes without. A plain key has no inner model, matches no
      // parent and is kept.
      const isRepeated = parents.filter((parent) => parent === inner).length > 1;
      if (isRepeated) return [];
      // A plain value is text made of model and key, such as `Account.balance`, even where the
      // indexer sends a number or a list. That works because plain fields are passed on unchecked.
      // Different keys of one model get different values, so a mix-up within the written document
      // would be visible.
      const value = inner ? write(inner, skip, [...parents, inner]) : `${model}.${name}`;
      // A list gets one member and a map one entry, enough to show that the inner converter is
      // applied to members. The key `one` is arbitrary, as `mapOf` keeps keys as they are.
      return [[name, shape === '[]' ? [value] : shape === '{}' ? { one: value } : value]];
    }),
  );
}

/**
 * Restates the naming rule apart from the models, so that the two check each other. `is_scam`
 * becomes `isScam`, `TonTransfer` becomes `tonTransfer`, `txTime` stays, and `32` becomes `_32`,
 * because a plain identifier can't begin with a digit.
 */
const toFieldName = (key: string) =>
  /^\d/.test(key)
    ? `_${key}`
    : key
        .replace(/^[A-Z]/, (letter) => letter.toLowerCase())
        .replace(/_(\w)/g, (_, next) => next.toUpperCase());

// Runs as a separate test per model, with the model's name in the title. A model takes part once
// it has a row in `wireKeys`, so a new one needs its row here.
test.each(Object.keys(wireKeys))('%s keeps every key, with and without the optional ones', (model) => {
  const named = converters as unknown as Record<string, Convert>;
  // The first pattern matches nothing but an empty string, which no key is, so the document is
  // complete. The second matches any key with a "?", at every depth, and leaves just the required
  // ones.
  for (const skip of [/^$/, /\?/]) {
    const document = write(model, skip);
    // The name is put together from the table's row, so a row whose model isn't exported under
    // that very name fails here with a call on undefined.
    const record = named[`${model}FromJSON`](document);
    // Both sides are sorted because the order of fields doesn't matter. A key that the model
    // doesn't know is dropped on reading and leaves the record short. In the second pass, a plain
    // field that the model requires but the table calls optional appears in the record as
    // undefined and makes it too long.
    expect(Object.keys(record).sort()).toEqual(Object.keys(document).map(toFieldName).sort());
    // Holds in the second pass too, since `instanceOf` asks for the required fields alone.
    expect(named[`instanceOf${model}`](record)).toBe(true);
    // `toJSON` writes a wire key for each field, with undefined where an optional one is absent,
    // and the trip through text removes those as sending would. The comparison goes to full depth,
    // so this is where nested models are checked; the one above sees the outermost names alone.
    expect(JSON.parse(JSON.stringify(named[`${model}ToJSON`](record)))).toEqual(document);
  }
  // Holds because each model in the table has at least one required key. A model made purely of
  // optional fields would accept an empty object and fail here.
  expect(named[`instanceOf${model}`]({})).toBe(false);
});

// Enumerations have no table of fields and no `instanceOf`. Their converters hand the value
// through, so a status or type that the indexer adds later is read as plain text and doesn't
// throw.
test('the shared enumerations pass any text', () => {
  const { AccountStatusFromJSON, TransactionTypeToJSON } = converters;
  expect([AccountStatusFromJSON('frozen'), TransactionTypeToJSON('new')]).toEqual(['frozen', 'new']);
});

// An absent document must not turn into an empty record. Null and undefined are also kept apart,
// so a caller gets back the same kind of nothing that it passed in.
test('nothing stays nothing', () => {
  const { AccountFromJSON, AccountToJSON } = converters;
  expect([AccountFromJSON(null), AccountFromJSON(undefined), AccountToJSON(null)]).toEqual([
    null,
    undefined,
    null,
  ]);
});
