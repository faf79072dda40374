import { Button, Steezy, View } from '@verdane/uikit';
import * as v from 'valibot';
import { createOpenHere } from '@/navigation/open-requests';
import { openDAppBrowser } from '@/navigation/routes/open';
import type { Wallet } from '@/wallet/Wallet';
import { createProvenLink } from './proven-link';

const MAX_BUTTONS = 5;

const text = v.pipe(v.string(), v.nonEmpty());
const entrySchema = v.object({ label: text, uri: text });

/** Incomplete ones among the first are left out, and none moves up in their place. */
export function readButtons(buttons: unknown) {
  const entries = Array.isArray(buttons) ? buttons.slice(0, MAX_BUTTONS) : [];
  return entries.filter((entry) => v.is(entrySchema, entry));
}

interface ProgrammableButtonsProps {
  wallet: Wallet;
  /** What the item's maker published. */
  buttons: unknown;
  nftAddress: string;
  /** The indexer vouches for the item. */
  isApproved: boolean;
  disabled: boolean;
}

/** Open the item's own pages, which learn whose wallet comes. */
export function ProgrammableButtons(props: ProgrammableButtonsProps) {
  const { wallet, nftAddress, isApproved, disabled } = props;
  const buttons = isApproved ? readButtons(props.buttons) : [];
  if (buttons.length === 0) return null;

  const openPage = async (uri: string) => {
    const open = createOpenHere();
    const link = await createProvenLink(wallet, uri, nftAddress).catch(() => null);
    if (link) await open(() => openDAppBrowser(link));
  };

  return (
    <View style={styles.buttons}>
      {buttons.map(({ label, uri }, index) => (
        <Button
          key={label}
          icon="ic-link-28"
          color={index === 0 ? 'green' : 'secondary'}
          title={label}
          // Only a key in the vault makes such a proof.
          disabled={disabled || !wallet.isMnemonic}
          onPress={() => openPage(uri)}
        />
      ))}
    </View>
  );
}

const styles = Steezy.create({ buttons: { gap: 16 } });
