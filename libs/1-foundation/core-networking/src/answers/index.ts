import { z } from 'zod';

// Readers for what services send in more than one way. They know zod alone, so the sandbox can use them as well.

/** Below this a number counts something else than the milliseconds since 1970, such as seconds, or says "none". */
const FIRST_MS = 100_000_000_000;

function readTime(value: unknown): string | null {
  if (typeof value === 'string' && !/^\d+$/.test(value)) return Number.isNaN(Date.parse(value)) ? null : value;
  const ms = typeof value === 'string' ? Number(value) : value;
  if (typeof ms !== 'number' || !(ms >= FIRST_MS)) return null;
  const date = new Date(ms);
  return Number.isNaN(date.getTime()) ? null : date.toISOString();
}

/**
 * A point in time, however the service writes it: ISO text stays as it is, milliseconds become such text, also when
 * they come as digits. What can't be read is null, as is a missing one, so whoever decides by it must say what an
 * unknown time means.
 */
export const TimeSchema = z.unknown().optional().transform(readTime);

/** A list of records: one entry that can't be read doesn't take the others with it. */
export const listOf = <Schema extends z.ZodType>(entry: Schema) =>
  z.array(z.unknown()).transform((entries): z.output<Schema>[] =>
    entries.flatMap((each) => {
      const { success, data } = entry.safeParse(each);
      return success ? [data] : [];
    }),
  );
