/*
 * Runs the provider's widget in an HTML page and turns the page's messages into height updates and
 * a single load result. Messages are checked against a schema and recorded in a ref; success needs
 * both a load and a measurement. An error message, an error of the page view and the timeout all
 * lead to `fail`, and whichever outcome comes first stands.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { PageView, readJson, type PageMessage, type PageViewHandle } from '@varantis/platform';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { z } from 'zod';
import { getWidgetConfig, widgetPage, type WidgetColorScheme, type WidgetMode } from './widgetPage';

interface SportRadarWidgetProps {
  matchId: string;
  sportId: string;
  mode: WidgetMode;
  invertTeams: boolean;
  colorScheme: WidgetColorScheme;
  /** Once: true when the widget is loaded and measured, false after an error. */
  onLoad?: (isShown: boolean) => void;
  onResize?: (height: number) => void;
}

const LOAD_TIMEOUT_MS = 20_000;
const HEIGHT_BEFORE_MEASURING = 48;

const WidgetMessageSchema = z.discriminatedUnion('type', [
  z.object({ type: z.literal('loaded') }),
  z.object({ type: z.literal('error'), message: z.string() }),
  z.object({ type: z.literal('resize'), height: z.number() }),
]);

function WidgetPage({ matchId, sportId, mode, invertTeams, colorScheme, onLoad, onResize }: SportRadarWidgetProps) {
  const page = useRef<PageViewHandle>(null);
  // A ref, so that the next message sees a change at once, without a render between them.
  // `isSettled` never goes back to false, which is what limits `onLoad` to one call.
  const progress = useRef({ isLoaded: false, isMeasured: false, isSettled: false });
  const [height, setHeight] = useState(HEIGHT_BEFORE_MEASURING);
  const report = { domain: DOMAIN.BETTING, context: JSON.stringify({ matchId, sportId, mode }) };

  // Does nothing once settled, so the timer may still fire after a successful load without
  // reporting an error.
  function fail(message: string) {
    if (progress.current.isSettled) return;
    progress.current.isSettled = true;
    monitoring.captureError(new Error(message), { ...report, metric: 'sportradar_widget_error' });
    onLoad?.(false);
  }

  function hear(pageMessage: PageMessage) {
    // Data of another shape leaves `message` undefined, and none of the branches below applies.
    const message = WidgetMessageSchema.safeParse(readJson(pageMessage.data)).data;
    const now = progress.current;
    if (message?.type === 'error') fail(message.message);
    if (message?.type === 'loaded' && !now.isSettled) {
      monitoring.captureUserEvent({ ...report, metric: 'sportradar_widget_loaded' });
      // Runs before success is reported, while a parent that waits for `onLoad` still hides the
      // widget.
      if (invertTeams) page.current?.run("SIR('changeTeamInvert', {'all': true});");
      now.isLoaded = true;
    }
    // A height of 0 is no measurement: the view keeps its 48 and success still waits. Later
    // resizes are applied even after settling.
    if (message?.type === 'resize' && message.height > 0) {
      setHeight(message.height);
      onResize?.(message.height);
      now.isMeasured = true;
    }
    // Loading and measuring may come in either order; the message that completes the pair reports
    // success.
    if (now.isLoaded && now.isMeasured && !now.isSettled) {
      now.isSettled = true;
      onLoad?.(true);
    }
  }

  // The timer is set once, on mount, yet must call the `onLoad` of the latest render. It also ends
  // the wait for a widget that loaded but never sent a height.
  const giveUp = useEffectEvent(() => fail('The widget did not load in time'));
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), LOAD_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);

  const { scoreboardWidgetUrl, sportsbookWebOrigin } = getSettings();
  return (
    <PageView
      ref={page}
      title={mode === 'tracker' ? 'Game tracker' : 'Scoreboard'}
      html={widgetPage(scoreboardWidgetUrl, getWidgetConfig({ matchId, sportId, mode }), colorScheme)}
      baseUrl={sportsbookWebOrigin}
      isOwnPage
      scrollEnabled={false}
      onMessage={hear}
      onError={fail}
      style={{ height }}
    />
  );
}

/** The provider's scoreboard or game tracker. A page that is written anew loads, and is inverted, anew. */
export const SportRadarWidget = (props: SportRadarWidgetProps) => (
  <WidgetPage key={[props.matchId, props.mode, props.colorScheme].join()} {...props} />
);
