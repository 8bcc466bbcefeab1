import { removePipes } from '@varantis/sportsbook-shared/api';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { decimalToAmerican, formatAmericanOdds, type Odds } from '@varantis/ui/sbk/Odds';

import type { PlacementBet } from '../api';
import { getSlipSymbol } from '../store/currency';
import { placeWagerStore$ } from '../store/placeWagerStore';
import type { ReferralBet, ReferralLeg, ReferralMessage } from './messages';

export interface ReferralLegSummary {
  eventName: string;
  marketName: string;
  selectionName: string;
  line?: string;
  odds: string;
  /** The trader offers other odds or another line than the player asked for. */
  isChanged: boolean;
}

/** A bet of a referral as it is shown: every text is in its final form. */
export interface ReferralBetSummary {
  eventName: string;
  marketName: string;
  line?: string;
  /** Empty when it isn't known. */
  odds: string;
  payout: string;
  wager: string;
  betTypeLabel: string;
  legs: ReferralLegSummary[];
}

/** What the player asked for, and what the trader would take. */
export interface OfferedBet {
  submitted: ReferralBetSummary | null;
  offered: ReferralBetSummary;
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

function formatAmerican(american: unknown, decimal: number | undefined): string {
  if (typeof american === 'number') return formatAmericanOdds(american);
  return decimal !== undefined && decimal > 1 ? formatAmericanOdds(decimalToAmerican(decimal)) : '';
}

/** In the player's odds format. Referrals give prices as text, or in several forms at once. */
export function extractOddsString(price: unknown): string {
  if (typeof price === 'string') return price;
  if (!isRecord(price)) return '';
  const { a, d, f, americanOdds } = price;
  const decimal = typeof d === 'number' ? d : undefined;
  const decimalText = decimal?.toFixed(2) ?? '';
  switch (userPreferences$.oddsFormat.peek()) {
    case 'decimal':
      return decimalText;
    case 'fractional':
      return typeof f === 'string' ? f : decimalText;
    default:
      return typeof americanOdds === 'string' ? americanOdds : formatAmerican(a, decimal);
  }
}

/** Of a price as the betslip keeps it. Flex bands have their American odds as text under `a`. */
const formatBetslipPrice = ({ american, a, decimal, d, fractional, f }: Odds): string =>
  extractOddsString({
    americanOdds: american || (typeof a === 'string' ? a : undefined),
    a,
    d: decimal || d,
    f: fractional ?? f,
  });

interface FlexGroup {
  type: 'flex-group';
  prices?: { winLegs?: number; potentialReturns?: number | null; price?: Odds | null }[] | null;
  selectedSliderPosition?: string | number | null;
}

const findFlexGroup = (betLegs: unknown): FlexGroup | undefined =>
  Array.isArray(betLegs) ? betLegs.find((group) => isRecord(group) && group.type === 'flex-group') : undefined;

const SAME_GAME_TYPES = ['byo', 'sgp', 'same_game_parlay'];

function labelOf({ betLegs, type }: ReferralBet, count: number): string {
  const legs = `(${count} legs)`;
  if (findFlexGroup(betLegs)) return `Flex Parlay ${legs}`;
  if (Array.isArray(betLegs) && betLegs.length > 0) return `Super Parlay ${legs}`;
  if (count <= 1) return 'Single';
  return `${SAME_GAME_TYPES.includes(type?.toLowerCase() ?? '') ? 'Same Game Parlay' : 'Parlay'} ${legs}`;
}

const nameOf = (named: { name?: string | null } | null | undefined): string => removePipes(named?.name ?? '').trim();

function summariseLeg(leg: ReferralLeg, before: ReferralLegSummary | undefined): ReferralLegSummary {
  const odds = extractOddsString(leg.price);
  const line = typeof leg.line === 'string' || typeof leg.line === 'number' ? String(leg.line) : undefined;
  return {
    eventName: nameOf(leg.event),
    marketName: nameOf(leg.market),
    selectionName: nameOf(leg.selection),
    line,
    odds,
    isChanged: before !== undefined && (before.odds !== odds || before.line !== line),
  };
}

const formatCents = (cents: number | null | undefined): string =>
  cents == null ? '–' : `${getSlipSymbol()}${(cents / 100).toFixed(2)}`;

/** The first bet of a referral. The legs of the bet as submitted tell which ones the trader changed. */
export function extractBetData(
  message: ReferralMessage,
  previousLegs?: readonly ReferralLegSummary[],
  submittedPrice?: Odds | null,
): ReferralBetSummary | undefined {
  const bet = message.body?.referredBetslip?.bets?.[0];
  if (!bet) return undefined;
  const legs = (bet.legs ?? []).map((leg, index) => summariseLeg(leg, previousLegs?.[index]));
  const isMultiple = legs.length > 1;

  const band = findFlexGroup(bet.betLegs)?.prices?.find(
    ({ potentialReturns }) => potentialReturns != null && potentialReturns === bet.potentialReturns,
  );
  // An offer need not name the price of the whole bet, and that of a leg would pass for it.
  let odds = isMultiple ? '' : (legs[0]?.odds ?? '');
  if (isMultiple && submittedPrice) odds = formatBetslipPrice(submittedPrice);
  else if (band?.price) odds = formatBetslipPrice(band.price);
  else if (isMultiple && bet.price) odds = extractOddsString(bet.price);

  return {
    eventName: legs[0]?.eventName ?? '',
    marketName: legs[0]?.marketName ?? '',
    line: legs[0]?.line,
    odds,
    payout: formatCents(bet.potentialReturns),
    wager: formatCents(bet.totalStake),
    betTypeLabel: labelOf(bet, legs.length),
    legs,
  };
}

const lower = (value: string | null | undefined): string => value?.toLowerCase() ?? '';

/**
 * The price of the referred bet as the player submitted it: a referral names those of its legs only. It is
 * in the request that the placement keeps until the referral ends.
 */
export function findBetOddsForReferral(message: ReferralMessage): Odds | undefined {
  const referred = message.body?.referredBetslip?.bets?.[0];
  if (!referred || (referred.legs?.length ?? 0) < 2) return undefined;
  const selectionIds = new Set(referred.legs!.map(({ selection }) => selection?.id));

  const isReferred = ({ type, externalBetType, legs }: PlacementBet) =>
    lower(type) === lower(referred.type) &&
    (!externalBetType || !referred.externalBetType || lower(externalBetType) === lower(referred.externalBetType)) &&
    legs.length === selectionIds.size &&
    legs.every(({ selectionId }) => selectionIds.has(selectionId));

  const bet = placeWagerStore$.cachedPlacementRequest.peek()?.bets.find(isReferred);
  if (bet?.price) return bet.price;
  const flex = findFlexGroup(bet?.betLegs);
  const winLegs = Number.parseInt(String(flex?.selectedSliderPosition), 10);
  return flex?.prices?.find((band) => band.winLegs === winLegs)?.price ?? undefined;
}

/** Every bet of a trader's offer. They stand in the order of the referred ones. */
export function summariseOffers(message: ReferralMessage): OfferedBet[] {
  const { bets, offers } = message.body?.referredBetslip ?? {};
  const alone = (bet: ReferralBet | undefined) => ({ body: { referredBetslip: { bets: bet && [bet] } } });
  return (offers ?? []).flatMap((offer, index) => {
    const referred = alone(bets?.[index]);
    const submitted = extractBetData(referred, undefined, findBetOddsForReferral(referred));
    const offered = extractBetData(alone(offer), submitted?.legs);
    return offered ? [{ submitted: submitted ?? null, offered }] : [];
  });
}
