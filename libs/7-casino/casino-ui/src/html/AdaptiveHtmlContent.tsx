import RenderHtml, { defaultSystemFonts, type MixedStyleDeclaration } from '@native-html/render';
import { openUrl } from '@varantis/platform';
import { HtmlContent } from '@varantis/sportsbook-shared/htmlContent';
import { useThemeVar } from '@varantis/ui/theme';
import { vuiFontAssets } from '@varantis/ui/Typography';
import { useMemo, useState } from 'react';
import { type TextStyle, useWindowDimensions, View } from 'react-native';

const UNSUPPORTED =
  /<(table|thead|tbody|tfoot|tr|td|th|colgroup|col|iframe|video|audio|svg|details|summary|ruby|rt|rp)[\s>/]/i;

/** Markup that only a page can show. */
export const hasUnsupportedTags = (html: string): boolean => UNSUPPORTED.test(html);

const FONT = 'RobotoCondensedRegular';
const FONTS = [...defaultSystemFonts, FONT, 'RobotoCondensedSemiBold', 'RobotoCondensedBold'];
const TEXT_PROPS = { allowFontScaling: false };
/** Links go out through the app's one door, which refuses addresses that run scripts. */
const RENDERERS = { a: { onPress: (_event: unknown, href: string) => void openUrl(href) } };

function useTagStyles(color: string | undefined, linkColor: string | undefined, own: TextStyle | undefined) {
  return useMemo(() => {
    const bold = { fontFamily: 'RobotoCondensedBold', fontWeight: 'normal' } as const;
    const heading = (fontSize: number, top: number, bottom: number) => ({
      ...bold,
      fontSize,
      lineHeight: fontSize + 4,
      marginTop: top,
      marginBottom: bottom,
    });
    return {
      base: { color, fontFamily: FONT, fontSize: 16, lineHeight: 20, ...own } as MixedStyleDeclaration,
      tags: {
        a: { color: linkColor, textDecorationColor: linkColor },
        strong: bold,
        b: bold,
        h1: heading(24, 12, 8),
        h2: heading(20, 12, 8),
        h3: heading(18, 12, 8),
        h4: heading(16, 10, 6),
        h5: heading(14, 8, 4),
        h6: heading(12, 8, 4),
        // A line with a look of its own has its room from what stands around it.
        p: { marginTop: 0, marginBottom: own ? 0 : 12 },
        li: { marginBottom: 4 },
        ul: { marginVertical: 8, paddingLeft: 20 },
        ol: { marginVertical: 8, paddingLeft: 20 },
      },
    };
  }, [color, linkColor, own]);
}

/** In a browser an asset is its address. A page on the phone can't reach it, but Android has this font itself. */
const fontFace = (name: string, weight: number): string => {
  const address = (vuiFontAssets as Record<string, unknown>)[name];
  if (typeof address !== 'string') return '';
  return `@font-face { font-family: ${FONT}; font-weight: ${weight}; src: url("${new URL(address, location.href).href}"); }`;
};

/** The same look for a page: it stands beside texts that need none. */
const pageCss = (color = 'inherit', linkColor = 'inherit') => `
  ${fontFace('RobotoCondensedRegular', 400)}
  ${fontFace('RobotoCondensedBold', 700)}
  body { color: ${color}; font: 16px/1.25 ${FONT}, sans-serif-condensed, system-ui, sans-serif; }
  a { color: ${linkColor}; }
  h1 { font-size: 24px; margin: 12px 0 8px; }
  h2 { font-size: 20px; margin: 12px 0 8px; }
  h3 { font-size: 18px; margin: 12px 0 8px; }
  h4 { font-size: 16px; margin: 10px 0 6px; }
  h5 { font-size: 14px; margin: 8px 0 4px; }
  h6 { font-size: 12px; margin: 8px 0 4px; }
  ul, ol { margin: 8px 0; padding-left: 20px; }
  li { margin-bottom: 4px; }
  table { margin: 8px 0; }
  th, td { padding: 8px; vertical-align: top; }`;

interface AdaptiveHtmlContentProps {
  html: string;
  /** Says what a page of it is, to those who can't see it. */
  title?: string;
  /** How much narrower than a phone's window the text is, until it has been measured. */
  horizontalPadding?: number;
  /** A page fills its parent and scrolls. */
  scrollable?: boolean;
  textColorVar?: string;
  /** Another look than that of running text. Has to stay the same object. */
  baseStyle?: TextStyle;
}

/** An editor's text as the phone's own text; what needs a page gets one of its own. */
export function AdaptiveHtmlContent(props: AdaptiveHtmlContentProps) {
  const { html, title = 'Details', horizontalPadding = 0, textColorVar = '--color-fg-default' } = props;
  const { width: windowWidth } = useWindowDimensions();
  // In a wide window a sheet is far narrower, and would cut off the pictures.
  const [ownWidth, setOwnWidth] = useState<number>();
  const color = useThemeVar(textColorVar);
  const linkColor = useThemeVar('--color-fg-text-link');
  const styles = useTagStyles(color, linkColor, props.baseStyle);
  const source = useMemo(() => ({ html }), [html]);
  if (hasUnsupportedTags(html)) {
    return <HtmlContent html={html} title={title} scrollable={props.scrollable} css={pageCss(color, linkColor)} />;
  }
  return (
    <View onLayout={({ nativeEvent }) => setOwnWidth(nativeEvent.layout.width)}>
      <RenderHtml
        source={source}
        contentWidth={ownWidth || windowWidth - horizontalPadding}
        baseStyle={styles.base}
        tagsStyles={styles.tags}
        systemFonts={FONTS}
        defaultTextProps={TEXT_PROPS}
        renderersProps={RENDERERS}
        enableExperimentalMarginCollapsing
      />
    </View>
  );
}
