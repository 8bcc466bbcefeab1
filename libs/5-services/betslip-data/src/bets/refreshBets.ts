import { pamDiffusionService } from '@varantis/core-auth';
import { queryClient } from '@varantis/sportsbook-shared';

import { betPrefixes } from './betslipKeys';

const STATISTICS = [betPrefixes.globalBetStats, betPrefixes.eventBetStats];
const LISTS = [betPrefixes.myBets, betPrefixes.globalMyBets, betPrefixes.globalSettledBets];

const askAgain = (keys: readonly (readonly string[])[]) =>
  Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })));

/**
 * After a bet was placed, accepted by a trader or cashed out. The lists of all states take their
 * bets from the statistics, so they wait for these: asked together, they would keep the old ones.
 */
export async function refreshBets(): Promise<void> {
  pamDiffusionService.followMoney();
  // A list that nobody reads would come back as it was, since no list asks again when it is opened.
  for (const queryKey of [...STATISTICS, ...LISTS]) queryClient.removeQueries({ queryKey, type: 'inactive' });
  await askAgain(STATISTICS);
  await askAgain(LISTS);
}
