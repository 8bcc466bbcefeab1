import { useCasinoFlag, useVarantisRewardsFlag } from '@varantis/feature-flags';
import { useVarantisRewards } from '@varantis/reward-center-data/loyalty';
import { View } from 'react-native';
import { CasinoBonusCashDisplay } from '../bonuses/CasinoBonusCashDisplay';
import { VarantisRewardsUserInfo } from '../loyalty/MemberInfo';

/** What the player has, above what they can get: the loyalty account or, without one, the casino's bonus cash. */
export function ForYouRewardsHeader() {
  const hasProgramme = useVarantisRewardsFlag();
  const hasCasino = useCasinoFlag();
  const { data: account } = useVarantisRewards();
  if (hasProgramme && account) {
    return (
      <View className="px-md pt-md">
        <VarantisRewardsUserInfo />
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
