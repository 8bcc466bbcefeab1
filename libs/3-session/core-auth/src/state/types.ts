export enum AuthStatus {
  AUTHENTICATED = 'authenticated',
  UNAUTHENTICATED = 'unauthenticated',
  LOADING = 'loading',
  ERROR = 'error',
}

export enum Permission {
  PLACE_BET = 'place_bet',
  VIEW_GAMES = 'view_games',
  WITHDRAW = 'withdraw',
  DEPOSIT = 'deposit',
  VIEW_HISTORY = 'view_history',
  EDIT_PROFILE = 'edit_profile',
}

export interface UserAddress {
  street: string;
  houseNumber: string | null;
  city: string;
  postCode: string;
  state: string;
  country: string;
}

export interface UniverseAccount {
  universe: string;
  playerId: string;
}

export interface RegionFields {
  occupation: string;
  jobTitle: string;
  employerName: string;
}

export interface User {
  /** The account id in the current universe. Not the token's external id, and not `globalId`. */
  id: string;
  globalId: string;
  firstName: string;
  middleName: string | null;
  lastName: string;
  dateOfBirth: string;
  email: string;
  mobileNumber: string;
  countryCallCode: string;
  address: UserAddress;
  currency: string;
  oddsFormat: string;
  selectedLanguage: string;
  timezone: string;
  emailCommunication: boolean;
  accountStatus: string;
  isVerified: boolean;
  /** As the platform grants them: texts outside `Permission` may stand here too. */
  permissions: string[];
  lastLoginDatetime: string | null;
  isTestAccount: boolean;
  acceptedLatestTerms: boolean;
  rgAcknowledgementDatetime: string | null;
  multiverse: UniverseAccount[];
  mergeNotify: boolean;
  alternateReference: string | null;
  regionFields: RegionFields | null;
  /** Absent until the first wallet message of the session. */
  playableCashBalanceInCents?: number;
  unavailableCashBalanceInCents?: number;
}

/** What a login returns when the player must first activate the account in this state. */
export interface CsaInfo {
  registrations: unknown[];
  ineligibleUniverses: unknown[];
}

/** Why the platform ends a session that the player did not end. */
export type PamLogoutReason =
  | 'terminated-concurrent-session'
  | 'time-limit-reached'
  | 'self-excluded'
  | 'suspended'
  | 'prohibited'
  | 'inactivity'
  | 'unknown'
  | 'null-payload';

export interface AuthState {
  status: AuthStatus;
  user: User | null;
  /** The caught error itself, so that `instanceof` works for its readers. */
  error: unknown;
  sessionToken: string | null;
  playerId: string | null;
  sessionStartsAt: string | null;
  csaInfo: CsaInfo | null;
  tempAuthToken: string | null;
}
