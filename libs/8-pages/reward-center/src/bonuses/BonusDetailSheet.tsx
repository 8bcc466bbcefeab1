/*
 * Shows the sheet of one bonus, found by the id in the route. useBonus looks it up among the
 * sportsbook's and the casino's bonuses. A bonus that is found goes to BonusSheet, which switches
 * between its details and an explanation of its use; otherwise the sheet holds a skeleton, a
 * notice with a retry, or word that the bonus is gone.
 */
import { isCoolingOff$ } from '@varantis/cashier/open';
import { useAuthGuard } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import {
  BONUS_ENGINE_PATH,
  rewardsOf,
  transformCasinoBonus,
  type TransformedBonus,
  useCasinoBonusesQuery,
  useSportsbookBonus,
} from '@varantis/reward-center-data/bonuses';
import { REWARD_ROUTES } from '@varantis/reward-center-data/routes';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { getHowToUseDetailsPropsForBonusType, HowToUseBonusIcon, HowToUseDetails, HowToUseDone } from '../howToUse';
import { resolveTokenRoute } from '../promotions/links';
import { RewardSheet, sheetRouter } from '../sheet';
import { BonusDetailSheetBody } from './BonusDetailSheetBody';

/** Leaves the sheet for the page on which the bonus can be used. */
function useBetNowNavigation(bonus: TransformedBonus | null | undefined): () => void {
  // The target is worked out on the press from the bonus's token; without a bonus the resolver
  // gets undefined.
  const router = sheetRouter(useRouter());
  return () => router.navigate(resolveTokenRoute(bonus?.token));
}

/**
 * Asks both sources, since the id alone does not tell which one the bonus is from. If both know
 * it, the sportsbook's answer wins.
 */
function useBonus(bonusId: string) {
  const sportsbook = useSportsbookBonus(bonusId);
  const casino = useCasinoBonusesQuery(BONUS_ENGINE_PATH);
  // Transformed before the search, because the id to match is that of the transformed bonus, and
  // the sheet needs this shape anyway.
  const casinoBonus = rewardsOf(casino.data)
    .map(transformCasinoBonus)
    .find(({ id }) => id === bonusId);
  // Loading lasts until both queries are through, so a bonus is not called gone while one of them
  // may still bring it.
  return {
    bonus: sportsbook.data ?? casinoBonus ?? null,
    // Without sports there is nothing to bet on: a sports bonus, opened by its address, is only described.
    isCasino: isCasinoOnly || (!sportsbook.data && casinoBonus !== undefined),
    isLoading: sportsbook.isLoading || casino.isLoading,
    isError: sportsbook.isError,
    retry: sportsbook.refetch,
  };
}

const SheetSkeleton = () => (
  <View aria-busy>
    <Skeleton height={168} rounded="sm" />
    <View className="gap-sm p-md">
      <Skeleton width={180} height={16} />
      <Skeleton height={1} />
      <Skeleton width={120} height={14} />
      <Skeleton width={220} height={14} />
    </View>
  </View>
);

interface BonusSheetProps {
  bonus: TransformedBonus;
  isCasino: boolean;
}

function BonusSheet({ bonus, isCasino }: BonusSheetProps) {
  const betNow = useBetNowNavigation(bonus);
  const [isExplained, setIsExplained] = useState(false);
  const isCoolingOff = useValue(isCoolingOff$);
  const howToUse = getHowToUseDetailsPropsForBonusType(bonus.type);
  // Stays below the hooks: React needs the same hooks in every render, whichever of the two sheets
  // is returned.
  if (isExplained) {
    // Serves the sheet's own closing and the Done button, so both lead back to the details. The
    // key makes React mount a separate sheet here instead of reusing the one with the details.
    const close = () => setIsExplained(false);
    return (
      <RewardSheet
        key="how-to-use"
        label={bonus.displayName}
        onClose={close}
        footer={<HowToUseDone bonusType={howToUse.bonusType} onPress={close} />}
      >
        <HowToUseDetails {...howToUse} />
      </RewardSheet>
    );
  }
  // A casino bonus gets neither the button nor the how-to icon. During a cooling-off only the
  // button goes, so a sports bonus can still be read about but not bet with from here.
  return (
    <RewardSheet
      label={bonus.displayName}
      footer={isCasino || isCoolingOff ? undefined : <Button fluid text="Bet Now" onPress={betNow} />}
    >
      <BonusDetailSheetBody
        bonus={bonus}
        howTo={isCasino ? undefined : <HowToUseBonusIcon bonus={bonus} onPress={() => setIsExplained(true)} />}
      />
    </RewardSheet>
  );
}

/** The details of one bonus, whose id is in the address. */
export function BonusDetailSheet() {
  const { bonusId = '' } = useLocalSearchParams<{ bonusId: string }>();
  const router = sheetRouter(useRouter());
  const { bonus, isCasino, isLoading, isError, retry } = useBonus(bonusId);
  // Nobody is told that their bonus is gone before we know who they are.
  const { isAuthenticated } = useAuthGuard();
  // Comes before the checks for loading and errors, so a bonus at hand is shown even while the
  // other query is running or after it failed.
  if (bonus) return <BonusSheet bonus={bonus} isCasino={isCasino} />;
  // The order matters: a visitor who is not signed in sees the skeleton even after an error, and
  // "gone" is left for when loading has ended without one.
  return (
    <RewardSheet label="Bonus">
      {isLoading || !isAuthenticated ? (
        <SheetSkeleton />
      ) : isError ? (
        <PageNotice
          isError
          title="We couldn’t load this bonus"
          description="Please check your connection and try again."
          action={{ text: 'Try Again', onPress: () => void retry() }}
        />
      ) : (
        <PageNotice
          icon="icon_ui_gift"
          title="This bonus is gone"
          description="It was used or has expired. Have a look at what else is yours."
          action={{ text: 'See Your Bonuses', onPress: () => router.navigate(REWARD_ROUTES.bonuses) }}
        />
      )}
    </RewardSheet>
  );
}
