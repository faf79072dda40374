/*
 * Shows the state of the wallet's backup and leads to the sheet that reveals its phrase. The worth
 * of the wallet in TON gives a danger level, which decides whether a warning banner appears and
 * how strong it looks. The stored backup time then chooses between a single button for a first
 * backup and rows for repeating it or viewing the phrase.
 */
import { Button, Icon, List, ns, Screen, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { format } from '@/i18n/dates';
import { i18n, t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { useAreAmountsHidden } from '@/shared/privacy/AlwaysShowAmounts';
import { STARS } from '@/shared/privacy/useHideableFormatter';
import { formatTotal, sumWorth } from '@/shared/wallet-content/total';
import { usePreparedWalletContent, type WalletContent } from '@/shared/wallet-content/WalletContentReceiver';
import { formatter } from '@/utils/amounts/formatter';
import { DangerLevel, useDangerLevel } from '@/wallet/hooks/useDangerLevel';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useWalletSetup } from '@/wallet/hooks/wallet-state';
import type { Wallet } from '@/wallet/Wallet';

/**
 * Russian puts the day before the month, other locales the month first; both use the 24-hour
 * clock.
 */
const formatBackupTime = (time: number) =>
  format(time, i18n.locale === 'ru' ? 'd MMM yyyy, HH:mm' : 'MMM d yyyy, HH:mm');

/**
 * The content is a component of its own because its hooks need a wallet, and hooks can't be called
 * after an early return. Without a wallet nothing is rendered.
 */
export function BackupScreen() {
  const wallet = useWallet();
  return wallet && <WalletBackup wallet={wallet} />;
}

function WalletBackup({ wallet }: { wallet: Wallet }) {
  const lastBackupAt = useWalletSetup((setup) => setup.lastBackupAt);
  const content = usePreparedWalletContent(wallet);
  // The level is judged by the worth in TON, so it doesn't depend on the chosen fiat currency or
  // on having a rate for it.
  const dangerLevel = useDangerLevel(sumWorth(content, 'in_ton'));
  // Each level but Normal shows the banner and makes the first-backup button primary. High also
  // turns the banner from orange to red.
  const isAtRisk = dangerLevel !== DangerLevel.Normal;

  return (
    <Screen>
      <Screen.Header title={t('backup_screen.title')} />
      <Screen.ScrollView indent withBottomInset>
        {isAtRisk && <RiskBanner isHigh={dangerLevel === DangerLevel.High} content={content} />}
        <View style={styles.manual}>
          <Text type="h3" role="heading">
            {t('backup_screen.manual_title')}
          </Text>
          <Spacer y={4} />
          <Text type="body2" color="textSecondary">
            {t('backup_screen.manual_caption')}
          </Text>
        </View>
        {lastBackupAt === null ? (
          <Button
            title={t('backup_screen.manual_button')}
            color={isAtRisk ? 'primary' : 'secondary'}
            navigate="/backup-warning"
          />
        ) : (
          <BackupRows lastBackupAt={lastBackupAt} />
        )}
      </Screen.ScrollView>
    </Screen>
  );
}

function RiskBanner({ isHigh, content }: { isHigh: boolean; content: WalletContent }) {
  // The total sits inside a translated sentence, so it has to be replaced by stars here when
  // amounts are hidden.
  const isHidden = useAreAmountsHidden();
  // In TON while there is no fiat rate, rather than as zero.
  const total = formatTotal(content) ?? formatter.format(sumWorth(content, 'in_ton'), { currency: 'TON' });
  return (
    <View style={[styles.banner, isHigh && styles.highRisk]}>
      <Text type="body2" color={isHigh ? 'textPrimary' : 'textPrimaryAlternate'}>
        {t('backup_screen.backup_warning', { totalFiat: isHidden ? STARS : total })}
      </Text>
    </View>
  );
}

/**
 * Both rows open the same sheet, but only the first passes isBackupAgain. With it the phrase
 * screen leads on to the word check, which renews the backup time; without it a wallet already
 * backed up gets a copy button instead.
 */
function BackupRows({ lastBackupAt }: { lastBackupAt: number }) {
  const nav = useNavigation();
  return (
    <>
      <List indent={false}>
        <List.Item
          title={t('backup_screen.manual_backup_on')}
          subtitle={t('backup_screen.last_backup_time', { time: formatBackupTime(lastBackupAt) })}
          subtitleNumberOfLines={2}
          leftContent={
            <View style={styles.badge}>
              <Icon name="ic-donemark-28" color="constantWhite" />
            </View>
          }
          chevron
          onPress={() => nav.navigate('/backup-warning', { isBackupAgain: true })}
        />
      </List>
      <List indent={false}>
        <List.Item
          title={t('backup_screen.show_recovery_phrase')}
          rightContent={<Icon name="ic-key-28" color="accentBlue" />}
          navigate="/backup-warning"
        />
      </List>
    </>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  banner: {
    marginBottom: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: corners.medium,
    backgroundColor: colors.accentOrange,
  },
  highRisk: { backgroundColor: colors.accentRed },
  manual: { paddingVertical: 14 },
  badge: {
    width: 44,
    height: 44,
    borderRadius: ns(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accentGreen,
  },
}));
