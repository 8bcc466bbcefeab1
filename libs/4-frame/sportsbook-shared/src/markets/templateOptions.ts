import type {
  MarketTemplateProps,
  MarketTemplateType,
  ScrollType,
  TemplateHeaderRecord,
} from '@varantis/ui/sbk/MarketData';

import { marketDisplayGroupTypeMap, SINGLE_ROW_SCROLL, STANDARD_SIX_PACK } from '../api/marketTypes';
import { removePipes, type MarketDisplayGroup } from '../api/records';

// How a display type is drawn.

export const configureType = (displayTypeId = ''): MarketTemplateType | undefined =>
  marketDisplayGroupTypeMap[displayTypeId];

export const isSixPack = (displayTypeId?: string): boolean => configureType(displayTypeId) === 'sixpack';

export const isStandardSixPack = (displayTypeId?: string): boolean => displayTypeId === STANDARD_SIX_PACK;

export const configureScrollType = (displayTypeId?: string): ScrollType | undefined =>
  displayTypeId === SINGLE_ROW_SCROLL ? 'row' : undefined;

/** A slider's main line lies in the middle of its lines. */
export const configureScrollingMarketsInitialAnchor = (
  displayTypeId?: string,
): MarketTemplateProps['scrollingMarketsInitialAnchor'] =>
  configureType(displayTypeId) === 'slider' ? 'center' : undefined;

export const configureHeader = (group: MarketDisplayGroup): TemplateHeaderRecord => ({
  title: removePipes(group.marketDisplayGroupDisplayName),
  collapsible: true,
});

/** The corner has room for a few letters, so a name of several words gives its initials. */
export function configureSquaresCorner(templateType: string, competitionName?: string): string | undefined {
  if (templateType !== 'squares' || !competitionName) return undefined;
  const words = removePipes(competitionName).trim().split(/\s+/);
  return (words.length > 1 ? words.map((word) => word[0]) : words).join('').toUpperCase();
}

/** How many rows of a template make a comfortable first look. */
const TEMPLATE_MARKET_COUNTS: Partial<Record<MarketTemplateType, number>> = {
  sixpack: 3,
  selectiontabs: 3,
  combined: 3,
  stacked: 3,
  standard: 6,
  markettabs: 6,
  rowgrouped: 8,
  squares: 6,
  scrollable: 6,
};

/** The rows before "Show More". A six-pack is always shown whole. */
export const getShowLimit = ({ marketDisplayTypeId }: MarketDisplayGroup): number | undefined =>
  isSixPack(marketDisplayTypeId) ? undefined : TEMPLATE_MARKET_COUNTS[configureType(marketDisplayTypeId) ?? 'standard'];
