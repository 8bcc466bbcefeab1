/*
 * Reads the state of markets and selections from their flags, names and phases. Missing data has a
 * fixed meaning: an absent flag closes a selection, and an unknown market has no moving lines.
 */
import { ODDS_BOOST_MARKET } from '../api/marketTypes';
import { removePipes, type Market, type MarketMovingLines } from '../api/records';

type Flags = { active?: boolean; display?: boolean } | null | undefined;
type PhasedMarket = Pick<Market, 'phases' | 'tradedInPlay'>;

/** An event that is left out of the lists can still be bet on, so its `display` doesn't count. */
export const isSelectionClosed = (event: Flags, market: Flags, selection: Flags): boolean =>
  ![event?.active, market?.active, market?.display, selection?.active, selection?.display].every(
    (flag) => flag === true,
  );

/**
 * The template may hold either the id or the name; only the market's name is compared regardless
 * of case.
 */
export const isOddsBoostMarket = ({ name, template = '' }: { name?: string; template?: string }): boolean =>
  removePipes(name).toLowerCase() === ODDS_BOOST_MARKET.NAME.toLowerCase() ||
  template === ODDS_BOOST_MARKET.TEMPLATE_ID ||
  template === ODDS_BOOST_MARKET.TEMPLATE_NAME;

export const movingLinesForMarket = (marketMap: Record<string, Market>, marketId: string): MarketMovingLines =>
  marketMap[marketId]?.movingLines ?? {};

/**
 * An empty list counts as none. The fallback gives a single phase, so a market traded in play is
 * then not in 'PreMatch'.
 */
function getMarketPhases({ phases, tradedInPlay }: PhasedMarket): string[] {
  if (phases?.length) return phases;
  return [tradedInPlay ? 'InPlay' : 'PreMatch'];
}

export const isMarketInPhase = (market: PhasedMarket, inPlay: boolean): boolean =>
  getMarketPhases(market).includes(inPlay ? 'InPlay' : 'PreMatch');
