import { openListedSheet } from '@/navigation/navigation';
import { leadUser } from '@/navigation/user-place';
import { useUpdatesStore } from '@/shared/updates/useUpdatesStore';

const openUpdateAppModal = () => leadUser(() => openListedSheet('UpdateApp'));

/** An offer that was found shows each time the tabs open, until the app ends. */
export async function offerUpdate(): Promise<void> {
  // A check without the stored version would end a snooze.
  await useUpdatesStore.hydrated;
  const hadOffer = useUpdatesStore.getState().shouldUpdate;
  if (hadOffer) openUpdateAppModal();
  await useUpdatesStore.getState().actions.fetchMeta();
  if (!hadOffer && useUpdatesStore.getState().shouldUpdate) openUpdateAppModal();
}
