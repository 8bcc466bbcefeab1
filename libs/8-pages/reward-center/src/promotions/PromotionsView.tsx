/*
 * Shows the promotions page: a row of pills for the kinds, and below it the list of the chosen
 * one. The choice lives in the shared rewardCenter$ state, not in this component. Gaining focus
 * resumes opt-ins and invalidates the promotions.
 */
import { invalidateSportsbookPromotions, resumeOptIns } from '@varantis/reward-center-data/promotions';
import { rewardCenter$, setActivePromotionFilter } from '@varantis/reward-center-data/routes';
import { useValue } from '@varantis/state';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, type ReactNode } from 'react';
import { View } from 'react-native';
import { PillFilter } from '../tab/PillFilter';
import { SportsbookPromotionsList } from './SportsbookPromotionsList';
import { WelcomeOffer } from '../welcomeOffer/WelcomeOffer';
import { usePromotionVerticals } from './usePromotionVerticals';

/** All promotions, by kind. The casino's come from its own library. */
export function PromotionsView({ casinoPromosContent }: { casinoPromosContent?: ReactNode }) {
  const filter = useValue(rewardCenter$.activePromotionFilter);
  const { pills, isLoading } = usePromotionVerticals();
  useFocusEffect(
    useCallback(() => {
      // The empty dependency list keeps this callback the same between renders; a new one would
      // run the effect again.
      resumeOptIns();
      invalidateSportsbookPromotions();
    }, []),
  );

  // Undefined while the chosen kind still has a pill. Otherwise the first pill takes over, as when
  // a kind disappears; without pills there is nothing to fall back to.
  const fallback = pills.some(({ id }) => id === filter) ? undefined : pills[0]?.id;
  useEffect(() => {
    // While they load, the casino's is the only pill, and would take the page from whoever opened it.
    if (!isLoading && fallback) setActivePromotionFilter(fallback);
  }, [isLoading, fallback]);

  if (pills.length === 0) return <SportsbookPromotionsList firstCard={<WelcomeOffer />} />;
  return (
    <View className="flex-1">
      <PillFilter
        testID="promotions-filter"
        accessibilityLabel="Kinds of promotions"
        items={pills}
        active={filter}
        onChange={setActivePromotionFilter}
      />
      {filter === 'casino' ? (
        casinoPromosContent
      ) : (
        <SportsbookPromotionsList key={filter} vertical={filter} firstCard={<WelcomeOffer />} />
      )}
    </View>
  );
}
