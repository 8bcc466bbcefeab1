/*
 * Chooses what stands for the score of an event: a loading placeholder, the provider's widget or
 * the app's own box score. Before the start it is the box score; afterwards the choice rests on
 * whether the sport has live scores of its own, on the fetched provider mapping and on what the
 * box score reported about its loading. That report comes back through `onLoad`, so an event can
 * begin with the box score and change to the widget.
 */
import { VERTICAL_SCOREBOARD_SPORTS } from '@varantis/sportsbook-shared/api';
import { BoxScoreContainer, type BoxScoreContainerProps } from '@varantis/sportsbook-shared/boxScore';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { isSportEligibleForLiveScores, rulesOf } from '@varantis/sportsbook-shared/liveScores';
import { useScoreboardProviderQuery } from '@varantis/sportsbook-shared/pageQueries';
import { Background, type BackgroundProps } from '@varantis/ui/Background';
import { useState } from 'react';
import { View } from 'react-native';
import { useStreamAvailability, type StreamMetadata } from '../streamAvailability';
import { ForcedDark } from './ForcedDark';
import { ScoreboardProviderFallback, ScoreboardProviderLoading } from './ScoreboardProviderFallback';

interface EventDetailBoxScoreProps extends Pick<BoxScoreContainerProps, 'event' | 'onSwipe'> {
  metadata: StreamMetadata;
}

const HORIZONTAL_HEIGHT = 120;
const REFLECTIONS: BackgroundProps['patterns'] = [
  { preset: 'reflectionLeading', opacity: 0.4, blendMode: 'multiply' },
  { preset: 'reflectionTrailing', opacity: 0.4, blendMode: 'multiply' },
];

/**
 * `hasLoaded` belongs to one event. The exported component keys this one by event id, so another
 * event starts with nothing reported.
 */
function EventScore({ event, metadata, onSwipe }: EventDetailBoxScoreProps) {
  const eventId = event.id ?? '';
  const sportId = event.sportId ?? '';
  const started = Boolean(event.started);
  const isStreamAvailable = useStreamAvailability(metadata, eventId, sportId);
  const { data: mapping, isFetched } = useScoreboardProviderQuery({ eventId, sportId, enabled: started });
  // Once true it stays: a gap in the feed must not swap a working box score for the widget.
  const [hasLoaded, setHasLoaded] = useState<boolean>();

  const hasOwnScores = isSportEligibleForLiveScores(sportId);
  // Only a sport without its own scores waits for the mapping. Others draw their box score at once
  // and need the mapping only if that fails to load.
  if (started && !hasOwnScores && !isFetched) return <ScoreboardProviderLoading />;
  // `hasLoaded` has three states, and undefined means that the box score has not reported yet,
  // hence the strict comparison with false. A sport with its own scores first gets the box score;
  // a report of false then brings the widget, if the mapping names this provider.
  if (started && mapping?.provider === 'bet_radar' && (!hasOwnScores || hasLoaded === false)) {
    return <ScoreboardProviderFallback event={event} scoreboardConfig={mapping} />;
  }

  const isVertical = started && VERTICAL_SCOREBOARD_SPORTS.has(sportId);
  // Null stands for a score without pages: not started, vertical, or a sport whose rules give no
  // paged height. It turns pagination off, and a horizontal score then takes the height of 120.
  // With a paged height, pagination still waits until the box score has loaded.
  const pagedHeight = started && !isVertical ? rulesOf(sportId).pagedHeight : null;
  const height = pagedHeight ?? HORIZONTAL_HEIGHT;
  return (
    <ComponentErrorBoundary context="EventDetailBoxScore" fallback={null}>
      <ForcedDark>
        <View className="overflow-hidden">
          <View className="absolute inset-0" style={{ top: 8, pointerEvents: 'none' }}>
            <Background inset primaryColor="transparent" secondaryColor="transparent" patterns={REFLECTIONS} />
          </View>
          <BoxScoreContainer
            event={event}
            trackScoreboardTiming
            displayOnlyWhenLive={false}
            disablePagination={pagedHeight === null || hasLoaded !== true}
            variant={isVertical ? 'vertical' : 'horizontal'}
            backgroundColor="transparent"
            theme="dark"
            height={isVertical ? undefined : height}
            // Once it has started, a button that says the same stands below.
            hasLiveStream={isStreamAvailable && !started}
            onLoad={(isShown) => setHasLoaded((before) => before || isShown)}
            onSwipe={onSwipe}
          />
        </View>
      </ForcedDark>
    </ComponentErrorBoundary>
  );
}

/** The score at the top of the event page: the app's own, or the provider's widget where the app has none. */
export const EventDetailBoxScore = (props: EventDetailBoxScoreProps) => <EventScore key={props.event.id} {...props} />;
