/*
 * Turns a record of attributes into one flat object. Recursion hands the path down as the next
 * prefix, so { c: { d: 1 } } gives event_properties.c.d with the value 1, and an empty nested
 * record leaves nothing behind.
 */
import type { EventProperties } from './dynatrace.types';

const LONGEST_TEXT = 4000;

/**
 * Lists are already JSON here, so the limit holds for them too, and a cut one no longer parses.
 */
const shorten = (value: unknown): unknown =>
  typeof value === 'string' && value.length > LONGEST_TEXT ? `${value.slice(0, LONGEST_TEXT)}…[truncated]` : value;

/**
 * Plain objects only: a Date or a class instance has another prototype and is kept as a value.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Nested records become dotted names; lists go as one text, since the vendor takes single values only. */
export function flattenAttributes(attributes: Record<string, unknown>, prefix = 'event_properties'): EventProperties {
  const flat: EventProperties = {};
  for (const [name, value] of Object.entries(attributes)) {
    const path = `${prefix}.${name}`;
    if (isRecord(value)) Object.assign(flat, flattenAttributes(value, path));
    else flat[path] = shorten(Array.isArray(value) ? JSON.stringify(value) : value);
  }
  return flat;
}
