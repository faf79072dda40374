/*
 * Cuts a signer link into parts for ConfirmByQrCode and hands the signature that the camera reads
 * to setSignerResult. A code that is foreign or not accepted leaves the screen open for another
 * try.
 */
import { useMemo } from 'react';
import { triggerNotificationSuccess } from '@/utils/phone/haptics';
import type { Routes } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';
import { setSignerResult } from '@/wallet/signer/external-request';
import { ConfirmByQrCode } from '../qr/ConfirmByQrCode';
import { getChunks } from './getChunks';

const REARM_DELAY_MS = 400;
const FRAME_MS = 185;
const ANSWER_LINK = 'verdane://publish';

const readAnswer = (text: string) =>
  text.startsWith(ANSWER_LINK) ? new URLSearchParams(text.slice(text.indexOf('?'))).get('sign') : null;

/** Passes a request to the signer app on another phone, and takes its answer. */
export function SignerConfirmScreen({ deeplink, onClose }: Routes['/signer-confirm']) {
  // A new array would start the animation again from the first part, so it is kept while the link
  // stays the same.
  const chunks = useMemo(() => getChunks(deeplink), [deeplink]);

  async function readCode(text: string) {
    const signature = readAnswer(text);
    // An accepted answer closes the screen.
    if (signature && (await setSignerResult(signature))) triggerNotificationSuccess();
    else await delay(REARM_DELAY_MS);
  }

  return (
    <ConfirmByQrCode
      texts="signerConfirm"
      chunks={chunks}
      frameMs={FRAME_MS}
      paper="#FFE26B"
      onRead={readCode}
      onClose={onClose}
    />
  );
}
