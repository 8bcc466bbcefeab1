import type { KeyValueStorage } from './types';

type Report = (key: string, error: unknown) => void;

const reported = new Set<string>();
// The value itself is never part of a report: it may be the player's.
let report: Report = (key) => console.warn(`[storage] What "${key}" holds can't be read; the app goes on without it.`);

/** Start-up hands over monitoring, which lies above this library. */
export function registerStorageReporter(reporter: Report): void {
  report = reporter;
}

export function reportOnce(key: string, error: unknown): void {
  if (reported.has(key)) return;
  reported.add(key);
  report(key, error);
}

/** Where a text that nobody could read waits: the next write would otherwise take its place. */
export const unreadableKey = (key: string): string => `${key}#unreadable`;

/**
 * Reads a record that was stored as JSON text. Storage may hold anything: an older version's record,
 * half a text, another type. What `parse` refuses gives the fallback, is reported once and is kept
 * aside. Never rejects.
 */
export async function readStoredRecord<T>(
  storage: KeyValueStorage,
  key: string,
  parse: (value: unknown) => T,
  fallback: T,
): Promise<T> {
  let text: string | undefined;
  try {
    text = await storage.get(key);
    return text === undefined ? fallback : parse(JSON.parse(text));
  } catch (error) {
    reportOnce(key, error);
    if (text !== undefined) await storage.set(unreadableKey(key), text).catch(() => {});
    return fallback;
  }
}
