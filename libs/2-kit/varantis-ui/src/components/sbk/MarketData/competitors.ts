import { isObservable, type Observable } from '@varantis/state';
import { findTeamInfo } from '../Teams';
import type {
  CompetitorEntry,
  CompetitorRecord,
  FilterItem,
  FilterLabel,
  MarketRecord,
  TemplateEventDetails,
} from './types';

/** Feeds wrap names in "|" for translation; filters keep them, competitors don't. */
const plainName = (name: unknown) => (typeof name === 'string' ? name.replaceAll('|', '') : '');

const readFilter = (filter: FilterLabel, position: number) => {
  const record: Exclude<FilterLabel, string> = typeof filter === 'string' ? { label: filter } : filter;
  return { id: record.id ?? position + 1, name: record.label || record.team || '' };
};

export const pairOf = (market: Pick<MarketRecord, 'competitors'> | undefined) =>
  market?.competitors?.length === 2 ? (market.competitors as [CompetitorRecord, CompetitorRecord]) : undefined;

/**
 * The live score of the side that a competitor stands for; a player of that side has none.
 * Getters, because the first read of a live value opens its subscription: only a drawn row may do that.
 */
function sideScoreSync(details: TemplateEventDetails | undefined, competitor: CompetitorRecord) {
  const name = plainName(competitor.displayName || competitor.team);
  if (!details || !name) return undefined;
  const side = (['away', 'home'] as const).find((key) => plainName(details[key]?.team) === name);
  if (!side) return undefined;
  const live$ = isObservable(details.sync) ? (details.sync as Observable<TemplateEventDetails>) : undefined;
  const read = () => live$?.get()?.[side] ?? details[side];
  return {
    get score() {
      return read()?.score;
    },
    get possession() {
      return read()?.possession;
    },
  };
}

/**
 * Two entries for a head-to-head market and exactly one for any other, even without a competitor:
 * show limits count entries, and the grid pairs them with markets by position.
 */
export function prepareCompetitors(
  markets: readonly MarketRecord[],
  eventDetails: TemplateEventDetails | undefined,
  type: string,
  resolveTeams = true,
  filters?: readonly FilterLabel[],
): CompetitorEntry[] {
  const groups = new Map((filters ?? []).map(readFilter).map(({ id, name }) => [plainName(name), id]));
  return markets.flatMap((market, marketIndex) =>
    (pairOf(market) ?? [market.competitor ?? {}]).map((competitor, competitorIndex) => {
      const team = competitor.team || undefined;
      const scope = competitor.competitionType ?? market.competitionType ?? eventDetails?.competitionType;
      return {
        id: `${marketIndex}-${competitorIndex}`,
        marketIndex,
        competitorIndex,
        team,
        sport: eventDetails?.sport,
        resolvedTeamInfo: resolveTeams && team ? findTeamInfo(team, scope) : null,
        filterGroup: (team ? groups.get(plainName(team)) : undefined) ?? null,
        sync: competitor.sync ?? (type === 'sixpack' ? sideScoreSync(eventDetails, competitor) : undefined),
      };
    }),
  );
}

const plainItem = (id: number, label: string): FilterItem => ({
  id,
  label,
  value: label,
  teamInfo: null,
  iconData: null,
});

export const SLIDER_LIST_VIEW = 1;
const sliderViews = [plainItem(0, 'Slider View'), plainItem(SLIDER_LIST_VIEW, 'List View')];

/** The items of a group's filter bar, or null when no row belongs to any filter. */
export function prepareFilters(
  filters: readonly FilterLabel[] | undefined,
  competitors: readonly CompetitorEntry[],
  sport?: string,
  competitionType?: string,
  type?: string,
): FilterItem[] | null {
  if (type === 'slider') return sliderViews;
  if (!filters?.length || competitors.every(({ filterGroup }) => typeof filterGroup !== 'number')) return null;
  const items = filters.map(readFilter).map(({ id, name: value }) => {
    const team = plainName(value);
    const entry = competitors.find((one) => one.team === team || one.resolvedTeamInfo?.name === team);
    const teamInfo = entry?.resolvedTeamInfo ?? null;
    return {
      id,
      label: teamInfo?.shortName || teamInfo?.abbreviation || team,
      value,
      teamInfo,
      iconData: teamInfo && { team, sport, competitionType, primaryColor: teamInfo.metadata?.colors?.primary?.value },
    };
  });
  return [plainItem(0, 'All'), ...items];
}
