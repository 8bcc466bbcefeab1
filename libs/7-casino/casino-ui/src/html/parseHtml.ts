import { decodeEntities } from './entities';

interface Look {
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
  href?: string;
}

export interface Run extends Look {
  text: string;
}

/** A paragraph, a heading or an item of a list. */
export interface Line {
  tag: 'p' | 'li' | 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'h6';
  runs: Run[];
  /** Stands before an item: "•" or "2.". */
  marker?: string;
  /** In how many lists it stands. */
  depth: number;
}

const LOOKS: Record<string, Look> = {
  a: {},
  b: { isBold: true },
  strong: { isBold: true },
  i: { isItalic: true },
  em: { isItalic: true },
  u: { isUnderlined: true },
};
const BLOCK =
  /^(p|div|ul|ol|li|h[1-6r]|address|article|aside|blockquote|center|d[dlt]|fig(ure|caption)|footer|header|main|pre|section)$/;
/** Nothing of them is text. */
const UNSEEN = /<!--[\s\S]*?-->|<![^>]*>|<(script|style|title)\b[\s\S]*?<\/\1>/gi;
const TAG_OR_TEXT = /<(\/?)([a-z][a-z\d]*)((?:"[^"]*"|'[^']*'|[^'">])*)>|([^<]+|<)/gi;

function hrefOf(attributes: string): string | undefined {
  const [, quoted, single, bare] = /(?:^|\s)href\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/i.exec(attributes) ?? [];
  return decodeEntities(quoted ?? single ?? bare ?? '') || undefined;
}

/** An editor's text, line by line. Of a tag that isn't known its text remains. */
export function parseHtml(html: string): Line[] {
  const lines: Line[] = [];
  const looks: Look[] = [];
  const lists: { isOrdered: boolean; count: number }[] = [];
  let line: Line = { tag: 'p', runs: [], depth: 0 };
  const startLine = (tag: Line['tag'], marker?: string) => {
    const { runs } = line;
    // As in a browser, a forced end is none at the end of a line, and alone it is an empty one.
    if (runs.at(-1)?.text === '\n') runs.splice(-1, 1, ...(runs.length > 1 ? [] : [{ text: '\u00A0' }]));
    if (runs.length > 0) lines.push(line);
    line = { tag, runs: [], depth: lists.length, marker };
  };

  for (const [, slash, tagName = '', attributes = '', words] of html.replace(UNSEEN, '').matchAll(TAG_OR_TEXT)) {
    const tag = tagName.toLowerCase();
    if (words) {
      // The markup's own line ends are spaces, and none where a line begins.
      const isAtStart = /^$|\s$/.test(line.runs.at(-1)?.text ?? '');
      const text = words.replace(/[ \t\r\n]+/g, ' ').slice(isAtStart && /^[ \t\r\n]/.test(words) ? 1 : 0);
      if (text) line.runs.push({ text: decodeEntities(text), ...Object.assign({}, ...looks) });
    } else if (tag === 'br') {
      line.runs.push({ text: '\n' });
    } else if (LOOKS[tag]) {
      if (slash) looks.pop();
      else looks.push(tag === 'a' ? { href: hrefOf(attributes) } : LOOKS[tag]);
    } else if (BLOCK.test(tag)) {
      if (slash) {
        if (tag === 'ul' || tag === 'ol') lists.pop();
        startLine('p');
      } else if (tag === 'ul' || tag === 'ol') {
        startLine('p');
        lists.push({ isOrdered: tag === 'ol', count: 0 });
      } else if (tag === 'li') {
        const list = lists.at(-1);
        if (list) list.count += 1;
        startLine('li', list?.isOrdered ? `${list.count}.` : '•');
      } else if (/^h\d/.test(tag)) {
        startLine(tag as Line['tag'], line.runs.length === 0 ? line.marker : undefined);
      } else if (line.runs.length > 0) {
        // At the start of an item, a paragraph is the item.
        startLine('p');
      }
    }
  }
  startLine('p');
  return lines;
}
