import { useCashierStore } from '@varantis/cashier/store';
import { playerScope, settleWithin } from '@varantis/platform';
import { fetchWelcomeOfferStatus } from '@varantis/reward-center-data/welcomeOffer';
import { z } from 'zod';

type WelcomeOfferStatus =
  | { ok: false }
  | {
      ok: true;
      /** The player has made their first deposit. */
      hasFtd: boolean;
      promoCode: string | null;
      /** The offer is still to be shown. */
      shouldFetch: boolean;
    };

export const WelcomeOfferStatusSchema = z
  .object({
    hasMadeFirstTimeDeposit: z.unknown().optional(),
    promoCode: z.string().trim().min(1).nullable().catch(null),
    shouldFetchWelcomeOffer: z.unknown().optional(),
  })
  .transform(({ hasMadeFirstTimeDeposit, promoCode, shouldFetchWelcomeOffer }) => ({
    ok: true as const,
    hasFtd: hasMadeFirstTimeDeposit === true,
    promoCode,
    shouldFetch: shouldFetchWelcomeOffer !== false,
  }));

const STATUS_LIMIT_MS = 5000;
const UNKNOWN: WelcomeOfferStatus = { ok: false };
let status: { globalId: string; hasDeposited: boolean; answer: Promise<WelcomeOfferStatus> } | null = null;

async function askForStatus(): Promise<WelcomeOfferStatus> {
  const answer = WelcomeOfferStatusSchema.safeParse(await fetchWelcomeOfferStatus());
  return answer.success ? answer.data : UNKNOWN;
}

/**
 * Asked once for each player, also when the answer was "nobody knows": a success screen waits for it.
 * A deposit changes the answer.
 */
export function getWelcomeOfferStatus(globalId: string): Promise<WelcomeOfferStatus> {
  const { hasCompletedDeposit: hasDeposited } = useCashierStore.getState();
  if (status?.globalId !== globalId || status.hasDeposited !== hasDeposited) {
    const answer = settleWithin(askForStatus, STATUS_LIMIT_MS, UNKNOWN);
    status = { globalId, hasDeposited, answer };
  }
  return status.answer;
}

function resetWelcomeOfferStatusCache(): void {
  status = null;
}

playerScope.register({ name: 'welcome offer status', reset: resetWelcomeOfferStatusCache });
