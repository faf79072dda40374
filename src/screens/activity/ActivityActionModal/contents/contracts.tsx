/*
 * Holds the contents for a contract call and for a contract's deployment. The call lists address,
 * operation, fee or refund and payload, while the deployment is a headline with no list.
 */
import { t } from '@/i18n/translator';
import type { ActionType } from '@/wallet/activity/types';
import { ActionModalContent, type ContentProps, Headline } from '../ActionModalContent';
import { AddressListItem, DetailLine, DetailList, ExtraListItem } from '../detail-lines';

/**
 * No `destination` is passed, so `AddressListItem` falls through to its plain `address` branch and
 * formats the contract in bounceable form.
 */
export const SmartContractActionContent = ({ action }: ContentProps<ActionType.SmartContractExec>) => (
  <ActionModalContent action={action} label={t('activityActionModal.call_contract')}>
    <DetailList>
      <AddressListItem address={action.payload.contract.address} bounceable />
      <DetailLine title={t('transactionDetails.operation')} text={action.payload.operation} />
      <ExtraListItem extra={action.event.extra} />
      <DetailLine title={t('transactionDetails.payload')} text={action.payload.payload} isMultiline />
    </DetailList>
  </ActionModalContent>
);

export const ContractDeployActionContent = ({ action }: ContentProps<ActionType.ContractDeploy>) => (
  <ActionModalContent action={action} header={<Headline text={t('transactions.wallet_initialized')} />} />
);
