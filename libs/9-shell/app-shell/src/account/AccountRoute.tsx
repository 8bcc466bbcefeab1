import { useIsKycLoading, useIsKycVerified } from '@varantis/core-kyc/store';
import { AccountScreen } from '@varantis/my-account/menu';
import { AccountMenuWithPreferences } from './AccountMenuWithPreferences';

export function AccountRoute() {
  const isVerified = useIsKycVerified();
  // Until the status is known, nothing is taken away from a player.
  const isKycLoading = useIsKycLoading();
  return (
    <AccountMenuWithPreferences isVerified={isVerified || isKycLoading}>
      <AccountScreen />
    </AccountMenuWithPreferences>
  );
}
