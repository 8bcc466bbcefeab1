/*
 * Decides which competitions and events are listed and whether the list is virtualised. Events are
 * narrowed by text first, and competitions with nothing left to show are dropped after that, so a
 * match in a hidden event does not keep its competition.
 */
import { TrackingSection } from '@varantis/sportsbook-shared/tracking';
import type { ViewCompetition, ViewEvent } from '@varantis/sportsbook-shared/markets';

/**
 * An empty text lets every event pass, even one without a name; any other text drops nameless
 * events.
 */
const filterEventsByText =
  (text: string) =>
  (event: Pick<ViewEvent, 'name'>): boolean =>
    !text || Boolean(event.name?.toLowerCase().includes(text.toLowerCase()));

/**
 * True means that the competition stays. The event that is displayed and the one that has groups
 * must be the same.
 */
export const filterInactiveCompetitions = ({ events }: ViewCompetition): boolean =>
  events.some((event) => event.display && (event.keyMarketGroups?.length || event.secondaryMarketGroups?.length));

/** The competitions that have something to show, narrowed to the events whose name holds `text`. */
export const getActiveCompetitions = (competitions: readonly ViewCompetition[] = [], text = ''): ViewCompetition[] =>
  competitions
    .map((competition) => ({ ...competition, events: competition.events.filter(filterEventsByText(text)) }))
    .filter(filterInactiveCompetitions);

const FLASH_LIST_TEMPLATE_TYPES = ['sixpack', 'selectiontabs', 'rowgrouped', 'markettabs', 'scrollable'];

/** Whether all key market groups, hidden ones too, declare one and the same of the allowed types. */
function isUniformMarketLayout(
  competitions: readonly ViewCompetition[],
  allowedTypes: readonly string[],
  minSelectionCount = 0,
): boolean {
  const templates = competitions
    .flatMap(({ events }) => events)
    .flatMap((event) => event.keyMarketGroups ?? [])
    .map((group) => group.marketTemplateProps);
  // A missing type counts as `standard`, which is not among the allowed ones. Without any groups
  // `only` is undefined and the answer is false.
  const [only, ...others] = new Set(templates.map(({ type }) => type ?? 'standard'));
  if (only === undefined || others.length > 0 || !allowedTypes.includes(only)) return false;
  return (
    templates.flatMap(({ markets }) => markets).flatMap(({ selections }) => selections ?? []).length >=
    minSelectionCount
  );
}

/**
 * An empty list passes here, since the layout check would reject it for having no groups.
 */
const isFlashListVirtualizable = (competitions: readonly ViewCompetition[]): boolean =>
  competitions.length === 0 || isUniformMarketLayout(competitions, FLASH_LIST_TEMPLATE_TYPES);

const VIRTUALISED_SECTIONS: readonly string[] = [
  TrackingSection.COMPETITION,
  TrackingSection.SPORT,
  TrackingSection.LIVE,
];

export function shouldUseFlashList(input: {
  section: string;
  competitions: readonly ViewCompetition[];
  isFlashListEnabled: boolean;
  isFlashListV2Enabled: boolean;
}): boolean {
  // The first flag and the section are both required; the second flag only spares the layout
  // check.
  if (!input.isFlashListEnabled || !VIRTUALISED_SECTIONS.includes(input.section)) return false;
  return input.isFlashListV2Enabled || isFlashListVirtualizable(input.competitions);
}
