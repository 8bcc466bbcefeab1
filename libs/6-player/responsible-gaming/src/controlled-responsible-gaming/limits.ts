/*
 * Sends the requests about deposit, wager and login limits to the base address of the player's
 * region. Each of the three kinds has a helper that builds its address. Reads give back the bare
 * response, while changes go through `expectOwnAnswer` and resolve with nothing. Versions differ
 * between calls of the same kind, so they can't be raised in one place.
 */
import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, expectOwnAnswer } from '@varantis/core-networking';

const universe = (): string => getCurrentApiUniverse() ?? '';

/**
 * Adds the slash itself, so paths are given without a leading one.
 */
const at = (jurisdictionCode: string, path: string): string => `${getRegionPamBaseUrl(jurisdictionCode)}/${path}`;

/**
 * Version 1 serves to read and to change the limits; only the history asks for version 2.
 */
const payments = (jurisdictionCode: string, playerId: string, version = 1): string =>
  at(jurisdictionCode, `payments/v${version}/${universe()}/${playerId}/deposit-limits`);

/** Version 2 holds loss limits beside the wager limits. */
const wallet = (jurisdictionCode: string, playerId: string, isWalletLimitsV2: boolean): string =>
  at(jurisdictionCode, `wallet-limits/${isWalletLimitsV2 ? 2 : 1}/${universe()}/${playerId}`);

/**
 * The history of logins is a sibling, "login-limits-history", and not a path below the limits as
 * with the other two kinds.
 */
const sessions = (jurisdictionCode: string, playerId: string, path: string): string =>
  at(jurisdictionCode, `v2/session-limits/${universe()}/customer/account-settings/${playerId}/${path}`);

/**
 * Takes no player: the options are asked for by universe alone.
 */
export const controlledFetchDepositLimitOptions = (jurisdictionCode: string): Promise<Response> =>
  ApiGatewayClient.get(at(jurisdictionCode, `payments/v2/${universe()}/deposit-limit-options`));

export const controlledFetchDepositLimits = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(payments(jurisdictionCode, playerId));

export async function controlledPostDepositLimits(jurisdictionCode: string, playerId: string, body: object) {
  await expectOwnAnswer(await ApiGatewayClient.post(payments(jurisdictionCode, playerId), JSON.stringify(body)));
}

export const controlledFetchDepositLimitsHistory = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(`${payments(jurisdictionCode, playerId, 2)}/history`);

/**
 * The flag doesn't choose the same version as in `wallet`: when set, the options come from
 * "wallet-limits/1" while the limits themselves are under "wallet-limits/2".
 */
export const controlledFetchWagerLimitOptions = (jurisdictionCode: string, isWalletLimitsV2: boolean) =>
  ApiGatewayClient.get(
    at(
      jurisdictionCode,
      isWalletLimitsV2 ? `wallet-limits/1/${universe()}/options` : `wallets/v2/${universe()}/wagering-limit-options`,
    ),
  );

export const controlledFetchWagerLimits = (jurisdictionCode: string, playerId: string, isWalletLimitsV2: boolean) =>
  ApiGatewayClient.get(wallet(jurisdictionCode, playerId, isWalletLimitsV2));

/**
 * The flag must be the one that the limits were read with, as it decides which version receives
 * the body.
 */
export async function controlledPostWagerLimits(
  jurisdictionCode: string,
  playerId: string,
  body: object,
  isWalletLimitsV2: boolean,
) {
  await expectOwnAnswer(
    await ApiGatewayClient.post(wallet(jurisdictionCode, playerId, isWalletLimitsV2), JSON.stringify(body)),
  );
}

/**
 * Despite its name, it reads version 1, as the flag is fixed to false. `to` comes before `from`,
 * and since both are strings the compiler won't notice a swap.
 */
export const controlledFetchWagerLimitsHistoryV2 = (
  jurisdictionCode: string,
  playerId: string,
  to: string,
  from: string,
): Promise<Response> => {
  // Encoded because a plus sign in a query may be read as a space: "+02:00" becomes "%2B02%3A00".
  const window = `to=${encodeURIComponent(to)}&from=${encodeURIComponent(from)}`;
  return ApiGatewayClient.get(`${wallet(jurisdictionCode, playerId, false)}/history?${window}`);
};

export const controlledFetchLoginLimits = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(sessions(jurisdictionCode, playerId, 'login-limits'));

export async function controlledPutLoginLimits(jurisdictionCode: string, playerId: string, body: object) {
  await expectOwnAnswer(
    await ApiGatewayClient.put(sessions(jurisdictionCode, playerId, 'login-limits'), JSON.stringify(body)),
  );
}

export const controlledFetchLoginLimitsHistory = (jurisdictionCode: string, playerId: string): Promise<Response> =>
  ApiGatewayClient.get(sessions(jurisdictionCode, playerId, 'login-limits-history'));
