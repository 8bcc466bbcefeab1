export { authService, authService as default } from './facade/authService';
export { Auth } from './facade/Auth';
export type {
  AuthAdapter,
  AuthStatusRecord,
  LoginCredentials,
  LoginMfaInput,
  LoginResult,
  ResendLoginMfaInput,
} from './facade/adapter';
export { registerAuthAnalytics, type AuthAnalytics, type AuthEvent } from './facade/analytics';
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
export type {
  AuthState,
  CsaInfo,
  PamLogoutReason,
  RegionFields,
  UniverseAccount,
  User,
  UserAddress,
} from './state/types';
export { DEFAULT_USER, fallbackUser } from './state/user';

export {
  LOGIN_ERROR_BODY_KEYS,
  type LoginErrorBodyKey,
  type LoginErrorPlace,
  type LoginErrorRule,
  LOGIN_ERROR_RULES,
  LOGIN_ERROR_BY_STATUS,
  LOGIN_FAILED,
  STATUS_CHECK_TIMEOUT_MS,
  MFA_ERROR_TEXTS,
  MFA_DEFAULT_LOCKOUT_MS,
  KEEPALIVE,
  PAM_STORAGE_PREFIX,
  SESSION_TOKEN_KEY,
  PLAYER_CONTEXT_KEY,
  SESSION_STARTS_AT_KEY,
  LAST_LOGIN_DATETIME_KEY,
  ACCOUNT_CLOSED_KEY,
  DEVICE_ID_KEY,
  DEVICE_FOOTPRINT_KEY,
  PENDING_TIME_LIMIT_LOGOUT_KEY,
  SHOW_GAMING_LIMITS_KEY,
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

export {
  createIdentityApi,
  createIdentityMfaApi,
  type IdentityApi,
  type IdentityApiConfig,
} from './identity/createIdentityApi';
export { getMfaHttpDebugLog, setMfaHttpDebugLog } from './identity/mfaHttpDebugLog';
export {
  MfaChannelSchema,
  type MfaChannel,
  MfaFailureReasonSchema,
  type MfaFailureReason,
  MfaPushRequestSchema,
  type MfaPushRequest,
  PushMfaByMfaIdRequestSchema,
  MfaPushResponseSchema,
  type MfaPushResponse,
  MfaAuthRequestSchema,
  MfaAttemptResponseSchema,
  type MfaAttemptResponse,
  MfaV3ProofResponseSchema,
  MfaV3AttemptResponseSchema,
  type MfaV3ProofResponse,
  ActionRequiresMfaSchema,
  MfaChallengeSchema,
  type MfaChallenge,
  type UserIdentifier,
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
  type PasskeyCreationOptions,
  PasskeyRequestOptionsSchema,
  type PasskeyRequestOptions,
  PasskeyRegistrationOptionsResponseSchema,
  PasskeyAuthenticationOptionsResponseSchema,
  PasskeyAuthenticationResultSchema,
  PasskeyCredentialSchema,
  type PasskeyCredential,
  PasskeyCredentialsResponseSchema,
} from './identity/passkeySchemas';

export { createGlobalAccountsApi, type GlobalAccountsApi } from './players/createGlobalAccountsApi';
export { createPlayerApi, type PlayerApi, type PlayerUpdate } from './players/createPlayerApi';
export {
  MismatchingFieldsSchema,
  MatchTargetSchema,
  TargetMatchSchema,
  AccountMatchResponseSchema,
  type AccountMatchResponse,
  ProfileSyncMfaChallengeSchema,
  ProfileSyncResponseSchema,
  type ProfileSyncResponse,
  ProfileMergeResponseSchema,
  type ProfileMergeResponse,
} from './players/globalAccountsSchemas';
export { PamApiHttpError } from './players/PamApiHttpError';

export { normalizePamGatewayMfaError } from './pam/normalizePamGatewayMfaError';
export { PamAuthAdapter, type PamAuthAdapterOptions } from './pam/PamAuthAdapter';

export { PamDiffusionService, pamDiffusionService } from './push/PamDiffusionService';
export {
  INITIAL_PAM_DIFFUSION_STATE,
  pamDiffusionState,
  type PamConnectionStatus,
  type PamDiffusionState,
  type PamSlot,
} from './push/pamDiffusionState';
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

export { createSessionApi, type SessionApi } from './session/createSessionApi';
export { extractHttpStatus } from './session/extractHttpStatus';
export { timeLimitDeferralService, timeLimitDeferralState$ } from './session/timeLimitDeferral';
export { useTimeLimitDeferralWiring, type GameTopics } from './session/useTimeLimitDeferralWiring';

export { CURRENCY_SYMBOLS, formatCentsAsCurrency, formatCurrency, formatCurrencyCompact } from '@varantis/platform';
export {
  usePlayableCashBalanceInCents,
  usePlayableCashBalanceInDollars,
  useUnavailableCashBalanceInCents,
  useUnavailableCashBalanceInDollars,
} from './wallet/useBalances';
export {
  getPlayableCashBalanceInCents,
  setWalletBalances,
  wireWalletSync,
  type WalletBalances,
} from './wallet/walletSync';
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
export { useAuthState, type AuthStateView } from './hooks/useAuthState';
export { useIsAuthFlowInProgress } from './hooks/useIsAuthFlowInProgress';
export { useLogin, type LoginOutcome, type ResendOutcome } from './hooks/useLogin';
export { useLogout } from './hooks/useLogout';
export { useSetToken } from './hooks/useSetToken';
export { useUser } from './hooks/useUser';
