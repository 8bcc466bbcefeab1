import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FullStoryUnmaskView } from '../root/FullStoryUnmaskView';

interface MessagePageProps {
  accessibilityLabel?: string;
  testID?: string;
  /** Background class. */
  className?: string;
  children: ReactNode;
}

/** A few centred lines and a way on. Says nothing about the player. */
export const MessagePage = ({ className = 'bg-bg-layer-one', children, ...props }: MessagePageProps) => (
  <FullStoryUnmaskView>
    <View className={`flex-1 items-center justify-center gap-md p-xl ${className}`} {...props}>
      {children}
    </View>
  </FullStoryUnmaskView>
);
