import { Button, Icon, List, ns, Screen, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { format } from '@/i18n/dates';
import { i18n, t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { DangerLevel, useDangerLevel } from '@/wallet/hooks/useDangerLevel';
import { useWalletSetup } from '@/wallet/hooks/wallet-state';
import { useWalletTotal } from './useWalletTotal';

const formatBackupTime = (time: number) =>
  format(time, i18n.locale === 'ru' ? 'd MMM yyyy, HH:mm' : 'MMM d yyyy, HH:mm');

export function BackupScreen() {
  const lastBackupAt = useWalletSetup((setup) => setup.lastBackupAt);
  const { totalTon, printedTotal } = useWalletTotal();
  const dangerLevel = useDangerLevel(totalTon);
  const isAtRisk = dangerLevel !== DangerLevel.Normal;

  return (
    <Screen>
      <Screen.Header title={t('backup_screen.title')} />
      <Screen.ScrollView indent withBottomInset>
        {isAtRisk && <RiskBanner isHigh={dangerLevel === DangerLevel.High} totalFiat={printedTotal} />}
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

function RiskBanner({ isHigh, totalFiat }: { isHigh: boolean; totalFiat: string }) {
  return (
    <View style={[styles.banner, isHigh && styles.highRisk]}>
      <Text type="body2" color={isHigh ? 'textPrimary' : 'textPrimaryAlternate'}>
        {t('backup_screen.backup_warning', { totalFiat })}
      </Text>
    </View>
  );
}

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
