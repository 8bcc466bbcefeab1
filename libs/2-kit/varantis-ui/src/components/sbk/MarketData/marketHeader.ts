/*
 * Works out the words that belong to a column of buttons, both as drawn above a group and as
 * spoken for one button. In both cases the sport decides whether a match can be drawn, and if so
 * the three outcomes replace the feed's labels. `prepareMarketHeader` judges the whole group by
 * its first market, while `createMetaData` looks at the market it is given.
 */
import { getTeamInfo, looksOf, makeSoccerAbbreviation } from '../Teams';
import { pairOf } from './competitors';
import type { CompetitorRecord, MarketHeaderRecord, MarketLabelEntry, MarketRecord, SelectionMetadata } from './types';

export const labelText = (label: MarketLabelEntry | undefined): string =>
  typeof label === 'string' ? label : (label?.text ?? '');

/** The column labels of a match that can end in a draw. */
export function threeWayLabels(pair: readonly [CompetitorRecord, CompetitorRecord], scope?: string): string[] {
  // The scope limits the team lookup to one competition. A name that is not found there, or has no
  // abbreviation, gets one made from its letters.
  const abbreviate = ({ team, displayName }: CompetitorRecord) => {
    const name = team || displayName || '';
    return getTeamInfo(name, scope ? { limitTo: [scope] } : undefined)?.abbreviation || makeSoccerAbbreviation(name);
  };
  return [abbreviate(pair[0]), 'Draw', abbreviate(pair[1])];
}

interface MarketHeaderInput {
  markets: readonly MarketRecord[];
  marketHeader?: MarketHeaderRecord | null;
  sport?: string;
  league?: string;
  competitionType?: string;
  type?: string;
  isOddsBoost?: boolean;
}

export function prepareMarketHeader(input: MarketHeaderInput): MarketHeaderRecord | null | undefined {
  const { marketHeader, type, isOddsBoost } = input;
  // Null and undefined are passed on as they are, so a caller can still tell them apart.
  if (!marketHeader) return marketHeader;
  const header = { ...marketHeader, isOddsBoost };
  const pair = pairOf(input.markets[0]);
  // This has to precede the draw test, or a soccer slider would get three column labels.
  if (type === 'slider') return { ...header, labels: [] };
  if (pair && looksOf(input.sport).canDraw) {
    return { ...header, labels: threeWayLabels(pair, input.competitionType || input.league) };
  }
  // A six-pack match without a draw loses its labels; any other header keeps those it came with.
  return pair && type === 'sixpack' ? { ...header, labels: [] } : header;
}

interface MetaDataInput extends Pick<MarketRecord, 'competitor' | 'competitors' | 'name'> {
  marketHeader?: MarketHeaderRecord | null;
  marketTemplateTitle?: string;
  sport?: string;
  /** The selection's position in its row. */
  i: number;
}

/** What a price button tells a screen reader that it is a bet on. */
export function createMetaData(input: MetaDataInput): SelectionMetadata {
  const { competitors, i } = input;
  const isHeadToHead = Boolean(competitors?.length);
  const canBeDrawn = isHeadToHead && looksOf(input.sport).canDraw;
  // With a draw the buttons are team, draw, team, so position 1 would wrongly name the second team
  // and position 2 nobody. The names are left empty instead.
  const named = canBeDrawn ? undefined : isHeadToHead ? competitors?.[i] : input.competitor;
  return {
    columnHeader: canBeDrawn ? 'money line' : labelText(input.marketHeader?.labels?.[i]),
    displayName: String(named?.displayName || ''),
    team: String(named?.team || ''),
    marketName: input.name,
    marketTemplateTitle: input.marketTemplateTitle,
  };
}
