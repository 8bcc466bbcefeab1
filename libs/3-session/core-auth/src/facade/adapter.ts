/*
 * The contract between the auth facade and whatever platform keeps the accounts. The facade calls
 * an adapter, which answers with a LoginResult or a status, and the functions in stateWriter.ts
 * publish those values. Methods marked optional are abilities that an adapter may lack, so a
 * caller must check for them first.
 */
import type { IdentityApi } from '../identity/createIdentityApi';
import type { MfaChannel } from '../identity/mfaSchemas';
import type { GlobalAccountsApi } from '../players/createGlobalAccountsApi';
import type { PlayerApi } from '../players/createPlayerApi';
import type { AuthStatus, CsaInfo, User } from '../state/types';

export interface LoginCredentials {
  username: string;
  password: string;
}

export interface LoginMfaInput {
  credentials: LoginCredentials;
  code: string;
  mfaId: string;
  disableMFA?: boolean;
}

export interface ResendLoginMfaInput {
  mfaId: string;
  channel?: MfaChannel;
}

export interface LoginResult {
  /** Empty when no session was opened; so are the next two. */
  playerId: string;
  sessionId: string;
  sessionToken: string;
  sessionStartsAt?: string;
  /**
   * Published together with csaInfo by setPendingCsaLogin, while the status is still
   * UNAUTHENTICATED.
   */
  tempAuthToken?: string;
  csaInfo?: CsaInfo;
  userName: string;
}

/**
 * The fuller answer to onGetAuthStatus. A bare AuthStatus is allowed too, so the reader has to
 * tell the two apart before touching a field.
 */
export interface AuthStatusRecord {
  status: AuthStatus;
  user?: User | null;
  sessionToken?: string | null;
  playerId?: string | null;
  sessionStartsAt?: string | null;
}

/** What the facade needs of a platform that keeps player accounts. */
export interface AuthAdapter {
  onInit(): void | Promise<void>;
  /** Calls back when the adapter has dropped its session unasked: another browser tab took it away. */
  watchSessionEnd?(listener: () => void): void;
  onGetAuthStatus(): Promise<AuthStatus | AuthStatusRecord>;
  onGetUserDetails(): Promise<User>;
  onLogin(credentials: LoginCredentials): Promise<LoginResult>;
  completeLoginMfa?(input: LoginMfaInput): Promise<LoginResult>;
  /**
   * The returned id has the same role as mfaId in the result of a push, so callers should take it
   * from here.
   */
  resendLoginMfaPush?(input: ResendLoginMfaInput): Promise<{ id: string }>;
  onLogout(): Promise<void>;
  onSetToken?(
    token: string,
    playerId: string,
    sessionStartsAt?: string,
    lastLoginDatetime?: string | null,
  ): Promise<void>;
  onClearSession?(): Promise<void>;
  onClearAccountClosed?(): Promise<void>;
  onForgotPassword(email: string): Promise<unknown>;
  onForgotEmail(phone: string, options?: { mfaId?: string }): Promise<{ email: string }>;
  getIdentityMfaApi?(): IdentityApi;
  getPlayerApi?(): PlayerApi;
  getGlobalAccountsApi?(): GlobalAccountsApi;
}
