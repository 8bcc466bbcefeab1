import { generateSimpleOdds } from '@varantis/ui/sbk/Odds';

import { MARKET_TYPE, ODDS_TYPE, SELECTION_TYPES, SIGN, SPECIAL_ODDS, type OddsType } from '../api/marketTypes';
import { removePipes, type Market, type Selection } from '../api/records';

type Line = number | null | undefined;
type LineSelection = Partial<Pick<Selection, 'name' | 'type' | 'price' | 'active' | 'requestedLine'>>;
type LineMarket = Pick<Market, 'type' | 'line' | 'spOffered'>;

interface OptionText {
  odds: string;
  /** The signed handicap, or the total. */
  handicap?: string;
  /** "Over " or "Under ". */
  handicapPrefix?: string;
  isPick?: boolean;
}

/**
 * One decimal, or two where the line has them. A press reads the bet's line back from this text,
 * so a quarter line of 2.25 must not be rounded to 2.3.
 */
export function formatLine(line: Line): string {
  if (typeof line !== 'number' || !Number.isFinite(line)) return '';
  return line
    .toFixed(2)
    .replace(/0$/, '')
    .replace(/\B(?=(\d{3})+\.)/g, ',');
}

/** The number behind the text of a line. */
export function formatHandicap(line: string | Line): number | undefined {
  return typeof line === 'string' ? Number.parseFloat(line.replaceAll(',', '')) : (line ?? undefined);
}

const getDefaultSign = (line: number): string => (line > 0 ? SIGN.PLUS : SIGN.MINUS);
export const getInverseSign = (line: number): string => (line > 0 ? SIGN.MINUS : SIGN.PLUS);
const checkZeroSpreadValue = (line: unknown): boolean => line === 0;

/** Turns a market's line, which is the home side's, into a selection's own, and back. */
export const lineForSide = (selectionType: string | undefined, line: number): number =>
  selectionType === SELECTION_TYPES.AWAY && line !== 0 ? -line : line;

const isHandicap = ({ type }: LineMarket) =>
  type === MARKET_TYPE.TWO_WAY_HANDICAP || type === MARKET_TYPE.THREE_WAY_HANDICAP;

const overUnderLabel = (selection: LineSelection) => `${removePipes(selection.name)} `;

export function generateHandicap(selection: LineSelection, line: Line): string {
  if (typeof line !== 'number' || !Number.isFinite(line)) return '';
  // A requested line is in the selection's own terms already.
  const own = 'requestedLine' in selection ? line : lineForSide(selection.type, line);
  return `${own === 0 ? '' : getDefaultSign(own)}${formatLine(Math.abs(own))}`;
}

const generateHandicapOdds = (selection: LineSelection, line: Line, oddsType?: OddsType): OptionText => ({
  handicap: generateHandicap(selection, line),
  odds: generateSimpleOdds(selection, oddsType),
  isPick: checkZeroSpreadValue(line),
});

const generateOverUnderOdds = (selection: LineSelection, line: Line, oddsType?: OddsType): OptionText => ({
  handicapPrefix: overUnderLabel(selection),
  handicap: formatLine(line),
  odds: generateSimpleOdds(selection, oddsType),
});

function textByMarketType(selection: LineSelection, market: LineMarket, oddsType?: OddsType): OptionText {
  if (isHandicap(market)) {
    const line = 'requestedLine' in selection ? selection.requestedLine : market.line;
    return generateHandicapOdds(selection, line, oddsType);
  }
  if (market.type === MARKET_TYPE.OVER_UNDER) return generateOverUnderOdds(selection, market.line, oddsType);
  return { odds: generateSimpleOdds(selection, oddsType) };
}

/** The texts of a selection's button. With `ignoreActive` a suspended selection keeps its line and price. */
export function renderOptionText(
  selection: LineSelection,
  market: LineMarket,
  oddsType?: OddsType,
  ignoreActive = false,
): OptionText {
  if (!ignoreActive && selection.active !== true) return { odds: SPECIAL_ODDS.SUSP };
  if (market.spOffered) return { odds: SPECIAL_ODDS.SP };
  const text = textByMarketType(selection, market, oddsType);
  return oddsType === ODDS_TYPE.FRACTION && text.odds === '1/1' ? { ...text, odds: SPECIAL_ODDS.EVS } : text;
}

export function getLineAndLineLabel(
  selection: LineSelection,
  market: LineMarket,
): { line: string | null; lineLabel: string | null } {
  const isPick = checkZeroSpreadValue(market.line);
  if (isHandicap(market)) {
    return {
      line: generateHandicap(selection, selection.requestedLine ?? market.line),
      lineLabel: isPick ? SIGN.PICK : null,
    };
  }
  if (market.type === MARKET_TYPE.OVER_UNDER) {
    return { line: isPick ? SIGN.PICK : formatLine(market.line), lineLabel: overUnderLabel(selection) };
  }
  return { line: null, lineLabel: null };
}
