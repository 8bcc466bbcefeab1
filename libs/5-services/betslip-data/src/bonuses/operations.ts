/*
 * Applies and clears bonuses, free bets and reward credits on the bets in the store, and sums up
 * what is applied. The apply functions write a whole set of fields, so that the way used before is
 * gone in the same patch. For a straight, a used bonus or token is also taken from the offers of
 * the other straights; parlays and teasers do not do this. Clearing goes by who paid: cash stays
 * on the bet, while a stake from a token or credits leaves with it. The totals at the end cover
 * straights and parlays.
 */
import { batch, observable } from '@varantis/state';
import { getDecimalOdds } from '@varantis/ui/sbk/Odds';

import { amountText, calculatePayout, penniesToDollars, roundToCents } from '../math';
import { amountsForOdds, NO_AMOUNTS } from '../store/amounts';
import { betslipStore$, peekBets, type Bets } from '../store/betslipStore';
import type {
  Bet,
  BetslipBonus,
  BonusButtonModel,
  FreebetToken,
  FreebetTokens,
  ParlayModel,
  StraightModel,
} from '../store/models';
import { patchParlay } from '../store/parlays';
import { patchStraight } from '../store/straights';
import { patchTeaser } from '../store/teaser';
import {
  computeWalletType,
  MIN_REWARD_CREDITS_TO_BET,
  rcToDollars,
  sumRcAppliedToSelections,
} from './rewardCreditRules';
import { BET_RESET, shouldBonusPersist } from './rules';

// A bet takes one of three: a bonus campaign, a free bet, or reward credits. Each replaces the others.

export interface ClearOptions {
  /** Clears a bonus that would stay otherwise. */
  forceClear?: boolean;
  /**
   * Must be true for a lasting bonus to stay; `forceClear` overrides it.
   */
  persistenceEnabled?: boolean;
  /**
   * Concerns only a stake paid by a token or credits, and counts as true when left out. Cash stays
   * either way.
   */
  resetWager?: boolean;
}

/**
 * Sets the number and the text of the input together, so that they cannot disagree: 5 goes with
 * "5.00".
 */
const staked = (dollars: number) => ({ wager: dollars, userEnteredWagerString: amountText(dollars) });

/**
 * A straight keeps its token in a field of its own, other bets keep it inside their token set.
 * Only a straight has a `selectionId`, which tells them apart.
 */
const tokenOf = (bet: Bet): FreebetToken | null | undefined =>
  'selectionId' in bet ? (bet as StraightModel).selectedToken : bet.freebetTokens?.selectedToken;

/**
 * True when the stake is not the player's cash. A boost does not count, since it only changes the
 * win of a cash stake.
 */
const isPaidOtherwise = (bet: Bet): boolean => !!tokenOf(bet) || bet.rewardCreditsStakePerLine > 0;
export const hasAnythingApplied = (bet: Bet): boolean => !!bet.selectedBonus || isPaidOtherwise(bet);

/** The token set of a bet of several legs, which also holds the token that pays. */
const withSelectedToken = (tokens: FreebetTokens | null | undefined, selectedToken: FreebetToken | undefined) =>
  tokens || selectedToken ? { activeTokens: selectedToken && [selectedToken], ...tokens, selectedToken } : tokens;

/**
 * The offered tokens stay in the set. A bet without a set keeps its null or undefined.
 */
const withoutToken = (bet: Bet) => ({ freebetTokens: withSelectedToken(bet.freebetTokens, undefined) });

/** A cash stake stays when its boost goes, and wins less. */
const withoutBoost = (bet: Bet) =>
  bet.selectedBonus ? amountsForOdds({ ...bet, selectedBonus: undefined }, bet.odds, false) : {};

/** A free bet or credits leave with the stake that they paid; a cash stake stays. */
const withoutPaidStake = (bet: Bet, resetWager: boolean) => (resetWager && isPaidOtherwise(bet) ? NO_AMOUNTS : {});

/**
 * Only a lasting bonus can stay. A free bet or credits have no `selectedBonus` to keep them.
 */
const staysApplied = (bet: Bet, { forceClear = false, persistenceEnabled = false }: ClearOptions) =>
  !forceClear && persistenceEnabled && shouldBonusPersist(bet.selectedBonus);

