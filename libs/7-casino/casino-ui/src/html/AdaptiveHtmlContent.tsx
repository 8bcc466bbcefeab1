import { openUrl } from '@varantis/platform';
import { HtmlContent } from '@varantis/sportsbook-shared/htmlContent';
import { Link } from '@varantis/ui/Link';
import { useThemeVar } from '@varantis/ui/theme';
import { Body, vuiFontAssets } from '@varantis/ui/Typography';
import { useMemo } from 'react';
import { type TextStyle, View } from 'react-native';

import { type Line, parseHtml, type Run } from './parseHtml';

const UNSUPPORTED =
  /<(table|thead|tbody|tfoot|tr|td|th|colgroup|col|iframe|video|audio|svg|details|summary|ruby|rt|rp)[\s>/]/i;

/** Markup that only a page can show. */
export const hasUnsupportedTags = (html: string): boolean => UNSUPPORTED.test(html);

const FONT = 'RobotoCondensedRegular';
const INDENT = 20;
/** Between the items of a list. */
const ITEM_GAP = 4;

/** The size of each heading, and the room above and below every kind of line. */
const SIZES: Partial<Record<Line['tag'], number>> = { h1: 24, h2: 20, h3: 18, h4: 16, h5: 14, h6: 12 };
const ROOM: Record<Line['tag'], [above: number, below: number]> = {
  p: [0, 12],
  li: [8, 8],
  h1: [12, 8],
  h2: [12, 8],
  h3: [12, 8],
  h4: [10, 6],
  h5: [8, 4],
  h6: [8, 4],
};

/** Neighbours share their room. */
function roomAbove({ tag }: Line, before?: Line): number {
  if (tag === 'li' && before?.tag === 'li') return ITEM_GAP;
  return Math.max(ROOM[tag][0], before ? ROOM[before.tag][1] : 0);
}

/** A type size brings the font of its theme; how large the text is stands in its style. */
const faceOf = (isBold?: boolean) => (isBold ? 'md-bold' : 'md');

function RunText({ run, isBold, style }: { run: Run; isBold: boolean; style: TextStyle }) {
  const look: TextStyle = {
    ...style,
    ...(run.isItalic && { fontStyle: 'italic' }),
    ...((run.isUnderlined || run.href) && { textDecorationLine: 'underline' }),
  };
  const size = faceOf(isBold || run.isBold);
  if (!run.href) {
    return (
      <Body size={size} style={look}>
        {run.text}
      </Body>
    );
  }
  const { color: _, ...linkLook } = look;
  // Links go out through the app's one door, which refuses addresses that run scripts.
  return (
    <Link inline size={size} style={linkLook} onPress={() => void openUrl(run.href)}>
      {run.text}
    </Link>
  );
}

function LineText({ line, style }: { line: Line; style: TextStyle }) {
  const size = SIZES[line.tag];
  const look = size ? { ...style, fontSize: size, lineHeight: size + 4 } : style;
  const isBold = size !== undefined;
  const text = (
    <Body size={faceOf(isBold)} className="shrink" style={look}>
      {line.runs.map((run, index) => (
        <RunText key={index} run={run} isBold={isBold} style={look} />
      ))}
    </Body>
  );
  // The second paragraph of an item stands below the first.
  if (!line.marker) return line.depth > 0 ? <View style={{ paddingLeft: INDENT * line.depth }}>{text}</View> : text;
  return (
    <View className="flex-row" style={{ paddingLeft: INDENT * (line.depth - 1) }}>
      <Body className="pr-[4px] text-right" style={[look, { minWidth: INDENT }]}>
        {line.marker}
      </Body>
      {text}
    </View>
  );
}

/** In a browser an asset is its address. A page on the phone can't reach it, but Android has this font itself. */
const fontFace = (name: string, weight: number): string => {
  const address = (vuiFontAssets as Record<string, unknown>)[name];
  if (typeof address !== 'string') return '';
  return `@font-face { font-family: ${FONT}; font-weight: ${weight}; src: url("${new URL(address, location.href).href}"); }`;
};

const HEADINGS_CSS = Object.entries(SIZES)
  .map(([tag, size]) => {
    const [above, below] = ROOM[tag as Line['tag']];
    return `${tag} { font-size: ${size}px; margin: ${above}px 0 ${below}px; }`;
  })
  .join('\n');

/** The same look for a page: it stands beside texts that need none. */
const pageCss = (color = 'inherit', linkColor = 'inherit') => `
  ${fontFace('RobotoCondensedRegular', 400)}
  ${fontFace('RobotoCondensedBold', 700)}
  body { color: ${color}; font: 16px/1.25 ${FONT}, sans-serif-condensed, system-ui, sans-serif; }
  a { color: ${linkColor}; }
  ${HEADINGS_CSS}
  ul, ol { margin: 8px 0; padding-left: 20px; }
  li { margin-bottom: 4px; }
  table { margin: 8px 0; }
  th, td { padding: 8px; vertical-align: top; }
  tr:nth-child(even) { background: color-mix(in srgb, currentColor 3%, transparent); }`;

interface AdaptiveHtmlContentProps {
  html: string;
  /** Says what a page of it is, to those who can't see it. */
  title?: string;
  /** A page fills its parent and scrolls. */
  scrollable?: boolean;
  textColorVar?: string;
  /** Another look than that of running text. Such a line has its room from what stands around it. */
  baseStyle?: TextStyle;
}

/** An editor's text as the phone's own text; what needs a page gets one of its own. */
export function AdaptiveHtmlContent(props: AdaptiveHtmlContentProps) {
  const { html, title = 'Details', textColorVar = '--color-fg-default', baseStyle } = props;
  const color = useThemeVar(textColorVar);
  const linkColor = useThemeVar('--color-fg-text-link');
  const lines = useMemo(() => parseHtml(html), [html]);
  // Only a page finds out how large a picture is.
  if (hasUnsupportedTags(html) || /<img\b/i.test(html)) {
    return <HtmlContent html={html} title={title} scrollable={props.scrollable} css={pageCss(color, linkColor)} />;
  }
  const style = { color, fontSize: 16, lineHeight: 20, ...baseStyle };
  const last = lines.at(-1);
  return (
    <View style={{ paddingBottom: last && !baseStyle ? ROOM[last.tag][1] : 0 }}>
      {lines.map((line, index) => (
        <View key={index} style={{ paddingTop: baseStyle ? 0 : roomAbove(line, lines[index - 1]) }}>
          <LineText line={line} style={style} />
        </View>
      ))}
    </View>
  );
}
