/*
 * Shows the chosen country as a header button: an emoji for the two codes that name no country,
 * and the code itself for the rest.
 */
import { Button, Text } from '@verdane/uikit';
import type { ComponentProps } from 'react';
import { t } from '@/i18n/translator';
import { ALL_COUNTRIES, NO_KYC } from './fiat-methods';

const emojis: Partial<Record<string, { text: string; size: number }>> = {
  [ALL_COUNTRIES]: { text: '🌍', size: 16 },
  [NO_KYC]: { text: '☠️', size: 14 },
};

interface CountryButtonProps extends Omit<ComponentProps<typeof Button>, 'title' | 'size'> {
  selectedCountry: string;
}

export function CountryButton({ selectedCountry, ...props }: CountryButtonProps) {
  // `AUTO` has no emoji either and would appear as text; `useSelectedCountry` turns it into the
  // phone's region.
  const emoji = emojis[selectedCountry];
  const label = `${t('choose_country.title')}, ${selectedCountry}`;
  // The props come last, so a caller can replace the colour or the label, but the type keeps
  // `title` and `size` out.
  return emoji ? (
    <Button
      size="icon"
      color="secondary"
      accessibilityLabel={label}
      icon={<Text style={{ fontSize: emoji.size }}>{emoji.text}</Text>}
      {...props}
    />
  ) : (
    <Button size="header" color="secondary" accessibilityLabel={label} title={selectedCountry} {...props} />
  );
}
