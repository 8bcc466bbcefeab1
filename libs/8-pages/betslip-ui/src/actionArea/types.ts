import type { GeoComplianceState } from '@varantis/core-geolocation/store';

export type GeoStatus = GeoComplianceState['status'];

/** What a host knows of the player, and where the ways out of each blocking state lead. */
export interface BetslipPlayerProps {
  isAuthenticated: boolean;
  /** Cash in dollars; absent while no balance is known. */
  balance?: number;
  geoStatus: GeoStatus;
  onOddsSettingsPress: () => void;
  onLoginPress?: () => void;
  onDepositPress?: (stakeCents: number, balanceCents: number) => void;
  onConfirmIdentityPress?: () => void;
  onGeoRetry?: () => void;
  onGeoHelp?: () => void;
  onViewOpenBets?: () => void;
  /** More about a state where betting is not open yet. */
  onLearnMore?: () => void;
}
