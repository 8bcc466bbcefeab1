/*
 * Renders a record as a JSON-LD script where the component stands, or nothing when there is no
 * data.
 */
import { toJsonLdText } from './toJsonLdText';
import type { JsonLdProps } from './types';

export function JsonLd({ data, testID }: JsonLdProps) {
  const text = toJsonLdText(data);
  if (!text) return null;
  // The text goes in as raw HTML, which relies on toJsonLdText having replaced each "<".
  return <script type="application/ld+json" data-testid={testID} dangerouslySetInnerHTML={{ __html: text }} />;
}
