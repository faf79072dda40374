import { type AppRequest, ErrorCode, type ReplyItem, tonConnectDeviceInfo } from './protocol';
import { TCEventID } from './TCEventID';

// What the wallet writes to an app. Events take the next event id, answers the id of their request. The two error
// classes are records too, not `Error`s: they go out as JSON.

type RequestId = AppRequest['id'];

export const createConnectEvent = (items: ReplyItem[], maxMessages: number) => ({
  id: TCEventID.getId(),
  event: 'connect' as const,
  payload: { items, device: tonConnectDeviceInfo(maxMessages) },
});

export class ConnectEventError {
  readonly event = 'connect_error';
  readonly payload: { code: ErrorCode; message?: string };
  readonly id = TCEventID.getId();

  constructor(code = ErrorCode.Unknown, message?: string) {
    this.payload = { code, message };
  }
}

export const createDisconnectEvent = () => ({
  id: TCEventID.getId(),
  event: 'disconnect' as const,
  payload: {},
});

/** `boc` is the signed external message in Base64. */
export const createSendTransactionAnswer = (id: RequestId, boc: string) => ({ result: boc, id });

export class SendTransactionError {
  readonly id: RequestId;
  readonly error: { code: ErrorCode; message: string; data?: unknown };

  constructor(id: RequestId, code: ErrorCode, message: string, data?: unknown) {
    this.id = id;
    this.error = { code, message, data };
  }
}

/** For a request that was open when the wallet was ended. */
export const createInterruptedAnswer = (id: RequestId) =>
  new SendTransactionError(
    id,
    ErrorCode.Unknown,
    'The wallet was closed before it could answer. The transaction may have been sent.',
  );

export const createDisconnectAnswer = (id: RequestId) => ({ id, result: {} });

export const createUnknownAppAnswer = (id: RequestId) => ({
  error: { code: ErrorCode.UnknownApp, message: 'Unknown app' },
  id,
});

export const createUnsupportedMethodAnswer = ({ id, method }: AppRequest) => ({
  error: { code: ErrorCode.BadRequest, message: `Method "${method}" does not supported by the wallet app` },
  id,
});
