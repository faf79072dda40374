/*
 * Scans the pairing code that the signer app shows, and offers a button that opens that app on
 * this phone. A pairing link goes through the app's own link resolver, marked as coming from a QR
 * code; other codes are ignored.
 */
import { Button } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { DeeplinkOrigin, linkResolverPort } from '@/navigation/links';
import { links } from '@/platform/system/links';
import { StepHeading } from '@/shared/components/StepHeading';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { ScannerFrame } from '@/shared/scanner/ScannerFrame';
import { triggerNotificationSuccess } from '@/utils/phone/haptics';
import { delay } from '@/utils/timing/delay';
import { config } from '@/wallet/config/config';

const PAIRING_LINK = 'verdane://signer/link';
const SIGNER_APP = 'sealwick://v1/';
const LINK_DELAY_MS = 200;
const REARM_DELAY_MS = 400;

/**
 * If the app can't be opened, its store page opens instead.
 */
const openSigner = () => links.open(SIGNER_APP).catch(() => openOutsideLink(config.get('signer_store_url')));

/**
 * The promise stays pending while the link is handled, which keeps the scanner from reading on.
 */
async function readCode(text: string) {
  if (text.startsWith(PAIRING_LINK)) {
    const pair = linkResolverPort.get()(text, { delay: LINK_DELAY_MS, origin: DeeplinkOrigin.QR_CODE });
    // The resolver may return nothing for a link; then there is neither a vibration nor anything
    // to run.
    if (pair) triggerNotificationSuccess();
    await pair?.();
  }
  // Also reached after foreign codes, so one that stays in view is not handled again at once.
  await delay(REARM_DELAY_MS);
}

export function PairSignerScreen() {
  const aboutUrl = config.get('signer_about_url');
  return (
    <ScannerFrame
      isCard
      about={aboutUrl ? { title: t('pairSigner.about'), url: aboutUrl } : undefined}
      footer={<Button title={t('pairSigner.open_signer')} onPress={openSigner} />}
      onRead={readCode}
    >
      <StepHeading title={t('pairSigner.title')} caption={t('pairSigner.subtitle')} />
    </ScannerFrame>
  );
}
