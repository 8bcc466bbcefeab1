import type { AnyPrice, Selection } from '../api/records';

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

/** For a selection that comes without its market and event, as on a banner. */
export function createSelectionInputFromSelection(selection: Partial<Selection>): SelectionInput {
  const { a, d = 0, f = '' } = selection.price ?? {};
  return {
    competitionId: selection.competitionId ?? '',
    eventId: selection.eventId ?? '',
    marketId: selection.marketId ?? '',
    odds: selection.price ? { a, american: a?.toString() ?? '', d, decimal: d, f, fractional: f } : undefined,
    selectionId: selection.id ?? '',
    selectionName: selection.name ?? '',
    selectionType: selection.type ?? 'generic',
    sportId: selection.sportId ?? '',
  };
}

interface SelectionBanner {
  eventId?: string | null;
  marketId?: string | null;
  bannerTitle?: string | null;
  event?: { name?: string | null } | null;
}

export function addBannerDataToSelectionInput({
  banner,
  selection,
}: {
  banner: SelectionBanner;
  selection: SelectionInput;
}): SelectionInput {
  return {
    ...selection,
    eventId: banner.eventId ?? selection.eventId,
    eventName: banner.event?.name ?? '',
    marketId: banner.marketId ?? selection.marketId,
    selectionName: selection.selectionName || banner.bannerTitle || '',
  };
}

/** A slider button's id is its selection's id, this mark and its position. */
export const SLIDER_SELECTION_ID_DELIMETER = '[slider_index]--';

export function splitButtonId(buttonId: string | undefined): { selectionId: string; position?: number } {
  const [selectionId = '', position] = (buttonId ?? '').split(SLIDER_SELECTION_ID_DELIMETER);
  return { selectionId, position: position ? Number(position) : undefined };
}
