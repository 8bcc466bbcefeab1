import { splitEventName, type BetHistoryCard, type BetStatus, type ProfitBoost } from '@varantis/betslip-data/bets';
import { centsToCurrencyString, currencyOfUniverse } from '@varantis/betslip-data/math';
import { getUniverseJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';
import type { OddsFormat } from '@varantis/sportsbook-shared';
import { getOddsString } from '@varantis/ui/sbk/Odds';

// What a placed bet says on its card. A record may lack any field; what is absent thins the card out.

type Bet = BetHistoryCard;

/** In the currency of the place where the bet was placed: a list may hold bets of several. */
export const money = (cents: number | null | undefined, { universe }: Pick<Bet, 'universe'>): string | undefined =>
  typeof cents === 'number' ? centsToCurrencyString(cents, currencyOfUniverse(universe)) : undefined;

export function formatPlacedAt(placedAt: string): string {
  const date = new Date(placedAt);
  if (Number.isNaN(date.getTime())) return '';
  const isThisYear = date.getFullYear() === new Date(platformNow()).getFullYear();
  return date.toLocaleString('en-US', {
    month: 'short',
    day: 'numeric',
    ...(!isThisYear && { year: 'numeric' }),
    hour: 'numeric',
    minute: '2-digit',
  });
}

/** "bq-ms" is "MS", and a partner's "bq-wa-ov" is "WA". */
export const abbreviateLocation = (universe: string | null | undefined): string =>
  getUniverseJurisdiction(universe ?? '')
    .split('-')[0]!
    .toUpperCase();

const RESULT_LABELS: Record<BetStatus, string> = {
  open: 'Open',
  won: 'Won',
  lost: 'Lost',
  void: 'Void',
  cashedOut: 'Cashed Out',
  'cashed out': 'Cashed Out',
  settled: 'Settled',
  pending: 'Pending',
  push: 'Push',
  cancelled: 'Canceled',
  injuryProtection: 'Injury Protection',
  injury_protection: 'Injury Protection',
  unknown: 'Settled',
};

export const resultLabel = (result: BetStatus): string => RESULT_LABELS[result] ?? RESULT_LABELS.unknown;

export const isSettled = ({ settledBetData }: Bet): boolean => Boolean(settledBetData);

export const isBonusBet = ({ wagerType }: Pick<Bet, 'wagerType'>): boolean => /bonus|free/i.test(wagerType ?? '');

/** Of a bonus bet only the profit is paid, which surprises whoever wins one. */
export const showBonusDisclaimerText = (bet: Bet): boolean =>
  isBonusBet(bet) && !['lost', 'void', 'push'].includes(bet.settledBetData?.result ?? '');

export const formatBoostPercentage = ({ boostPercentage }: ProfitBoost): string | undefined =>
  typeof boostPercentage === 'number' ? `${Math.round(boostPercentage * 100)}%` : undefined;

export const formatPreBoostReturns = (bet: Bet): string | undefined =>
  money(bet.profitBoost?.preBoostPotentialReturns, bet);

export interface PayoutRow {
  label: string;
  value: string;
  strikethroughValue?: string;
  /** The whole row no longer holds. */
  strikethroughRow?: boolean;
}

export const formatTaxItems = (bet: Bet): PayoutRow[] =>
  (bet.taxPassthroughs ?? []).flatMap(({ taxName, taxAmount, taxApplied, refunded }) => {
    const value = money(taxAmount, bet);
    return value ? { label: taxName || 'Tax', value, strikethroughRow: taxApplied === false || refunded === true } : [];
  });

/** Bets of one moment may come at the end of one page and at the start of the next. */
export const deduplicateBets = (bets: readonly Bet[]): Bet[] => [...new Map(bets.map((bet) => [bet.id, bet])).values()];

export function allSelectionsInBetslip(
  { selectionIds }: Pick<Bet, 'selectionIds'>,
  selections: readonly { selectionId: string }[],
): boolean {
  const held = new Set(selections.map(({ selectionId }) => selectionId));
  return Boolean(selectionIds?.length) && selectionIds!.every((id) => held.has(id));
}

/** A hundred credits are worth a dollar. */
const rewardCreditsLabel = (bet: Bet): string | undefined =>
  bet.rewardCreditsTotal ? money(bet.rewardCreditsTotal, bet) : undefined;

const MULTI_LEG_TYPES = ['parlay', 'sgp', 'superparlay', 'flex'];

export const legCount = ({ parlayLegs, superParlayLegs }: Bet): number =>
  (parlayLegs?.length ?? 0) + (superParlayLegs?.length ?? 0);

export const isMultiLeg = (bet: Bet): boolean =>
  legCount(bet) > 1 || (legCount(bet) > 0 && MULTI_LEG_TYPES.includes(bet.betType ?? ''));

const BET_TYPE_LABELS: Readonly<Record<string, string>> = {
  straight: 'Straight Bet',
  parlay: 'Parlay',
  sgp: 'Same Game Parlay',
  superparlay: 'Super Parlay',
  flex: 'Flex Parlay',
  roundrobin: 'Round Robin',
  teaser: 'Teaser',
};

export const betTypeLabel = ({ betType }: Bet): string => BET_TYPE_LABELS[betType?.toLowerCase() ?? ''] ?? 'Bet';

/** An open bet on one match of two teams shows its score. */
export const hasBoxScore = ({ settledBetData, betType, eventMetadata }: Bet): boolean =>
  !settledBetData &&
  ['straight', 'sgp'].includes(betType ?? '') &&
  Boolean(eventMetadata?.eventId) &&
  splitEventName(eventMetadata?.eventName) !== null;

const PAYS_LABELS: Partial<Record<BetStatus, string>> = {
  cashedOut: 'Cashed Out',
  'cashed out': 'Cashed Out',
  void: 'Refunded',
  push: 'Refunded',
  cancelled: 'Refunded',
};

/** What the rows of the card show. */
export function deriveBetHistoryCardProps(bet: Bet, oddsFormat: OddsFormat) {
  const { settledBetData: settled, profitBoost, price } = bet;
  const result = settled?.result ?? undefined;
  const subtitle = (bet.betSubtitle ?? '').split(' | ');
  // The box score names the match already.
  const marketName = hasBoxScore(bet) ? subtitle[0] : subtitle.join(' · ');
  const isBoosted = Boolean(profitBoost) && !settled;
  const paysLabel = settled ? ((result && PAYS_LABELS[result]) ?? 'Paid') : 'To Pay';
  // A bonus bet comes back as one, and no money does.
  const isWithoutMoney = paysLabel === 'Refunded' && settled?.payout === 0;
  return {
    settled: isSettled(bet),
    result,
    selectionName: bet.betTitle ?? undefined,
    marketName: marketName || undefined,
    odds: price ? getOddsString(price, oddsFormat) : undefined,
    stake: money(bet.totalStake, bet),
    paysLabel,
    payout: isWithoutMoney ? undefined : money(settled ? settled.payout : bet.potentialReturns, bet),
    paysStrikethrough: isBoosted ? formatPreBoostReturns(bet) : undefined,
    boostType: profitBoost?.boostType ?? undefined,
    isBonus: isBonusBet(bet),
    rewardCreditsUsed: rewardCreditsLabel(bet),
  };
}
