import type { RgEntry, RgTextSegment } from './types';

/** Cuts a text at its links. A link that the text doesn't name is left out. */
export function parseRgTextSegments(entry: RgEntry): RgTextSegment[] {
  const segments: RgTextSegment[] = [];
  let rest = entry.text;
  for (const link of entry.links) {
    const token = link.placeholder || link.linkText;
    const at = rest.indexOf(token);
    if (at < 0) continue;
    if (at > 0) segments.push({ type: 'text', content: rest.slice(0, at) });
    segments.push({ type: 'link', link });
    rest = rest.slice(at + token.length);
  }
  if (rest) segments.push({ type: 'text', content: rest });
  return segments;
}
