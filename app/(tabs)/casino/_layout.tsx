import { TabStack } from '@varantis/app-shell/TabStack';
import { fetchedOnUse } from '@varantis/platform';
import { View } from 'react-native';

/** Below a category that is opened by its address stands the lobby. */
export const unstable_settings = { anchor: 'index' };

const CasinoHost = fetchedOnUse(async () => (await import('@varantis/casino-lobby/host')).CasinoHost);

export default function CasinoLayout() {
  return (
    <>
      {/* The tab that was open before lies below, and would show through. */}
      <View className="flex-1 bg-bg-base">
        <TabStack />
      </View>
      <CasinoHost />
    </>
  );
}
