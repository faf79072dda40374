/*
 * Decides whether a relay request matches the transfer that was asked for, and turns a request
 * into the hash and signature that publish takes. signRequest hashes through hashRequest, which
 * combines the domain's hash with the request's, and signs the result with the key derived from
 * the TON key. Signing doesn't repeat the comparison, so isRequestFor has to come first, as it
 * does in TronService.
 */
import { tronRelayDomain } from '@/utils/release';
import { encodePackedBytes, encodeTronParams, keccak256 } from './abi';
import { signHash } from './keys';
import { seeIfValidTronAddress } from './TronAddress';
import type { RelayRequest, TokenTransfer } from './TronAPI';

/**
 * Both type strings are hashed byte for byte, so even an added space would change the signature.
 */
const DOMAIN_TYPE =
  'EIP712Domain(string name,string version,uint256 chainId,address verifyingContract,bytes32 salt)';
const REQUEST_TYPE =
  'Request(address feeReceiver,address feeToken,uint256 fee,uint256 deadline,uint32 nonce,Message[] messages)';

/** Of a token's `transfer(address,uint256)`. */
const TRANSFER_SELECTOR = '0xa9059cbb';

/** Whether the request makes this transfer and nothing else, for a fee in the same token. */
export function isRequestFor(
  { messages, feeToken }: RelayRequest,
  { to, value, assetAddress }: TokenTransfer,
) {
  // The recipient's checksum is verified here because the encoder drops it unread: a mistyped
  // address would otherwise encode as some other account.
  if (messages.length !== 1 || feeToken !== assetAddress || !seeIfValidTronAddress(to)) return false;
  const [message] = messages;
  const call = encodePackedBytes([TRANSFER_SELECTOR, encodeTronParams(['address', 'uint256'], [to, value])]);
  // The message goes to the token's contract, while the recipient and amount sit in its data.
  // Comparing the whole data also rules out extra bytes behind the call. The encoder writes
  // lower-case digits, hence toLowerCase.
  return message.to === assetAddress && BigInt(message.value) === 0n && message.data.toLowerCase() === call;
}

function domainHash(walletImplementation: string, chainId: number | string) {
  const { name, version, salt } = tronRelayDomain;
  return keccak256(
    encodeTronParams(
      ['bytes32', 'bytes32', 'bytes32', 'uint256', 'address', 'bytes32'],
      [
        keccak256(DOMAIN_TYPE),
        keccak256(name),
        keccak256(version),
        chainId,
        walletImplementation,
        keccak256(salt),
      ],
    ),
  );
}

/** EIP-712, except that the messages are encoded in place instead of hashed: the wallet contract does so too. */
export function hashRequest(request: RelayRequest, walletImplementation: string, chainId: number | string) {
  const { feeReceiver, feeToken, fee, deadline, nonce } = request;
  // The order of the tuple's members counts, not their names. Other fields that the loose schema
  // let through stay out of the hash.
  const messages = request.messages.map(({ to, value, data }) => [to, value, data] as const);
  const requestHash = keccak256(
    encodeTronParams(
      ['bytes32', 'address', 'address', 'uint256', 'uint256', 'uint32', 'tuple(address,uint256,bytes)[]'],
      [keccak256(REQUEST_TYPE), feeReceiver, feeToken, fee, deadline, nonce, messages],
    ),
  );
  return keccak256(encodePackedBytes(['0x1901', domainHash(walletImplementation, chainId), requestHash]));
}

export function signRequest(
  request: RelayRequest,
  { walletImplementation, chainId }: { walletImplementation: string; chainId: number | string },
  tonSecretKey: Uint8Array,
) {
  const hash = hashRequest(request, walletImplementation, chainId);
  return { request, hash, signature: signHash(hash, tonSecretKey) };
}
