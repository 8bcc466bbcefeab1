import { playerScope } from '@varantis/platform';
import { transformBonus, useSportsbookBonuses, type SportsbookBonus } from '@varantis/reward-center-data/bonuses';
import { useEffect } from 'react';

import { playerBonuses$, type PlayerBonus } from '../bonuses/playerBonuses';
import { betslipStore$ } from '../store';
import { setBoostLadders } from '../store/betslip-actions';

/** By the bonus's id: how its boost grows with the legs. */
function laddersOf(bonuses: readonly SportsbookBonus[]): Record<string, unknown> {
  const ladders = bonuses.flatMap(({ id, token }): [string, unknown][] =>
    id && token?.boostLadder ? [[id, token.boostLadder]] : [],
  );
  return Object.fromEntries(ladders);
}

function toPlayerBonus(bonus: SportsbookBonus): PlayerBonus {
  const { id = '', campaignName, displayName, iconName, expiresAt } = transformBonus(bonus);
  return { id, campaignId: campaignName, title: displayName, iconName, expiresAt };
}

/** Lets the betslip know all bonuses that the player has, those for other bets too. */
export function usePlayerBonusesFeed(): void {
  const { data } = useSportsbookBonuses();
  useEffect(() => {
    // Nothing has come yet, or the player has none: what is known stays.
    if (!Array.isArray(data) || data.length === 0) return;
    playerBonuses$.set(data.filter(({ id }) => id).map(toPlayerBonus));
    const ladders = laddersOf(data);
    if (Object.keys(ladders).length > 0) setBoostLadders(ladders);
  }, [data]);
}

playerScope.register({
  name: 'bonuses beside the betslip',
  reset: () => {
    playerBonuses$.set([]);
    betslipStore$.boostLadders.set({});
  },
});
