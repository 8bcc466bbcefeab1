/*
 * Centres a short text where a panel has no cards to show.
 */
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

export const EmptyPanel = ({ text }: { text: string }) => (
  <View className="min-h-32 items-center justify-center p-lg">
    <Body size="sm" color="fg-moderate" className="text-center">
      {text}
    </Body>
  </View>
);
