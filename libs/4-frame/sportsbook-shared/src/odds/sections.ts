/**
 * Makes an event's address and the hint of a search field; the address starts at the root and
 * names no tab group.
 */
export const getEventPath = (sportId: string, eventId: string): string => `/sport/${sportId}/event/${eventId}`;

const NAMED_SECTIONS = ['competition', 'sport', 'tournament'];

/** The hint in the search field of a section. */
export function getSectionPlaceholder(section?: string, context?: { displayName?: string } | null): string {
  if (section === 'event') return 'Search Event';
  // A section that isn't listed, or an empty or missing display name, ends in 'Search Sportsbook'.
  const name = NAMED_SECTIONS.includes(section ?? '') && context?.displayName;
  return `Search ${name || 'Sportsbook'}`;
}
