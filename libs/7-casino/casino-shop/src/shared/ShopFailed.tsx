/*
 * Shows a centred failure notice whose button hands the retry to the caller through onRetry; it
 * keeps no state itself.
 */
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

export const ShopFailed = ({ onRetry }: { onRetry: () => void }) => (
  <View className="min-h-64 flex-1 items-center justify-center gap-md p-lg">
    <Body size="md" className="text-center">
      Something went wrong. Please try again.
    </Body>
    <Button className="self-center" text="Try again" onPress={onRetry} />
  </View>
);
