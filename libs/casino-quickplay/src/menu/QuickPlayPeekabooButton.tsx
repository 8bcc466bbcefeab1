import { useIsDesktopWeb, useTabBarHeight } from '@varantis/sportsbook-shared';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

const WIDTH = 140;
/** What still looks out from the edge of the page: the icon. */
const PEEK = 44;
const READ_MS = 3500;

/** Says once what it is, then hides behind the edge all but its icon. */
export function QuickPlayPeekabooButton({ onPress }: { onPress: () => void }) {
  const covered = useTabBarHeight();
  const isDesktop = useIsDesktopWeb();
  const width = useSharedValue(0);
  useEffect(() => {
    width.value = withTiming(WIDTH, { duration: 300 }, () => {
      width.value = withDelay(READ_MS, withTiming(PEEK, { duration: 300 }));
    });
  }, [width]);
  const size = useAnimatedStyle(() => ({ width: width.value }));
  return (
    // A desktop page is as long as its content, so the button stays with the window there.
    <Animated.View
      className={isDesktop ? 'fixed right-0' : 'absolute right-0'}
      style={[{ bottom: covered + 72 }, size]}
    >
      <Pressable
        role="button"
        accessibilityLabel="Quick Play casino games"
        testID="quick-play-button"
        onPress={onPress}
        className="overflow-hidden rounded-l-full shadow-lg active:opacity-80"
      >
        <LinearGradient
          colors={['#3D488C', '#56107F']}
          style={{ height: 44, flexDirection: 'row', alignItems: 'center', gap: 14, paddingLeft: 10, width: WIDTH }}
        >
          <Icon name="icon_ui_casino" size="md" color="fg-global-white" />
          <Body size="md-bold" color="fg-global-white" numberOfLines={1}>
            Quick Play
          </Body>
        </LinearGradient>
      </Pressable>
    </Animated.View>
  );
}
