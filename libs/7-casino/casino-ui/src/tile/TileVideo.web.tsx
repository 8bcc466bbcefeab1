import { type CSSProperties, useEffect, useRef } from 'react';
import { useReducedMotion } from 'react-native-reanimated';

import { useTileImageFocus } from './CasinoTileImage';
import type { TileVideoProps } from './types';

const fill: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
  pointerEvents: 'none',
};

/** The same in a browser's own element: the player package leaves an interrupted start uncaught. */
export function TileVideo({ url, paused, muted = true }: TileVideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  const isFocused = useTileImageFocus();
  const isStill = useReducedMotion();
  const isPlaying = isFocused && !paused && !isStill;
  useEffect(() => {
    // A browser that saves power may refuse too. Its first picture then stands.
    if (isPlaying) video.current?.play().catch(() => {});
    else video.current?.pause();
  }, [isPlaying]);
  return <video ref={video} src={url} muted={muted} loop playsInline aria-hidden tabIndex={-1} style={fill} />;
}
