/*
 * Reports to analytics that a player added or removed a selection or a quick pick. Both tracking
 * functions gather the market's fields, let betslipPayload build the payload and log it under the
 * name for adding or removing. Whatever throws on the way is caught and sent to monitoring, so the
 * caller's press goes on.
 */
import { BettingFullstoryEvents, generateUUID, logEvent } from '@varantis/core-analytics';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

import type { Market, SportsbookMaps } from '../api/records';
import type { QuickPickEvent } from '../api/responses';
import type { SelectionInput } from '../selections/selectionInput';
import {
  createFSTrackingMetadata,
  createQuickPickTrackingDetails,
  reportedName,
  type FSTrackingMetadata,
  type QuickPickSection,
  type TemplateView,
  type TrackedEvent,
} from './betslipPayload';
import type { PageTrackingDetails } from './pageTracking';

/** What is read of a market group's props. */
interface TrackedMarketGroup {
  /**
   * The market is looked up here by the selection's market id.
   */
  sportsbook: Pick<SportsbookMaps, 'marketMap'>;
  streamingTemplateProps?: { streamingTopic?: string };
  marketTemplateProps: {
    type?: string;
    hasSGP?: boolean;
    markets?: readonly { marketTemplateType?: string; marketDescription?: string; marketContext?: string }[];
  };
}

/** What is read of a quick pick's card. */
export interface TrackedQuickPick {
  id?: string;
  title?: string;
  price?: string;
  badge?: string;
  isLive?: boolean;
  events?: readonly QuickPickEvent[];
}

const MICROMARKET = 'micromarket';

function log(added: boolean, properties: FSTrackingMetadata): void {
  const { ADD_TO_BETSLIP, REMOVE_FROM_BETSLIP } = BettingFullstoryEvents;
  logEvent({ name: added ? ADD_TO_BETSLIP : REMOVE_FROM_BETSLIP, parameters: { properties } });
}

/** A report that fails must not cost the press. */
function report(error: unknown, context: string): void {
  console.error(`Tracking failed: ${context}`, error);
  monitoring.captureError(error, { domain: DOMAIN.BETTING, metric: 'fullstory.tracking_error', context });
}

/**
 * An unknown market gives three undefined values, which createFSTrackingMetadata leaves out of the
 * payload.
 */
const marketFields = (market: Pick<Market, 'name' | 'templateName' | 'type'> | undefined) => ({
  market_display_name: market?.name?.toLowerCase(),
  market_template_name: reportedName(market?.templateName),
  market_type: market?.type?.toLowerCase(),
});

export function trackSelectionClicked(
  selection: SelectionInput,
  details: PageTrackingDetails,
  added: boolean,
  event: TrackedEvent | undefined,
  marketGroup: TrackedMarketGroup,
  trackingId?: string,
  templateView?: TemplateView,
): void {
  try {
    const { type, hasSGP, markets = [] } = marketGroup.marketTemplateProps;
    // A streaming topic or the group's type is enough to count as a micromarket. The contextual
    // flag is narrower: the group must have that type, and at least one row must have it too,
    // along with a description or a context.
    const fields = {
      is_live: event?.started ?? false,
      is_sgp_eligible: !!hasSGP,
      is_micromarket: !!marketGroup.streamingTemplateProps?.streamingTopic || type === MICROMARKET,
      is_contextual_micro:
        type === MICROMARKET &&
        markets.some((row) => row.marketTemplateType === MICROMARKET && (row.marketDescription || row.marketContext)),
      ...marketFields(marketGroup.sportsbook.marketMap[selection.marketId]),
    };
    // A caller that passes its own id can tie this event to others; otherwise each call gets a new
    // one.
    const id = trackingId ?? generateUUID();
    log(added, createFSTrackingMetadata(id, selection, details, event, undefined, fields, type, templateView));
  } catch (error) {
    report(error, `trackAddToSlip:${selection.selectionId}`);
  }
}

/** One event for each of the selections, all under one id. */
export function trackQuickPickClicked(
  quickPick: TrackedQuickPick,
  position: number | undefined,
  context: QuickPickSection | undefined,
  details: PageTrackingDetails,
  selections: readonly SelectionInput[],
  added: boolean,
  isEdited?: boolean,
  isEditFlow?: boolean,
  trackingId?: string,
): void {
  try {
    // Built once before the loop, because the card's details are the same for all its selections.
    const pick = createQuickPickTrackingDetails(quickPick, position, context, isEdited, isEditFlow);
    // Must stay outside the loop: a pick with three selections logs three events, and the shared
    // id is what shows that they belong to one press.
    const id = trackingId ?? generateUUID();
    for (const selection of selections) {
      // A selection whose event or market isn't on the card is still logged, without the fields
      // that would come from them.
      const event = quickPick.events?.find((each) => each.id === selection.eventId);
      const market = event?.markets?.find((each) => each.id === selection.marketId);
      // Whether the pick is live comes from the card, not from the single event.
      const fields = { is_live: quickPick.isLive, ...marketFields(market) };
      log(added, createFSTrackingMetadata(id, selection, details, event, pick, fields));
    }
  } catch (error) {
    // The catch surrounds the whole loop, so a failure at the second selection leaves the first
    // one logged and skips the rest.
    report(error, `trackAddQuickPickToSlip:${quickPick.id ?? ''}`);
  }
}
