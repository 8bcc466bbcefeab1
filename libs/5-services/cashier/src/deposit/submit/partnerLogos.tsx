/*
 * Draws the two partners' names as SVG text, so no image has to load; both share one letter style
 * and a box of 80 by 20.
 */
import Svg, { Text, TSpan } from 'react-native-svg';

interface LogoProps {
  width?: number;
  height?: number;
}

/**
 * With the anchor in the middle, x 40 centres the name in the box 80 wide.
 */
const LETTERS = { x: 40, y: 16, fontSize: 18, fontWeight: '800', fontStyle: 'italic', textAnchor: 'middle' } as const;

// The button that they stand on has the name already.
const HIDDEN = { 'aria-hidden': true, accessible: false } as const;

export const PayPalLogo = ({ width = 80, height = 20 }: LogoProps) => (
  <Svg {...HIDDEN} width={width} height={height} viewBox="0 0 80 20">
    <Text {...LETTERS}>
      <TSpan fill="#003087">Pay</TSpan>
      <TSpan fill="#009cde">Pal</TSpan>
    </Text>
  </Svg>
);

export const VenmoLogo = ({ width = 80, height = 20, color = '#fff' }: LogoProps & { color?: string }) => (
  <Svg {...HIDDEN} width={width} height={height} viewBox="0 0 80 20">
    <Text {...LETTERS} fill={color}>
      venmo
    </Text>
  </Svg>
);
