/*
 * Turns a betslip into a list of error texts, and a single stake into one text or null. For a slip
 * all rules are tried, so several texts can come back, while a stake stops at the first bound it
 * breaks. Nothing here looks at the segment: each straight in the snapshot counts, so bets that
 * must not matter have to be taken out before, as buildValidationSnapshot does.
 */
import type { Bets } from '../store/betslipStore';
import { getSlipSymbol } from '../store/currency';
import type { ParlayModel } from '../store/models';

export const NO_WAGER = 'No wager entered';

const isStaked = ({ wager }: { wager: number }): boolean => wager > 0;

/** What the back-end would refuse anyway. */
export function validateBeforePlacement(snapshot: Bets): { isValid: boolean; errors: string[] } {
  const { straights, parlays, roundRobins, teaser } = snapshot;
  const usable = new Set(straights.filter(({ isSuspended }) => !isSuspended).map(({ selectionId }) => selectionId));
  // A parlay without a list of legs passes. A leg that isn't among the straights counts as
  // unusable, so the snapshot of a parlay must bring its straights along.
  const lacksLegs = ({ legs }: ParlayModel) =>
    Boolean(legs?.length) &&
    legs!.filter(({ selectionId, included }) => included && usable.has(selectionId)).length < 2;

  // The order here is that of the errors. A suspended straight counts even without a stake, a
  // teaser only with one.
  const rules: [isBroken: boolean, text: string][] = [
    [![...straights, ...parlays, ...roundRobins, ...(teaser ? [teaser] : [])].some(isStaked), NO_WAGER],
    [
      straights.some(({ isSuspended }) => isSuspended) || Boolean(teaser && isStaked(teaser) && teaser.isSuspended),
      'One or more selections are suspended',
    ],
    [
      straights.some((straight) => isStaked(straight) && straight.bettable === false),
      'One or more selections are not bettable',
    ],
    [
      parlays.some((parlay) => isStaked(parlay) && lacksLegs(parlay)),
      'One or more parlays have insufficient valid legs',
    ],
  ];
  const errors = rules.filter(([isBroken]) => isBroken).map(([, text]) => text);
  return { isValid: errors.length === 0, errors };
}

/** In cents, as is a stake that is checked against them. Both bounds are allowed themselves. */
interface StakeLimits {
  minStake?: number | null;
  maxStake?: number | null;
}

const formatStakeLimit = (cents: number): string => `${getSlipSymbol()}${(cents / 100).toFixed(2)}`;

export function getStakeError(stakeCents: number, { minStake, maxStake }: StakeLimits = {}): string | null {
  if (stakeCents <= 0) return 'Stake must be greater than 0';
  // A limit that is null or undefined doesn't apply, but 0 does: with a maxStake of 0 every stake
  // is refused.
  if (minStake != null && stakeCents < minStake) return `Minimum stake is ${formatStakeLimit(minStake)}`;
  if (maxStake != null && stakeCents > maxStake) return `Maximum stake is ${formatStakeLimit(maxStake)}`;
  return null;
}

export const isStakeWithinLimits = (stakeCents: number, limits?: StakeLimits): boolean =>
  getStakeError(stakeCents, limits) === null;
