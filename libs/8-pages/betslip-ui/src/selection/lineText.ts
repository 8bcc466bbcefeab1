import type { StraightModel } from '@varantis/betslip-data/store';
import { formatLine } from '@varantis/sportsbook-shared/odds';

const isTotal = (selectionType: string | null | undefined) => selectionType === 'over' || selectionType === 'under';

/** A line as its side bets it: "+3.5", "PICK", and for a total "45.5". */
export function lineText(line: number, selectionType?: string | null): string {
  if (isTotal(selectionType)) return formatLine(line);
  if (line === 0) return 'PICK';
  return `${line > 0 ? '+' : '-'}${formatLine(Math.abs(line))}`;
}

type Selection = Pick<StraightModel, 'selectionId' | 'selectionName' | 'selectionType' | 'line' | 'requestedLine'>;

export const selectionName = ({ selectionName: name, selectionId }: Selection): string => name || selectionId;

/** The line that is bet: a bought one, or the market's own. */
export const lineInPlay = ({ line, requestedLine }: Selection): number | undefined => requestedLine ?? line;

/** A selection in words, for those who don't see its card. */
export function selectionText(selection: Selection): string {
  const line = lineInPlay(selection);
  const name = selectionName(selection);
  return line == null ? name : `${name} ${lineText(line, selection.selectionType)}`;
}
