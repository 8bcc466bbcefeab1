import type { PlayerBonus } from '@varantis/betslip-data/bonuses';
import { formatCentsTrimmingTrailingZeros } from '@varantis/betslip-data/math';
import {
  type Bet,
  type BetslipBonus,
  type FreebetToken,
  getSlipSymbol,
  type ParlayModel,
  type StraightModel,
} from '@varantis/betslip-data/store';
import { formatDayMonth, formatShortTime } from '@varantis/sportsbook-shared/liveScores';

/** A bonus or a free bet as the player sees it. */
export interface Offer {
  id: string;
  bonus?: BetslipBonus;
  freebetToken?: FreebetToken;
  title: string;
  iconName: string;
  expirationText?: string;
  maxWagerText?: string;
  /** How often the player can still use it. */
  usesText?: string;
  moreInfoText?: string;
}

const ICONS: Record<string, string> = {
  'bet-boost': 'icon_ui_boost',
  'profit-boost': 'icon_ui_boost',
  'tiered-profit-boost': 'icon_ui_parlay_escalator',
  BetReset: 'icon_ui_bet_reset',
};

export const bonusIcon = ({ tokenType }: Pick<BetslipBonus, 'tokenType'>): string =>
  ICONS[tokenType ?? ''] ?? 'icon_ui_gift';

const expiry = (date: string | null | undefined) =>
  formatDayMonth(date) ? `Expires ${formatDayMonth(date)}, ${formatShortTime(date)}` : undefined;

const dollars = (cents: number) => formatCentsTrimmingTrailingZeros(cents, getSlipSymbol());

const mapBonusToDisplayableItem = (bonus: BetslipBonus): Offer => ({
  id: bonus.campaignId,
  bonus,
  title: bonus.bonusCardName || bonus.campaignName,
  iconName: bonusIcon(bonus),
  expirationText: expiry(bonus.campaignEndDate),
  maxWagerText:
    bonus.maxStake > 0
      ? `${bonus.tokenType === 'BetReset' ? 'Refunds' : 'Boosts'} up to ${dollars(bonus.maxStake)}`
      : undefined,
  usesText: `${bonus.allowedUsagesForCurrentPeriod} left`,
  moreInfoText: bonus.moreInfoText ?? undefined,
});

const mapFreebetToDisplayableItem = (freebetToken: FreebetToken): Offer => ({
  id: freebetToken.id,
  freebetToken,
  title: `${dollars(freebetToken.amount)} Bonus Bet`,
  iconName: 'icon_ui_ticket',
  expirationText: expiry(freebetToken.expiresAt),
});

/** The free bet that pays for a bet. */
export const selectedFreebet = (bet: Bet): FreebetToken | null | undefined =>
  (bet as Partial<StraightModel>).selectedToken ?? bet.freebetTokens?.selectedToken;

/** What a bet can be paid or raised with. While flex is on, a parlay has the offers of its flex variant. */
export function offersOf(bet: Bet): Offer[] {
  const { flex } = bet as Partial<ParlayModel>;
  const { availableBonuses, freebetTokens } = flex?.enabled ? flex : bet;
  const offers = [
    ...(availableBonuses ?? []).map(mapBonusToDisplayableItem),
    ...(freebetTokens?.activeTokens ?? []).map(mapFreebetToDisplayableItem),
  ];
  // An applied one stays on the list, so that it can be taken off, also when the back-end stops offering it.
  const token = selectedFreebet(bet);
  const applied = bet.selectedBonus
    ? mapBonusToDisplayableItem(bet.selectedBonus)
    : token && mapFreebetToDisplayableItem(token);
  return !applied || offers.some(({ id }) => id === applied.id) ? offers : [applied, ...offers];
}

/** What else the player has, which this bet can't take. */
export function otherOffers(offers: readonly Offer[], bonuses: readonly PlayerBonus[]): Offer[] {
  const offered = new Set(offers.map(({ id }) => id));
  return bonuses
    .filter(({ id, campaignId }) => !offered.has(id) && !offered.has(campaignId ?? id))
    .map(({ id, title, iconName, expiresAt }) => ({
      id,
      title,
      iconName: iconName || 'icon_ui_gift',
      expirationText: expiry(expiresAt),
    }));
}

export const appliedOfferId = (bet: Bet): string | undefined =>
  bet.selectedBonus?.campaignId ?? selectedFreebet(bet)?.id;
