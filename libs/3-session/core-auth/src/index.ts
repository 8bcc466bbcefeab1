export { authService } from './facade/authService';
export type { LoginCredentials, LoginResult } from './facade/adapter';
export { registerAuthAnalytics } from './facade/analytics';
export { isSessionHandoff } from './facade/stateWriter';

export { authState } from './state/authState';
export { biometricState, sessionState } from './state/biometricState';
export { ownerOfRequest } from './state/ownerOfRequest';
export { isWeb } from './state/platformTests';
export { parseSessionIdFromToken, parseSessionToken } from './state/sessionToken';
export { AuthStatus } from './state/types';
export type { AuthState, CsaInfo, UniverseAccount, User, UserAddress } from './state/types';
export { DEFAULT_USER } from './state/user';

export { AuthServiceLoginError } from './errors/authErrors';
export {
  getLoginErrorDisplay,
  getLoginErrorFlags,
  getLoginErrorPlace,
  isLoginMfaRequired,
  normalizePamLoginError,
  parseLoginMfaChallengeFromError,
  type LoginErrorDisplay,
  type LoginMfaChallenge,
} from './errors/loginErrors';

export { createIdentityApi } from './identity/createIdentityApi';
export { type MfaChannel } from './identity/mfaSchemas';
export {
  formatPhoneForPush,
  extractMfaIdFromUnknown,
  parseActionRequiresMfa,
  buildMfaSubtitle,
} from './identity/mfaWire';

export { type GlobalAccountsApi } from './players/createGlobalAccountsApi';
export { type AccountMatchResponse } from './players/globalAccountsSchemas';

export { PamAuthAdapter } from './pam/PamAuthAdapter';

export { pamDiffusionService } from './push/PamDiffusionService';
export { pamDiffusionState } from './push/pamDiffusionState';

export { extractHttpStatus } from './requests/extractHttpStatus';
export { timeLimitDeferralService, timeLimitDeferralState$ } from './timeLimit/timeLimitDeferral';
export { useTimeLimitDeferralWiring } from './timeLimit/useTimeLimitDeferralWiring';

export {
  usePlayableCashBalanceInCents,
  usePlayableCashBalanceInDollars,
  useUnavailableCashBalanceInCents,
} from './wallet/useBalances';
export { getPlayableCashBalanceInCents, wireWalletSync } from './wallet/walletSync';

export {
  registerSessionExpiredInterceptor,
  suspendSessionExpiredInterceptor,
} from './keepalive/sessionExpiredInterceptor';
export { sessionKeepalive } from './keepalive/sessionKeepalive';

export { resetNavigationStack } from './hooks/resetNavigation';
export { useAnalyticsIdentify } from './hooks/useAnalyticsIdentify';
export { useAuthGuard } from './hooks/useAuthGuard';
export { useAuthState } from './hooks/useAuthState';
export { useIsAuthFlowInProgress } from './hooks/useIsAuthFlowInProgress';
export { useLogin } from './hooks/useLogin';
export { useLogout } from './hooks/useLogout';
export { useUser } from './hooks/useUser';