/** Takes an offer that was just used away from the other straights. A button without an offer goes. */
function withdrawFromOthers(selectionId: string, withdraw: (straight: StraightModel) => Partial<StraightModel>) {
  const { straights } = betslipStore$;
  straights.set(
    straights.peek().map((straight) => {
      // The straight that uses the offer keeps its own list, so the offer can still be shown
      // there.
      if (straight.selectionId === selectionId) return straight;
      const left = { ...straight, ...withdraw(straight) };
      // The lists are checked after the withdrawal. A straight whose only offer was the boost just
      // used elsewhere loses its button, but one that also has a free bet keeps it.
      const hasOffer = !!left.availableBonuses?.length || !!left.freebetTokens?.activeTokens?.length;
      const isUsed = !!left.selectedBonus || !!left.selectedToken;
      return { ...left, bonusButtonModel: hasOffer || isUsed ? left.bonusButtonModel : null };
    }),
  );
}

/**
 * For free bets and credits, which fix the stake: neither the stake nor the win can be typed.
 */
const LOCKED = { disableInput: true, disableWinInput: true, shouldPersist: false, delta: 0 };

/**
 * With a bonus the stake stays open for typing, while the win can be typed only for the
 * `BET_RESET` type. A boost of 0 counts as given, so `percentageDelta` is read only when the boost
 * is null or missing.
 */
const bonusButton = (bonus: BetslipBonus): BonusButtonModel => ({
  disableInput: false,
  disableWinInput: bonus.tokenType !== BET_RESET,
  shouldPersist: shouldBonusPersist(bonus),
  campaignId: bonus.campaignId,
  tokenType: bonus.tokenType ?? '',
  delta: bonus.boostPercentage ?? bonus.percentageDelta ?? 0,
  maxStake: bonus.maxStake,
});

export function applyBonusToStraight(selectionId: string, bonus: BetslipBonus): void {
  batch(() => {
    // The wager is not part of this patch, so a cash stake typed earlier stays.
    patchStraight(selectionId, () => ({
      selectedBonus: bonus,
      selectedToken: undefined,
      rewardCreditsStakePerLine: 0,
      bonusButtonModel: bonusButton(bonus),
    }));
    // Offers are matched by campaign and not by object, since each straight has its own list.
    withdrawFromOthers(selectionId, ({ availableBonuses }) => ({
      availableBonuses: availableBonuses?.filter(({ campaignId }) => campaignId !== bonus.campaignId),
    }));
  });
}

export function applyFreebetToStraight(selectionId: string, token: FreebetToken): void {
  batch(() => {
    // The order of the spreads matters: the old amounts are reset first, then the stake of the
    // token is written over them. A token of 500 cents gives a wager of 5.
    patchStraight(selectionId, () => ({
      ...NO_AMOUNTS,
      ...staked(penniesToDollars(token.amount)),
      selectedBonus: undefined,
      selectedToken: token,
      rewardCreditsStakePerLine: 0,
      bonusButtonModel: {
        ...LOCKED,
        campaignId: token.campaignId ?? '',
        tokenType: token.tokenType ?? 'freebet',
        maxStake: token.amount,
      },
    }));
    // Only the token with this id goes; the rest of the set stays. A set without a list gets null
    // for it.
    withdrawFromOthers(selectionId, ({ freebetTokens }) => ({
      freebetTokens: freebetTokens && {
        ...freebetTokens,
        activeTokens: freebetTokens.activeTokens?.filter(({ id }) => id !== token.id) ?? null,
      },
    }));
  });
}

export function applyRewardCreditsToStraight(selectionId: string, credits: number): void {
  // Too few credits change nothing, so whatever was applied before stays.
  if (credits < MIN_REWARD_CREDITS_TO_BET) return;
  // 250 credits become a wager of 2.5 dollars, while `rewardCreditsStakePerLine` and `maxStake`
  // keep the 250.
  patchStraight(selectionId, () => ({
    ...NO_AMOUNTS,
    ...staked(rcToDollars(credits)),
    selectedBonus: undefined,
    selectedToken: undefined,
    rewardCreditsStakePerLine: credits,
    bonusButtonModel: { ...LOCKED, campaignId: '', tokenType: 'rewardCredits', maxStake: credits },
  }));
}

/**
 * Shared by parlays and teasers, which have no button model to update. The stake stays as it is.
 */
