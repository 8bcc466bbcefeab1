import { pricingDiffusionState$ } from '@varantis/core-data-stream/sportsbook';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

/** A line that is only changing networks is back by then. */
const PATIENCE_MS = 5_000;

function useArePricesStale(): boolean {
  const isCutOff = useValue(
    () => pricingDiffusionState$.connectionUrl.get() !== null && !pricingDiffusionState$.isConnected.get(),
  );
  const [isStale, setIsStale] = useState(false);
  useEffect(() => {
    if (!isCutOff) return undefined;
    const timer = setTimeout(() => setIsStale(true), PATIENCE_MS);
    return () => {
      clearTimeout(timer);
      setIsStale(false);
    };
  }, [isCutOff]);
  return isStale;
}

/** Says that prices stand still. It lies over the page's top, since a notice that moves the prices would be worse. */
export function StalePricesNotice() {
  const isStale = useArePricesStale();
  return (
    <View role="status" accessibilityLiveRegion="polite" pointerEvents="none" className="z-10 h-0 overflow-visible">
      {isStale && (
        <View className="absolute inset-x-0 top-2xs items-center">
          <View className="rounded-full bg-status-alert px-sm py-2xs shadow-lg">
            <Body size="xs-bold" color="fg-global-black">
              Prices are not live. Reconnecting…
            </Body>
          </View>
        </View>
      )}
    </View>
  );
}
