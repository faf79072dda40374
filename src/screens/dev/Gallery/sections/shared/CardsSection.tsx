/*
 * Shows the list of payment cards and the onboarding banner with fixed data, and dismissing the
 * banner does nothing here.
 */
import { CardsList } from '@/screens/browser/CardsWidget/CardsList';
import { OnboardBanner } from '@/screens/browser/CardsWidget/CardsWidget';
import { asNanoAmount } from '@/utils/amounts/amount';

/**
 * The balance is in nano units: 12,500,000,000 / 10^9 = 12.5.
 */
const accounts = [
  {
    balance: asNanoAmount(12_500_000_000),
    cards: [
      { lastFourDigits: '1234', kind: 'virtual' },
      { lastFourDigits: '0007', kind: 'metal' },
    ],
  },
];

export function CardsSection() {
  return (
    <>
      <CardsList accounts={accounts} />
      <OnboardBanner onDismissBanner={() => {}} />
    </>
  );
}
