/*
 * Puts the live media of a started event on its page: buttons for video and game tracker, and
 * below them the one that is open. The stream verdict and the scoreboard mapping together decide
 * which buttons exist; a press stores the choice, and the chosen part is mounted. The player's
 * area owns the full-screen flag and wraps the view in an error boundary, so a failing player
 * leaves the rest of the section standing.
 */
import { fetchedOnUse } from '@varantis/platform';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { useScoreboardProviderQuery } from '@varantis/sportsbook-shared/pageQueries';
import { trackLiveMediaClick } from '@varantis/sportsbook-shared/tracking';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useState } from 'react';
import { View } from 'react-native';
import { ForcedDark } from '../scoreboard/ForcedDark';
import { GameTracker } from '../scoreboard/GameTracker';
import { useStreamVerdict, type StreamMetadata } from '../streamAvailability';
import type { LiveStreamViewProps } from './LiveStreamView';
import { StreamErrorOverlay, StreamLoadingIndicator } from './overlays';
import { getAvailableSegments, SegmentButtons, type Segment } from './SegmentButtons';

interface LiveMediaSectionProps {
  eventId: string;
  sportId: string;
  eventName: string;
  started: boolean;
  metadata: StreamMetadata;
  competitionId?: string;
  competitionName?: string;
}

/** In a wide window the video would otherwise push every price off the screen. */
const PLAYER_AREA = { width: '100%', aspectRatio: 16 / 9, maxHeight: 360, backgroundColor: 'black' } as const;

const SEGMENT_HEIGHT = 32;

/** The players' code is fetched at the first "Watch". */
const LiveStreamView = fetchedOnUse(
  async () => (await import('./LiveStreamView')).LiveStreamView,
  <StreamLoadingIndicator />,
  'throw',
);

function PlayerArea(props: Pick<LiveStreamViewProps, 'eventId' | 'sportId' | 'mapping'>) {
  const [isFullscreen, setIsFullscreen] = useState(false);
  // A count and not a flag, so that every reload hands the boundary a resetKey that differs from
  // the last.
  const [reloads, setReloads] = useState(0);
  return (
    <ForcedDark>
      <View className="overflow-hidden rounded-lg" style={PLAYER_AREA} testID="live-stream">
        <ComponentErrorBoundary
          context="LiveStreamView"
          resetKey={reloads}
          fallback={<StreamErrorOverlay state="streamError" onReload={() => setReloads(reloads + 1)} />}
        >
          <LiveStreamView {...props} isFullscreen={isFullscreen} onFullscreenChange={setIsFullscreen} />
        </ComponentErrorBoundary>
      </View>
    </ForcedDark>
  );
}

function EventMedia({ eventId, sportId, eventName, metadata, competitionId, competitionName }: LiveMediaSectionProps) {
  const { isAvailable, isChecking } = useStreamVerdict(metadata, eventId, sportId);
  const { data: mapping, isLoading } = useScoreboardProviderQuery({ eventId, sportId });
  // Belongs to one event, since this component is mounted with eventId as its key.
  const [chosen, setChosen] = useState<Segment | null>(null);
  const segments = getAvailableSegments(mapping, isAvailable, sportId);
  // Nearly every live event has a button, which would otherwise push the prices from under the player's thumb.
  if (isLoading || (isChecking && segments.length === 0)) {
    // A running area check leads here only when there is no button yet; a tracker button that is
    // ready does not wait for it.
    return (
      <View className="px-sm py-xs">
        <Skeleton width="100%" height={SEGMENT_HEIGHT} rounded="full" />
      </View>
    );
  }
  if (segments.length === 0) return null;

  // A segment can vanish while it is open, for example when the area check turns the stream off.
  // It then counts as closed, but the choice is kept and opens again if the segment returns.
  const active = chosen && segments.includes(chosen) ? chosen : null;
  // Pressing the open segment closes it. Pressing the other one switches, which is tracked as a
  // single 'open' with no 'close' for the first.
  const toggle = (segment: Segment) => {
    trackLiveMediaClick({
      event_id: eventId,
      event_name: eventName,
      sport_name: sportId,
      competition_id: competitionId,
      competition_name: competitionName,
      segment,
      action: segment === active ? 'close' : 'open',
    });
    setChosen(segment === active ? null : segment);
  };
  return (
    <View className="gap-xs px-sm py-xs">
      <SegmentButtons segments={segments} activeSegment={active} onSegmentPress={toggle} />
      {active === 'watchLive' && <PlayerArea eventId={eventId} sportId={sportId} mapping={mapping} />}
      {active === 'gameTracker' && <GameTracker matchId={mapping?.id ?? ''} sportId={sportId} eventName={eventName} />}
    </View>
  );
}

/** "Watch" and "Game Tracker" under the box score of an event that has started. */
export const LiveMediaSection = (props: LiveMediaSectionProps) =>
  props.started ? <EventMedia key={props.eventId} {...props} /> : null;
