/*
 * Holds the pictures that are components of their own, because a single-path drawing can't express
 * them, and finds them by full icon name. getCustomIcon looks in the local table first and then
 * among the icons other code has registered. NamedImage passes the components a width, a height
 * and sometimes options, so each has to accept these.
 */
import type { ComponentProps, ComponentType } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { getRegisteredIcon } from '../../../setup/registrations';
import { useWithTeams } from '../../../setup/teamData';
import { cx } from '../../../styling/cx';

type SvgProps = ComponentProps<typeof Svg>;

interface LiveIconProps {
  width?: number | string;
  height?: number | string;
  className?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Reads "24px" as 24. Text without a leading number, such as "auto", and text that reads as 0 take
 * the fallback; a real number is kept as it is, even 0.
 */
const wholeNumber = (value: number | string | undefined, fallback: number) =>
  typeof value === 'number' ? value : Number.parseInt(value ?? '', 10) || fallback;

/**
 * The box is set on both views: the caller's style can change the outer one, while the dot inside
 * keeps its size.
 */
const LiveIcon = ({ width, height, className, style }: LiveIconProps) => {
  const box = { width: wholeNumber(width, 12), height: wholeNumber(height, 12) };
  return (
    <View className={cx('relative', className)} style={[box, style]}>
      <View className="rounded-full bg-highlight-accent" style={box} />
    </View>
  );
};

/**
 * Drawn for a 24 by 24 view box, which betGuard sets for both colourings.
 */
const SHIELD = 'M12 2l8 3v6c0 5-3.3 9-8 11-4.700-2-8-6-8-11V5z';

/**
 * Makes a component once per pair of colours, at import, so its identity stays the same between
 * renders. The props come after the defaults, so a given size wins over 24 while the view box
 * scales the shape.
 */
const betGuard = (body: string, check: string) =>
  function BetGuard(props: SvgProps) {
    return (
      <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
        <Path d={SHIELD} fill={body} />
        <Path d="M8 12l3 3 5-6" stroke={check} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    );
  };

/** The player-support tool's mark for dark and for light surfaces. */
const BetGuardIcon = betGuard('#FFFFFF', '#0B5A41');
/**
 * The two colours change places: a dark shield with a white tick.
 */
const BetGuardIconLight = betGuard('#0B5A41', '#FFFFFF');

/**
 * The frame starts at 0.5 and is 22 by 16, so its stroke of 1 ends exactly at the edges of the 23
 * by 17 view box and isn't cut off.
 */
const VarantiCashAtCasinoIcon = (props: SvgProps) => (
  <Svg width="23" height="17" viewBox="0 0 23 17" fill="none" {...props}>
    <Rect x={0.5} y={0.5} width={22} height={16} rx={2.5} fill="#0B3B2C" stroke="#E3C878" />
    <Circle cx={11.5} cy={8.5} r={4} stroke="#E3C878" strokeWidth={1.2} />
    <Path
      d="M9.800 6.800l1.700 3.800 1.700-3.800"
      stroke="#E3C878"
      strokeWidth={1.2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * The circles have their centres 3 apart and a radius of 3, so they overlap; the second is drawn
 * later and lets the first show through a little.
 */
const BrandCcMastercardVisaColor = (props: SvgProps) => (
  <Svg width="23" height="17" viewBox="0 0 23 17" fill="none" {...props}>
    <Rect x={0.5} y={0.5} width={22} height={16} rx={2.5} fill="#F1F3F5" stroke="#D5DADF" />
    <Circle cx={6.5} cy={8.5} r={3} fill="#EB001B" />
    <Circle cx={9.5} cy={8.5} r={3} fill="#F79E1B" fillOpacity={0.85} />
    <Path
      d="M14.500 6.500l1.500 4 1.600-4M19.500 6.500l-1 4"
      stroke="#1A1F71"
      strokeWidth={1.2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** Registered when the app is idle, which can be after a live game was drawn. */
const BaseballDiamondIcon = (props: object) => {
  // Looked up while drawing, not at import, so a later registration can still be found. Until
  // there is one, nothing is drawn.
  const Diamond = useWithTeams(() => getRegisteredIcon('icon_ui_baseball_diamond'));
  // oxlint-disable-next-line react/static-components -- registered once, at start-up
  return Diamond ? <Diamond {...props} /> : null;
};

// eslint-disable-next-line @typescript-eslint/no-explicit-any
const customIcons: Record<string, ComponentType<any> | undefined> = {
  icon_ui_live_animated: LiveIcon,
  icon_ui_baseball_diamond: BaseballDiamondIcon,
  brand_betguard_color_onDark: BetGuardIcon,
  brand_betguard_color_onLight: BetGuardIconLight,
  brand_betguard_color: BetGuardIcon,
  brand_vrn_cash_at_casino: VarantiCashAtCasinoIcon,
  brand_cc_mastercard_visa_color: BrandCcMastercardVisaColor,
};

/** Icons that belong to a higher library ("icon_ui_baseball_diamond") are registered by it. */
export const getCustomIcon = (name: string) => customIcons[name] ?? getRegisteredIcon(name);
