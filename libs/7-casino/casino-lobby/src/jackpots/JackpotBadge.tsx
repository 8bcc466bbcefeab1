/*
 * Draws a jackpot's amount in two forms, as a corner badge on a game's tile and as a pill in a
 * golden frame. Both take their text from the same hook, which receives the jackpot's id, a
 * fallback text and a ref to the drawn view. The amount is plain text by the time it gets here, so
 * formatting and climbing are left to the hook.
 */
import { VOG_GOLD_FILL, VOG_GOLD_LINEAR, VOG_GOLD_LINEAR_LOCATIONS } from '@varantis/casino-ui/brand';
import { useGoldSurface } from '@varantis/casino-ui/jackpots';
import { GameTileBadge, type GameTileBadgeProps, SteadyWidth } from '@varantis/casino-ui/tile';
import { GradientText } from '@varantis/ui/GradientText';
import { Display } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { View } from 'react-native';

import { useJackpotText } from './useJackpotText';

interface JackpotBadgeProps extends Pick<
  GameTileBadgeProps,
  'isOffTile' | 'positionRelative' | 'isVideoAsset' | 'variant'
> {
  jackpotId: string;
  /**
   * Handed to the hook together with the id; the badges themselves don't choose between it and the
   * amount.
   */
  fallbackText?: string;
  isSearchResult?: boolean;
}

/** A game's jackpot in the corner of its tile, climbing. */
export function JackpotBadge({ jackpotId, fallbackText, isSearchResult, variant, ...rest }: JackpotBadgeProps) {
  // Still null when the hook first receives it, as React fills it in on mounting.
  const place = useRef<View>(null);
  const text = useJackpotText(jackpotId, fallbackText, place);
  // A search result takes the compact size whatever variant the caller gave.
  const size = isSearchResult ? 'compact' : variant;
  return <GameTileBadge ref={place} type="jackpot" jackpotValue={text} variant={size} {...rest} />;
}

/** The same in a golden frame. */
export function JackpotBadgeCasino({ jackpotId, fallbackText }: Pick<JackpotBadgeProps, 'jackpotId' | 'fallbackText'>) {
  const place = useRef<View>(null);
  const text = useJackpotText(jackpotId, fallbackText, place);
  // Painted over the gradient, leaving 1 px of it as the frame. The inner radius of 9 is the outer
  // 10 less that pixel, so both curves stay parallel.
  const surface = useGoldSurface('--color-bg-default');
  return (
    <LinearGradient
      colors={VOG_GOLD_LINEAR}
      locations={VOG_GOLD_LINEAR_LOCATIONS}
      start={{ x: 0, y: 1 }}
      end={{ x: 1, y: 0 }}
      style={{ borderRadius: 10, padding: 1, overflow: 'hidden' }}
    >
      <View className="items-center rounded-[9px] px-sm py-2xs" style={{ backgroundColor: surface }}>
        <View
          ref={place}
          accessible
          role="img"
          accessibilityLabel={text}
          importantForAccessibility="yes"
          testID="jackpot-amount"
        >
          <SteadyWidth text={text} size="sm-bold">
            <GradientText colors={[...VOG_GOLD_FILL]} angle={180}>
              <Display size="sm-bold">{text}</Display>
            </GradientText>
          </SteadyWidth>
        </View>
      </View>
    </LinearGradient>
  );
}
