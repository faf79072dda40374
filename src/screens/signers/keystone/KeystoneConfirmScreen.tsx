/*
 * Shows a sign request as a series of QR codes and, at the same time, scans for the signature.
 * `encodeSignRequest` makes the codes, and `readSignature` turns the answer into the hex that
 * `onDone` judges.
 */
import { useMemo } from 'react';
import type { Routes } from '@/utils/routes';
import { vd } from '@/wallet/vd';
import { ConfirmByQrCode } from '../qr/ConfirmByQrCode';
import { encodeSignRequest, readSignature } from './uniform-resources';
import { useResourceReader } from './useResourceReader';

const FRAME_MS = 220;

/** Has a Keystone sign: its camera reads our codes, and ours the signature. */
export function KeystoneConfirmScreen(request: Routes['/keystone-confirm']) {
  const { walletIdentifier, message, messageType, onDone, onClose } = request;
  // Memoised, so a new render doesn't encode the request again or pass on a new array.
  const chunks = useMemo(() => {
    const wallet = vd.wallets.get(walletIdentifier);
    if (!wallet) return [];
    const { address, config } = wallet;
    return encodeSignRequest({
      message,
      messageType,
      address: address.ton.friendly,
      keystone: config.keystone,
    });
  }, [walletIdentifier, message, messageType]);

  // A resource of another type gives false without reaching `onDone`.
  const readCode = useResourceReader(
    (resource) => resource.type === 'ton-signature' && onDone(readSignature(resource)),
  );

  return (
    <ConfirmByQrCode
      texts="keystoneConfirm"
      chunks={chunks}
      frameMs={FRAME_MS}
      paper="#FFFFFF"
      onRead={readCode}
      onClose={onClose}
    />
  );
}
