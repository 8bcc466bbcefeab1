/**
 * Builds the keys under which the sportsbook's queries are identified. Each key starts with the
 * same root, followed by the name of the resource and then its arguments in a fixed order, so
 * `all` is a prefix of every other key. Arguments may be null or undefined, which lets a key be
 * built before its inputs are known. Code that reads, refreshes or drops an entry should build its
 * key here too, since a different order or length gives a different key.
 */
type Id = string | null | undefined;

const ROOT = 'sb-api';

/** Query keys. A missing argument keeps its position; a list must be passed in a stable order. */
export const sbApiKeys = {
  all: [ROOT] as const,
  banners: (jurisdictionCode: Id, placement?: Id, id?: Id) =>
    [ROOT, 'banners', jurisdictionCode, placement, id] as const,
  // A missing `personalised` becomes false, so `home('NJ')` and `home('NJ', false)` both give
  // ['sb-api', 'home', 'NJ', false].
  home: (jurisdictionCode: Id, personalised?: boolean) =>
    [ROOT, 'home', jurisdictionCode, personalised ?? false] as const,
  quickPicks: (sportId: Id, jurisdictionCode: Id, competitionId?: Id) =>
    [ROOT, 'quickPicks', sportId, jurisdictionCode, competitionId] as const,
  // Only the path tells two groups apart: callers with the same `dataPath` get equal keys.
  eventDisplayGroup: (dataPath: Id) => [ROOT, 'eventDisplayGroup', dataPath] as const,
  quickLinks: (jurisdictionCode: Id, personalised?: boolean) =>
    [ROOT, 'quickLinks', jurisdictionCode, personalised ?? false] as const,
  oddsBoost: (jurisdictionCode: Id, filterPath?: Id) => [ROOT, 'oddsBoost', jurisdictionCode, filterPath] as const,
  allSports: (jurisdictionCode: Id) => [ROOT, 'allSports', jurisdictionCode] as const,
  navigationCounts: (jurisdictionCode: Id) => [ROOT, 'navigationCounts', jurisdictionCode] as const,
  livePage: (jurisdictionCode: Id, dataPath?: Id) => [ROOT, 'livePage', jurisdictionCode, dataPath] as const,
  event: (eventId: Id, dataPath?: Id) => [ROOT, 'event', eventId, dataPath] as const,
  competitionSchedule: (sportId: Id, competitionId?: Id) =>
    [ROOT, 'competitionSchedule', sportId, competitionId] as const,
  // `inPlay` gets no default, so leaving it out and passing false give different keys.
  eventQuickPicks: (eventId: Id, inPlay?: boolean) => [ROOT, 'eventQuickPicks', eventId, inPlay] as const,
  search: (query: Id, tabId?: Id, contextId?: Id, section?: Id) =>
    [ROOT, 'search', query, tabId, contextId, section] as const,
  quickPicksHub: (jurisdictionCode: Id, dataPath?: Id) => [ROOT, 'quickPicksHub', jurisdictionCode, dataPath] as const,
  sportCompetition: (jurisdictionCode: Id, sportId: Id, competitionId?: Id, dataPath?: Id) =>
    [ROOT, 'sportCompetition', jurisdictionCode, sportId, competitionId, dataPath] as const,
  scoreboardConfig: (jurisdictionCode: Id, sportId: Id, competitionId?: Id) =>
    [ROOT, 'scoreboardConfig', jurisdictionCode, sportId, competitionId] as const,
  // The ids enter the key as a nested list, so the same ids in another order make another key.
  marketDisplayGroup: (dataPath: Id, inactiveSelectionIds?: readonly string[]) =>
    [ROOT, 'marketDisplayGroup', dataPath, inactiveSelectionIds] as const,
  homeTabs: (jurisdictionCode: Id, personalised?: boolean) =>
    [ROOT, 'homeTabs', jurisdictionCode, personalised ?? false] as const,
  homeTabContent: (dataPath: Id) => [ROOT, 'homeTabContent', dataPath] as const,
  quickPicksForTab: (tabId: Id, jurisdictionCode: Id) => [ROOT, 'quickPicksForTab', tabId, jurisdictionCode] as const,
};
