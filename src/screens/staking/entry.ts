export { openConfirmWithdrawalLink, openPoolLink, openStakingLink } from './links';
export { Staking } from './Staking/Staking';
export { StakingPoolDetails } from './StakingPoolDetails/StakingPoolDetails';
export { StakingPools } from './StakingPools';
export { StakingSend } from './StakingSend/StakingSend';
