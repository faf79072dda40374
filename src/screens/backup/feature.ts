import type { Feature } from '@/navigation/feature';
import { PlaceholderScreen } from '@/screens/placeholders/PlaceholderScreen';
import { PlaceholderSheet } from '@/screens/placeholders/PlaceholderSheet';

declare module '@/utils/routes' {
  interface Routes {
    Backup: undefined;
    BackupPhrase: { mnemonic: string; isBackupAgain?: boolean };
    BackupCheckPhrase: { words: { word: string; index: number }[] };
    '/backup-warning': { isBackupAgain?: boolean };
  }
}

export const backupFeature: Feature = {
  screens: {
    MainStack: {
      Backup: { component: PlaceholderScreen },
      BackupPhrase: { component: PlaceholderScreen },
      BackupCheckPhrase: { component: PlaceholderScreen, options: { gestureEnabled: false } },
    },
    SettingsStack: {
      Backup: { component: PlaceholderScreen },
    },
  },
  sheets: {
    '/backup-warning': { component: PlaceholderSheet },
  },
};
