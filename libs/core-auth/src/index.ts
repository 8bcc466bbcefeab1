export { authService, authService as default } from './facade/authService';
export { Auth } from './facade/Auth';
export type { AuthAdapter, LoginCredentials, LoginMfaInput, LoginResult } from './facade/adapter';
export { registerAuthAnalytics, type AuthEvent } from './facade/analytics';
export { isSessionHandoff } from './facade/stateWriter';
export { mapPamLogoutReasonToMethod, trackLogout } from './facade/trackLogout';

export { authState } from './state/authState';
export { biometricState, sessionState } from './state/biometricState';
export {
  AUTH_FLOW_DEBUG,
  createAuthFlowDebugLog,
  isAuthFlowDebugEnabled,
  redactLoginPayloadForLog,
  redactSensitiveJsonForLog,
} from './state/debugLog';
export { isAndroid, isIos, isWeb } from './state/platformTests';
export { parseSessionIdFromToken, parseSessionToken, type SessionTokenClaims } from './state/sessionToken';
export { AuthStatus, Permission } from './state/types';
export type { AuthState, CsaInfo, PamLogoutReason, UniverseAccount, User, UserAddress } from './state/types';
export { DEFAULT_USER, fallbackUser } from './state/user';

export {
  LOGIN_ERROR_BODY_KEYS,
  MFA_ERROR_TEXTS,
  PLAYER_CONTEXT_KEY,
  SESSION_STARTS_AT_KEY,
  LAST_LOGIN_DATETIME_KEY,
  ACCOUNT_CLOSED_KEY,
} from './choices';
export {
  AuthAdapterTimeoutError,
  AuthNotInitializedError,
  AuthServiceLoginError,
  AuthValidationError,
  type LoginErrorPayload,
} from './errors/authErrors';
export {
  getAuthApiErrorPayload,
  getLoginErrorDisplay,
  getLoginErrorFlags,
  getLoginErrorMessage,
  getLoginErrorPlace,
  getLoginErrorResponse,
  isLoginMfaRequired,
  normalizePamLoginError,
  parseLoginMfaChallengeFromError,
  summarizeAuthErrorBody,
  type LoginErrorDisplay,
  type LoginErrorFlags,
  type LoginMfaChallenge,
} from './errors/loginErrors';

export { createIdentityApi, createIdentityMfaApi } from './identity/createIdentityApi';
export { getMfaHttpDebugLog, setMfaHttpDebugLog } from './identity/mfaHttpDebugLog';
export {
  MfaChannelSchema,
  type MfaChannel,
  MfaFailureReasonSchema,
  MfaPushRequestSchema,
  PushMfaByMfaIdRequestSchema,
  MfaPushResponseSchema,
  MfaAuthRequestSchema,
  MfaAttemptResponseSchema,
  MfaV3ProofResponseSchema,
  MfaV3AttemptResponseSchema,
  ActionRequiresMfaSchema,
  MfaChallengeSchema,
} from './identity/mfaSchemas';
export {
  resolvePamApiBaseUrl,
  formatPhoneForPush,
  extractMfaIdFromUnknown,
  extractTempAuthTokenFromLoginPayload,
  parseActionRequiresMfa,
  buildMfaSubtitle,
} from './identity/mfaWire';
export {
  PasskeyCredentialDescriptorSchema,
  PasskeyCreationOptionsSchema,
  PasskeyRequestOptionsSchema,
  PasskeyRegistrationOptionsResponseSchema,
  PasskeyAuthenticationOptionsResponseSchema,
  PasskeyAuthenticationResultSchema,
  PasskeyCredentialSchema,
  PasskeyCredentialsResponseSchema,
} from './identity/passkeySchemas';

export { createGlobalAccountsApi, type GlobalAccountsApi } from './players/createGlobalAccountsApi';
export { createPlayerApi } from './players/createPlayerApi';
export {
  MismatchingFieldsSchema,
  MatchTargetSchema,
  TargetMatchSchema,
  AccountMatchResponseSchema,
  type AccountMatchResponse,
  ProfileSyncMfaChallengeSchema,
  ProfileSyncResponseSchema,
  ProfileMergeResponseSchema,
} from './players/globalAccountsSchemas';
export { PamApiHttpError } from './players/PamApiHttpError';

export { normalizePamGatewayMfaError } from './pam/normalizePamGatewayMfaError';
export { PamAuthAdapter } from './pam/PamAuthAdapter';

export { PamDiffusionService, pamDiffusionService } from './push/PamDiffusionService';
export { INITIAL_PAM_DIFFUSION_STATE, pamDiffusionState } from './push/pamDiffusionState';
export { evaluateSessionMessage } from './push/evaluateSessionMessage';
export {
  buildPamTopicPaths,
  buildPamTopicPrefix,
  extractTopicName,
  extractUniverseFromPrefix,
  mapConnectionState,
  PAM_SESSION_START_TOPICS,
  PAM_TOPIC_NAMES,
} from './push/pamTopics';
export { routeMessage } from './push/routeMessage';
export { usePamConnectionStatus, usePamSession } from './push/usePamSession';

export { createSessionApi } from './session/createSessionApi';
export { extractHttpStatus } from './session/extractHttpStatus';
export { timeLimitDeferralService, timeLimitDeferralState$ } from './session/timeLimitDeferral';
export { useTimeLimitDeferralWiring } from './session/useTimeLimitDeferralWiring';

export { CURRENCY_SYMBOLS, formatCentsAsCurrency, formatCurrency, formatCurrencyCompact } from '@varantis/platform';
export {
  usePlayableCashBalanceInCents,
  usePlayableCashBalanceInDollars,
  useUnavailableCashBalanceInCents,
  useUnavailableCashBalanceInDollars,
} from './wallet/useBalances';
export { getPlayableCashBalanceInCents, setWalletBalances, wireWalletSync } from './wallet/walletSync';
export { centsToDollars } from '@varantis/platform';

export {
  registerSessionExpiredInterceptor,
  suspendSessionExpiredInterceptor,
} from './keepalive/sessionExpiredInterceptor';
export { SessionActivityBoundary } from './keepalive/SessionActivityBoundary';
export { sessionKeepalive, sessionKeepaliveState$ } from './keepalive/sessionKeepalive';
export { useGameProviderKeepalive } from './keepalive/useGameProviderKeepalive';
export { useKeepAliveModal } from './keepalive/useKeepAliveModal';
export { useNavigationKeepalive } from './keepalive/useNavigationKeepalive';
export { useSessionKeepalive } from './keepalive/useSessionKeepalive';

export { RequiresAuthenticated, RequiresPermission } from './hooks/guards';
export { resetNavigationStack, resetToFreshLobby } from './hooks/resetNavigation';
export { useAnalyticsIdentify } from './hooks/useAnalyticsIdentify';
export { useAuthGuard } from './hooks/useAuthGuard';
export { useAuthState } from './hooks/useAuthState';
export { useIsAuthFlowInProgress } from './hooks/useIsAuthFlowInProgress';
export { useLogin } from './hooks/useLogin';
export { useLogout } from './hooks/useLogout';
export { useSetToken } from './hooks/useSetToken';
export { useUser } from './hooks/useUser';
