/*
 * Checks that a sheet's onClose runs exactly once, however the sheet goes away. The sheets are
 * opened in a rendered test app through the real navigation helpers, and a mock counts the
 * answers. One case covers a sheet that is still waiting behind another when its route is removed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal, useSheetInternal } from '@verdane/uikit';
import { useEffect } from 'react';
import { goBack, navigate, push } from '../helpers';
import { describeRoutes, renderTestApp } from '../test-app';
import { openSheet } from './openSheet';
import { SheetActions, SheetsRouteName } from './types';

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
  // The empty close never calls removeFromStack, so a sheet that is to replace this one keeps
  // waiting.
  useEffect(() => delegateMethods({ close() {} }), [delegateMethods]);
  return null;
}

const question = (onAnswer: () => void, $$action: SheetActions = SheetActions.ADD) => ({
  $$action,
  component: Question,
  params: { onAnswer },
  path: '/question',
});

test.each([
  ['its close button', () => fireEvent.press(screen.getByLabelText('Close'))],
  ['a step back', () => act(async () => goBack())],
  ['a way to a screen beneath', () => act(async () => navigate('Balances'))],
])('a sheet that is left through %s has answered once', async (_, leave) => {
  const onAnswer = jest.fn();
  await renderTestApp();
  await act(async () => push(SheetsRouteName, question(onAnswer)));
  // Rules out an answer given merely by opening, which would make the count below meaningless.
  expect(onAnswer).not.toHaveBeenCalled();

  await leave();
  expect(describeRoutes()).toBe('MainStack(Tabs(Balances))');
  expect(onAnswer).toHaveBeenCalledTimes(1);
});

test('a sheet that never came to show has answered too', async () => {
  const onAnswer = jest.fn();
  await renderTestApp();
  await act(async () => openSheet({ path: '/slow', component: SlowSheet }));
  // The new parameters put the question second in the list, with isPresented false, behind the
  // slow sheet.
  await act(async () => navigate(SheetsRouteName, question(onAnswer, SheetActions.REPLACE)));
  expect(onAnswer).not.toHaveBeenCalled();
  // Takes away the whole entry, with both sheets in it, so the answer can't come from a press or a
  // closing animation.
  await act(async () => navigate('Balances'));
  expect(onAnswer).toHaveBeenCalledTimes(1);
});
