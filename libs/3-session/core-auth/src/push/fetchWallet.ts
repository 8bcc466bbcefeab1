import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { z } from 'zod';
import { regionBaseUrl } from '../requests/baseUrls';
import type { PamSlot } from './pamDiffusionState';

const WalletSchema = z.object({
  cashBalance: z.number().nullish(),
  playableBalance: z.number().nullish(),
  availableBalance: z.object({
    /** Without it the last known balance stays, and the wallet is asked again. */
    net: z.number(),
    unavailable: z.number().nullish(),
  }),
});

/** The wallet as the push service would send it. All amounts are in cents. */
export async function fetchWallet(playerId: string): Promise<PamSlot | null> {
  const universe = getCurrentApiUniverse();
  if (!universe) return null;
  const url = `${regionBaseUrl()}/wallets/v2/${universe}/${playerId}/balance`;
  const body = WalletSchema.parse(await (await ApiGatewayClient.get(url)).json());
  return {
    topic: `PAM/v3/${universe}/${playerId}/Wallet`,
    message: {
      balance: body.cashBalance ?? body.playableBalance,
      playableBalance: body.availableBalance.net,
      nonPlayableBalance: body.availableBalance.unavailable,
    },
  };
}
