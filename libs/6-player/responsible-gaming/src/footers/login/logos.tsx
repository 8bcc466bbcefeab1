/*
 * Draws two regional logos as vector graphics for the login footer, each with one set of colours
 * for dark and one for light surroundings.
 */
import { View } from 'react-native';
import Svg, { Circle, Path, Text } from 'react-native-svg';

/**
 * Decided by the caller, since the logos do not read the theme themselves.
 */
interface LogoProps {
  isDarkMode: boolean;
}

/** The state's program for those who gamble; the link around it names it. */
export const RgLogoMaPlayWell = ({ isDarkMode }: LogoProps) => (
  <Svg width={141} height={40} viewBox="0 0 141 40">
    <Circle cx={20} cy={20} r={16} fill={isDarkMode ? '#7FD1C1' : '#0B6E69'} />
    <Path d="M15 12l12 8-12 8z" fill={isDarkMode ? '#0B2B29' : '#FFFFFF'} />
    <Text x={42} y={26} fontSize={18} fontWeight="bold" fill={isDarkMode ? '#FFFFFF' : '#0B3B39'}>
      PlayWell
    </Text>
  </Svg>
);

/**
 * Unlike the PlayWell logo this one stands outside a link, so it carries its own label and is
 * announced as a single image.
 */
export const AlbertaLogo = ({ isDarkMode }: LogoProps) => (
  <View accessible role="img" accessibilityLabel="Alberta responsible gaming">
    <Svg width={150} height={40} viewBox="0 0 150 40">
      <Path d="M4 30C12 10 22 10 30 20s14 6 18-6v16z" fill={isDarkMode ? '#8FD694' : '#2B7A3D'} />
      <Text x={56} y={19} fontSize={13} fontWeight="bold" fill={isDarkMode ? '#FFFFFF' : '#1F3A26'}>
        Alberta
      </Text>
      <Text x={56} y={33} fontSize={11} fill={isDarkMode ? '#FFFFFF' : '#1F3A26'}>
        Play responsibly
      </Text>
    </Svg>
  </View>
);
