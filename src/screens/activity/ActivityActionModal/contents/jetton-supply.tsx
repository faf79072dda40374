/*
 * Holds the contents for minting and burning a jetton, both of which spread `getJettonHeader` into
 * the frame for picture and unverified label.
 */
import { t } from '@/i18n/translator';
import type { ActionType } from '@/wallet/activity/types';
import { ActionModalContent, type ContentProps } from '../ActionModalContent';
import { AddressListItem, DetailList, ExtraListItem } from '../detail-lines';
import { getJettonHeader } from './headers';

/**
 * The destination is fixed to "out" because `AddressListItem` draws a recipient only for that
 * value.
 */
export const JettonMintActionContent = ({ action }: ContentProps<ActionType.JettonMint>) => (
  <ActionModalContent action={action} {...getJettonHeader(action)}>
    <DetailList>
      <AddressListItem destination="out" recipient={action.payload.recipient} />
      <ExtraListItem extra={action.event.extra} />
    </DetailList>
  </ActionModalContent>
);

export const JettonBurnActionContent = ({ action }: ContentProps<ActionType.JettonBurn>) => (
  <ActionModalContent action={action} {...getJettonHeader(action)} label={t('activityActionModal.burned')} />
);
