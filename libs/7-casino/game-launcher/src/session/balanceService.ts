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

async function read<T>({ endpoint, what, url, schema }: Read<T>): Promise<T> {
  monitoring.recordBreadCrumb('BalanceService:FetchStarted', { endpoint });
  try {
    const response = await ApiGatewayClient.get(url);
    const parsed = schema.safeParse(await response.json());
    if (!parsed.success) throw new SchemaValidationError(what);
    monitoring.recordBreadCrumb('BalanceService:FetchSuccess', { endpoint });
    return parsed.data;
  } catch (error) {
    return logAndThrow(error, 'balance.fetch_error', { endpoint });
  }
}

/** What the player has before and after a game. */
export class HttpBalanceService implements BalanceService {
  constructor(private readonly config: { pamBaseUrl: string; bonusBaseUrl: string; universe: string }) {}

  async getWalletBalance(playerId: string) {
    const { pamBaseUrl, universe } = this.config;
    const url = `${pamBaseUrl}/wallets/v2/${universe}/${pathSegment(playerId)}/balance`;
    const wallet = await read({ endpoint: 'wallet', what: 'Wallet', url, schema: WalletResponseSchema });
    return { balance: centsToDollars(wallet.cashBalance), currency: wallet.currency };
  }

  getBonusBalance(playerId: string) {
    const path = `promotions/account/${pathSegment(playerId)}/totalBonusBalance?from=gameLauncher`;
    const url = `${this.config.bonusBaseUrl}/${path}`;
    return read({ endpoint: 'bonus', what: 'BonusBalance', url, schema: BonusBalanceResponseSchema });
  }
}
