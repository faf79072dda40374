/*
 * Gathers address comparison, validation and shortening for display under plain function names.
 */
import { Address } from './Address';
import { shorten } from './forms';

export const compareAddresses = Address.compare;
export const isValidAddress = Address.isValid;

export const maskifyAddress = shorten;
export const maskifyTonAddress = (text: string | null | undefined) => shorten(text, 4);
/**
 * At 25 characters the result has 8 + 3 + 12 = 23, and the ending stays readable.
 */
export const maskifyDomain = (domain: string) =>
  domain.length <= 24 ? domain : `${domain.slice(0, 8)}...${domain.slice(-12)}`;
