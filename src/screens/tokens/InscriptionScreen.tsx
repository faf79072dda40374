/*
 * Shows one inscription of the current wallet with its balance and the actions to send and receive
 * it. The record found by ticker and type goes through `useHeldOrEmptied`, together with a
 * function that makes a copy with zero balance. The result of that hook decides whether the body
 * is drawn, while the record itself decides whether sending is possible.
 */
import { DEFAULT_TOKEN_LOGO, JettonIcon, Screen, Text } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { openReceiveInscriptionModal, openSend } from '@/navigation/routes/open';
import { TokenBalance } from '@/shared/tokens/TokenBalance';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import { useTonInscription } from '@/shared/tokens/useTonInscriptions';
import { asNanoAmount } from '@/utils/amounts/amount';
import { formatter } from '@/utils/amounts/formatter';
import type { Routes } from '@/utils/routes';
import { useWallet } from '@/wallet/hooks';
import type { Inscription } from '@/wallet/indexer/replies/jettons';
import { isMarkedUnverified } from '@/wallet/managers/token-trust';
import { getInscriptionKey } from '@/wallet/managers/token-visibility';
import { TokenType } from '@/wallet/model/TokenType';
import { TokenActions } from './parts/TokenActions';
import { useHeldOrEmptied } from './parts/useHeldOrEmptied';

/**
 * Makes a new object, so the wallet's own record keeps its balance, and leaves decimals and the
 * other fields in place for rendering.
 */
const emptyInscription = (inscription: Inscription) => ({ ...inscription, balance: asNanoAmount(0) });

export function InscriptionScreen({ ticker, type }: Routes['Inscription']) {
  const wallet = useWallet();
  const held = useTonInscription({ ticker, type });
  const inscription = useHeldOrEmptied(held, getInscriptionKey({ ticker, type }), emptyInscription);
  // Stands after the hooks, which have to run in the same order on each render. Below this line
  // both values are set.
  if (!ticker || !type) throw new Error('Wrong parameters');

  // The type travels beside the ticker because an inscription is identified by the two together,
  // as in the lookup above.
  const send = () =>
    openSend({ currency: ticker, tokenType: TokenType.Inscription, currencyAdditionalParams: { type } });

  // Without a record only the header is drawn. Sending asks for `held` and not for `inscription`,
  // so an emptied copy cannot be sent. Receiving needs just the ticker and type and stays enabled.
  return (
    <Screen>
      <Screen.Header title={ticker} subtitle={type.toUpperCase()} />
      {inscription && (
        <Screen.ScrollView withBottomInset>
          <TokenBalance logo={<JettonIcon size="medium" uri={DEFAULT_TOKEN_LOGO} />}>
            {/* Stays readable while amounts are hidden. */}
            <Text type="h2">
              {formatter.formatNano(inscription.balance, { decimals: inscription.decimals, postfix: ticker })}
            </Text>
            {isMarkedUnverified(inscription) ? (
              <UnverifiedTokenLabel />
            ) : (
              <Text type="body2" color="textSecondary">
                {t('inscription_kind')}
              </Text>
            )}
          </TokenBalance>
          <TokenActions
            send={{ onPress: send, disabled: wallet?.isWatchOnly || !held }}
            receive={{ onPress: () => openReceiveInscriptionModal({ ticker, type }) }}
          />
        </Screen.ScrollView>
      )}
    </Screen>
  );
}
