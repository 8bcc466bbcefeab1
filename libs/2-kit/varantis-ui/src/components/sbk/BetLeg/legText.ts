/*
 * Shortens leg texts and turns a hyphenated style string into a typography component with its
 * size.
 */
import { Body, Display, Heading } from '../../core/Typography/Typography';
import type { TypographySize } from '../../core/Typography/typographyMap';

export const formatString = (text: string, limit?: number) => (limit ? text.slice(0, limit) : text);

/** "heading-md-bold" is a `Heading` of size "md-bold". */
export function parseTypographyType(spec: string) {
  const [family, ...size] = spec.split('-');
  const Typography = family === 'heading' ? Heading : family === 'display' ? Display : Body;
  // An empty rest, as in "heading-", falls back to "md".
  return { Typography, size: (size.join('-') || 'md') as TypographySize };
}
