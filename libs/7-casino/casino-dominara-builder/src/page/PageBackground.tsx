/*
 * Layers a gradient, a skyline and looping sparks behind the content, and takes no touches.
 */
import { VectorAnimation } from '@varantis/casino-ui/animation';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { embers } from '../animations/embers';
import { VRDB_GRADIENT } from '../look/palette';
import { Skyline } from '../look/Skyline';

/** A city at night, with sparks that rise from it. */
export function PageBackground() {
  const { width, height } = useWindowDimensions();
  // The sparks are square and must span the width, yet stay large in a tall window: 390 by 844
  // gives 506.4, not 390. The container clips what sticks out.
  const side = Math.max(width, height * 0.6);
  return (
    <View pointerEvents="none" aria-hidden style={StyleSheet.absoluteFill} className="overflow-hidden">
      <LinearGradient {...VRDB_GRADIENT} style={StyleSheet.absoluteFill} />
      <Skyline height={Math.min(260, height * 0.26)} />
      <View className="absolute bottom-0 self-center">
        <VectorAnimation source={embers} loop width={side} height={side} />
      </View>
    </View>
  );
}
