import { Steezy, View } from '@verdane/uikit';
import { type ReactElement, useMemo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { t } from '@/i18n/translator';
import { drawQRCode } from '@/legacy-uikit/QRCode/QRCode';

const SIDE = 231;
const MODULE_SIZE = 8;

interface ReceiveQRCodeProps {
  value: string;
  logo?: ReactElement;
  /** Of the modules. A code that would outgrow its square is fitted into it, to keep its quiet zone. */
  scale: number;
}

export function ReceiveQRCode({ value, logo, scale }: ReceiveQRCodeProps) {
  // The logo alone would use up nearly all of the medium error correction.
  const ecc = logo ? 'quartile' : 'medium';
  const drawing = useMemo(() => drawQRCode(value, SIDE, ecc), [value, ecc]);
  if (!drawing) return <View style={styles.square} />;

  const side = `${100 * Math.min(1, (MODULE_SIZE * scale) / drawing.cellSize)}%`;
  return (
    <View accessible role="img" aria-label={t('receiveModal.qr_code')} style={styles.square}>
      <Svg width={side} height={side} viewBox={`0 0 ${SIDE} ${SIDE}`}>
        <Path d={drawing.path} stroke="black" strokeWidth={drawing.cellSize} />
      </Svg>
      {logo && <View style={styles.logo}>{logo}</View>}
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  square: {
    width: SIDE,
    height: SIDE,
    marginTop: 32,
    marginBottom: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  logo: { position: 'absolute', padding: 8, backgroundColor: colors.constantWhite },
}));
