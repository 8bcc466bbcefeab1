import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** Stands in place of the rows, also in the narrow menu beside a desktop's pages. */
export const MenuFailed = ({ onRetry }: { onRetry: () => unknown }) => (
  <View className="items-center gap-sm px-md py-xl">
    <Body color="fg-moderate" className="text-center" role="alert">
      We couldn’t load the sports.
    </Body>
    <Button type="secondary" size="sm" className="self-center" text="Try Again" onPress={() => void onRetry()} />
  </View>
);
