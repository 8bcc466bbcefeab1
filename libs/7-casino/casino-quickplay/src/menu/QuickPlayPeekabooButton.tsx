import { useIsDesktopWeb, useTabBarHeight } from '@varantis/sportsbook-shared';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

/** As wide as the margin beside the prices: they pass below it, and a press on one must never open a game. */
const WIDTH = 18;
const HEIGHT = 96;

/** A tab at the edge of the page. */
export function QuickPlayPeekabooButton({ onPress }: { onPress: () => void }) {
  const covered = useTabBarHeight();
  const isDesktop = useIsDesktopWeb();
  return (
    // A desktop page is as long as its content, so the button stays with the window there.
    <View className={isDesktop ? 'fixed right-0' : 'absolute right-0'} style={{ bottom: covered + 72 }}>
      <Pressable
        role="button"
        accessibilityLabel="Quick Play casino games"
        testID="quick-play-button"
        onPress={onPress}
        className="overflow-hidden rounded-l-md shadow-lg active:opacity-80"
      >
        <LinearGradient
          colors={['#3D488C', '#56107F']}
          style={{ width: WIDTH, height: HEIGHT, alignItems: 'center', justifyContent: 'center' }}
        >
          <Body
            size="xs-bold"
            color="fg-global-white"
            numberOfLines={1}
            className="text-center"
            style={{ width: HEIGHT, maxWidth: HEIGHT, flexShrink: 0, transform: [{ rotate: '-90deg' }] }}
          >
            Quick Play
          </Body>
        </LinearGradient>
      </Pressable>
    </View>
  );
}
