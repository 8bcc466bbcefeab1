import type { SuperscriptScore, TennisScore } from '../Score';

export type ScoreboardCell =
  | { type: 'empty' }
  | { type: 'string'; value: string }
  | { type: 'standard'; value: number }
  | ({ type: 'superscript' } & SuperscriptScore)
  | ({ type: 'tennis' } & TennisScore);

export interface ScoreboardColumn {
  id: string;
  header?: string;
  row1: ScoreboardCell;
  row2: ScoreboardCell;
}

/** A period's score; `sup` is a raised second value, such as a tie-break's points. */
export type PeriodScore = number | string | { v: number | string; sup: number | string } | null | undefined;

function toCell(value: PeriodScore): ScoreboardCell {
  if (value == null) return { type: 'empty' };
  if (typeof value === 'object') return { type: 'superscript', primary: value.v, superscript: value.sup };
  return typeof value === 'string' ? { type: 'string', value } : { type: 'standard', value };
}

export function buildColumns(
  row1?: readonly PeriodScore[] | null,
  row2?: readonly PeriodScore[] | null,
  isSummary = false,
  headers?: readonly (string | null | undefined)[] | null,
): ScoreboardColumn[] {
  return Array.from({ length: Math.max(row1?.length ?? 0, row2?.length ?? 0) }, (_, index) => ({
    id: `${isSummary ? 's' : 'p'}-${index}`,
    header: headers?.[index] ?? String(index + 1),
    row1: toCell(row1?.[index]),
    row2: toCell(row2?.[index]),
  }));
}

/** Reads all digits as one number, so hand it a period without a clock, and no "OT2". */
export function getActiveColumnIndex(period?: string | null, _sport?: string): number | undefined {
  const digits = period?.replace(/\D/g, '');
  return digits ? Number(digits) - 1 : undefined;
}
