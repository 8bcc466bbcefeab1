import { getSplashPicture } from '@varantis/branded';
import { Layer, LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { useEffect, useState, type ReactNode } from 'react';
import { Image, useWindowDimensions, View } from 'react-native';

// The router needs a moment to replace the page that the player had open.
const LINGER_MS = 300;

/** The app as it looks before anybody is in. */
function Splash() {
  const { width, height } = useWindowDimensions();
  const picture = getSplashPicture(width > height);
  return (
    <View
      testID="player-cover"
      className="flex-1 bg-brand-vrn-pine"
      importantForAccessibility="no-hide-descendants"
      aria-hidden
    >
      {picture ? <Image source={picture} resizeMode="cover" className="h-full w-full" /> : null}
    </View>
  );
}

interface PlayerCoverProps {
  active: boolean;
  /** Shown above the cover. */
  children: ReactNode;
}

/**
 * Hides the page on which a session ended. The platform may still be asked to end the session while
 * the notice shows, and until then balances and names stand on that page for whoever holds the device.
 */
export function PlayerCover({ active, children }: PlayerCoverProps) {
  const [isUp, setIsUp] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(active), active ? 0 : LINGER_MS);
    return () => clearTimeout(timer);
  }, [active]);

  if (!active && !isUp) return null;
  return (
    <Layer active={false} zIndex={LAYER_Z_INDEX.cover}>
      <Splash />
      {/* The notice takes the cover's z-index. Of two such layers the later one lies on top, so it waits. */}
      {active && isUp ? children : null}
    </Layer>
  );
}
