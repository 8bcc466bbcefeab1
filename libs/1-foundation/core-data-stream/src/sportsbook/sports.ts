export const SPORT = {
  FOOTBALL: 'americanfootball',
  SOCCER: 'football',
  TENNIS: 'tennis',
  BASEBALL: 'baseball',
  BASKETBALL: 'basketball',
  HOCKEY: 'icehockey',
} as const;

export const LIVE_SCORE_SPORTS: readonly string[] = [
  SPORT.BASEBALL,
  SPORT.BASKETBALL,
  SPORT.FOOTBALL,
  SPORT.HOCKEY,
  SPORT.SOCCER,
  SPORT.TENNIS,
];

export const isSportEligibleForLiveScores = (sportId: string | null | undefined): boolean =>
  LIVE_SCORE_SPORTS.includes((sportId ?? '').toLowerCase());
