/*
 * Maps a staking transaction type to its translated title, looking the text up at each call and
 * not once at import.
 */
import { t } from '@/i18n/translator';
import { StakingTransactionType } from '@/shared/staking/usePoolInfo';

const titles = {
  [StakingTransactionType.DEPOSIT]: 'staking.deposit',
  [StakingTransactionType.WITHDRAWAL]: 'staking.withdrawal_request',
  [StakingTransactionType.WITHDRAWAL_CONFIRM]: 'staking.get_withdrawal',
} as const;

export const getTitle = (transactionType: StakingTransactionType) => t(titles[transactionType]);
