import { Loading } from '@varantis/ui/Loading';
import { VUITheme } from '@varantis/ui/theme';
import Animated, { FadeIn } from 'react-native-reanimated';

/** In a file of its own, so that a quick start doesn't wait for the code of the animations. */
export function FadingDots() {
  return (
    <Animated.View entering={FadeIn}>
      {/* The picture is dark in every theme. */}
      <VUITheme theme="vrn-light">
        <Loading type="dots" size="md" variant="inverse" />
      </VUITheme>
    </Animated.View>
  );
}
