import type { StructuredData } from './types';

/**
 * Text for a script element. Names of events and teams come from outside: a "<" in one could close
 * the element and open another.
 */
export const toJsonLdText = (data: StructuredData): string =>
  data ? JSON.stringify({ '@context': 'https://schema.org', ...data }).replaceAll('<', '\\u003c') : '';
