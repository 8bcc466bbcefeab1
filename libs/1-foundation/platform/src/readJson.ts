/** What a JSON text says, or a page or a service that sends values as they are. Undefined for what can't be read. */
export function readJson(data: unknown): unknown {
  if (typeof data !== 'string') return data;
  try {
    return JSON.parse(data);
  } catch {
    return undefined;
  }
}
