/*
 * Draws the vector icons of the live-table views: a free seat, a taken seat and a clock. The two
 * seat icons share one figure, and the taken one lays a cross over it.
 */
import Svg, { Circle, Path } from 'react-native-svg';

/**
 * The seat and schedule views put a spoken label on the element around the icons, so screen
 * readers have to skip the drawings.
 */
const HIDDEN = { 'aria-hidden': true, accessibilityElementsHidden: true } as const;

interface PersonIconProps {
  size: number;
  color?: string;
}

/**
 * Has no fill of its own: both shapes inherit it from the Svg around them, which lets each icon
 * choose its colour.
 */
const Person = () => (
  <>
    <Circle cx={12} cy={7.5} r={4.5} />
    <Path d="M12 13.6c-5 0-8.6 2.7-8.6 6.2 0 1 .7 1.7 1.7 1.7h13.8c1 0 1.7-.7 1.7-1.7 0-3.5-3.6-6.2-8.6-6.2Z" />
  </>
);

/** A free seat. */
export const PersonIcon = ({ size, color = '#5BE38B' }: PersonIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill={color} {...HIDDEN}>
    <Person />
  </Svg>
);

/** A taken one. */
export const XPersonIcon = ({ size, color = '#A9AFB8' }: PersonIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill={color} fillOpacity={0.75} {...HIDDEN}>
    <Person />
    <Path d="M3 3l18 18M21 3L3 21" stroke="#F2545B" strokeWidth={2.8} strokeLinecap="round" />
  </Svg>
);

/**
 * The even-odd rule cuts the inner circle out of the outer one, which leaves a ring, and fills the
 * hands inside it again.
 */
export const ScheduleIcon = ({ size = 16, color = '#259CFF' }: { size?: number; color?: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" testID="live-dealer-schedule" {...HIDDEN}>
    <Path
      fill={color}
      fillRule="evenodd"
      d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20Zm0 2a8 8 0 1 1 0 16 8 8 0 0 1 0-16Zm-1 2.5v6l4.6 3.4 1.2-1.6-3.8-2.8v-5h-2Z"
    />
  </Svg>
);
