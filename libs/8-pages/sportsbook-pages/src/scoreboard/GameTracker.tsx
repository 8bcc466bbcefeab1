/*
 * Shows the game tracker of a match or, after it failed to load, a notice with a reload button.
 * The notice takes the widget's place in the tree, so a reload mounts a new widget with fresh
 * loading state.
 */
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { WidgetBox, type WidgetMatch } from './ScoreboardProviderFallback';

/**
 * Used for both the skeleton and the notice, so a failed load does not change the height.
 */
const USUAL_HEIGHT = 280;

export function GameTracker(match: WidgetMatch) {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) {
    return (
      <View
        role="alert"
        className="items-center justify-center gap-sm rounded-lg bg-bg-layer-one p-md"
        style={{ height: USUAL_HEIGHT }}
      >
        <Body className="text-center">The game tracker is not available right now.</Body>
        <View>
          <Button size="sm" text="Reload" accessibilityLabel="Reload tracker" onPress={() => setHasFailed(false)} />
        </View>
      </View>
    );
  }
  return (
    <ComponentErrorBoundary context="GameTracker" fallback={null}>
      <WidgetBox {...match} mode="tracker" loadingHeight={USUAL_HEIGHT} onError={() => setHasFailed(true)} />
    </ComponentErrorBoundary>
  );
}
