import { createMetaData, type StaticMarketButtonData } from '../MarketData';
import type { SharedButtonProps } from './SelectionButton';

/** A row's fixed button data with the page's wiring laid over it. */
export type MarketButtonData = Partial<StaticMarketButtonData> & SharedButtonProps;

export const sharedButtonProps = (data: SharedButtonProps & { dataFilterGroup?: string }): SharedButtonProps => ({
  onSelectionClick: data.onSelectionClick,
  isSelectedBuilder: data.isSelectedBuilder,
  priceDisplayFormatter: data.priceDisplayFormatter,
  oddsFormat: data.oddsFormat,
  updateMarket: data.updateMarket,
  canSelectMarkets: data.canSelectMarkets,
  selectedSelectionIds: data.selectedSelectionIds,
  isLoading: data.isLoading,
  isSuspended: data.isSuspended,
  filterGroup: data.dataFilterGroup,
});

/** The words for button `i` of a row of `count`. */
export function spokenProps(data: MarketButtonData, i: number, count: number) {
  const { competitors } = data;
  if (competitors?.length !== 2) return { metadata: createMetaData({ ...data, i }) };
  // A match's buttons carry no names, and with a draw between them their places are not their teams'.
  const hasDraw = count % 3 === 0;
  const side = hasDraw ? [competitors[0], undefined, competitors[1]][i % 3] : competitors[i % 2];
  return {
    metadata: { ...createMetaData({ ...data, i }), displayName: '', team: '' },
    spokenName: side ? side.displayName || side.team || undefined : 'Draw',
  };
}
