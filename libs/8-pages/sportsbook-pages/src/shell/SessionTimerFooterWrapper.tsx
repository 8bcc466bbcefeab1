import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { View } from 'react-native';
import { fetchedOnUse } from '@varantis/platform';

/** As high as the clock's lines, which wrap on a phone: the tab bar must not grow when its code arrives. */
const room = (
  <View className="flex-row flex-wrap gap-x-md px-md py-2xs">
    <View className="h-4 w-[187px]" />
    <View className="h-4 w-[115px]" />
    <View className="h-4 w-[200px]" />
  </View>
);

const SessionTimerFooter = fetchedOnUse(
  async () => (await import('@varantis/responsible-gaming/footers/session')).SessionTimerFooter,
  room,
);

/** The session's clock: on the tab bar, to whose height it belongs, and below every page that has none. */
export function SessionTimerFooterWrapper() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { isAuthenticated } = useUser();
  return isAuthenticated && jurisdictionCode ? <SessionTimerFooter jurisdiction={jurisdictionCode} /> : null;
}
