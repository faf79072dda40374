/*
 * Pins down the JSON that leaves for an app and the numbering of events. Answers are compared as
 * text, while events are parsed first because their ids depend on the counter.
 */
import { ErrorCode } from './protocol';
import {
  ConnectEventError,
  createConnectEvent,
  createDisconnectAnswer,
  createDisconnectEvent,
  createSendTransactionAnswer,
  createUnknownAppAnswer,
  createUnsupportedMethodAnswer,
  SendTransactionError,
} from './replies';

// JSON.stringify writes keys in the order they were set, so each row fixes that order too. In the
// second row `data` is undefined and drops out.
test.each([
  ['{"result":"te6c","id":"7"}', createSendTransactionAnswer('7', 'te6c')],
  ['{"id":7,"error":{"code":300,"message":"No"}}', new SendTransactionError(7, ErrorCode.UserRejects, 'No')],
  ['{"id":"7","result":{}}', createDisconnectAnswer('7')],
  ['{"error":{"code":100,"message":"Unknown app"},"id":"7"}', createUnknownAppAnswer('7')],
  [
    '{"error":{"code":1,"message":"Method \\"signData\\" does not supported by the wallet app"},"id":0}',
    createUnsupportedMethodAnswer({ id: 0, method: 'signData', params: [] }),
  ],
])('an answer goes out as %s', (json, answer) => {
  expect(JSON.stringify(answer)).toBe(json);
});

test('events of all kinds share one counter, which answers leave alone', () => {
  const connect = createConnectEvent([], 255);
  createDisconnectAnswer('7');
  const events = [connect, new ConnectEventError(), createDisconnectEvent()];

  const device = expect.objectContaining({
    maxProtocolVersion: 2,
    features: ['SendTransaction', { name: 'SendTransaction', maxMessages: 255 }],
  });
  // The round trip drops the undefined `message` of the error event. The disconnect answer made
  // after the first event has used no id, so the three stay consecutive.
  expect(JSON.parse(JSON.stringify(events))).toEqual([
    { id: connect.id, event: 'connect', payload: { items: [], device } },
    { id: connect.id + 1, event: 'connect_error', payload: { code: 0 } },
    { id: connect.id + 2, event: 'disconnect', payload: {} },
  ]);
});
