import type { BadgeProps } from '@varantis/ui/Badge';

/** How a board stands for the player. */
export const BoardStatus = {
  /** It runs, and the player hasn't joined. */
  OPEN: 'OPEN',
  ACTIVATED: 'ACTIVATED',
  COMPLETED: 'COMPLETED',
} as const;
export type BoardStatus = (typeof BoardStatus)[keyof typeof BoardStatus];

/** What a board's card and banners read of it. */
export interface CardBoard {
  id: number;
  name: string;
  status: string;
  /** The loyalty tier that it takes to join. */
  targetTier?: string | null;
  currentCredits?: number | null;
  creditsNeeded?: number | null;
  /** The player is known to have that tier. Invited members need no credits for it, so none may tell. */
  isInTier?: boolean;
  tileImageUrl?: string | null;
  eventType?: string | null;
  topPrize?: string | null;
  currentPrize?: string | null;
  currentRank?: number | null;
  playerCount?: number | null;
  endAt?: string | null;
}

export const TIER = {
  GOLD: 'GLD',
  PLATINUM: 'PLT',
  DIAMOND: 'DIA',
  VIRELLE: 'VRL',
  AUREN: 'ARX',
  ZENITH_CREST: 'ZNT',
} as const;
export type TierCode = (typeof TIER)[keyof typeof TIER];

const TIER_LABEL: Record<TierCode, string> = {
  GLD: 'Gold',
  PLT: 'Platinum',
  DIA: 'Diamond',
  VRL: 'Virelle',
  ARX: 'Auren',
  ZNT: 'Zenith Crest',
};

const BADGE_TIER: Record<TierCode, NonNullable<BadgeProps['tier']>> = {
  GLD: 'gold',
  PLT: 'platinum',
  DIA: 'diamond',
  VRL: 'virelle',
  ARX: 'auren',
  ZNT: 'zenith-crest',
};

/** How a board counts its points. */
export const EVENT_TYPE_LABEL: Record<string, string | undefined> = { STAKE: 'Classic', WIN: 'Win to Win' };

export const isTierCode = (code?: string | null): code is TierCode => Object.hasOwn(TIER_LABEL, code ?? '');

export const getTierLabel = (code?: string | null): string => (isTierCode(code) ? TIER_LABEL[code] : (code ?? ''));

/** Nobody earns their way into the highest tier, and everybody begins in the lowest. */
export const shouldShowTierProgress = (code?: string | null): boolean =>
  code !== TIER.ZENITH_CREST && code !== TIER.GOLD;

export const getTierProgressPercent = (currentCredits?: number | null, creditsNeeded?: number | null): number =>
  creditsNeeded ? Math.min(100, ((currentCredits ?? 0) / creditsNeeded) * 100) : 0;

/** Whether the player has yet to reach the board's tier, by the credits that the service tells. */
export function isTierLocked(
  board: Pick<CardBoard, 'status' | 'targetTier' | 'currentCredits' | 'creditsNeeded' | 'isInTier'>,
): boolean {
  const { status, targetTier, currentCredits, creditsNeeded, isInTier } = board;
  if (!targetTier || status !== BoardStatus.OPEN || isInTier) return false;
  // Everybody begins in the lowest tier, which takes no credits.
  if (targetTier === TIER.GOLD && !creditsNeeded) return false;
  return getTierProgressPercent(currentCredits, creditsNeeded) < 100;
}

export function getLockedMessage(code?: string | null, creditsNeeded?: number | null): string {
  if (code === TIER.ZENITH_CREST) return 'LOCKED TO ZENITH CREST TIER — INVITE ONLY';
  if (code === TIER.GOLD) return 'LOCKED TO GOLD TIER';
  return `EARN ${creditsNeeded ?? 0} TIER CREDITS TO REACH ${getTierLabel(code).toUpperCase()}`;
}

const TEXT_BADGE = { size: 'sm', shape: 'square', fgColor: 'fg-global-white' } as const;

/** What a card or a banner says of a board: joined, else its tier, else how it counts. */
export function getLeaderboardBadgeProps(
  board: Pick<CardBoard, 'status' | 'targetTier' | 'tileImageUrl' | 'eventType'>,
): BadgeProps | undefined {
  if (board.status === BoardStatus.ACTIVATED) return { text: 'OPTED IN', status: 'positive', ...TEXT_BADGE };
  if (isTierCode(board.targetTier)) return { type: 'rewards', tier: BADGE_TIER[board.targetTier], size: 'sm' };
  if (!board.tileImageUrl || !board.eventType) return undefined;
  const label = EVENT_TYPE_LABEL[board.eventType] ?? board.eventType;
  return { text: label.toUpperCase(), status: 'info', ...TEXT_BADGE };
}
