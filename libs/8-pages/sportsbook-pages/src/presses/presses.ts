import {
  addSelection,
  addSelections,
  getStraight,
  hasSelection,
  removeSelection,
  removeSelections,
} from '@varantis/betslip-data';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { MarketGroupProps } from '@varantis/sportsbook-shared/markets';
import { getEventConversions, trackSportsbookSearchConversion } from '@varantis/sportsbook-shared/searchConversions';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';
import {
  trackQuickPickClicked,
  trackSelectionClicked,
  type PageTrackingDetails,
  type QuickPickSection,
  type TemplateView,
  type TrackedQuickPick,
} from '@varantis/sportsbook-shared/tracking';
import { batch } from '@varantis/state';

import {
  transformSingleEventLegToSelectionInput,
  type PressedButton,
  type PressedLeg,
  type SelectionInputBuilder,
} from './selectionInputs';
import { showPress } from './selectedState';

export interface PressedQuickPick extends TrackedQuickPick {
  betType?: string;
}

interface Lines {
  line?: number | null;
  requestedLine?: number | null;
}

function isMovedLine(one: Lines, other: Lines): boolean {
  const [first, second] = [one.requestedLine ?? one.line, other.requestedLine ?? other.line];
  return !!(first || second) && first !== second;
}

export function toggleBetslipSelection(input: SelectionInput): void {
  if (hasSelection(input.selectionId)) removeSelection(input.selectionId);
  else addSelection(input);
}

function reportSearchConversions(eventId: string): void {
  const conversions = getEventConversions(eventId).map((record) => ({ ...record, type: 'addToCart' as const }));
  if (conversions.length > 0)
    void trackSportsbookSearchConversion(conversions, getCurrentJurisdiction()?.jurisdictionCode);
}

/** What the last press is still to do. */
let finishPress = () => {};

/**
 * The betslip wakes half the app, and the mark must not wait for that: the change follows the frame that shows it.
 * A frame is painted after its callbacks, so the work begins with the task behind them.
 */
function changeAfterMark(press: Parameters<typeof showPress>[0], change: () => void): void {
  const finish = () => {
    if (finishPress !== finish) return;
    finishPress = () => {};
    try {
      change();
    } finally {
      showPress(undefined);
    }
  };
  finishPress = finish;
  showPress(press);
  requestAnimationFrame(() => setTimeout(finish));
}

/** Adds the button's selection or removes it; one that is on the betslip at another line is replaced. */
export function onSelectionClicked(
  button: PressedButton,
  marketGroup: MarketGroupProps,
  pageTrackingDetails: PageTrackingDetails,
  toInput: SelectionInputBuilder,
  templateView?: TemplateView,
): void {
  finishPress();
  const input = toInput(button, marketGroup.sportsbook);
  if (!input) return;
  const existing = getStraight(input.selectionId);
  const added = !existing || (input.requestedLine != null && isMovedLine(input, existing));
  changeAfterMark({ selection: input, isAdded: added }, () => {
    // As one change, or the betslip would be seen empty in the middle of a replacement.
    batch(() => {
      if (existing) removeSelection(input.selectionId);
      if (added) addSelection(input);
    });
    requestAnimationFrame(() => {
      const event = marketGroup.sportsbook.eventMap[input.eventId];
      trackSelectionClicked(input, pageTrackingDetails, added, event, marketGroup, undefined, templateView);
      if (added) reportSearchConversions(input.eventId);
    });
  });
}

/** Adds the legs that the betslip lacks or, when it has them all, removes them. */
export function onQuickPickClicked(
  quickPick: PressedQuickPick | null | undefined,
  legs: readonly PressedLeg[],
  position: number | undefined,
  context: QuickPickSection | undefined,
  pageTrackingDetails: PageTrackingDetails,
  isEdited?: boolean,
  isEditFlow?: boolean,
): void {
  if (!quickPick) return;
  finishPress();
  const inputs = legs.flatMap((leg) => transformSingleEventLegToSelectionInput(leg, quickPick.events) ?? []);
  const missing = inputs.filter(({ selectionId }) => !hasSelection(selectionId));
  const added = inputs.length < legs.length || missing.length > 0;
  const changed = added ? missing : inputs;
  // Even an empty addition would clear the stakes of the round robins.
  if (changed.length === 0) return;

  trackQuickPickClicked(quickPick, position, context, pageTrackingDetails, changed, added, isEdited, isEditFlow);
  if (added) addSelections(changed, quickPick.betType === 'flex');
  else removeSelections(changed.map(({ selectionId }) => selectionId));
}
