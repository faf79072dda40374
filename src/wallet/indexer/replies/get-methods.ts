/*
 * Pairs each contract method's name with the schema for its decoded answer, so the name alone
 * settles both the check and the resulting type. No field has a fallback, so an odd one fails the
 * whole answer.
 */
import * as v from 'valibot';
import type { NanoAmount } from '@/utils/amounts/amount';
import { address, amount } from './fields';

/** What the contracts' methods answer, by the method's name. */
export interface GetMethods {
  get_balances: {
    ton_balance: NanoAmount;
    total_restricted_value: NanoAmount;
    total_locked_value: NanoAmount;
  };
  get_wallet_address: { jetton_wallet_address: string };
  /** In seconds since 1970. */
  get_last_fill_up_time: { last_fill_up_time: number };
}

/**
 * The mapped type demands a schema for each name in `GetMethods`, so a method added there without
 * one here doesn't compile.
 */
export const getMethods: { [Name in keyof GetMethods]: v.GenericSchema<unknown, GetMethods[Name]> } = {
  get_balances: v.object({ ton_balance: amount, total_restricted_value: amount, total_locked_value: amount }),
  get_wallet_address: v.object({ jetton_wallet_address: address }),
  get_last_fill_up_time: v.object({ last_fill_up_time: v.number() }),
};
