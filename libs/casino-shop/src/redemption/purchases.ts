import { createOutcomes, type Outcome } from '@varantis/core-networking';
import { getExternalId } from '@varantis/reward-center-data/growth';
import { readRewardCredits } from '@varantis/reward-center-data/loyalty';
import { useValue } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { z } from 'zod';

import type { ShopPicksRedemption, ShopSpinsRedemption } from '../schemas';

const PurchaseSchema = z.object({ creditAmount: z.number(), balanceBefore: z.number(), timestamp: z.string() });
type Purchase = z.infer<typeof PurchaseSchema>;

/** The account tells that the credits are gone, and nothing else about what they bought. */
export type PurchaseResult = ShopSpinsRedemption | ShopPicksRedemption | { newRewardsBalance: number };
export type PurchaseOutcome = Outcome<Purchase, PurchaseResult>;

/** The account doesn't tell two purchases apart, so there is one at a time. */
const KEY = 'purchase';

/** For a player who has gone on to something else. */
export function announcePurchase(outcome: PurchaseOutcome): void {
  if (outcome.state === 'done') showToast('Your bonus from the credit shop has been added to your account.');
  else if (outcome.state === 'failed')
    showToast('Your purchase in the credit shop failed. You still have your credits.');
}

const purchases = createOutcomes<Purchase, PurchaseResult>({
  name: 'credit-shop-purchase',
  request: PurchaseSchema,
  owner: () => getExternalId() || undefined,
  mayTakeMs: 90_000,
  async readRecord({ creditAmount, balanceBefore }) {
    const newRewardsBalance = await readRewardCredits();
    return newRewardsBalance <= balanceBefore - creditAmount ? { done: { newRewardsBalance } } : undefined;
  },
  onLateOutcome: announcePurchase,
});

/** Goes on with a purchase whose answer was lost before the app was closed. */
export const resumePurchase = (): void => void purchases.resume();

/** Where the purchase stands that has no outcome yet. Until it has one, there is no other. */
export const useOpenPurchase = () => useValue(() => purchases.open$[KEY]!.get()?.state);

/** Handed over, and not answered yet: a moment that nobody should walk away from. */
export const isBeingSent = (): boolean => purchases.open$[KEY]!.peek()?.state === 'sending';

/** The answer to a purchase, or to an earlier one that is still open: compare the `timestamp`. */
export async function buy(
  { creditAmount, timestamp }: Pick<Purchase, 'creditAmount' | 'timestamp'>,
  call: () => Promise<PurchaseResult>,
): Promise<PurchaseOutcome> {
  const balanceBefore = await readRewardCredits();
  return purchases.send(KEY, { creditAmount, balanceBefore, timestamp }, call);
}
