import { navigation, openSheet } from '@/navigation/navigation';
import { ExchangeDB } from './ExchangeDB';
import { ExchangeMethod } from './ExchangeMethod';

/** Leads to a provider's page or, with `onContinue`, to what stands in for it. */
export async function openExchangeMethodModal(methodId: string, onContinue?: () => void): Promise<void> {
  if (await ExchangeDB.isShowDetails(methodId)) {
    openSheet({ path: 'EXCHANGE_METHOD', component: ExchangeMethod, params: { methodId, onContinue } });
  } else if (onContinue) {
    onContinue();
  } else {
    navigation.navigate('BuyFiat', { currency: 'ton', methodId });
  }
}
