import { Image } from 'expo-image';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { LinearGradient, Path, RadialGradient, Rect, Stop } from 'react-native-svg';

/** Rays in the night: what a board without a picture of its own lies on. */
function CardBackground() {
  const id = useId().replace(/[^\w]/g, '');
  return (
    <Svg width="100%" height="100%" viewBox="0 0 300 150" preserveAspectRatio="xMidYMid slice" aria-hidden>
      <LinearGradient id={`night_${id}`} x1="0" y1="0" x2="1" y2="1">
        <Stop offset="0" stopColor="#131828" />
        <Stop offset="0.55" stopColor="#2B2350" />
        <Stop offset="1" stopColor="#56107F" />
      </LinearGradient>
      <RadialGradient id={`glow_${id}`} cx="80%" cy="45%" rx="45%" ry="70%">
        <Stop offset="0" stopColor="#F537B6" stopOpacity={0.45} />
        <Stop offset="1" stopColor="#F537B6" stopOpacity={0} />
      </RadialGradient>
      <Rect width={300} height={150} fill={`url(#night_${id})`} />
      <Path
        d="M240 68L150-30h34zM240 68L222-30h30zM240 68L296-30h30zM240 68L330 20v28zM240 68L330 96v30zM240 68L150 180h-36zM240 68L222 180h-30z"
        fill="#FFFFFF"
        fillOpacity={0.05}
      />
      <Rect width={300} height={150} fill={`url(#glow_${id})`} />
    </Svg>
  );
}

/** The picture of a board, to its edges. It says nothing that the text over it doesn't. */
export const BoardPicture = ({ uri }: { uri?: string | null }) => (
  <View pointerEvents="none" aria-hidden style={StyleSheet.absoluteFill}>
    {uri ? (
      <Image source={{ uri }} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
    ) : (
      <CardBackground />
    )}
  </View>
);
