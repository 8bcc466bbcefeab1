/*
 * Draws a single text with the test id `usable`, which the start benchmark waits for in the empty
 * app.
 */
import { Text, View } from 'react-native';

export default function Home() {
  return (
    <View>
      <Text testID="usable">Empty</Text>
    </View>
  );
}
