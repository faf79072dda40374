import { Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import type { RouteProps } from '@/utils/routes';
import { ScannerFrame } from './ScannerFrame';
import { useScanHandler } from './useScanHandler';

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
