import type { AnyPrice } from '../api/records';

/** What a press hands to the betslip. Names keep their "|" marks. */
export interface SelectionInput {
  selectionId: string;
  marketId: string;
  eventId: string;
  selectionType: string;
  /** From a button in short keys with `decimal`; from a quick pick in long keys. */
  odds?: AnyPrice;
  /** The main line in the selection's own terms, also when another line is requested. */
  line?: number;
  /** The alternative line that the player chose. */
  requestedLine?: number;
  /** When set, this is the selection's price and `odds` is the main line's. */
  requestedLinePrice?: AnyPrice;
  hasMovingLines?: boolean;
  /** The code under which the market's moving lines are pushed. */
  marketTopicCode?: string;
  marketName?: string;
  selectionName?: string;
  eventName?: string;
  sportId?: string;
  competitionId?: string;
  competitionName?: string;
  cashoutEligible?: boolean;
  eventStartTime?: string;
  isInPlay?: boolean;
  playerId?: string;
  /** "share_a_bet" or "deeplink", for a selection that came from a link. */
  addSource?: string;
  addSourceSecondaryTab?: string;
}

/** A slider button's id is its selection's id, this mark and its position. */
export const SLIDER_SELECTION_ID_DELIMETER = '[slider_index]--';

export function splitButtonId(buttonId: string | undefined): { selectionId: string; position?: number } {
  const [selectionId = '', position] = (buttonId ?? '').split(SLIDER_SELECTION_ID_DELIMETER);
  return { selectionId, position: position ? Number(position) : undefined };
}
