import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** In place of the sports, in the menus and in the desktop's side bar. */
export function MenuFailed({ onRetry }: { onRetry: () => unknown }) {
  return (
    <View className="items-center gap-sm px-md py-xl">
      <Body color="fg-moderate" className="text-center" role="alert">
        We couldn’t load the sports.
      </Body>
      <Button type="secondary" size="sm" className="self-center" text="Try Again" onPress={() => void onRetry()} />
    </View>
  );
}
