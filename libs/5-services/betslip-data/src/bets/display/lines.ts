import { lineForSide } from '@varantis/sportsbook-shared/odds';

import type { StraightModel } from '../../store/models';
import type { BetHistoryCard, SelectionMetadata } from '../records/bet';

/** Alternative lines by selection id. */
export type RequestedLines = Record<string, string>;

const unlessEmpty = (lines: [string, string][]): RequestedLines | undefined =>
  lines.length > 0 ? Object.fromEntries(lines) : undefined;

const isGiven = <T>(value: T): value is NonNullable<T> => value !== undefined && value !== null;

/** The lines that the player chose instead of the main ones, for sharing the bet. */
export function extractRequestedLinesFromBetHistory(bet: BetHistoryCard): RequestedLines | undefined {
  const { selectionMetadata, parlayLegs, superParlayLegs } = bet;
  const selections: (SelectionMetadata | null | undefined)[] = [
    selectionMetadata,
    ...(parlayLegs ?? []).map((leg) => leg.selectionMetadata),
    ...(superParlayLegs ?? []).flatMap((group) => [
      group.selectionMetadata,
      ...(group.parlayLegs ?? []).map((leg) => leg.selectionMetadata),
    ]),
  ];
  return unlessEmpty(
    selections.flatMap((selection): [string, string][] => {
      const { selectionId, selectedLine, mainLine } = selection ?? {};
      const isAlternative = isGiven(selectedLine) && isGiven(mainLine) && selectedLine !== mainLine;
      return selectionId && isAlternative ? [[selectionId, String(selectedLine)]] : [];
    }),
  );
}

export const extractRequestedLinesFromSelections = (
  selections: readonly Pick<StraightModel, 'selectionId' | 'requestedLine'>[],
): RequestedLines | undefined =>
  unlessEmpty(
    selections.flatMap(({ selectionId, requestedLine }): [string, string][] =>
      selectionId && isGiven(requestedLine) ? [[selectionId, String(requestedLine)]] : [],
    ),
  );

/** A teaser moves each line in the player's favour. */
export const calculateAdjustedTeaserLine = (line: number, points: number, selectionType: string): number =>
  selectionType === 'over' ? line - points : line + points;

/** The market's line now, when the bet was refused for its own. */
export const getLineError = ({ code, line }: { code?: string | null; line?: string | null }): string | null =>
  code === 'invalid' ? (line ?? null) : null;

interface LinePrice {
  line: number;
  selections: { selectionType: string }[];
}

/** The prices of one side at a line that is given in this side's own terms; the record holds the home team's. */
export function getMovingLinePrice<Price extends LinePrice>(
  { linePrices = [] }: { linePrices?: Price[] },
  line: number,
  selectionType: string,
): Price | null {
  const wanted = lineForSide(selectionType, line);
  const found = linePrices.find((price) => price.line === wanted);
  if (!found) return null;
  return {
    ...found,
    line,
    selections: found.selections.filter((selection) => selection.selectionType === selectionType),
  };
}
