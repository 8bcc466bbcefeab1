import { platformNow } from '@varantis/platform';

import type { QuickPickDto, QuickPickLegDto } from '../api';

/** What these filters read, so that they take records as received as well as cards. */
type PickWithLegs = { legs?: readonly Pick<QuickPickLegDto, 'eventId'>[] };

export const isOpen = (record: { active?: boolean; display?: boolean } | undefined): boolean =>
  Boolean(record?.active && record.display);

function isLegOnOffer(leg: QuickPickLegDto, events: QuickPickDto['events']): boolean {
  const event = events?.find((each) => each?.id === leg?.eventId);
  const market = event?.markets?.find((each) => each?.id === leg.marketId);
  const selection = market?.selections?.find((each) => each?.id === leg.selectionId);
  return isOpen(event) && isOpen(market) && isOpen(selection) && selection?.price?.american != null;
}

/** Whether a pick may be shown now: priced, inside its window, and with every leg open. */
export function isQuickPickActive(pick: QuickPickDto): boolean {
  const { displayFrom, displayTo, price, legs, display, events } = pick;
  if (!displayFrom || !displayTo || !legs?.length || !display || price?.american == null) return false;
  // The back-end writes both bounds in this very form, so texts compare as the instants do.
  const now = new Date(platformNow()).toISOString();
  return now >= displayFrom && now <= displayTo && legs.every((leg) => isLegOnOffer(leg, events));
}

export const quickPickMatchesEventIds = (pick: PickWithLegs, eventIds: ReadonlySet<string>): boolean =>
  pick.legs?.some((leg) => leg.eventId != null && eventIds.has(leg.eventId)) ?? false;

/** The active picks that have a leg on one of the events. */
export function filterQuickPicksByEventIds(
  picks: readonly QuickPickDto[],
  eventIds: readonly string[],
): QuickPickDto[] {
  const wanted = new Set(eventIds);
  return picks.filter((pick) => isQuickPickActive(pick) && quickPickMatchesEventIds(pick, wanted));
}
