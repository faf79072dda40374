import { t } from '@/i18n/translator';
import { navigate, push } from '@/navigation/helpers';
import type { LinkHandler } from '@/navigation/links';
import { StakingTransactionType } from '@/shared/staking/usePoolInfo';
import { Toast } from '@/store/toast';
import { isValidAddress } from '@/wallet/address/helpers';

/** "/staking" */
export const openStakingLink: LinkHandler = ({ open }) => open(() => push('Staking'));

/** "/pool/:address". The screen finds out whether there is such a pool. */
export const openPoolLink: LinkHandler = ({ params: { address }, open }) =>
  isValidAddress(address)
    ? open(() => navigate('StakingPoolDetails', { poolAddress: address }))
    : Toast.fail(t('staking.not_exists'));

/** "/confirm-withdrawal/:address" */
export const openConfirmWithdrawalLink: LinkHandler = ({ params: { address }, open }) =>
  isValidAddress(address)
    ? open(() =>
        push('StakingSend', {
          poolAddress: address,
          transactionType: StakingTransactionType.WITHDRAWAL_CONFIRM,
        }),
      )
    : Toast.fail(t('transfer_deeplink_address_error'));
