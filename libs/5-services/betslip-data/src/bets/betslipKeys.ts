import { jurisdictionScope, playerScope } from '@varantis/platform';

const ROOT = 'betslip';

/** Query keys. None names the player or the state, so everything but the rules goes with either. */
export const betslipKeys = {
  all: [ROOT] as const,
  config: () => [ROOT, 'config'] as const,
  myBets: (status: string) => [ROOT, 'myBets', status] as const,
  globalBetStats: () => [ROOT, 'globalBetStats'] as const,
  eventBetStats: (eventId: string) => [ROOT, 'eventBetStats', eventId] as const,
  /** Of a universe, of "all" or "retail" bets, or of an event. */
  globalMyBets: (selection: string, status: string) => [ROOT, 'globalMyBets', selection, status] as const,
  globalSettledBets: () => [ROOT, 'globalSettledBets'] as const,
  upsell: (selectionId: string) => [ROOT, 'upsell', selectionId] as const,
  rewardCreditsBalance: () => [ROOT, 'rewardCreditsBalance'] as const,
};

/** Beginnings of the keys above. */
export const betPrefixes = {
  myBets: [ROOT, 'myBets'],
  openBets: [ROOT, 'myBets', 'open'],
  settledBets: [ROOT, 'myBets', 'settled'],
  globalMyBets: [ROOT, 'globalMyBets'],
  globalSettledBets: [ROOT, 'globalSettledBets'],
  globalBetStats: [ROOT, 'globalBetStats'],
  eventBetStats: [ROOT, 'eventBetStats'],
  upsell: [ROOT, 'upsell'],
  rewardCreditsBalance: [ROOT, 'rewardCreditsBalance'],
} as const;

// Registered here, so that nothing can be cached under a key that is not removed.
playerScope.register({ name: 'bets', keys: Object.values(betPrefixes) });
jurisdictionScope.register({ name: 'bets and their rules', keys: [betslipKeys.all] });
