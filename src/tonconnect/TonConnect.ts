import { debugLog } from '@/store/debugLog';
import { toError } from '@/utils/errors/toError';
import { getStateInit } from '@/wallet/contracts/wallet-contract';
import { vd } from '@/wallet/vd';
import type { Wallet } from '@/wallet/Wallet';
import { ConnectReplyBuilder } from './ConnectReplyBuilder';
import { type AppPage, connectApp } from './connectApp';
import {
  removeConnectedApp,
  removeInjectedConnection,
  removeRemoteConnection,
  saveAppConnection,
} from './connected-apps/connections';
import {
  findConnectedAppBySession,
  findConnectedAppByUrl,
  type OwnedConnection,
} from './connected-apps/lookups';
import {
  type ConnectedApp,
  isRemote,
  type RemoteConnection,
  TonConnectBridgeType,
} from './connected-apps/records';
import { type AppRequest, ErrorCode } from './protocol';
import {
  ConnectEventError,
  createConnectEvent,
  createDisconnectAnswer,
  createUnknownAppAnswer,
  createUnsupportedMethodAnswer,
} from './replies';
import { sendTransaction } from './sendTransaction';
import { postDisconnects } from './signOutOfApps';
import { TCEventID } from './TCEventID';

function createAutoConnectItems({ contract, address, pubkey }: Wallet) {
  let stateInit = '';
  try {
    stateInit = getStateInit(contract);
  } catch (error) {
    debugLog(error);
  }
  return ConnectReplyBuilder.createAutoConnectReplyItems(
    address.ton.raw,
    Buffer.from(pubkey, 'hex'),
    stateInit,
  );
}

async function handleRequest(
  request: AppRequest,
  app?: ConnectedApp | null,
  connection?: OwnedConnection,
  page?: AppPage,
) {
  const wallet = connection && vd.wallets.get(connection.walletIdentifier);
  if (!app || !wallet) return createUnknownAppAnswer(request.id);
  switch (request.method) {
    case 'sendTransaction':
      return sendTransaction(request, connection, page);
    case 'disconnect':
      if (isRemote(connection)) removeRemoteConnection(wallet, app.url, connection.clientSessionId);
      else removeInjectedConnection(wallet, app.url);
      return createDisconnectAnswer(request.id);
    default:
      return createUnsupportedMethodAnswer(request);
  }
}

/** The wallet's side of TON Connect. Its answers go to the app as they are; a failure is one too, and nothing rejects. */
export const TonConnect = {
  /** Has the user choose a wallet in the connect sheet. */
  connect: connectApp,

  /** Restores the connection of a page in the built-in browser, without asking again. */
  async autoConnect(pageUrl: string) {
    await TCEventID.loaded;
    const { wallet } = vd;
    const app = findConnectedAppByUrl(pageUrl);
    if (!wallet || !app || app.connections.length === 0 || app.autoConnectDisabled) {
      return new ConnectEventError(ErrorCode.UnknownApp, 'Unknown app');
    }
    try {
      const replyItems = createAutoConnectItems(wallet);
      if (app.connections.every(isRemote)) {
        void saveAppConnection(wallet, app, { type: TonConnectBridgeType.Injected, replyItems });
      }
      return createConnectEvent(replyItems, wallet.maxMessages);
    } catch (error) {
      debugLog(error);
      return new ConnectEventError(ErrorCode.Unknown, toError(error).message);
    }
  },

  /** Only for the current wallet's apps. */
  handleRequestFromInjectedBridge(request: AppRequest, page: AppPage) {
    const app = findConnectedAppByUrl(page.pageUrl);
    const connection = app?.connections.find((candidate) => !isRemote(candidate));
    return handleRequest(
      request,
      app,
      connection && vd.wallet && { ...connection, walletIdentifier: vd.wallet.identifier },
      page,
    );
  },

  handleRequestFromRemoteBridge: (request: AppRequest, connection: OwnedConnection<RemoteConnection>) =>
    handleRequest(request, findConnectedAppBySession(connection), connection),

  /** Ends all connections between the current wallet and an app. Those elsewhere are told. */
  async disconnect(url: string): Promise<void> {
    await TCEventID.loaded;
    const { wallet } = vd;
    const app = findConnectedAppByUrl(url);
    if (!wallet || !app) return;

    // The session keys go with the app, so the messages are sealed first.
    void (await postDisconnects(app));
    removeConnectedApp(wallet, app.url);
  },
};
