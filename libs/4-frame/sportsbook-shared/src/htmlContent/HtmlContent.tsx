import { PageView, type PageMessage, readJson } from '@varantis/platform';
import { useVUITheme } from '@varantis/ui/theme';
import { useState } from 'react';
import { View } from 'react-native';
import { z } from 'zod';

const HeightSchema = z.object({ height: z.number().positive() });

/** Pictures and fonts that come late change the height too. */
const REPORT_HEIGHT = `
  addEventListener('DOMContentLoaded', function () {
    var wrap = document.getElementById('wrap');
    function report() {
      window.ReactNativeWebView.postMessage(JSON.stringify({ height: Math.ceil(wrap.getBoundingClientRect().height) }));
    }
    new ResizeObserver(report).observe(wrap);
    addEventListener('load', report);
  });`;

function buildDocument(html: string, isDark: boolean, css = ''): string {
  const color = isDark ? '#e0e0e0' : '#1a1a1a';
  return `<!doctype html><html><head>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<meta name="color-scheme" content="${isDark ? 'dark' : 'light'}">
<style>
  body { margin: 0; background: transparent; color: ${color}; font: 14px/1.6 system-ui, sans-serif; overflow-wrap: break-word; }
  a { color: ${isDark ? '#0a84ff' : '#0064d2'}; }
  img, video { max-width: 100%; }
  iframe, object, embed { display: none; }
  img { height: auto; }
  table { display: block; width: 100%; overflow-x: auto; border-collapse: collapse; }
  th, td { border: 1px solid ${color}40; padding: 6px; text-align: left; }
  p, ul, ol, h1, h2, h3, h4 { margin: 0 0 12px; }
  #wrap { display: flow-root; }
  #wrap > p:last-of-type { margin-bottom: 0; }
  ${css}
</style></head><body><div id="wrap">${html}<br></div></body></html>`;
}

interface HtmlContentProps {
  /** A fragment from the content service. */
  html: string;
  /** Says what it is, to those who can't see it. */
  title: string;
  /** It fills its parent and scrolls, in place of being as high as its text. */
  scrollable?: boolean;
  /** Rules of the caller's, after those that every text has. */
  css?: string;
}

/** What editors write, in a page of its own. Text, pictures and videos show; scripts, forms and frames don't. */
export function HtmlContent({ html, title, scrollable = false, css }: HtmlContentProps) {
  const { mode } = useVUITheme();
  const [height, setHeight] = useState(1);

  function hear({ data }: PageMessage) {
    const message = HeightSchema.safeParse(readJson(data));
    if (message.success) setHeight(message.data.height);
  }

  return (
    <View className={scrollable ? 'flex-1' : 'w-full'}>
      <PageView
        title={title}
        html={buildDocument(html, mode === 'dark', css)}
        scriptBeforeLoad={scrollable ? undefined : REPORT_HEIGHT}
        onMessage={scrollable ? undefined : hear}
        scrollEnabled={scrollable}
        isSeenThrough
        style={scrollable ? { flex: 1 } : { height }}
      />
    </View>
  );
}
