import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useOptionalNumpadContext } from './NumpadProvider';

/** Notes where a bet's card begins in its panel, so that the slip can bring the edited one above the numpad. */
export function CardSlot({ id, testID, children }: { id: string; testID?: string; children: ReactNode }) {
  const numpad = useOptionalNumpadContext();
  return (
    <View testID={testID} onLayout={({ nativeEvent }) => numpad?.cardOffsets.set(id, nativeEvent.layout.y)}>
      {children}
    </View>
  );
}
