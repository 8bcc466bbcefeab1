import type { RegionFields, UniverseAccount, User } from '../state/types';
import { DEFAULT_USER } from '../state/user';
import { PlayerIdSchema } from './identityValues';

type Details = Record<string, unknown>;

const isRecord = (value: unknown): value is Details => value !== null && typeof value === 'object';

const asText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : null);
const asPlayerId = (value: unknown) => PlayerIdSchema.safeParse(value).data;

// The platform calls an open account by several names.
const OPEN = new Set(['', 'active', 'open', 'opened', 'verified']);

function accountStatusOf(status: unknown): string {
  const name = typeof status === 'string' ? status.trim().toLowerCase() : '';
  return OPEN.has(name) ? 'active' : name;
}

function ontarioFields(universeFields: unknown): RegionFields | null {
  const fields = isRecord(universeFields) ? universeFields.OntarioFields : null;
  if (!isRecord(fields)) return null;
  const text = (key: string) => (typeof fields[key] === 'string' ? fields[key] : '');
  return { occupation: text('occupation'), jobTitle: text('jobTitle'), employerName: text('employerName') };
}

export interface SessionFacts {
  playerId: string | null;
  lastLoginDatetime: string | null;
  accountIsClosed: boolean;
}

/** The platform's player record as the app's user. Defaults fill only what is absent, null or of another type. */
export function mapPlayerDetailsToUser(answer: unknown, session: SessionFacts): User {
  // An answer that is no record is a failed request, not a player without a name.
  if (!isRecord(answer)) throw new Error('The player details are not a record.');
  const details = answer;
  const text = (key: string, otherwise = '') => asText(details[key]) ?? otherwise;
  const textOrNull = (key: string) => asText(details[key]) || null;
  const flag = (key: string) => details[key] === true;
  const granted = isRecord(details.permissions) ? details.permissions.granted : null;
  const multiverse = Array.isArray(details.multiverse) ? details.multiverse.filter(isRecord) : [];

  return {
    // A record without an id would be a session without a player.
    id: asPlayerId(details.id) ?? session.playerId ?? '',
    globalId: text('username'),
    firstName: text('firstName'),
    middleName: textOrNull('middleName'),
    lastName: text('lastName'),
    dateOfBirth: text('dateOfBirth'),
    email: text('email'),
    mobileNumber: text('mobileNumber'),
    countryCallCode: text('countryCallCode', DEFAULT_USER.countryCallCode),
    address: {
      street: text('street'),
      houseNumber: textOrNull('houseNumber'),
      city: text('city'),
      postCode: text('postCode'),
      state: text('state'),
      country: text('country'),
    },
    currency: text('currency', DEFAULT_USER.currency),
    oddsFormat: text('oddsFormat', DEFAULT_USER.oddsFormat),
    selectedLanguage: text('selectedLanguage', DEFAULT_USER.selectedLanguage),
    timezone: text('timezone', DEFAULT_USER.timezone),
    emailCommunication: flag('emailCommunication'),
    accountStatus: session.accountIsClosed ? 'closed' : accountStatusOf(details.status),
    isVerified: true,
    permissions: Array.isArray(granted) ? granted.map(String) : [],
    lastLoginDatetime: session.lastLoginDatetime,
    isTestAccount: flag('isTestAccount'),
    // Only a plain no asks the player: a platform that leaves the field out would leave it out after an acceptance too,
    // and the question would come back for ever.
    acceptedLatestTerms: details.acceptedLatestTerms !== false,
    rgAcknowledgementDatetime: textOrNull('rgAcknowledgementDatetime'),
    multiverse: multiverse.flatMap((account): UniverseAccount[] => {
      const playerId = asPlayerId(account.playerId);
      return playerId ? [{ universe: asText(account.universe) ?? '', playerId }] : [];
    }),
    mergeNotify: flag('mergeNotify'),
    alternateReference: textOrNull('alternateReference'),
    regionFields: ontarioFields(details.universeFields),
  };
}
