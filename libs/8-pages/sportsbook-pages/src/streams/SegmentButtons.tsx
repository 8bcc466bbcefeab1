/*
 * Works out which live media segments an event offers and draws a button for each. It keeps no
 * state: the parent passes in the open segment and decides what a press does.
 */
import { Button } from '@varantis/ui/Button';
import { View } from 'react-native';
import { ForcedDark } from '../scoreboard/ForcedDark';
import { isShownByArea } from '../streamAvailability/providers';
import type { LiveScoreboardProviderResponse } from '../streamAvailability/schemas';

export type Segment = 'watchLive' | 'gameTracker';

export function getAvailableSegments(
  mapping: LiveScoreboardProviderResponse | undefined,
  isStreamAvailable: boolean,
  sportId: string,
): Segment[] {
  const segments: Segment[] = [];
  // A good verdict is not enough: without a listed stream there is no video button, except for a
  // sport shown by area. An empty list counts as none.
  if (isStreamAvailable && (mapping?.streams?.length || isShownByArea(sportId))) segments.push('watchLive');
  // An exact match on the mapping's own provider, unlike the looser test for streams: a tag such
  // as 'X_Bet_Radar' gives no tracker button.
  if (mapping?.provider === 'bet_radar') segments.push('gameTracker');
  return segments;
}

const LOOKS = {
  watchLive: { open: 'Watch', close: 'Close Stream', icon: { name: 'icon_ui_play', color: 'highlight-accent' } },
  gameTracker: { open: 'Game Tracker', close: 'Close Tracker', icon: 'icon_ui_field' },
} as const;

export function SegmentButtons({
  segments,
  activeSegment,
  onSegmentPress,
}: {
  segments: readonly Segment[];
  activeSegment: Segment | null;
  onSegmentPress: (segment: Segment) => void;
}) {
  return (
    <ForcedDark>
      <View className="flex-row gap-xs">
        {segments.map((segment) => {
          const isActive = segment === activeSegment;
          const { open, close, icon } = LOOKS[segment];
          return (
            <View key={segment} className="flex-1">
              <Button
                size="sm"
                type="tertiary"
                fluid
                selected={isActive}
                text={isActive ? close : open}
                leftIcon={isActive ? 'icon_ui_x' : icon}
                testID={`segment-button-${segment}`}
                onPress={() => onSegmentPress(segment)}
              />
            </View>
          );
        })}
      </View>
    </ForcedDark>
  );
}
