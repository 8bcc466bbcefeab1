/*
 * Builds the HTML page that shows a match widget inside a web view. The match, sport and mode are
 * first turned into the widget's options, and these are then written with the script's URL and a
 * colour theme into one string. The script inside that string runs in the web view, where it loads
 * the widget and reports back through posted messages. Nothing here keeps state.
 */
import { scriptLiteral } from '@varantis/platform';
import { SPORT } from '@varantis/sportsbook-shared/api';

export type WidgetMode = 'scoreboard' | 'tracker';
export type WidgetColorScheme = 'light' | 'dark';

/**
 * SPORT.FOOTBALL is American football, while soccer has its own entry. "Gulls at Pikes" is
 * therefore inverted for ice hockey but left alone for these two.
 */
const WITHOUT_INVERSION: string[] = [SPORT.BASEBALL, SPORT.FOOTBALL];
const WITHOUT_DETAILS: string[] = [
  SPORT.SOCCER,
  SPORT.RUGBY_LEAGUE,
  SPORT.RUGBY_UNION,
  SPORT.HANDBALL,
  SPORT.CRICKET,
  SPORT.AUTO,
];

/** "A at B" names the visitors first. The widget does so by itself only in baseball and American football. */
export const shouldInvertTeams = (eventName: string, sportId: string): boolean =>
  eventName.includes(' at ') && !WITHOUT_INVERSION.includes(sportId);

export function getWidgetConfig({
  matchId,
  sportId,
  mode,
  onTrack,
}: {
  matchId: string;
  sportId: string;
  mode: WidgetMode;
  /**
   * The page from widgetPage puts its own handler in this place, so one passed here isn't called
   * there.
   */
  onTrack?: (type: string, data: unknown) => void;
}) {
  // The mode decides first and the sport only refines a tracker: basketball as a tracker gets
  // "scoreDetails" and no momentum, but as a scoreboard it has both disabled.
  const isTracker = mode === 'tracker';
  return {
    matchId,
    language: 'en',
    disableAds: true,
    tabsPosition: isTracker ? 'top' : 'disable',
    expanded: isTracker,
    collapseTo: isTracker ? 'disable' : 'scoreboard',
    scoreboard: isTracker ? 'disable' : 'compact',
    onTrack,
    detailedScoreboard: isTracker && !WITHOUT_DETAILS.includes(sportId) ? 'scoreDetails' : 'disable',
    momentum: isTracker && sportId === SPORT.SOCCER ? 'compact' : 'disable',
  };
}

// The page is a document of its own, which the kit's tokens don't reach.
const DARK_THEME_CSS = `:root {
  --widget-background: #15191c; --widget-text: #ffffff; --widget-muted: #a9b1b7;
  --widget-line: #30373c; --widget-accent: #4fd69c;
}`;
const LIGHT_THEME_CSS = `:root {
  --widget-background: #ffffff; --widget-text: #111517; --widget-muted: #59636a;
  --widget-line: #dfe3e6; --widget-accent: #0a7a4e;
}`;

/** A page that loads the provider's widget and posts "loaded", "error" and "resize" to the app. */
export function widgetPage(
  scriptUrl: string,
  config: ReturnType<typeof getWidgetConfig>,
  colorScheme: WidgetColorScheme,
): string {
  // Both values pass through scriptLiteral because they land inside a script element, where a raw
  // closing tag would end it early. The load and error handlers are set before the script is
  // appended, so neither outcome can be missed. Heights are rounded up, so that a fraction of a
  // pixel isn't cut off.
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
${colorScheme === 'dark' ? DARK_THEME_CSS : LIGHT_THEME_CSS}
body { margin: 0; background: var(--widget-background); color: var(--widget-text) }
</style>
</head>
<body>
<div id="widget"></div>
<script>
(function (scriptUrl, config) {
  var widget = document.getElementById('widget');
  function post(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
  function fail(message) { post({ type: 'error', message: String(message) }); }
  function measure() { post({ type: 'resize', height: Math.ceil(widget.getBoundingClientRect().height) }); }
  config.onTrack = function (type, data) {
    if (type === 'error') fail(data && data.message);
    if (type !== 'loaded') return;
    post({ type: 'loaded' });
    measure();
  };
  var script = document.createElement('script');
  script.src = scriptUrl;
  script.onerror = function () { fail('The widget script could not be loaded'); };
  script.onload = function () {
    try { SIR('addWidget', '#widget', config); } catch (error) { fail(error.message); }
  };
  document.head.appendChild(script);
  new ResizeObserver(measure).observe(widget);
})(${scriptLiteral(scriptUrl)}, ${scriptLiteral(config)});
</script>
</body>
</html>`;
}
