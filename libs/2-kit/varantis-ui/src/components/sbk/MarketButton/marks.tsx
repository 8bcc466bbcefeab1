import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useThemeVar } from '../../../theme/useThemeVar';
import { BareView } from '../../core/Bare';
import { Icon, type IconProps } from '../../core/Icon';
import { Heading } from '../../core/Typography/Typography';
import { parseOdds } from '../Odds/parseOdds';
import { useOddsState } from '../Odds/useOddsState';
import type { MarketButtonTooltipProps, PlaceholderType } from './types';

/**
 * The spread comes last, so a caller's `color` or `className` replaces the defaults.
 */
export const Lock = (props: IconProps) => <Icon name="ui_locked" color="fg-moderate" size={14} decorative {...props} />;

interface ArrowProps {
  id: string;
  odds: string;
  isShown: boolean;
  /** On a filled button, where green and red would not show. */
  inverse: boolean;
}

// Two borders make the triangle: it comes and goes with every push, and a drawing costs many times as much.
const CORNER = 'absolute right-[3px] size-0 border-l-[7px] border-l-transparent';
/**
 * With no size of its own, the box is all border: the transparent left side cuts the coloured one
 * diagonally. That leaves a right-angled triangle in the top right corner, or in the bottom right
 * one for `DOWN`.
 */
const UP = `${CORNER} top-[3px] border-t-[7px]`;
const DOWN = `${CORNER} bottom-[3px] border-b-[7px]`;
const ARROWS = {
  UP: { plain: `${UP} border-t-status-positive`, inverse: `${UP} border-t-fg-inverse` },
  DOWN: { plain: `${DOWN} border-b-status-negative`, inverse: `${DOWN} border-b-fg-inverse` },
};

/**
 * A corner mark for a price that has just moved. It lies over the content, so nothing shifts.
 * It follows the moves itself, or the whole button would be drawn twice for each and again at its end.
 */
export function Arrow({ id, odds, isShown, inverse }: ArrowProps) {
  // Empty odds are passed on as null. Both this and the hook below run before the early return,
  // because hooks must run on every render, even while the arrow is hidden.
  const { exactOdds, type } = parseOdds(odds || null);
  const [direction] = useOddsState({ odds: exactOdds, oddsType: type, id });
  // `ARROWS` has no entry for "EVEN", so the lookup below relies on this check.
  if (!isShown || direction === 'EVEN') return null;
  const className = ARROWS[direction][inverse ? 'inverse' : 'plain'];
  return <BareView aria-hidden testID={`vui__market-button-arrow-${id}`} className={className} />;
}

function BqPlaceholderLogo({ className, fill }: { className?: string; fill: string }) {
  const color = useThemeVar(fill);
  return (
    <View className={className}>
      <Svg width={20} height={21} viewBox="0 0 20 21" fill="none">
        <Path
          d="M0 1h2.4v5.2A4.7 4.7 0 1 1 0 10.3zM4.7 8a2.3 2.3 0 1 0 0 4.6 2.3 2.3 0 0 0 0-4.6z"
          fill={color}
          fillRule="evenodd"
        />
        <Path
          d="M20 20h-2.4v-5.6A4.7 4.7 0 1 1 20 10.3zM15.3 8a2.3 2.3 0 1 0 0 4.6 2.3 2.3 0 0 0 0-4.6z"
          fill={color}
          fillRule="evenodd"
        />
      </Svg>
    </View>
  );
}

/**
 * Anything but the two branded types, including no type at all, shows the two dashes.
 */
export function Placeholder({ placeholderType }: { placeholderType?: PlaceholderType }) {
  return (
    <View aria-hidden testID="market-button-placeholder" className="w-full items-center justify-center">
      {placeholderType === 'branded-vrn' ? (
        <Icon name="brand_vrn_goblet" color="fg-subtle" size={20} decorative />
      ) : placeholderType === 'branded-bq' ? (
        <BqPlaceholderLogo fill="--color-fg-subtle" />
      ) : (
        <Heading size="sm-bold" color="fg-subtle">
          --
        </Heading>
      )}
    </View>
  );
}

/**
 * Positioned against the wrapper, which `MarketButton` makes `relative` when there is a tooltip.
 * It takes no pointer events, so it does not block what it covers.
 */
export function MarketButtonTooltip({ text, orientation }: MarketButtonTooltipProps) {
  const fill = useThemeVar('--color-status-informational');
  const isAbove = orientation === 'top';
  // The pointer is the first child, so above the button the column is reversed to put it beneath
  // the text, with its tip down. Without an `orientation` the tooltip sits below and has no
  // pointer.
  const place = isAbove ? 'bottom-full -mb-[2px] flex-col-reverse' : 'top-full -mt-[2px]';
  return (
    <View className={`pointer-events-none absolute inset-x-0 z-20 items-center ${place}`}>
      {orientation && (
        <Svg width={8} height={4} viewBox="0 0 8 4">
          <Path d={isAbove ? 'M0 0h8L4 4z' : 'M0 4h8L4 0z'} fill={fill} />
        </Svg>
      )}
      <View className="w-[200px] rounded-sm bg-status-informational px-xs py-[2px]">
        <Heading size="xs" color="fg-inverse" className="text-center" numberOfLines={1}>
          {text}
        </Heading>
      </View>
    </View>
  );
}
