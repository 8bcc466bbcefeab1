import { askForNewBets } from '@varantis/betslip-data/store';
import type { BetslipPlayerProps } from '@varantis/betslip-ui/hosts';
import { openDepositImperative } from '@varantis/cashier/open';
import { useAuthState, usePlayableCashBalanceInDollars } from '@varantis/core-auth';
import { GEO_ROUTE_PATH } from '@varantis/core-geolocation/routes';
import { GeoCompliance, GeoComplianceCheckReason, useGeoCompliance } from '@varantis/core-geolocation/store';
import { Kyc } from '@varantis/core-kyc/store';
import { oddsSettingsModalVisible$ } from '@varantis/global-header';
import { ROUTES } from '@varantis/sportsbook-shared';
import { router } from 'expo-router';

const waysOut = {
  onOddsSettingsPress: () => oddsSettingsModalVisible$.set(true),
  onLoginPress: () => router.navigate('/login'),
  onConfirmIdentityPress: () => Kyc.openVerification(),
  onGeoRetry: () => GeoCompliance.checkLocation(GeoComplianceCheckReason.MANUAL_REFRESH),
  onGeoHelp: () => router.navigate(GEO_ROUTE_PATH),
  // The stake is the player's to choose, so only what is missing for it is asked for.
  onDepositPress: (stakeCents: number, balanceCents: number) =>
    void openDepositImperative('BETSLIP', { requiredFunds: stakeCents - balanceCents }),
  onViewOpenBets: () => {
    askForNewBets();
    router.navigate(ROUTES.BETS.path());
  },
  onLearnMore: () => router.navigate(ROUTES.PROMOS.path()),
} satisfies Partial<BetslipPlayerProps>;

/** What the betslip has to know of the player, and where the ways out of each hindrance lead. */
export function useBetslipPlayer(): BetslipPlayerProps & typeof waysOut {
  const { isAuthenticated } = useAuthState();
  const balance = usePlayableCashBalanceInDollars() ?? undefined;
  const { state, lastStableStatus } = useGeoCompliance();
  // A location that was good a moment ago still is while it is checked again.
  const isRechecking = state.status === 'checking' && lastStableStatus === 'in-bounds';
  return { isAuthenticated, balance, geoStatus: isRechecking ? 'in-bounds' : state.status, ...waysOut };
}
