/*
 * Puts a title above the shared scanner frame. Codes go from the camera to the scan handler, which
 * offers them to the route's onScan and closes the page once one is accepted.
 */
import { Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { ScannerFrame } from '@/shared/scanner/ScannerFrame';
import { useScanHandler } from '@/shared/scanner/useScanHandler';
import type { RouteProps } from '@/utils/routes';

export function ScanQR({ onScan }: RouteProps<'ScanQR'>) {
  const handleRead = useScanHandler(onScan);

  return (
    <ScannerFrame onRead={handleRead}>
      <Text role="heading" type="h2" color="constantWhite" numberOfLines={1} allowFontScaling={false}>
        {t('scan_qr_title')}
      </Text>
    </ScannerFrame>
  );
}
