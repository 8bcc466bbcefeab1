import { reportOnce, unreadableKey } from './storedRecord';
import type { KeyValueStorage } from './types';

interface Change {
  path: string[];
  pathTypes: string[];
  valueAtPath: unknown;
}

type Json = Record<string, unknown>;

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** A copy with the value at the path; undefined removes it. */
function withValueAt(target: unknown, { path, pathTypes, valueAtPath }: Change, depth = 0): unknown {
  const key = path[depth];
  if (key === undefined) return valueAtPath;
  // A path type tells what lies at its step, so what holds this step is told by the one before.
  const isList = Array.isArray(target) || (!isRecord(target) && pathTypes[depth - 1] === 'array');
  const copy = (isList ? [...((target as unknown[]) ?? [])] : { ...(target as Json) }) as Json;
  const value = withValueAt(copy[key], { path, pathTypes, valueAtPath }, depth + 1);
  if (value === undefined && !isList) delete copy[key];
  else copy[key] = value;
  return copy;
}

/**
 * Keeps observable records in a storage, each as one JSON text under its name. Use it as the
 * `plugin` of `synced({ persist: { name, plugin } })` and wait for `isPersistLoaded` before reading.
 */
export function createObservablePersistPlugin(storage: KeyValueStorage) {
  const tables = new Map<string, unknown>();
  /** Tables whose text could not be fetched: writing would replace a record that nobody has seen. */
  const unfetched = new Set<string>();

  async function load(table: string): Promise<void> {
    let text: string | undefined;
    try {
      text = await storage.get(table);
    } catch (error) {
      unfetched.add(table);
      reportOnce(table, error);
      return;
    }
    if (text === undefined) return;
    try {
      const value: unknown = JSON.parse(text);
      if (!isRecord(value)) throw new TypeError('The stored value is no record');
      tables.set(table, value);
    } catch (error) {
      reportOnce(table, error);
      await storage.set(unreadableKey(table), text).catch(() => {});
    }
  }

  async function save(table: string): Promise<void> {
    if (unfetched.has(table)) return;
    const value = tables.get(table);
    try {
      if (value === undefined || value === null) await storage.remove(table);
      else await storage.set(table, JSON.stringify(value));
    } catch (error) {
      reportOnce(table, error);
    }
  }

  const metadataOf = (table: string) => `${table}#metadata`;
  return {
    async loadTable(table: string): Promise<void> {
      if (!tables.has(table)) await Promise.all([load(table), load(metadataOf(table))]);
    },
    getTable: (table: string, init: object) => (tables.get(table) ?? init) as never,
    set(table: string, changes: Change[]): Promise<void> {
      let value = tables.get(table);
      for (const change of changes) value = withValueAt(value, change);
      tables.set(table, value);
      return save(table);
    },
    deleteTable(table: string): Promise<void> {
      tables.delete(table);
      return save(table);
    },
    getMetadata: (table: string) => tables.get(metadataOf(table)) as never,
    setMetadata(table: string, metadata: object): Promise<void> {
      tables.set(metadataOf(table), metadata);
      return save(metadataOf(table));
    },
    deleteMetadata(table: string): Promise<void> {
      tables.delete(metadataOf(table));
      return save(metadataOf(table));
    },
  };
}
