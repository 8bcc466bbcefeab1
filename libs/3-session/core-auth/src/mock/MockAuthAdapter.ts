/*
 * Stands in for the real adapter with fixed data and one piece of state, whether somebody is
 * logged in. Logging in, completing the second step and setting a token turn that on; logging out
 * turns it off. The two read methods depend on it: the status falls back to unauthenticated, while
 * the user details are refused. No credentials, codes or tokens are compared with anything.
 */
import type {
  AuthAdapter,
  AuthStatusRecord,
  LoginCredentials,
  LoginResult,
  ResendLoginMfaInput,
} from '../facade/adapter';
import { platformNow } from '@varantis/platform';
import { AuthStatus, Permission, type User } from '../state/types';

/**
 * One shared object, returned by reference from both read methods, so a caller that changed it
 * would change it for all later reads.
 */
const mockUser: User = {
  id: 'mock-user-123',
  globalId: 'testuser',
  firstName: 'Test',
  middleName: null,
  lastName: 'User',
  dateOfBirth: '1990-01-15',
  email: 'testuser@example.com',
  mobileNumber: '7025550123',
  countryCallCode: '+1',
  address: {
    street: '123 Mock Street',
    houseNumber: null,
    city: 'Las Vegas',
    postCode: '89101',
    state: 'NV',
    country: 'US',
  },
  currency: 'USD',
  oddsFormat: 'american',
  selectedLanguage: 'en-US',
  timezone: 'America/New_York',
  emailCommunication: true,
  accountStatus: 'active',
  isVerified: true,
  permissions: [Permission.PLACE_BET, Permission.VIEW_GAMES],
  lastLoginDatetime: null,
  isTestAccount: false,
  acceptedLatestTerms: true,
  rgAcknowledgementDatetime: null,
  multiverse: [{ universe: 'bq-nv', playerId: 'mock-user-123' }],
  mergeNotify: false,
  alternateReference: null,
  regionFields: null,
};

/**
 * Used for the opened session and for the status alike, so that both name the same token.
 */
const SESSION_TOKEN = 'mock-session-token';

/**
 * A function, so that each login gets its own start time; the rest is the same every time.
 */
const openSession = (): LoginResult => ({
  playerId: 'mock-player-123',
  sessionId: 'mock-session-456',
  sessionToken: SESSION_TOKEN,
  sessionStartsAt: new Date(platformNow()).toISOString(),
  userName: 'testuser',
});

/** Lets the facade and its screens run without the platform: every call succeeds at once. */
export default class MockAuthAdapter implements AuthAdapter {
  /**
   * Lives in the instance: a new adapter starts logged out.
   */
  private authenticated = false;

  onInit(): void {
    console.info('CoreAuth: MockAuthAdapter initialized');
  }

  /**
   * Succeeds for any name and password and answers with a full session, so the login does not stop
   * for a code.
   */
  async onLogin({ username }: LoginCredentials): Promise<LoginResult> {
    console.info('CoreAuth: MockAuthAdapter.onLogin()', username);
    this.authenticated = true;
    return { ...openSession(), tempAuthToken: 'mock-temp-auth-token' };
  }

  async completeLoginMfa(): Promise<LoginResult> {
    this.authenticated = true;
    return openSession();
  }

  /**
   * Hands the same challenge back, so an id that the caller already holds stays valid after a
   * resend.
   */
  async resendLoginMfaPush({ mfaId }: ResendLoginMfaInput): Promise<{ id: string }> {
    return { id: mfaId };
  }

  async onLogout(): Promise<void> {
    console.info('CoreAuth: MockAuthAdapter.onLogout()');
    this.authenticated = false;
  }

  async onGetAuthStatus(): Promise<AuthStatus | AuthStatusRecord> {
    // Without a login the bare status is enough; only the authenticated answer carries a record
    // with user and token.
    if (!this.authenticated) return AuthStatus.UNAUTHENTICATED;
    return { status: AuthStatus.AUTHENTICATED, user: mockUser, sessionToken: SESSION_TOKEN };
  }

  async onGetUserDetails(): Promise<User> {
    // The one call here that can reject. Callers have to log in or set a token first.
    if (!this.authenticated) throw new Error('Not authenticated');
    return mockUser;
  }

  async onForgotPassword(email: string): Promise<void> {
    console.info('CoreAuth: MockAuthAdapter.onForgotPassword()', email);
  }

  async onForgotEmail(phone: string, options?: { mfaId?: string }): Promise<{ email: string }> {
    console.info('CoreAuth: MockAuthAdapter.onForgotEmail()', phone, options);
    return { email: 'testuser@example.com' };
  }

  /**
   * The token is not kept: the status goes on reporting the fixed one.
   */
  async onSetToken(_token: string, playerId: string): Promise<void> {
    console.info('CoreAuth: MockAuthAdapter.onSetToken()', playerId);
    this.authenticated = true;
  }
}
