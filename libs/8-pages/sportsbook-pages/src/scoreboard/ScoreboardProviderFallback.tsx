/*
 * Shows the provider's widget in a box that keeps it hidden until it can be seen. The box owns the
 * loading state and the height, which the widget reports through `onLoad` and `onResize`. The
 * placeholder for the time before the mapping is known has the same height and margins as the
 * loading scoreboard, so passing from one to the other shifts nothing.
 */
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import type { ScoreboardMapping } from '@varantis/sportsbook-shared/pageQueries';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useVUITheme } from '@varantis/ui/theme';
import { useState } from 'react';
import { View } from 'react-native';
import { SportRadarWidget } from './SportRadarWidget';
import { shouldInvertTeams, type WidgetMode } from './widgetPage';

const SCOREBOARD_HEIGHT = 48;

export interface WidgetMatch {
  matchId: string;
  sportId: string;
  eventName: string;
}

/** The widget behind a skeleton, until it is ready to be seen. */
export function WidgetBox({
  matchId,
  sportId,
  eventName,
  mode,
  loadingHeight,
  onError,
}: WidgetMatch & { mode: WidgetMode; loadingHeight: number; onError?: () => void }) {
  const colorScheme = useVUITheme().mode;
  const [loaded, setLoaded] = useState(false);
  // Undefined until the first resize. The widget reports a positive height before it reports
  // success, so a height is there by the time `loaded` turns true.
  const [height, setHeight] = useState<number>();
  // The widget is mounted from the start, transparent and hidden from screen readers, because it
  // has to load and measure itself before the skeleton can go. A height of 90 that arrives early
  // is kept, but the box stays at `loadingHeight` until `loaded` is true.
  return (
    <View className="overflow-hidden rounded-lg" style={{ height: loaded ? height : loadingHeight }}>
      <View className="absolute inset-0" style={{ opacity: loaded ? 1 : 0 }} aria-hidden={!loaded}>
        <SportRadarWidget
          matchId={matchId}
          sportId={sportId}
          mode={mode}
          invertTeams={shouldInvertTeams(eventName, sportId)}
          colorScheme={colorScheme}
          onLoad={(isShown) => (isShown ? setLoaded(true) : onError?.())}
          onResize={setHeight}
        />
      </View>
      {!loaded && <Skeleton width="100%" height="100%" rounded="lg" testID="scoreboard-skeleton" />}
    </View>
  );
}

export function ScoreboardProviderLoading() {
  return (
    <View className="mx-sm mt-xs">
      <Skeleton width="100%" height={SCOREBOARD_HEIGHT} rounded="lg" testID="scoreboard-skeleton" />
    </View>
  );
}

export function ScoreboardProviderFallback({
  event,
  scoreboardConfig,
}: {
  event: { name?: string | null; sportId?: string | null };
  scoreboardConfig: ScoreboardMapping;
}) {
  return (
    <ComponentErrorBoundary context="ScoreboardProviderFallback" fallback={null}>
      <View className="mx-sm mt-xs">
        <WidgetBox
          matchId={scoreboardConfig.id ?? ''}
          sportId={event.sportId ?? ''}
          eventName={event.name ?? ''}
          mode="scoreboard"
          loadingHeight={SCOREBOARD_HEIGHT}
        />
      </View>
    </ComponentErrorBoundary>
  );
}
