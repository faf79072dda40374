/*
 * Puts the shared scanner frame to use for Keystone codes. What the camera reads goes to
 * `readCode`; a resource is then offered to `onScan`, and an accepted one is passed to
 * `onSuccess`.
 */
import { Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { ScannerFrame, type ScannerFrameProps } from '@/shared/scanner/ScannerFrame';
import { type KeystoneScan, KeystoneScanState } from './scan-state';
import { useResourceReader } from './useResourceReader';

interface KeystoneScannerProps extends KeystoneScan, Pick<ScannerFrameProps, 'about'> {
  caption?: string;
}

/** Collects the codes that a Keystone shows in turns, and closes once `onScan` accepts what they say. */
export function KeystoneScanner({ onScan, onSuccess, caption, about }: KeystoneScannerProps) {
  // `onScan` may answer at once or by a promise, and `await` takes both. The state alone decides:
  // anything but `SUCCESS` counts as a refusal.
  const readCode = useResourceReader(
    async (resource) => (await onScan(resource)).state === KeystoneScanState.SUCCESS,
    onSuccess,
  );

  return (
    <ScannerFrame about={about} onRead={readCode}>
      <Text role="heading" type="h2" numberOfLines={1} allowFontScaling={false}>
        {t('scan_qr_title')}
      </Text>
      {caption && (
        <View style={styles.caption}>
          <Text color="textSecondary" textAlign="center">
            {caption}
          </Text>
        </View>
      )}
    </ScannerFrame>
  );
}

const styles = Steezy.create({ caption: { marginTop: 4, marginHorizontal: 32 } });
