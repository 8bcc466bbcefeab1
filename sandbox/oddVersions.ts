const isTime = (value: unknown): value is string => typeof value === 'string' && /^\d{4}-\d\d-\d\dT/.test(value);

/** What back-ends send in place of a value. One that comes back as it is has no such form. */
const FORMS: ((value: unknown) => unknown)[] = [
  () => null,
  () => undefined,
  (value) => (typeof value === 'string' ? 7 : value),
  (value) => (typeof value === 'number' ? String(value) : value),
  (value) => (isTime(value) ? Date.parse(value) : value),
  (value) => (Array.isArray(value) ? [] : value),
];

/** The fields of an answer that must be as they are: with an odd one there, `isRead` says no. */
export const neededFields = (answer: unknown, isRead: (version: unknown) => boolean): string[] => [
  ...new Set([...oddVersions(answer)].flatMap(([field, version]) => (isRead(version) ? [] : field))),
];

/** An answer over and over, each time with one field changed. Of a list, the first entry stands for all. */
function* oddVersions(json: unknown, path = ''): Generator<[field: string, version: unknown]> {
  if (typeof json !== 'object' || json === null) return;
  const isList = Array.isArray(json);
  for (const [key, value] of Object.entries(json).slice(0, isList ? 1 : undefined)) {
    const field = isList ? `${path}[]` : [path, key].filter(Boolean).join('.');
    const replace = (version: unknown) => (isList ? [version, ...json.slice(1)] : { ...json, [key]: version });
    for (const change of FORMS) {
      const version = change(value);
      if (version !== value) yield [field, replace(version)];
    }
    for (const [inner, version] of oddVersions(value, field)) yield [inner, replace(version)];
  }
}
