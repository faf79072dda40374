import type { Workflow } from '../workflows';
import { mainActions } from './slice';
import { getSavedLogs, setSavedLogs } from './storage';

let isLogRestored = false;

/** Puts the log of earlier runs behind the entries of this one, once. */
export async function restoreLog({ dispatch, getState }: Workflow) {
  if (isLogRestored) return;
  const saved = await getSavedLogs();
  if (isLogRestored) return;
  isLogRestored = true;
  dispatch(mainActions.setLogs([...getState().main.logs, ...saved]));
}

export async function saveLogWorker(_: unknown, workflow: Workflow) {
  await workflow.wait(restoreLog(workflow));
  await setSavedLogs(workflow.getState().main.logs);
}
