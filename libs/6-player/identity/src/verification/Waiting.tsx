import { View } from 'react-native';
import { LoadingOverlay } from '@varantis/sign-up-journey/views';

/** In place of a screen's content. The header stays in reach, with the way out. */
export const Waiting = () => (
  <View className="flex-1">
    <LoadingOverlay visible />
  </View>
);
