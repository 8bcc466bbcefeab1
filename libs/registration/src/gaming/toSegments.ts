import type { RgEntry } from './rgTextConfig';

export type Segment = { kind: 'text'; text: string } | { kind: 'link'; link: string; text: string };

const plain = (text: string): Segment[] => (text ? [{ kind: 'text', text }] : []);

/** The line in parts, each link where its words stand first. A link whose words are missing is left out. */
export function toSegments({ text, links }: RgEntry): Segment[] {
  const segments = plain(text);
  for (const { link, linkText, placeholder = linkText } of links) {
    const index = segments.findIndex((segment) => segment.kind === 'text' && segment.text.includes(placeholder));
    if (index < 0) continue;
    const whole = segments[index]!.text;
    const start = whole.indexOf(placeholder);
    segments.splice(
      index,
      1,
      ...plain(whole.slice(0, start)),
      { kind: 'link', link, text: linkText },
      ...plain(whole.slice(start + placeholder.length)),
    );
  }
  return segments;
}
