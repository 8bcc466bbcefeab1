import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentProps, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { useTileImageFocus } from './CasinoTileImage';

/** A game's video, without sound and over and over, while its screen is in front. */
export function TileVideo({ url, paused }: { url: string; paused?: boolean }) {
  const isFocused = useTileImageFocus();
  const isStill = useReducedMotion();
  const player = useVideoPlayer(url, (created) => {
    created.muted = true;
    created.loop = true;
  });
  const isPlaying = isFocused && !paused && !isStill;
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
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
