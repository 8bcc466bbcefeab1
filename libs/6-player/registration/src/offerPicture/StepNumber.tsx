/*
 * Draws a number in a circle of 32 by 32, whose size doesn't depend on how many digits it holds.
 */
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

const SIZE = 32;

export const StepNumber = ({ number }: { number: number }) => (
  <View
    className="items-center justify-center rounded-full border border-border-subtle bg-bg-base"
    style={{ width: SIZE, height: SIZE }}
  >
    <Body size="lg-bold" color="fg-moderate">
      {number}
    </Body>
  </View>
);
