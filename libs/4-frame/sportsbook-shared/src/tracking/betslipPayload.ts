/*
 * Builds the payload that betslip events carry, from the selection, the page it was pressed on,
 * its event and, where there is one, its quick pick. Page details go under context, with extra
 * fields for the home and live sections; the bet itself goes under selection. Most text is
 * lower-cased so that equal values group together in reports, and undefined fields are removed
 * before the payload leaves.
 */
import { platformNow } from '@varantis/platform';

import { removePipes, type EventSummary } from '../api/records';
import { getDifferenceInMinutes } from '../liveScores/dates';
import type { SelectionInput } from '../selections/selectionInput';
import { rankingParameters, TrackingSection, type PageTrackingDetails } from './pageTracking';

export const QuickPickSection = {
  EVENT_CARD: 'eventcard',
  TAB: 'tab',
  CAROUSEL: 'carousel',
  QUICK_PICKS_HUB: 'quickpickshub',
} as const;
/**
 * Type and value share a name, so one import serves for both.
 */
export type QuickPickSection = (typeof QuickPickSection)[keyof typeof QuickPickSection];

export const TemplateView = { GRID: 'grid view', LIST: 'list view', SLIDER: 'slider view' } as const;
export type TemplateView = (typeof TemplateView)[keyof typeof TemplateView];

interface QuickPickTrackingDetails {
  quickPickContext?: QuickPickSection;
  quickPickPosition?: number;
  quickPickName?: string;
  quickPickPrice?: number;
  quickPickType?: string;
  isEdited: boolean;
  isEditFlow: boolean;
}

type Fields = Record<string, unknown>;

export interface FSTrackingMetadata {
  /** Shared by all events of one press. */
  id: string;
  context: Fields;
  selection: Fields;
  /**
   * Absent for a selection that was pressed on its own.
   */
  quick_pick?: Fields;
}

export type TrackedEvent = Pick<EventSummary, 'startTime' | 'competitionName' | 'started'>;

/**
 * Only undefined is removed: false, 0, null and empty strings are kept, since they are answers
 * too.
 */
