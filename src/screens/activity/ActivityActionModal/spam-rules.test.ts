/*
 * Runs one table of transfers through both spam rules, so that a row shows side by side whether
 * the menu and the footer offer a report. The rows start from a plain incoming transfer with a
 * comment, and change its payload, its event or the user's state. What is left of a row after
 * destructuring is passed on as the state that the rules read.
 */
import { ActivityModel } from '@/wallet/activity/ActivityModel';
import { ActionSource } from '@/wallet/activity/types';
import { createAction, createEvent, createJettonPreview, OWNER, STRANGER } from '@/wallet/testing/fixtures';
import { canChangeSpamMark, type SpamState, shouldAskAboutSpam } from './spam-rules';

interface Case extends SpamState {
  payload?: object;
  isScam?: boolean;
  valueInTon?: number;
}

/**
 * The explicit undefined matters: spread over the transfer, it wipes out the comment 'Hi', so that
 * the encrypted one alone decides.
 */
const encrypted = { comment: undefined, encrypted_comment: { encryption_type: 'simple', cipher_text: 'ab' } };

// A row without a value counts as 0.01 TON, which is below the configured limit; 0.03 is not, so
// 'no dust' loses the footer's question but keeps the menu's entry.
test.each<[string, Case, { inMenu: boolean; inFooter: boolean }]>([
  ['dust with a comment', {}, { inMenu: true, inFooter: true }],
  ['no dust', { valueInTon: 0.03 }, { inMenu: true, inFooter: false }],
  ['said to be no spam', { mark: false }, { inMenu: true, inFooter: false }],
  ['reported', { mark: true }, { inMenu: true, inFooter: false }],
  ['no comment', { payload: { comment: '' } }, { inMenu: false, inFooter: false }],
  ['outgoing', { payload: { recipient: { address: STRANGER } } }, { inMenu: false, inFooter: false }],
  ['flagged by the indexer', { isScam: true }, { inMenu: false, inFooter: false }],
  ['still encrypted', { payload: encrypted }, { inMenu: false, inFooter: false }],
  ['decrypted', { payload: encrypted, decryptedComment: 'Hi' }, { inMenu: true, inFooter: true }],
  [
    'a blacklisted jetton',
    { payload: { jetton: createJettonPreview({ verification: 'blacklist' }) } },
    { inMenu: true, inFooter: false },
  ],
])('where a report is offered: %s', (_, { payload, isScam, valueInTon = 0.01, ...state }, expected) => {
  const transfer = {
    amount: '1',
    jetton: createJettonPreview(),
    recipient: { address: OWNER },
    comment: 'Hi',
  };
  const event = createEvent(1, {
    is_scam: isScam,
    actions: [createAction('JettonTransfer', { ...transfer, ...payload })],
  });
  const action = ActivityModel.createAction({
    ownerAddress: OWNER,
    source: ActionSource.Ton,
    event,
    actionIndex: 0,
  });

  expect({
    inMenu: canChangeSpamMark(action, state),
    inFooter: shouldAskAboutSpam(action, state, valueInTon),
  }).toEqual(expected);
});