const withBonus = (bet: Bet, bonus: BetslipBonus): Partial<Bet> => ({
  selectedBonus: bonus,
  ...withoutToken(bet),
  rewardCreditsStakePerLine: 0,
});

/**
 * The stake has to follow the reset amounts, or it would be wiped again.
 */
const withFreebet = (bet: Bet, token: FreebetToken): Partial<Bet> => ({
  ...NO_AMOUNTS,
  ...staked(penniesToDollars(token.amount)),
  selectedBonus: undefined,
  freebetTokens: withSelectedToken(bet.freebetTokens, token),
  rewardCreditsStakePerLine: 0,
});

export const applyBonusToParlay = (parlayId: string, bonus: BetslipBonus): void =>
  void patchParlay(parlayId, (parlay) => withBonus(parlay, bonus));

/** What the token wins in a flex parlay's best case; for any other parlay the next quote tells. */
function bestFlexWin({ flex }: ParlayModel, stake: number): number {
  // Without flex the win starts at 0.
  if (!flex?.enabled) return 0;
  // Takes the band that needs the most winning legs; of two equal ones the earlier stays.
  const best = flex.bands.reduce<(typeof flex.bands)[number] | undefined>(
    (most, band) => (most && most.winLegs >= band.winLegs ? most : band),
    undefined,
  );
  // The stake of a free bet is not paid out, so it comes off: a payout of 15 on 5 dollars is a win
  // of 10. The result never drops below 0.
  return Math.max(0, roundToCents(calculatePayout(stake, getDecimalOdds(best?.price), 1) - stake));
}

export const applyFreebetToParlay = (parlayId: string, token: FreebetToken): void =>
  void patchParlay(parlayId, (parlay) => {
    const payout = bestFlexWin(parlay, penniesToDollars(token.amount));
    // The win comes after the fields of `withFreebet`, so it replaces amounts that were reset
    // there.
    return { ...withFreebet(parlay, token), payout, userEnteredWinString: amountText(payout) };
  });

/**
 * Below the minimum there is no patch, and the parlay stays as it was.
 */
export const applyRewardCreditsToParlay = (parlayId: string, credits: number): void =>
  void patchParlay(parlayId, (parlay) =>
    credits < MIN_REWARD_CREDITS_TO_BET
      ? undefined
      : {
          ...NO_AMOUNTS,
          ...staked(rcToDollars(credits)),
          selectedBonus: undefined,
          ...withoutToken(parlay),
          rewardCreditsStakePerLine: credits,
        },
  );

export const applyBonusToTeaser = (bonus: BetslipBonus): void => patchTeaser((teaser) => withBonus(teaser, bonus));
export const applyFreebetToTeaser = (token: FreebetToken): void => patchTeaser((teaser) => withFreebet(teaser, token));

/**
 * The win without the boost is worked out from the straight as it was, while its bonus is still
 * known. For 10 dollars with a boost, the wager stays 10 and the win falls from 25 to 20; for a
 * free bet the amounts are reset.
 */
export function clearStraightBonuses(selectionId: string, options: ClearOptions = {}): void {
  patchStraight(selectionId, (straight) =>
    staysApplied(straight, options)
      ? undefined
      : {
          selectedBonus: undefined,
          selectedToken: undefined,
          rewardCreditsStakePerLine: 0,
          bonusButtonModel: null,
          ...withoutBoost(straight),
          ...withoutPaidStake(straight, options.resetWager ?? true),
        },
  );
}

/**
 * The same steps for bets with a token set: `withoutToken` keeps the offers and drops only the
 * token in use.
 */
const cleared = (bet: Bet, resetWager: boolean): Partial<Bet> => ({
  selectedBonus: undefined,
  ...withoutToken(bet),
  rewardCreditsStakePerLine: 0,
  ...withoutBoost(bet),
  ...withoutPaidStake(bet, resetWager),
});

export function clearParlayBonuses(parlayId: string, options: ClearOptions = {}): void {
  patchParlay(parlayId, (parlay) =>
    staysApplied(parlay, options) ? undefined : cleared(parlay, options.resetWager ?? true),
  );
}

/**
 * Takes no option to let a bonus stay, so a teaser loses even a lasting one.
 */
export const clearTeaserBonuses = ({ resetWager = true }: { resetWager?: boolean } = {}): void =>
  patchTeaser((teaser) => cleared(teaser, resetWager));

