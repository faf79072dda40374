/*
 * Registers the backup screens and the warning sheet with the navigation, and declares their
 * parameters in the shared route types. The sheet passes the wallet and its phrase to
 * BackupPhrase, which passes the wallet and the drawn words to BackupCheckPhrase.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import type { CheckWord } from './check-words';

declare module '@/utils/routes' {
  interface Routes {
    Backup: undefined;
    BackupPhrase: { walletIdentifier: string; mnemonic: string; isBackupAgain?: boolean };
    BackupCheckPhrase: { walletIdentifier: string; words: CheckWord[] };
    '/backup-warning': {
      /**
       * Handed on to BackupPhrase, where true leads to the word check even for a wallet that has a
       * backup.
       */
      isBackupAgain?: boolean;
      /** The engine's `walletForUnlock` if absent. */
      walletIdentifier?: string;
    };
  }
}

/**
 * Made once and used in both stacks, so they share one component and one lazy import.
 */
const BackupScreen = late(() => import('./Backup/BackupScreen'), 'BackupScreen');

export const backupFeature: Feature = {
  screens: {
    MainStack: {
      Backup: { component: BackupScreen },
      BackupPhrase: { component: late(() => import('./BackupPhraseScreen'), 'BackupPhraseScreen') },
      BackupCheckPhrase: {
        component: late(
          () => import('./BackupCheckPhrase/BackupCheckPhraseScreen'),
          'BackupCheckPhraseScreen',
        ),
        options: { gestureEnabled: false },
      },
    },
    SettingsStack: {
      Backup: { component: BackupScreen },
    },
  },
  sheets: {
    '/backup-warning': { component: late(() => import('./BackupWarningModal'), 'BackupWarningModal') },
  },
};
