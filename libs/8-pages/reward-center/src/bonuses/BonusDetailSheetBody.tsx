/*
 * Lays out what a detail view says about one bonus: a header, then a column of titled sections,
 * each left out when the bonus has no data for it. Most conditions come from the bonus's token;
 * markets and the stake limit fall back to the bonus itself. Minimum odds are worked out first by
 * two helpers, so the markup merely tests whether there is a result.
 */
import type { BonusToken, TransformedBonus } from '@varantis/reward-center-data/bonuses';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  BetTypesSection,
  BonusDetailHeader,
  BoostLadderSection,
  EligibleEventsSection,
  EligibleMarketsSection,
  ExpiryText,
  MaxCreditsSection,
  MaxWagerSection,
  MinimumOddsSection,
  Section,
} from './sections';

/** Odds come by their formats, as texts or numbers. */
function americanOf(odds: Record<string, unknown> | undefined): number | undefined {
  // The text "-110" gives -110. With neither key the NaN fails the finite test below, so missing
  // odds never pass for a number.
  const value = Number(odds?.american ?? odds?.a ?? Number.NaN);
  return Number.isFinite(value) ? value : undefined;
}

function minimumOddsOf(token: BonusToken | undefined) {
  const perLeg = americanOf(token?.minOddsPerLeg);
  // Odds per leg win; the lower end of the qualifier's range is read when they are missing.
  const odds = perLeg ?? americanOf(token?.qualifier?.oddsRange?.min);
  // Compared with undefined, not by truth, so that odds of 0 still count as found.
  return odds === undefined ? undefined : { odds, isPerLeg: perLeg !== undefined };
}

/** What a bonus is, until when, and under which conditions. `howTo` leads to its explanation. */
export function BonusDetailSheetBody({ bonus, howTo }: { bonus: TransformedBonus; howTo?: ReactNode }) {
  const { token, expiresAt, eligibleEvents, betTypeNames } = bonus;
  // An empty list in the token also stops the fallback, and its section is then dropped.
  const markets = token?.qualifier?.marketGroupings ?? bonus.qualifier?.marketGroupings;
  const minimumOdds = minimumOddsOf(token);
  const maxStakeCents = token?.maxStake ?? bonus.maxStake;
  return (
    <>
      <BonusDetailHeader bonus={bonus} />
      <View className="gap-md p-md">
        {expiresAt ? <ExpiryText expiresAt={expiresAt} /> : null}
        {howTo}
        {eligibleEvents.some(({ events }) => events.length > 0) && (
          <Section title="Eligible Events">
            <EligibleEventsSection eligibleEvents={eligibleEvents} />
          </Section>
        )}
        {markets?.length ? (
          <Section title="Eligible Markets">
            <EligibleMarketsSection marketGroupings={markets} />
          </Section>
        ) : null}
        {betTypeNames?.length ? (
          <Section title="Bet Types">
            <BetTypesSection betTypeNames={betTypeNames} />
          </Section>
        ) : null}
        {token?.boostLadder?.length ? (
          <Section title="Boost by Legs">
            <BoostLadderSection boostLadder={token.boostLadder} />
          </Section>
        ) : null}
        {minimumOdds && (
          <Section title="Minimum Odds">
            <MinimumOddsSection {...minimumOdds} />
          </Section>
        )}
        {maxStakeCents ? (
          <Section title="Maximum Wager">
            <MaxWagerSection maxStakeCents={maxStakeCents} />
          </Section>
        ) : null}
        {token?.max ? (
          <Section title="Maximum Credits">
            <MaxCreditsSection max={token.max} />
          </Section>
        ) : null}
      </View>
    </>
  );
}
