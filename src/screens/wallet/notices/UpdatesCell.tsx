/*
 * Shows the state of an app update as one row whose subtitle, icon and press all follow from the
 * store. A press starts the download again after an error and opens the installer once the file is
 * there. During the download the row shows progress and can't be pressed.
 */
import { t } from '@/i18n/translator';
import { Icon } from '@/legacy-uikit/icons/Icon';
import type { LegacyIconNames } from '@/legacy-uikit/icons/icons';
import { List } from '@/legacy-uikit/List/List';
import { device } from '@/platform/system/device';
import { packageInstaller } from '@/platform/system/package-installer';
import { Unfold } from '@/shared/components/Unfold';
import { getUpdatePath, UpdateState, useUpdatesStore } from '@/shared/updates/useUpdatesStore';
import { Toast } from '@/store/toast';
import { APP_NAME } from '@/utils/release';

/**
 * The Record type demands an icon for each state, so a new state won't compile without one.
 * NOT_STARTED needs its entry for the same reason, though the row isn't drawn then.
 */
const icons: Record<UpdateState, LegacyIconNames> = {
  [UpdateState.NOT_STARTED]: 'ic-update-28',
  [UpdateState.DOWNLOADING]: 'ic-download-28',
  [UpdateState.DOWNLOADED]: 'ic-update-28',
  [UpdateState.ERRORED]: 'ic-exclamationmark-triangle-28',
};

/** The row at the top of the wallet tab: a download, and then the way to install it. */
export function UpdatesCell() {
  const { meta, update, actions } = useUpdatesStore();
  const { state, progress } = update;
  // Hides the row if the update on offer is the version already running. It also rules out
  // NOT_STARTED for the type checker, which is why the subtitles below can do without it.
  if (!meta || meta.version === device.appVersion || state === UpdateState.NOT_STARTED) return null;

  const isDownloading = state === UpdateState.DOWNLOADING;
  const subtitles = {
    [UpdateState.DOWNLOADING]: t('update.downloading', { progress }),
    [UpdateState.DOWNLOADED]: t('update.tap'),
    [UpdateState.ERRORED]: t('update.retry'),
  };
  // With DOWNLOADING disabled, the second branch is reached by a press after an error. A failed
  // install shows a toast and leaves the state as it is, so the user can press again.
  const proceed = () =>
    state === UpdateState.DOWNLOADED
      ? packageInstaller.installApk(getUpdatePath()).catch(() => Toast.fail())
      : actions.startUpdate();

  return (
    <Unfold>
      <List indent={false}>
        <List.Item
          title={`${APP_NAME} ${meta.version}`}
          subtitle={subtitles[state]}
          rightContent={<Icon name={icons[state]} color={isDownloading ? 'iconSecondary' : 'iconPrimary'} />}
          disabled={isDownloading}
          onPress={proceed}
        />
      </List>
    </Unfold>
  );
}