function clearApplied(options: ClearOptions): void {
  // The bets are picked before the first one is changed. Those with nothing applied are left out
  // and not patched.
  const straights = betslipStore$.straights.peek().filter(hasAnythingApplied);
  for (const { selectionId } of straights) clearStraightBonuses(selectionId, options);
  for (const { id } of betslipStore$.parlays.peek().filter(hasAnythingApplied)) clearParlayBonuses(id, options);
  clearTeaserBonuses();
}

const NO_OFFERS = { availableBonuses: undefined, freebetTokens: undefined };

/** With `clearAvailability` the offers go too: they belong to the player who leaves. */
export function clearAllBonusesAndRewards({
  clearAvailability = false,
  ...options
}: Omit<ClearOptions, 'resetWager'> & { clearAvailability?: boolean } = {}): void {
  batch(() => {
    // Has to come before the offers go. The token of a parlay lies inside its `freebetTokens`:
    // once that is wiped, the parlay no longer looks paid by a token, and its stake would stay.
    clearApplied(options);
    if (!clearAvailability) return;
    const { straights } = betslipStore$;
    straights.set(straights.peek().map((straight) => ({ ...straight, ...NO_OFFERS, bonusButtonModel: null })));
    for (const { id } of betslipStore$.parlays.peek()) {
      // Flex has offers of its own, which have to go as well; a parlay without flex keeps its
      // empty value.
      patchParlay(id, ({ flex }) => ({ ...NO_OFFERS, flex: flex && { ...flex, ...NO_OFFERS } }));
    }
    patchTeaser(() => NO_OFFERS);
  });
}

/** Free bets, credits and most bonuses were chosen for the bet as it was. */
export const clearNonPersistentBonusesOnSelectionChange = (persistenceEnabled: boolean): void =>
  batch(() => clearApplied({ persistenceEnabled }));

/** Takes staked credits back when the player no longer has enough of them. */
export function onRewardCreditBalanceChanged(balance: number | null | undefined): void {
  // A missing balance counts as 0. From 100 credits upwards nothing is taken back, even when more
  // than that is staked.
  if ((balance ?? 0) >= MIN_REWARD_CREDITS_TO_BET) return;
  const isPaidWithCredits = (bet: Bet) => bet.rewardCreditsStakePerLine > 0;
  batch(() => {
    const straights = betslipStore$.straights.peek().filter(isPaidWithCredits);
    for (const { selectionId } of straights) clearStraightBonuses(selectionId, { forceClear: true });
    for (const { id } of betslipStore$.parlays.peek().filter(isPaidWithCredits))
      clearParlayBonuses(id, { forceClear: true });
  });
}

type PaidBets = Pick<Bets, 'straights' | 'parlays'>;

const sumCredits = ({ straights, parlays }: PaidBets) => sumRcAppliedToSelections([...straights, ...parlays]);
/**
 * A bet without a token adds 0.
 */
const sumFreebets = ({ straights, parlays }: PaidBets) =>
  [...straights, ...parlays].reduce((sum, bet) => sum + (tokenOf(bet)?.amount ?? 0), 0);

/**
 * Reads the store once, at the time of the call; `bonusSummary$` is the version to observe.
 */
export const getTotalAppliedRewardCredits = (): number => sumCredits(peekBets());
/** In cents. */
export const getTotalAppliedFreebetAmount = (): number => sumFreebets(peekBets());
export const deriveWalletType = (): 'account' | undefined => computeWalletType(getTotalAppliedRewardCredits());

export const bonusSummary$ = observable(() => {
  // Read with `get` and not `peek`, so that the summary follows changes to the bets.
  const bets: PaidBets = { straights: betslipStore$.straights.get(), parlays: betslipStore$.parlays.get() };
  const all = [...bets.straights, ...bets.parlays];
  const totalAppliedRewardCredits = sumCredits(bets);
  return {
    totalAppliedRewardCredits,
    totalAppliedFreebetAmount: sumFreebets(bets),
    walletType: computeWalletType(totalAppliedRewardCredits),
    hasBonusOnAnySelection: all.some(({ selectedBonus }) => !!selectedBonus),
    hasFreebetOnAnySelection: all.some((bet) => !!tokenOf(bet)),
    hasRewardCreditsOnAnySelection: totalAppliedRewardCredits > 0,
  };
});
