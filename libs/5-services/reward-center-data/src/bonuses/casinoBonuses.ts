/*
 * Turns the casino's rewards into what tiles show: picks that a player can still make, and bonuses
 * in the same shape as sportsbook ones. Rewards carry the seconds they have left, not a date, so
 * both paths add these to the current time to get an end.
 */
import { platformNow } from '@varantis/platform';

import type { BonusTileEntry, TransformedBonus } from './bonusModel';
import type { CasinoBonus, CasinoBonusesResponse } from './records';

const DAY_SECONDS = 86_400;

/** Nothing for a reward that doesn't say when it ends, or never does: a date made of that would raise. */
function endOf(seconds: unknown, now: number): string | undefined {
  // Anything but a number becomes NaN and so an invalid date; a number too large for a date ends
  // up the same way.
  const end = new Date(typeof seconds === 'number' ? now + seconds * 1000 : Number.NaN);
  return Number.isNaN(end.getTime()) ? undefined : end.toISOString();
}

export const rewardsOf = (response: CasinoBonusesResponse | undefined): CasinoBonus[] =>
  Array.isArray(response?.rewards) ? response.rewards.filter(Boolean) : [];

export type BonusPick = Omit<Extract<BonusTileEntry, { type: 'pick-and-win' }>, 'type'>;

/** The picks that can still be made. */
export function selectAvailablePicks(response: CasinoBonusesResponse | undefined): BonusPick[] {
  // Read once, so that all picks in a response are measured from the same moment.
  const now = platformNow();
  return rewardsOf(response).flatMap(({ pickAmount, bannerId, expiresInSeconds, imageUrl = '', slug = '' }) => {
    const expiresAt = endOf(expiresInSeconds, now);
    return pickAmount && pickAmount > 0 && bannerId && expiresAt ? [{ id: bannerId, imageUrl, expiresAt, slug }] : [];
  });
}

/** A casino bonus in the form that tiles show. */
export function transformCasinoBonus(reward: CasinoBonus): TransformedBonus {
  const { game, slug, bannerId, title, expiresInSeconds, pickAmount } = reward;
  const name = game?.name ?? title ?? 'Casino Bonus';
  // A defined end proves that the seconds are a number, which the day count below relies on. It
  // rounds up: 90,000 seconds give 2 days.
  const expiresAt = endOf(expiresInSeconds, platformNow());
  return {
    id: game?.id ?? slug ?? bannerId ?? '',
    campaignName: name,
    displayName: name,
    expiresAt,
    daysUntilExpiration: expiresAt === undefined ? undefined : Math.ceil(expiresInSeconds! / DAY_SECONDS),
    type: 'CasinoBonusToken',
    label: 'Bonus Spins',
    formattedAmount: pickAmount ? String(pickAmount) : '',
    iconName: 'icon_ui_casino',
    sportIcon: 'icon_ui_casino',
    eventDetails: { sportId: '', teams: [] },
    eligibleEvents: [],
    imageUrl: reward.imageUrl,
    gameId: game?.id,
  };
}
