/*
 * Draws a left arrow and a cross on the same disc: the colour goes to outline and sign, the
 * background to the disc's filling.
 */
import Svg, { Circle, Path } from 'react-native-svg';

interface HeaderIconProps {
  color?: string;
  background?: string;
}

/**
 * The radius of 11.5 and half of the 1 wide outline make 12, so the circle just fits the 24 wide
 * box.
 */
const Disc = ({ color, background }: HeaderIconProps) => (
  <Circle cx={12} cy={12} r={11.5} fill={background} stroke={color} />
);

export const LeftCircleSvg = (props: HeaderIconProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <Disc {...props} />
    <Path d="M9.74 12L13.4 8.25L14.26 9.13L11.46 12L14.26 14.87L13.4 15.75Z" fill={props.color} />
  </Svg>
);

export const XCircleSvg = (props: HeaderIconProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <Disc {...props} />
    <Path
      d="M9.1 8.25L12 11.15L14.9 8.25L15.75 9.1L12.85 12L15.75 14.9L14.9 15.75L12 12.85L9.1 15.75L8.25 14.9L11.15 12L8.25 9.1Z"
      fill={props.color}
      fillRule="evenodd"
    />
  </Svg>
);
