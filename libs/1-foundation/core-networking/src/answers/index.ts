import { z } from 'zod';

// Readers for what services send in more than one way. They know zod alone, so the sandbox can use them as well.

const holdsNull = (json: unknown): boolean =>
  Array.isArray(json)
    ? json.some(holdsNull)
    : typeof json === 'object' &&
      json !== null &&
      Object.values(json).some((field) => field === null || holdsNull(field));

function copyWithoutNulls(json: unknown): unknown {
  if (Array.isArray(json)) return json.map(copyWithoutNulls);
  if (typeof json !== 'object' || json === null) return json;
  return Object.fromEntries(
    Object.entries(json)
      .filter(([, field]) => field !== null)
      .map(([key, field]) => [key, copyWithoutNulls(field)]),
  );
}

/**
 * Services write null for a field that they leave out, and the app reads it so: no field is there and null. Entries of
 * a list stay, since an empty place may be one. Most answers hold none, and a copy of a whole page takes longer than to
 * parse it, so such a one comes back as it is.
 */
export const withoutNulls = (json: unknown): unknown => (holdsNull(json) ? copyWithoutNulls(json) : json);

/** Below this a number counts something else than the milliseconds since 1970, such as seconds, or says "none". */
const FIRST_MS = 100_000_000_000;

function readTime(value: unknown): string | null {
  if (typeof value === 'string' && !/^\d+$/.test(value)) {
    // "2024-06-01T03:59:59Z[America/New_York]" names its zone once more, in a way that no date understands.
    const text = value.replace(/\[.*\]$/, '');
    return Number.isNaN(Date.parse(text)) ? null : text;
  }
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
export const TimeSchema = z
  .custom<string | number | null | undefined>(() => true)
  .optional()
  .transform(readTime);

/** For an entry that means nothing without its time. */
export const KnownTimeSchema = TimeSchema.pipe(z.string());

/** A whole number, also as digits. Text with a point is refused, since it may count in another unit. */
export const WholeNumberSchema = z.union([
  z.number(),
  z
    .string()
    .regex(/^-?\d+$/)
    .transform(Number),
]);

/** An amount with cents behind the point, also as text. */
export const DollarsSchema = z.union([
  z.number(),
  z
    .string()
    .regex(/^-?\d+(\.\d+)?$/)
    .transform(Number),
]);

/** An id is text in the app; some services write it as a number. */
export const IdSchema = z.union([z.string().min(1), z.int().transform(String)]);

/**
 * A list of records: one entry that can't be read doesn't take the others with it. Null is an empty list, as services
 * write it. For a decision that counts on every entry, take `z.array`.
 */
export const listOf = <Schema extends z.ZodType>(entry: Schema) =>
  z
    .custom<z.input<Schema>[]>((json) => json === null || Array.isArray(json))
    .transform((entries: z.input<Schema>[] | null): z.output<Schema>[] =>
      (entries ?? []).flatMap((each) => {
        const { success, data } = entry.safeParse(each);
        return success ? [data] : [];
      }),
    );

/** The same for a history: rows of which not one can be read are no empty list, which would say that nothing happened. */
export const historyOf = <Schema extends z.ZodType>(entry: Schema) =>
  z
    .custom<z.input<Schema>[]>(
      (json) => !Array.isArray(json) || json.length === 0 || json.some((each) => entry.safeParse(each).success),
      'no row can be read',
    )
    .pipe(listOf(entry));
