/** The sports whose scores are pushed. */
export const SPORT = {
  BASEBALL: 'baseball',
  BASKETBALL: 'basketball',
  FOOTBALL: 'americanfootball',
  HOCKEY: 'icehockey',
  SOCCER: 'football',
  TENNIS: 'tennis',
} as const;

export type LiveSport = (typeof SPORT)[keyof typeof SPORT];

const LIVE_SCORE_SPORTS: readonly string[] = Object.values(SPORT);

/**
 * Case is ignored, and a missing id becomes an empty string, which matches no sport: "Tennis" is
 * eligible, null is not.
 */
export const isSportEligibleForLiveScores = (sportId: string | null | undefined): boolean =>
  LIVE_SCORE_SPORTS.includes((sportId ?? '').toLowerCase());
