import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentProps, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { useTileImageFocus } from './CasinoTileImage';
import type { TileVideoProps } from './types';

/** A game's video, over and over, while its screen is in front. */
export function TileVideo({ url, paused, muted = true }: TileVideoProps) {
  const isFocused = useTileImageFocus();
  const isStill = useReducedMotion();
  const player = useVideoPlayer(url, (created) => {
    created.muted = muted;
    created.loop = true;
  });
  const isPlaying = isFocused && !paused && !isStill;
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  useEffect(() => {
    player.muted = muted;
  }, [player, muted]);
  return (
    <VideoView
      // The web type check reads this file too, with the package's web types.
      player={player as ComponentProps<typeof VideoView>['player']}
      contentFit="cover"
      nativeControls={false}
      playsInline
      style={StyleSheet.absoluteFill}
      pointerEvents="none"
    />
  );
}
