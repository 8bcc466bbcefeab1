/*
 * Shows the player in place, or on a black full-screen layer while isFullscreen is set. The caller
 * owns that flag: a request to close the layer only calls onFullscreenChange, and the view goes
 * back when the flag changes.
 */
import { Layer, useInsets } from '@varantis/ui/Layer';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { useEffect } from 'react';
import { View } from 'react-native';
import type { GeniusFullscreenModalProps } from './fullscreenTypes';

/**
 * The least space above the picture: an inset of 0 gives 24, while one of 47 stays 47.
 */
const TOP_INSET = 24;

// A device that can't turn refuses, and the video is then shown upright.
const lock = (orientation: OrientationLock) => void lockAsync(orientation).catch(() => {});

export function GeniusFullscreenModal({ isFullscreen, onFullscreenChange, children }: GeniusFullscreenModalProps) {
  const { top, bottom, left, right } = useInsets();
  useEffect(() => {
    if (!isFullscreen) return undefined;
    lock(OrientationLock.DEFAULT);
    // Runs when full screen ends and also on unmount, so the next page is not left free to turn.
    return () => lock(OrientationLock.PORTRAIT_UP);
  }, [isFullscreen]);

  if (!isFullscreen) return children;
  return (
    <View className="absolute inset-0" style={{ backgroundColor: 'black' }}>
      <Layer active onRequestClose={() => onFullscreenChange(false)}>
        <View
          className="flex-1"
          // The provider's controls stand at the edges of its picture.
          style={{
            backgroundColor: 'black',
            paddingTop: Math.max(top, TOP_INSET),
            paddingBottom: bottom,
            paddingLeft: left,
            paddingRight: right,
          }}
        >
          {children}
        </View>
      </Layer>
    </View>
  );
}
