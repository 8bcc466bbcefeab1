import { Layer } from '@varantis/ui/Layer';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { GeniusFullscreenModalProps } from './fullscreenTypes';

const TOP_INSET = 24;

// A device that can't turn refuses, and the video is then shown upright.
const lock = (orientation: OrientationLock) => void lockAsync(orientation).catch(() => {});

export function GeniusFullscreenModal({ isFullscreen, onFullscreenChange, children }: GeniusFullscreenModalProps) {
  const { width, height } = useWindowDimensions();
  useEffect(() => {
    if (!isFullscreen) return undefined;
    lock(OrientationLock.DEFAULT);
    return () => lock(OrientationLock.PORTRAIT_UP);
  }, [isFullscreen]);

  if (!isFullscreen) return children;
  return (
    <View className="absolute inset-0" style={{ backgroundColor: 'black' }}>
      <Layer active onRequestClose={() => onFullscreenChange(false)}>
        <View className="flex-1 items-center justify-center" style={{ backgroundColor: 'black' }}>
          <View style={{ width, height, paddingTop: TOP_INSET }}>{children}</View>
        </View>
      </Layer>
    </View>
  );
}