const withoutMissing = (fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

const numberOrNothing = (value: number) => (Number.isNaN(value) ? undefined : value);

/**
 * Text that is empty once its pipes are gone becomes undefined, so the field is left out instead
 * of being sent blank.
 */
export const reportedName = (name: string | undefined): string | undefined =>
  removePipes(name).toLowerCase() || undefined;

export function createQuickPickTrackingDetails(
  quickPick: { title?: string; price?: string; badge?: string },
  position?: number,
  context?: QuickPickSection,
  isEdited = false,
  isEditFlow = false,
): QuickPickTrackingDetails {
  // The price arrives as text: "+450" becomes 450, a missing price becomes 0, and text that isn't
  // a number is left out. A badge of "none" counts as no type.
  return {
    quickPickContext: context,
    quickPickPosition: position,
    quickPickName: quickPick.title,
    quickPickPrice: numberOrNothing(Number(quickPick.price ?? 0)),
    quickPickType: quickPick.badge === 'none' ? undefined : quickPick.badge,
    isEdited,
    isEditFlow,
  };
}

function homeContext(details: PageTrackingDetails): Fields {
  // Ranking parameters are added when the collection was personalized or the banner could be. The
  // two banner fields need the eligibility key to be present in the details; if it is there but
  // undefined, they are reported as false or by their own value.
  const isRanked = details.isHomepageCollectionPersonalized || details.isBannerPersonalizationEligible;
  return {
    is_personalization_eligible: details.isHomepageCollectionPersonalizationEligible,
    homepage_personalized: details.isHomepageCollectionPersonalized,
    has_injected_sport: details.isSportInjected,
    is_injected_sport: details.isInjectedSport,
    has_injected_event: details.isEventInjected,
    is_injected_event: details.isInjectedEvent,
    ...(isRanked && rankingParameters(details)),
    ...(details.isBanner &&
      'isBannerPersonalizationEligible' in details && {
        is_banner_personalization_eligible: !!details.isBannerPersonalizationEligible,
        is_banners_personalized: !!details.isBannersPersonalized,
      }),
  };
}

function liveContext(details: PageTrackingDetails, competitionId = ''): Fields {
  // Positions count from 0, so the first competition is reported as 0 and kept. One that isn't in
  // the list, or a page without a list, gives -1, and the field is dropped.
  const position = details.competitionIds?.indexOf(competitionId) ?? -1;
  return {
    is_live_nav_dynamic_order: details.isLiveNavDynamicOrder,
    is_spotlight_tab: details.isSpotlightTab,
    competition_position: position < 0 ? undefined : position,
  };
}

function americanPrice({ requestedLinePrice, odds }: SelectionInput): number {
  // The price of a requested line goes before the main one, and within each the long key before
  // the short one. The || lets an empty american text fall through to a: with american "" and a
  // -110 the result is -110. No usable price gives 0, which is still sent.
  return Number(requestedLinePrice?.american || requestedLinePrice?.a || odds?.american || odds?.a) || 0;
}

/** The payload of "add_to_betslip" and "remove_from_betslip". Reports are built on these keys. */
export function createFSTrackingMetadata(
  trackingId: string,
  selection: SelectionInput,
  details: PageTrackingDetails,
  event: TrackedEvent | undefined,
  quickPick?: QuickPickTrackingDetails,
  selectionFields?: Fields,
  templateType?: string,
  templateView?: TemplateView,
): FSTrackingMetadata {
  // The section is compared as it came, while its lower-cased form is what gets sent. In selection
  // the caller's fields are spread last, so a key of the same name there replaces the one built
  // here. The event, market and selection ids must be strings, since lower-casing a missing one
  // throws; the callers in betslipEvents catch that and report it.
  return {
    id: trackingId,
    context: withoutMissing({
      section: details.section.toLowerCase(),
      is_banner: details.isBanner ?? false,
      is_parlay_builder: details.isParlayBuilder ?? false,
      is_marquee: details.isMarquee ?? false,
      is_quick_pick: details.isQuickPick ?? false,
      is_promoted_boost: details.isPromotedBoost ?? false,
      event_display_group_type: details.eventDisplayGroupType,
      show_marquee_header: details.showMarqueeHeader || undefined,
      primary_tab: details.primaryTab?.toLowerCase(),
      secondary_tab: details.secondaryTab?.toLowerCase(),
      filter_tab: details.filterTab?.toLowerCase(),
      primary_tab_position: details.primaryTabPosition,
      secondary_tab_position: details.secondaryTabPosition,
      market_display_group_type_id: templateType?.toLowerCase(),
      template_view: templateView,
      ...(details.section === TrackingSection.HOME && homeContext(details)),
      ...(details.section === TrackingSection.LIVE && liveContext(details, selection.competitionId)),
    }),
    selection: withoutMissing({
      event_id: selection.eventId.toLowerCase(),
      market_id: selection.marketId.toLowerCase(),
      selection_id: selection.selectionId.toLowerCase(),
      event_name: reportedName(selection.eventName),
      sport_name: selection.sportId?.toLowerCase(),
      competition_name: event?.competitionName?.toLowerCase(),
      time_to_event_start: getDifferenceInMinutes(event?.startTime, platformNow()) ?? undefined,
      market_name: reportedName(selection.marketName),
      selection_name: reportedName(selection.selectionName),
      line: selection.line,
      selection_type: selection.selectionType.toLowerCase() || undefined,
      price: americanPrice(selection),
      is_quick_pick: quickPick && true,
      ...selectionFields,
    }),
    ...(quickPick && {
      quick_pick: withoutMissing({
        quick_pick_context: quickPick.quickPickContext,
        quick_pick_name: quickPick.quickPickName?.toLowerCase(),
        quick_pick_type: quickPick.quickPickType,
        quick_pick_position: quickPick.quickPickPosition,
        quick_pick_price: quickPick.quickPickPrice,
        is_edited: quickPick.isEdited,
        is_edit_flow: quickPick.isEditFlow,
      }),
    }),
  };
}
