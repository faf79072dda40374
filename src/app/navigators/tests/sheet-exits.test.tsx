/*
 * Checks that a sheet's callback runs exactly once however the sheet is left: by its button, by
 * navigation, while it waits for its turn or before its script has loaded. Each test counts the
 * calls before and after leaving, since opening a sheet must not answer for it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal, useSheetInternal } from '@verdane/uikit';
import { useEffect } from 'react';
import { addSheetAction, replaceSheetAction } from '@/navigation/actions';
import { navigationRef } from '@/navigation/container';
import { goBack, navigate } from '@/navigation/helpers';
import { late } from '@/navigation/late';
import { openSheet } from '@/navigation/navigation';
import { describeRoutes, renderTestApp } from './test-app';

function Question({ onAnswer }: { onAnswer(): void }) {
  return (
    <Modal onClose={onAnswer}>
      <Modal.Header title="Sure?" />
    </Modal>
  );
}

/** A sheet that is on its way down for as long as the test runs. */
function SlowSheet() {
  const { delegateMethods } = useSheetInternal();
  // This close does nothing and never reports an end, so a sheet that is to replace this one keeps
  // waiting.
  useEffect(() => delegateMethods({ close() {} }), [delegateMethods]);
  return null;
}

const question = (onAnswer: () => void) => ({
  component: Question,
  params: { onAnswer },
  path: '/question',
});

// Only the first way goes through the sheet's own button; the others take the route away from
// outside, and the callback must run all the same.
test.each([
  ['its close button', () => fireEvent.press(screen.getByLabelText('Close'))],
  ['a step back', () => act(async () => goBack())],
  ['a way to a screen beneath', () => act(async () => navigate('Balances'))],
])('a sheet that is left through %s has answered once', async (_, leave) => {
  const onAnswer = jest.fn();
  await renderTestApp();
  await act(async () => navigationRef.dispatch(addSheetAction(question(onAnswer))));
  expect(onAnswer).not.toHaveBeenCalled();

  await leave();
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances))');
  expect(onAnswer).toHaveBeenCalledTimes(1);
});

test('a sheet that never came to show has answered too', async () => {
  const onAnswer = jest.fn();
  await renderTestApp();
  await act(async () => openSheet({ path: '/slow', component: SlowSheet }));
  // The question now waits behind the slow sheet without having been drawn.
  await act(async () => navigationRef.dispatch(replaceSheetAction(question(onAnswer))));
  expect(onAnswer).not.toHaveBeenCalled();
  // Takes away the slow sheet and the waiting question together, so the answer can't come from a
  // Modal on screen.
  await act(async () => navigate('Balances'));
  expect(onAnswer).toHaveBeenCalledTimes(1);
});

// The first promise never settles, which keeps the sheet loading for the whole test; the second
// has settled before the sheet opens.
test.each([
  ['while its script is on the way', new Promise<never>(() => {})],
  ['after its script has come', Promise.resolve({ Sheet: Modal })],
])('a late sheet that is left %s has answered once', async (_, script) => {
  const onClose = jest.fn();
  // The callback is handed over as a parameter, so it is known even while there is no Modal yet
  // that could call it.
  const sheet = { path: '/late', component: late(() => script, 'Sheet'), params: { onClose } };
  await renderTestApp();
  await act(async () => navigationRef.dispatch(addSheetAction(sheet)));
  expect(onClose).not.toHaveBeenCalled();

  await act(async () => goBack());
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances))');
  expect(onClose).toHaveBeenCalledTimes(1);
});
