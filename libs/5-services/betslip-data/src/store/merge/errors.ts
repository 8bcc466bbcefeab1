/*
 * Works out the error fields of a bet of several legs from its first error and from the suspended
 * flags of the straights. Suspended legs form one reason, the remaining back-end reasons follow,
 * and each selection is filled in from its straight. The result is compared with the view model
 * that the bet already carries, which is returned again when nothing relevant changed. Nothing
 * here writes to a store: the caller has to put the returned fields on the bet.
 */
import type { OddsFormat } from '@varantis/sportsbook-shared';

import { getOddsString } from '@varantis/ui/sbk/Odds';

import type {
  BetModelLeg,
  BetslipError,
  CombinationErrorViewModel,
  ErrorSelection,
  ParlayModel,
  StraightModel,
} from '../models';

type Reason = CombinationErrorViewModel['reasons'][number];

/** A bet of several legs, as far as its errors go. */
interface BetWithErrors {
  legs?: readonly BetModelLeg[] | null;
  errors?: readonly BetslipError[] | null;
  /**
   * The result of an earlier pass, used only for the comparison.
   */
  combinationErrorViewModel?: CombinationErrorViewModel | null;
}

function mapLegToErrorSelection(
  selectionId: string,
  straights: readonly StraightModel[],
  format: OddsFormat,
): ErrorSelection {
  const straight = straights.find((other) => other.selectionId === selectionId);
  const line = straight?.line ?? null;
  // An id without a straight still gives an entry, with nulls and false. With a requested line of
  // 3.5 and a market line of 4.5, line is 3.5, mainLine 4.5 and hasAltLine true.
  return {
    selectionId,
    title: straight?.selectionName ?? null,
    subtitle: straight?.marketName ?? null,
    description: straight?.eventName ?? null,
    selectionType: straight?.selectionType ?? null,
    line: straight?.requestedLine ?? line,
    oddsString: (straight?.odds && getOddsString(straight.odds, format)) ?? null,
    isSuspended: straight?.isSuspended ?? false,
    hasMovingLines: straight?.hasMovingLines ?? false,
    mainLine: line,
    hasAltLine: straight?.requestedLine != null && straight.requestedLine !== straight.line,
  };
}

const counted = (count: number, kind: string) =>
  `(${count}) ${kind} selection${count > 1 ? 's' : ''} not included in parlay`;

/** Which selections are missing from the bet, and why. The app itself tells the suspended ones. */
function buildCombinationErrorViewModel(
  { legs, errors }: BetWithErrors,
  straights: readonly StraightModel[],
  format: OddsFormat = 'american',
): CombinationErrorViewModel | null {
  const details = errors?.[0]?.details?.combinationErrorDetails;
  const toSelections = (ids: readonly string[]) => ids.map((id) => mapLegToErrorSelection(id, straights, format));
  const onBetslip = new Set(straights.map(({ selectionId }) => selectionId));
  const inBet = new Set(legs?.map(({ selectionId }) => selectionId));
  // A suspended straight that is not a leg of this bet is no reason here; a bet without legs has
  // none.
  const suspended = straights
    .filter(({ isSuspended, selectionId }) => isSuspended && inBet.has(selectionId))
    .map(({ selectionId }) => selectionId);

  // Suspended legs get their own reason below, so the back-end's text for them would show them
  // twice.
  const entries = (details?.reasons ?? [])
    .filter((reason) => !reason.description?.includes('Suspended selection'))
    .map((reason): Reason => {
      const ids = (reason.legs ?? []).flatMap(({ selectionId }) => selectionId ?? []);
      // Say a, b and c are named, a is suspended and c is off the betslip: the fallback id is
      // reason-b-c, but only b is listed. A reason left with no selections is dropped.
      const left = ids.filter((id) => !suspended.includes(id));
      return {
        id: reason.description ?? `reason-${left.join('-') || 'unknown'}`,
        description: reason.description ?? '',
        selections: toSelections(left.filter((id) => onBetslip.has(id))),
      };
    })
    .filter(({ selections }) => selections.length > 0);

  const reasons = [...entries];
  if (suspended.length > 0) {
    reasons.unshift({
      id: 'suspended-selections',
      description: counted(suspended.length, 'Suspended'),
      selections: toSelections(suspended),
    });
  }
  if (reasons.length === 0) return null;
  // A selection named under two reasons counts twice. A total of 2 starts expanded, 3 collapsed.
  const total = reasons.reduce((sum, { selections }) => sum + selections.length, 0);
  return {
    description: details?.description ?? counted(total, 'Excluded'),
    errorStatus: details?.errorStatus === 'ERROR' ? 'ERROR' : 'WARNING',
    reasons,
    defaultsExpanded: total <= 2,
  };
}

/**
 * Order matters: the same selections in another sequence count as a change. The overall
 * description is left out, so a new text alone does not replace the old model.
 */
const fingerprint = ({ errorStatus, reasons }: CombinationErrorViewModel) =>
  JSON.stringify([
    errorStatus,
    reasons.map(({ id, selections }) => [
      id,
      selections.map(({ selectionId, isSuspended }) => [selectionId, isSuspended]),
    ]),
  ]);

type ViewModel = CombinationErrorViewModel | null | undefined;

/** Whether both show the same selections for the same reasons. Names, lines and odds may differ. */
const viewModelsEqual = (one: ViewModel, other: ViewModel): boolean =>
  one === other || (!!one && !!other && fingerprint(one) === fingerprint(other));

/** The error fields of a bet of several legs. An equal view model keeps its identity, so nothing is redrawn. */
export function processParlayErrors(
  bet: BetWithErrors,
  straights: readonly StraightModel[],
  format: OddsFormat = 'american',
): Pick<ParlayModel, 'hasError' | 'errorMessage' | 'errorStatus' | 'combinationErrorViewModel'> {
  const built = buildCombinationErrorViewModel(bet, straights, format);
  const combinationErrorViewModel = viewModelsEqual(bet.combinationErrorViewModel, built)
    ? bet.combinationErrorViewModel
    : built;
  const error = bet.errors?.[0];
  // Either source is enough: a first error of WARNING whose combination details say ERROR sets
  // hasError, while errorStatus stays WARNING.
  const hasError = error?.errorStatus === 'ERROR' || combinationErrorViewModel?.errorStatus === 'ERROR';
  // Without an error only suspended legs can have given a view model, so it is never more than a
  // warning.
  if (!error) {
    return {
      hasError,
      errorMessage: null,
      errorStatus: combinationErrorViewModel ? 'WARNING' : undefined,
      combinationErrorViewModel,
    };
  }
  const { errorStatus } = error;
  return {
    hasError,
    errorMessage: error.details?.message ?? error.message ?? null,
    errorStatus: errorStatus === 'ERROR' || errorStatus === 'WARNING' ? errorStatus : undefined,
    combinationErrorViewModel,
  };
}
