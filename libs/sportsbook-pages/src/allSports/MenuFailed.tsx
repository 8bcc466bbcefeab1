/*
 * Shows a centred message with one button below it, and a ready-made form of it for sports that
 * failed to load.
 */
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** Stands in place of the rows, with a way on. */
export function MenuMessage({ text, action, onPress }: { text: string; action: string; onPress: () => void }) {
  return (
    <View className="items-center gap-sm px-md py-xl">
      <Body color="fg-moderate" className="text-center" role="alert">
        {text}
      </Body>
      <Button type="secondary" size="sm" className="self-center" text={action} onPress={onPress} />
    </View>
  );
}

/**
 * `onRetry` may return anything, such as a refetch's promise: the result is dropped, so nothing
 * here waits for it.
 */
export const MenuFailed = ({ onRetry }: { onRetry: () => unknown }) => (
  <MenuMessage text="We couldn’t load the sports." action="Try Again" onPress={() => void onRetry()} />
);
