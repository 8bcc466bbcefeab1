import { observable } from '@varantis/state';

import { betslipStore$, setFullBetslipSegment, type BetslipState } from './betslipStore';
import type { BetslipSegment, ParlayModel, RoundRobinModel, StraightModel, TeaserModel } from './models';

const idKey = (straights: StraightModel[]) => straights.map(({ selectionId }) => selectionId).join(',');

export const selectionsById$ = observable((): Record<string, StraightModel> =>
  Object.fromEntries(betslipStore$.straights.get().map((straight) => [straight.selectionId, straight])),
);

/** Changes when a selection comes or goes, and not with a price or a stake. */
export const selectionIdKey$ = observable(() => idKey(betslipStore$.straights.get()));

export const movingLineEligibleIdKey$ = observable(() =>
  idKey(betslipStore$.straights.get().filter(({ marketTopicCode }) => marketTopicCode)),
);

function resolveSegment(chosen: BetslipSegment): BetslipSegment {
  const hasSeveral = betslipStore$.straights.get().length >= 2;
  const isParlayBettable = betslipStore$.parlays.get().some(({ bettable }) => bettable === true);
  const fallback = hasSeveral && isParlayBettable ? 'parlay' : 'straight';
  if (chosen === 'teasers' && betslipStore$.teaser.get()?.bettable !== true) return fallback;
  if (chosen === 'roundRobins' && !betslipStore$.multiLineAvailable.get()) return fallback;
  // Several selections keep the segment while their parlay is still being priced, or is refused.
  return chosen === 'parlay' && !isParlayBettable && !hasSeveral ? 'straight' : chosen;
}

/** The segment that the full betslip shows: the chosen one, unless it has nothing to bet on. */
export const resolvedSegment$ = observable((): BetslipSegment => {
  const chosen = betslipStore$.fullBetslipSegment.get();
  const resolved = resolveSegment(chosen);
  if (resolved !== chosen) {
    // A computed value must not write. By the time of the correction a newer choice may stand.
    queueMicrotask(() => setFullBetslipSegment(resolveSegment(betslipStore$.fullBetslipSegment.peek())));
  }
  return resolved;
});

/** Without those that only keep their stake until they are on offer again. A suspended one stays in sight. */
export const selectOfferedRoundRobins = ({ roundRobins }: Pick<BetslipState, 'roundRobins'>): RoundRobinModel[] =>
  roundRobins.filter(({ bettable, isSuspended }) => bettable !== false || isSuspended);

export type SegmentModels =
  | { segment: 'straight'; models: StraightModel[] }
  | { segment: 'parlay'; models: ParlayModel[] }
  | { segment: 'roundRobins'; models: RoundRobinModel[] }
  | { segment: 'teaser'; models: TeaserModel[] };

export function selectActiveSegmentModels(
  state: Pick<BetslipState, 'fullBetslipSegment' | 'straights' | 'parlays' | 'roundRobins' | 'teaser'>,
): SegmentModels | undefined {
  switch (state.fullBetslipSegment) {
    case 'straight':
      return { segment: 'straight', models: state.straights };
    case 'parlay':
      return { segment: 'parlay', models: state.parlays };
    case 'roundRobins':
      return { segment: 'roundRobins', models: selectOfferedRoundRobins(state) };
    case 'teasers':
      return { segment: 'teaser', models: state.teaser ? [state.teaser] : [] };
    default:
      return undefined;
  }
}
