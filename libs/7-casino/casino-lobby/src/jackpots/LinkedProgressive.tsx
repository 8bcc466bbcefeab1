import {
  casinoLinkedProgressiveStyle,
  type LinkedProgressiveLotties,
  LinkedProgressiveWrapper,
} from '@varantis/casino-ui/jackpots';
import { LinkedProgressiveProvider } from '@varantis/casino-ui/tile';
import { Link } from '@varantis/ui/Link';
import { Heading } from '@varantis/ui/Typography';
import { type FontSource, useFonts } from 'expo-font';
import { type ReactNode, useRef } from 'react';
import { Text, View } from 'react-native';

import { useJackpotText } from './useJackpotText';

interface TickerProps {
  jackpotId: string;
  /** A loaded family. */
  font: string;
  color?: string;
  size?: number;
}

const GOLD = '#F7D774';
/** Every digit is as wide as the next, or the whole amount would tremble as it climbs. */
const DIGIT_WIDTH = 0.64;

/** A jackpot's amount in large neon digits. */
export function LinkedProgressiveTicker({ jackpotId, font, color = GOLD, size = 32 }: TickerProps) {
  const place = useRef<View>(null);
  const text = useJackpotText(jackpotId, undefined, place);
  const style = { fontFamily: font, fontSize: size, lineHeight: size * 1.25, color, textAlign: 'center' } as const;
  return (
    <View
      ref={place}
      accessible
      role="img"
      accessibilityLabel={text}
      testID="jackpot-ticker"
      className="flex-row items-center justify-center"
    >
      {[...text].map((sign, index) => (
        <Text
          // Places are counted from the cents: a further digit comes at the front.
          key={text.length - index}
          aria-hidden
          allowFontScaling={false}
          style={[
            style,
            { textShadowColor: `${color}99`, textShadowRadius: size / 4, textShadowOffset: { width: 0, height: 0 } },
            /\d/.test(sign) && { width: size * DIGIT_WIDTH },
          ]}
        >
          {sign}
        </Text>
      ))}
    </View>
  );
}

/** The ticker's font, once it is there. Without it a jackpot shows no amount, but everything else. */
export function useTickerFont(source: FontSource): string | undefined {
  const { tickerFont } = casinoLinkedProgressiveStyle;
  const [isLoaded] = useFonts({ [tickerFont]: source });
  return isLoaded ? tickerFont : undefined;
}

export interface ViewAll {
  /** Where it leads. The press goes there: an anchor besides would open the page twice. */
  url: string;
  onPress: () => void;
}

export const LPViewAll = ({ onPress }: ViewAll) => (
  <Link accessibilityLabel="View All" onPress={onPress} hitSlop={10} className="min-h-0">
    <Heading size="sm" color="fg-global-white">
      View All
    </Heading>
  </Link>
);

interface SectionProps {
  title?: string;
  subtitle?: string;
  jackpotId?: string;
  tickerFontAsset: FontSource;
  /** Without them a frame that moves is a plain one. */
  lottieAssets?: LinkedProgressiveLotties;
  backgroundElement?: ReactNode;
  viewAll?: ViewAll;
  /** The tiles of the games that share the jackpot. */
  children?: ReactNode;
}

const SHARED = { enabled: true };

/** One jackpot above all the games that pay into it. */
export function LinkedProgressiveSection(props: SectionProps) {
  const { jackpotId, tickerFontAsset, lottieAssets, viewAll, children, ...frame } = props;
  const font = useTickerFont(tickerFontAsset);
  const { wrapperVariant } = casinoLinkedProgressiveStyle;
  return (
    <LinkedProgressiveWrapper
      {...frame}
      variant={wrapperVariant === 'lottie' && !lottieAssets ? 'css-borders' : wrapperVariant}
      assets={lottieAssets}
      viewAll={
        viewAll && (
          <View className="mt-sm items-center">
            <LPViewAll {...viewAll} />
          </View>
        )
      }
    >
      <View className="mb-sm min-h-[48px] justify-center">
        {font && jackpotId && (
          <LinkedProgressiveTicker jackpotId={jackpotId} font={font} color={casinoLinkedProgressiveStyle.tickerColor} />
        )}
      </View>
      <LinkedProgressiveProvider linkedProgressiveEntry={SHARED}>{children}</LinkedProgressiveProvider>
    </LinkedProgressiveWrapper>
  );
}
