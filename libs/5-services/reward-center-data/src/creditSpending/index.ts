/** Spending reward credits, so that what became of each request is told once and rightly. */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { createOutcomes, type Outcome } from '@varantis/core-networking';
import { queryClient } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { z } from 'zod';

import { getExternalId, rewardCenterQueryKeys } from '../growth';
import {
  invalidateVarantisRewards,
  readVarantisRewards,
  VARANTIS_REWARDS_ACCOUNT_QUERY_KEY as ACCOUNT,
  type VarantisRewardsAccount,
} from '../loyalty';

const SpendingSchema = z.object({
  on: z.enum(['casinoBonusCash', 'shop']),
  credits: z.number(),
  balanceBefore: z.number(),
  bonusCentsBefore: z.number().optional(),
  /** Tells one wish from the next. */
  wishedAt: z.string(),
});
type Spending = z.infer<typeof SpendingSchema>;
export type SpendingOutcome = Outcome<Spending, { remaining: number }>;

interface Texts {
  done: (credits: number) => string;
  failed: string;
  findingOut: string;
  overdue: string;
}

const TEXTS: Record<Spending['on'], Texts> = {
  casinoBonusCash: {
    // One is worth a cent.
    done: (credits) => `${formatDollarDisplay(credits)} was added to your Casino Bonus Cash.`,
    failed: 'Your Reward Credits were not redeemed. You still have them.',
    findingOut:
      'We’re finding out whether your Reward Credits were redeemed. You don’t have to wait here: we’ll let you know.',
    overdue:
      'We can’t tell yet whether your Reward Credits were redeemed. Your Casino Bonus Cash shows it as soon as they are.',
  },
  shop: {
    done: () => 'Your bonus from the credit shop has been added to your account.',
    failed: 'Your purchase in the credit shop failed. You still have your credits.',
    findingOut:
      'We’re finding out whether your last purchase went through. You don’t have to wait here: we’ll let you know.',
    overdue:
      'We can’t tell yet whether your last purchase went through. Your Reward Credits show it as soon as it has.',
  },
};

/** For a player who has gone on to something else. */
export function announceSpending({ state, request }: SpendingOutcome): void {
  const { done, failed } = TEXTS[request.on];
  if (state === 'done') showToast(done(request.credits));
  else if (state === 'failed') showToast(failed);
}

/** Header, cards and casino follow the cached account at once. */
function showBalance(outcome: SpendingOutcome): void {
  if (outcome.state === 'left') return;
  if (outcome.state === 'done') {
    const { remaining } = outcome.result;
    queryClient.setQueryData<VarantisRewardsAccount>(
      ACCOUNT,
      (account) => account && { ...account, rewardCreditBalance: remaining },
    );
    void queryClient.invalidateQueries({ queryKey: rewardCenterQueryKeys.casinoBonusBalance.allCachedUsers });
  } else {
    // Some of the credits may have been spent on another device.
    invalidateVarantisRewards();
  }
}

/**
 * The account tells how many credits are left, and not what for the others went. So whoever spends some waits for
 * whoever did before, or one request would be taken for the other.
 */
const KEY = 'credits';

interface Balances {
  credits: number;
  bonusCents?: number;
}

/** What the account showed at the last look at it, for the request that is being found out about. */
let last: Balances & { wishedAt?: string } = { credits: 0 };

/**
 * Credits may go for something else on another device, and the account doesn't say for what. But a conversion makes
 * bonus cash of them, cent for cent, and a purchase takes its price. Whoever plays meanwhile earns some credits and
 * stakes some bonus cash, so either may have moved by a little less.
 */
function isCarriedOut({ on, credits }: Spending, before: Balances, now: Balances): boolean {
  const isAbout = (cents: number) => cents > credits / 2 && cents <= credits;
  return on === 'casinoBonusCash' && before.bonusCents !== undefined && now.bonusCents !== undefined
    ? isAbout(now.bonusCents - before.bonusCents)
    : isAbout(before.credits - now.credits);
}

const readBalances = async (): Promise<Balances> => {
  const { rewardCreditBalance, casinoBonusBalanceCents } = await readVarantisRewards();
  return { credits: rewardCreditBalance, bonusCents: casinoBonusBalanceCents ?? undefined };
};

const spendings = createOutcomes<Spending, { remaining: number }>({
  name: 'reward-credits',
  request: SpendingSchema,
  owner: () => getExternalId() || undefined,
  mayTakeMs: 90_000,
  async readRecord(spending) {
    const { balanceBefore, bonusCentsBefore, wishedAt } = spending;
    const now = await readBalances();
    const before = last.wishedAt === wishedAt ? last : { credits: balanceBefore, bonusCents: bonusCentsBefore };
    last = { ...now, wishedAt };
    return isCarriedOut(spending, before, now) ? { done: { remaining: now.credits } } : undefined;
  },
  onLateOutcome(outcome) {
    showBalance(outcome);
    announceSpending(outcome);
  },
});

/** Goes on with a request whose answer was lost before the app was closed. */
export const resumeSpending = (): void => void spendings.resume();

const openSpending = () => spendings.open$[KEY]!;

/** Some credits are on their way, and nobody knows yet whether they are gone. Until then no others can be spent. */
export const useIsSpendingOpen = (): boolean => useValue(() => openSpending().get() !== undefined);

/** What to say of it, once the player has waited for an answer that didn't come. */
export const useOpenSpendingText = (): string | undefined =>
  useValue(() => {
    const open = openSpending().get();
    return open && open.state !== 'sending' ? TEXTS[open.request.on][open.state] : undefined;
  });

/** Handed over, and not answered yet: a moment that nobody should walk away from. */
export const isSpendingSent = (): boolean => openSpending().peek()?.state === 'sending';

/** The outcome of this wish, or of an earlier one that is still open: compare `wishedAt`. */
export async function spendCredits(
  wish: Omit<Spending, 'balanceBefore' | 'bonusCentsBefore'>,
  call: () => Promise<{ remaining: number }>,
): Promise<SpendingOutcome> {
  // Asked anew: if the answer is lost, credits that were spent on another device would pass for these.
  const { credits: balanceBefore, bonusCents: bonusCentsBefore } = await readBalances();
  const outcome = await spendings.send(KEY, { ...wish, balanceBefore, bonusCentsBefore }, call);
  showBalance(outcome);
  return outcome;
}
