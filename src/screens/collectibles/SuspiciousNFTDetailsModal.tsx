/*
 * Shows the reasons for an NFT's unverified mark and offers to report it as spam or, unless it is
 * already approved, to accept it. Either button first closes the sheet, waits, and then hands the
 * chosen status to the callback from the route's params.
 */
import { Button, Table } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { NoticeSheet } from '@/shared/components/NoticeSheet';
import type { Routes } from '@/utils/routes';
import { delay } from '@/utils/timing/delay';
import { TokenApprovalStatus } from '@/wallet/managers/TokenApprovalManager';

/** The verdict may close the screen below, so this sheet has to be gone by then. */
const CLOSING_MS = 500;

/**
 * Suffixes of the translation keys. A further paragraph needs an entry here and a text under the
 * same key.
 */
const reasons = ['p1', 'p2', 'p3'] as const;

/** Explains why an NFT is unverified, and takes the user's verdict on it. */
export function SuspiciousNFTDetailsModal({
  handleNewApproveStatus,
  isApprovedNow,
}: Routes['/suspicious-nft']) {
  const nav = useNavigation();

  async function decide(status: TokenApprovalStatus) {
    // The order matters: goBack has to act on this sheet, before the verdict can change the
    // navigation below it. The handler takes the status and returns a function, hence the second
    // pair of brackets.
    nav.goBack();
    await delay(CLOSING_MS);
    handleNewApproveStatus(status)();
  }

  return (
    <NoticeSheet title={t('suspiciousNFTDetails.title')} description={t('suspiciousNFTDetails.subtitle')}>
      <Table>
        {reasons.map((reason) => (
          <Table.Paragraph key={reason}>{t(`suspiciousNFTDetails.paragraphs.${reason}`)}</Table.Paragraph>
        ))}
      </Table>
      <Button
        indentTop
        color="orange"
        title={t('suspiciousNFTDetails.buttons.report')}
        onPress={() => decide(TokenApprovalStatus.Spam)}
      />
      {!isApprovedNow && (
        <Button
          color="secondary"
          title={t('suspiciousNFTDetails.buttons.not_spam')}
          onPress={() => decide(TokenApprovalStatus.Approved)}
        />
      )}
    </NoticeSheet>
  );
}
