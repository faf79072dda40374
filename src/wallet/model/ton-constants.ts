import { toNano } from '@ton/core';

/** Goes along with a token transfer when nobody names an amount. */
export const ONE_TON = toNano('1');
/** Goes along with a token transfer whose fee is paid in the token. */
export const POINT_ONE_TON = toNano('0.1');
/** Comes on top of the estimated fee of a token or NFT transfer, so that it never runs dry on its way. */
export const BASE_FORWARD_AMOUNT = toNano('0.05');

/** The exchange that turns jUSDT into USDT. */
export const STONFI_CONSTANTS = {
  routerAddress: '0:779dcc815138d9500e449c5291e7f12738c23d575b5310000f6a253bd607384e',
  TONProxyAddress: '0:8cdc1d7640ad5ee326527fc1ad0514f468b30dc84b0173f0e155f451b4e11f7c',
  JettonToJettonSwapFees: {
    gasAmount: toNano('0.265'),
    forwardGasAmount: toNano('0.205'),
  },
};
