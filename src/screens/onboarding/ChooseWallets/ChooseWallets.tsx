import { Button, List, Screen, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { CheckboxView } from '@/legacy-uikit/Checkbox';
import { Tag } from '@/legacy-uikit/Tag';
import type { LockupConfig } from '@/utils/lockup-config';
import type { WalletCandidate } from '@/wallet/adding/candidates';
import type { WalletContractVersion } from '@/wallet/model/contract-version';
import { StepHeading } from '../StepHeading';
import { useImportWallet } from '../useImportWallet';
import { describeCandidate, preselectVersions } from './candidate-rows';

export interface ChooseWalletsParams {
  walletsInfo: WalletCandidate[];
  /** Empty when `onDone` adds the wallets. */
  mnemonic: string;
  lockupConfig: LockupConfig | null;
  isTestnet: boolean;
  isMigration?: boolean;
  /** Takes the place of the import, and reports its own failures. */
  onDone?(versions: WalletContractVersion[]): Promise<void>;
}

/** The contract versions of one key, to choose from. */
export function ChooseWallets(params: ChooseWalletsParams) {
  const { walletsInfo, mnemonic, lockupConfig, isTestnet, isMigration, onDone } = params;
  const importWallet = useImportWallet();
  const [selected, setSelected] = useState(() => preselectVersions(walletsInfo));
  const [isLoading, setLoading] = useState(false);

  const toggle = (version: WalletContractVersion) =>
    setSelected((versions) =>
      versions.includes(version) ? versions.filter((other) => other !== version) : [...versions, version],
    );

  async function addSelected() {
    setLoading(true);
    const adding = onDone
      ? onDone(selected)
      : importWallet(mnemonic, lockupConfig, selected, isTestnet, isMigration);
    await adding.catch(() => {});
    setLoading(false);
  }

  return (
    <Screen>
      <Screen.Header gradient />
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Screen.HeaderIndent />
        <Spacer y={24} />
        <StepHeading title={t('choose_wallets.title')} caption={t('choose_wallets.subtitle')} />
        <Spacer y={32} />
        <List indent={false}>
          {walletsInfo.map((candidate) => (
            <CandidateRow
              key={candidate.address}
              {...describeCandidate(candidate, isTestnet)}
              checked={selected.includes(candidate.version)}
              onPress={() => toggle(candidate.version)}
            />
          ))}
        </List>
        <Screen.ButtonSpacer />
      </Screen.ScrollView>
      <Screen.ButtonContainer>
        <Button
          title={t('continue')}
          disabled={selected.length === 0}
          loading={isLoading}
          onPress={addSelected}
        />
      </Screen.ButtonContainer>
    </Screen>
  );
}

interface CandidateRowProps extends ReturnType<typeof describeCandidate> {
  checked: boolean;
  onPress(): void;
}

function CandidateRow({ address, tag, holdings, checked, onPress }: CandidateRowProps) {
  return (
    <List.Item
      role="checkbox"
      checked={checked}
      title={
        <View style={styles.title}>
          <Text type="label1">{address}</Text>
          {tag && <Tag type="positive">{tag}</Tag>}
        </View>
      }
      subtitle={holdings}
      rightContent={<CheckboxView checked={checked} />}
      onPress={onPress}
    />
  );
}

const styles = Steezy.create({
  content: { paddingHorizontal: 32 },
  title: { flexDirection: 'row', alignItems: 'center' },
});
