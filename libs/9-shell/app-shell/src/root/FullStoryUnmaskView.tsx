import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Session replay records what lies in here unmasked: nothing personal belongs in it. */
export function FullStoryUnmaskView({ children }: { children?: ReactNode }) {
  return (
    <View className="flex-1 fs-unmask" nativeID="__FS_NATIVEID">
      {children}
    </View>
  );
}
