/*
 * Chooses between the loyalty account, a placeholder for it, the casino's bonus cash and nothing
 * at all. The two feature flags and the state of the account query decide, with the loyalty
 * programme going first.
 */
import { useCasinoFlag, useVarantisRewardsFlag } from '@varantis/feature-flags';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';
import { CasinoBonusCashDisplay } from '../bonuses/CasinoBonusCashDisplay';
import { VarantisRewardsUserInfo } from '../loyalty/MemberInfo';

/** What the player has, above what they can get: the loyalty account or, without one, the casino's bonus cash. */
export function ForYouRewardsHeader() {
  const hasProgramme = useVarantisRewardsFlag();
  const hasCasino = useCasinoFlag();
  const { data: account, isLoading } = useVarantisRewards();
  // While the account loads, a skeleton takes its place, so the bonus cash doesn't flash up for a
  // member. Once loading ends without an account, control falls through to the casino's display
  // below.
  if (hasProgramme && (account || isLoading)) {
    return (
      <View className="px-md pt-md">
        {account ? <VarantisRewardsUserInfo /> : <Skeleton width="100%" height={78} rounded="lg" />}
      </View>
    );
  }
  if (!hasCasino) return null;
  return (
    <View className="items-center px-md pt-md">
      <CasinoBonusCashDisplay showBorder />
    </View>
  );
}
