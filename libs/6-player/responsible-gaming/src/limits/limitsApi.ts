/*
 * Reads limits and the amounts on offer, and checks each response body against its schema before
 * anyone uses it. A body that does not fit makes the promise reject, so callers get either parsed
 * data or an error. The calls that write are passed on as they are, under shorter names.
 */
import {
  controlledFetchDepositLimitOptions,
  controlledFetchDepositLimits,
  controlledFetchLoginLimits,
  controlledFetchWagerLimitOptions,
  controlledFetchWagerLimits,
} from '../controlled-responsible-gaming';
import {
  DepositLimitOptionsSchema,
  DepositLimitsSchema,
  LoginLimitsSchema,
  WagerLimitOptionsSchema,
  WagerLimitsSchema,
  WalletLimitOptionsSchema,
  WalletLimitsSchema,
} from './limitSchemas';

export {
  controlledPostDepositLimits as postDepositLimits,
  controlledPostWagerLimits as postWagerLimits,
  controlledPutLoginLimits as putLoginLimits,
} from '../controlled-responsible-gaming';

export const fetchDepositLimitOptions = async (jurisdictionCode: string) =>
  DepositLimitOptionsSchema.parse(await (await controlledFetchDepositLimitOptions(jurisdictionCode)).json());

export const fetchDepositLimits = async (jurisdictionCode: string, playerId: string) =>
  DepositLimitsSchema.parse(await (await controlledFetchDepositLimits(jurisdictionCode, playerId)).json());

/** Version 2 has the amounts for loss limits beside those for wager limits. */
export async function fetchWagerLimitOptions(jurisdictionCode: string, isWalletLimitsV2: boolean) {
  const body = await (await controlledFetchWagerLimitOptions(jurisdictionCode, isWalletLimitsV2)).json();
  // The older body holds wager amounts alone, so it is wrapped to give callers the same two fields
  // in either version.
  return isWalletLimitsV2
    ? WalletLimitOptionsSchema.parse(body)
    : { wagering: WagerLimitOptionsSchema.parse(body), loss: undefined };
}

/**
 * The flag picks both the request and the schema, and the two have to agree. Either way the wager
 * limits are found under wagering; without version 2 there is no loss part.
 */
export async function fetchWagerLimits(jurisdictionCode: string, playerId: string, isWalletLimitsV2: boolean) {
  const body = await (await controlledFetchWagerLimits(jurisdictionCode, playerId, isWalletLimitsV2)).json();
  return isWalletLimitsV2 ? WalletLimitsSchema.parse(body) : { wagering: WagerLimitsSchema.parse(body) };
}

export const fetchLoginLimits = async (jurisdictionCode: string, playerId: string) =>
  LoginLimitsSchema.parse(await (await controlledFetchLoginLimits(jurisdictionCode, playerId)).json());
