/*
 * Turns a sportsbook record into what cards and pages show: name, amount, days left, icons and
 * events. `transformBonus` first settles when the bonus ends and derives the rest from that
 * record, leaving the given one untouched. The days left depend on the platform's clock, so the
 * same record gives another result later.
 */
import { formatCurrency } from '@varantis/core-jurisdiction';
import { centsToDollars, platformNow } from '@varantis/platform';

import { buildEligibleEvents, getBonusEventDetails } from './bonusEvents';
import { BONUS_TYPE, getBonusTypeIcon, getBonusTypeLabel, type TransformedBonus } from './bonusModel';
import type { SportsbookBonus } from './records';
import { resolveSportIcon } from './sportIcons';

const DAY_MS = 86_400_000;

/**
 * Anything but a finite number counts as 0, even the text "5", so no amount reads "NaN%" or
 * "undefinedx".
 */
const numberOf = (value: unknown): number => (typeof value === 'number' && Number.isFinite(value) ? value : 0);

function formatAmount({ type, token }: SportsbookBonus): string {
  switch (type) {
    case BONUS_TYPE.PROFIT_BOOST:
    case BONUS_TYPE.CAMPAIGN_TOKEN:
      return `${numberOf(token?.bonusPercent)}%`;
    case BONUS_TYPE.KYO_FREE_BET:
    case BONUS_TYPE.VRN_FREE_BET:
      // The token holds cents: 2500 becomes 25 dollars, shown without the zeros after the point.
      return formatCurrency(centsToDollars(numberOf(token?.amount)), { stripZeros: true });
    case BONUS_TYPE.RC_MULTIPLIER:
    case BONUS_TYPE.TC_MULTIPLIER:
      return `${numberOf(token?.value)}x`;
    default:
      return '';
  }
}

/** Whole days that are left: none once it has expired, nothing for a bonus without an end. */
function daysUntil(expiresAt: string | undefined): number | undefined {
  // A missing date and an unreadable one both end up as NaN, and so as undefined.
  const left = expiresAt ? Date.parse(expiresAt) - platformNow() : Number.NaN;
  // Rounded up: 36 hours give 2 days, one minute gives 1, and an hour too late gives 0.
  return Number.isNaN(left) ? undefined : Math.max(0, Math.ceil(left / DAY_MS));
}

function displayNameOf({ type, bonusName }: SportsbookBonus, amount: string, label: string): string {
  if (type === BONUS_TYPE.TIERED_PROFIT_BOOST) return bonusName || label;
  // For types without an amount, `trim` removes the space that would stand before the label.
  return bonusName ?? `${amount} ${label}`.trim();
}

export function transformBonus(given: SportsbookBonus): TransformedBonus {
  // A campaign token without an expiry of its own ends with its campaign. This has to come first,
  // as the days left are counted from `expiresAt`.
  const endsWithCampaign = given.type === BONUS_TYPE.CAMPAIGN_TOKEN && given.endDate && !given.expiresAt;
  const bonus = endsWithCampaign ? { ...given, expiresAt: given.endDate } : given;
  const label = getBonusTypeLabel(bonus);
  const formattedAmount = formatAmount(bonus);
  const eventDetails = getBonusEventDetails(bonus);
  return {
    ...bonus,
    displayName: displayNameOf(bonus, formattedAmount, label),
    label,
    formattedAmount,
    daysUntilExpiration: daysUntil(bonus.expiresAt),
    iconName: getBonusTypeIcon(bonus),
    sportIcon: resolveSportIcon(eventDetails.sportId, eventDetails.competitionName),
    eventDetails,
    eligibleEvents: buildEligibleEvents(bonus),
  };
}
