/*
 * Connects the main actions to their asynchronous work: startup, fetching notices, saving the log
 * and remembering hidden notices. `mainSaga` registers one handler for each of these four actions.
 */
import * as v from 'valibot';
import { i18n } from '@/i18n/translator';
import { device } from '@/platform/system/device';
import { withRetry } from '@/utils/requests/with-retry';
import { config } from '@/wallet/config/config';
import { network } from '@/wallet/network';
import { takeLatest, type Workflow } from '../workflows';
import { initHandler } from './initHandler';
import { saveLogWorker } from './log';
import { mainActions } from './slice';
import { hideNotification, serviceNotification, setLastNotifications, withoutHidden } from './storage';

const notificationsReply = v.object({
  notifications: v.array(v.fallback(v.nullable(serviceNotification), null)),
});

async function loadNotificationsWorker(_: unknown, { dispatch, wait }: Workflow) {
  const url = `${config.get('verdaneEndpoint')}/notifications`;
  const params = { platform: device.os, version: device.appVersion, lang: i18n.locale };
  const { data } = await wait(withRetry('loadNotificationsWorker', network.get, url, { params }));
  const notifications = v.parse(notificationsReply, data).notifications.filter((notice) => notice !== null);
  // The state gets the list without hidden notices, but storage gets it whole, since
  // `getLastNotifications` filters hidden ids again on reading. Saving comes last, so a failed
  // write can't keep fresh notices off the screen.
  dispatch(mainActions.setNotifications(await wait(withoutHidden(notifications))));
  await setLastNotifications(notifications);
}

export function mainSaga() {
  takeLatest(mainActions.init, initHandler);
  takeLatest(mainActions.loadNotifications, loadNotificationsWorker);
  takeLatest(mainActions.addLog, saveLogWorker);
  takeLatest(mainActions.hideNotification, async ({ id, isPersistenceHide }) => {
    // Other notices leave just the state, so the next load brings them back.
    if (isPersistenceHide) await hideNotification(id);
  });
}
