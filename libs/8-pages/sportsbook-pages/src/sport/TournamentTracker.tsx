/*
 * Sums up a tournament in up to three facts: its start or status, the size of its field and its
 * favourite. Hidden events are dropped first, and the remaining ones supply the start time and the
 * markets from which the field is taken. A fact without a value is left out, and without facts
 * nothing is drawn.
 */
import { removePipes } from '@varantis/sportsbook-shared/api';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import type { ViewCompetition, ViewEvent } from '@varantis/sportsbook-shared/markets';
import { Body } from '@varantis/ui/Typography';
import { format } from 'date-fns/format';
import { View } from 'react-native';

interface TournamentTrackerProps {
  competition: ViewCompetition;
}

/** The field is the market with the most runners; its shortest price is the favourite's. */
function fieldOf(events: readonly ViewEvent[]) {
  const markets = events
    .flatMap(({ keyMarketGroups = [] }) => keyMarketGroups)
    .flatMap(({ sportsbook }) => Object.values(sportsbook.marketMap));
  // A missing price becomes NaN, which fails the comparison, so that runner doesn't count. Without
  // markets the field is empty.
  const [runners = []] = markets
    .map(({ selections = [] }) => selections.filter(({ display, price }) => display && Number(price?.d) > 1))
    .sort((one, other) => other.length - one.length);
  // Sorting in place is harmless to the competition's data, because the filter above has made a
  // new array.
  return runners.sort((one, other) => Number(one.price?.d) - Number(other.price?.d));
}

function TournamentTrackerContent({ competition }: TournamentTrackerProps) {
  const events = competition.events.filter(({ display }) => display);
  const [start] = events.flatMap(({ startTime }) => startTime ?? []).sort();
  const field = fieldOf(events);
  const isUnderWay = events.some(({ started }) => started);
  // Field and favourite need at least three runners: a market of two gives false for both, and the
  // filter below removes them.
  const facts = [
    isUnderWay ? ['Status', 'In progress'] : ['Starts', start && format(new Date(start), 'EEE h:mm a')],
    ['Field', field.length > 2 && `${field.length} entries`],
    ['Favorite', field.length > 2 && removePipes(field[0]?.name)],
  ].filter((fact): fact is [string, string] => Boolean(fact[1]));
  if (facts.length === 0) return null;
  return (
    <View
      testID="tournament-tracker"
      className="mx-xs mt-xs flex-row justify-between gap-md rounded-md border border-fg-minimal bg-bg-default px-md py-sm"
    >
      {facts.map(([label, value]) => (
        <View key={label} className="shrink">
          <Body size="sm" color="fg-moderate">
            {label}
          </Body>
          <Body size="md-bold" numberOfLines={1}>
            {value}
          </Body>
        </View>
      ))}
    </View>
  );
}

/** Where a tournament stands, above its markets. */
export const TournamentTracker = (props: TournamentTrackerProps) => (
  <ComponentErrorBoundary context="TournamentTracker" resetKey={props.competition} fallback={null}>
    <TournamentTrackerContent {...props} />
  </ComponentErrorBoundary>
);
