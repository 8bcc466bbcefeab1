/*
 * Reads a player's cash and bonus balances, over HTTP or from fixed values. Both HTTP reads go
 * through one helper that leaves a trail in monitoring, checks the answer against a schema and
 * reports failures in one place. A failed read rejects instead of giving zero, so callers have to
 * decide what a missing balance means.
 */
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { centsToDollars } from '@varantis/platform';
import { z } from 'zod';

import { logAndThrow, SchemaValidationError } from '../guard/errors';

const WalletResponseSchema = z.object({ cashBalance: z.number(), currency: z.string() });
const BonusBalanceResponseSchema = z.object({ totalBonusBalance: z.number() });

/** In dollars. */
export interface BalanceService {
  getWalletBalance: (playerId: string) => Promise<{ balance: number; currency: string }>;
  getBonusBalance: (playerId: string) => Promise<{ totalBonusBalance: number }>;
}

interface Read<T> {
  endpoint: 'wallet' | 'bonus';
  what: string;
  url: string;
  schema: z.ZodType<T>;
}

/**
 * Breadcrumbs mark the start and the success, so a start without a success in the trail points to
 * the endpoint that failed.
 */
async function read<T>({ endpoint, what, url, schema }: Read<T>): Promise<T> {
  monitoring.recordBreadCrumb('BalanceService:FetchStarted', { endpoint });
  try {
    const response = await ApiGatewayClient.get(url);
    const parsed = schema.safeParse(await response.json());
    // Thrown inside the `try` on purpose: a wrong shape takes the same way through the `catch` as
    // a failed request or a body that is no JSON.
    if (!parsed.success) throw new SchemaValidationError(what);
    monitoring.recordBreadCrumb('BalanceService:FetchSuccess', { endpoint });
    return parsed.data;
  } catch (error) {
    return logAndThrow(error, 'balance.fetch_error', { endpoint });
  }
}

/** What the player has before and after a game. */
class HttpBalanceService implements BalanceService {
  constructor(
    private readonly pamBaseUrl: string,
    private readonly bonusBaseUrl: string,
    private readonly universe: string,
  ) {}

  async getWalletBalance(playerId: string) {
    // The player's id passes through `pathSegment` before it becomes part of the address, while
    // the base address and the universe are used as configured.
    const url = `${this.pamBaseUrl}/wallets/v2/${this.universe}/${pathSegment(playerId)}/balance`;
    const wallet = await read({ endpoint: 'wallet', what: 'Wallet', url, schema: WalletResponseSchema });
    // The wallet counts in cents and is converted here. The bonus total below is handed on in the
    // unit in which it arrives.
    return { balance: centsToDollars(wallet.cashBalance), currency: wallet.currency };
  }

  getBonusBalance(playerId: string) {
    const path = `promotions/account/${pathSegment(playerId)}/totalBonusBalance?from=gameLauncher`;
    const url = `${this.bonusBaseUrl}/${path}`;
    return read({ endpoint: 'bonus', what: 'BonusBalance', url, schema: BonusBalanceResponseSchema });
  }
}

interface MockBalanceOptions {
  delayMs?: number;
  shouldFail?: boolean;
  walletBalance?: number;
  bonusBalance?: number;
}

/**
 * Stands in for the service without a network. The options can slow it down, make it fail or set
 * the amounts; the factory below passes none, so it answers without a timer and with the defaults.
 */
export class MockBalanceService implements BalanceService {
  constructor(private readonly options: MockBalanceOptions = {}) {}

  private async answer<T>(what: string, value: T): Promise<T> {
    const { delayMs, shouldFail } = this.options;
    // The wait comes before the failure, so a slow error can be played through as well.
    if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
    if (shouldFail) throw new Error(`Mock ${what} error`);
    return value;
  }

  /**
   * `??` keeps a balance of 0 as 0; only an absent one becomes 1000.
   */
  getWalletBalance = () => this.answer('wallet', { balance: this.options.walletBalance ?? 1000, currency: 'USD' });
  getBonusBalance = () => this.answer('bonus', { totalBonusBalance: this.options.bonusBalance ?? 50 });
}

type BalanceServiceConfig =
  | { version: 'http'; pamBaseUrl: string; bonusBaseUrl: string; universe: string }
  | { version: 'mock' };

export const createBalanceService = (config: BalanceServiceConfig): BalanceService =>
  config.version === 'http'
    ? new HttpBalanceService(config.pamBaseUrl, config.bonusBaseUrl, config.universe)
    : new MockBalanceService();
