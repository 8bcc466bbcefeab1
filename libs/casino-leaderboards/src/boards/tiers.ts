import type { BoardInfo } from '../api/records';

export const TIER = {
  GOLD: 'GLD',
  PLATINUM: 'PLT',
  DIAMOND: 'DIA',
  VIRELLE: 'VRL',
  AUREN: 'ARX',
  ZENITH_CREST: 'ZNT',
} as const;

export const TIER_LABEL: Record<string, string> = {
  GLD: 'Gold',
  PLT: 'Platinum',
  DIA: 'Diamond',
  VRL: 'Virelle',
  ARX: 'Auren',
  ZNT: 'Zenith Crest',
};

/** How a board counts its points. */
export const EVENT_TYPE_LABEL: Record<string, string> = { STAKE: 'Classic', WIN: 'Win to Win' };

export const getTierLabel = (code?: string | null): string => (code ? (TIER_LABEL[code] ?? code) : '');

/** Nobody earns their way into the highest tier, and everybody begins in the lowest. */
export const shouldShowTierProgress = (code?: string | null): boolean =>
  code !== TIER.ZENITH_CREST && code !== TIER.GOLD;

export const getTierProgressPercent = (currentCredits?: number | null, creditsNeeded?: number | null): number =>
  creditsNeeded ? Math.min(100, ((currentCredits ?? 0) / creditsNeeded) * 100) : 0;

/** Whether the player has yet to reach the board's tier. Only where credits lead there do they tell. */
export function isTierLocked({ status, targetTier, currentCredits, creditsNeeded }: BoardInfo): boolean {
  if (!targetTier || status !== 'OPEN') return false;
  return !shouldShowTierProgress(targetTier) || getTierProgressPercent(currentCredits, creditsNeeded) < 100;
}

export function getLockedMessage(code?: string | null, creditsNeeded?: number | null): string {
  if (code === TIER.ZENITH_CREST) return 'LOCKED TO ZENITH CREST TIER - INVITE ONLY';
  if (code === TIER.GOLD) return 'LOCKED TO GOLD TIER';
  return `EARN ${creditsNeeded ?? 0} TIER CREDITS TO REACH ${getTierLabel(code).toUpperCase()}`;
}
