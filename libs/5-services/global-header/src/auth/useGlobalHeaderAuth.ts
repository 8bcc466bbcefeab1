/*
 * Gathers login state, identity status, tier colour and the configured labels and button types
 * into one object for the header. Its presses go through `guardedPush`, and `avatar` is undefined
 * for a player who isn't logged in.
 */
import { useAuthState } from '@varantis/core-auth';
import { useIsKycLoading, useIsKycVerified } from '@varantis/core-kyc/store';
import { useValue } from '@varantis/state';
import { globalHeaderConfig } from '../globalHeaderConfig';
import { useGuardedNavigate } from '../navigation/useGuardedNavigate';
import { tierColor$ } from '../playerRewards';

/** What the header shows of the player: the avatar, or the two ways in. */
export function useGlobalHeaderAuth() {
  const { isAuthenticated } = useAuthState();
  const isVerified = useIsKycVerified();
  const isKycLoading = useIsKycLoading();
  const borderColor = useValue(tierColor$);
  const { guardedPush } = useGuardedNavigate();
  // An unknown status counts as not verified, so without the test for loading the avatar would
  // show the alert until the first result arrives.
  const needsVerification = !isKycLoading && !isVerified;

  return {
    isLoggedIn: isAuthenticated,
    onLogin: () => guardedPush('/login'),
    onJoin: () => guardedPush('/registration?entry=header'),
    ...globalHeaderConfig.authLabels,
    ...globalHeaderConfig.authButtonTypes,
    avatar: isAuthenticated
      ? {
          onPress: () => guardedPush('/account'),
          status: needsVerification ? ('alert' as const) : undefined,
          borderColor,
        }
      : undefined,
  };
}
