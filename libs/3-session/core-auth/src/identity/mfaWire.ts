/*
 * Reads challenge ids and login tokens out of loosely shaped answers and prepares values for code
 * delivery and its screens. The readers take `unknown` and return `null` when they find nothing
 * usable, so callers need no checks of their own beforehand. `extractMfaIdFromUnknown` searches
 * the whole value, while `parseActionRequiresMfa` accepts only the one known shape.
 */
import { ActionRequiresMfaSchema, type MfaChannel } from './mfaSchemas';

const isRecord = (value: unknown): value is Record<string, unknown> => value !== null && typeof value === 'object';

const filledText = (value: unknown): string | null => (typeof value === 'string' && value !== '' ? value : null);

export const resolvePamApiBaseUrl = (baseUrl: string | (() => string)): string =>
  typeof baseUrl === 'function' ? baseUrl() : baseUrl;

/**
 * Keeps digits only and takes the last ten as the number. A shorter number is passed on as it is,
 * without an error.
 */
export function formatPhoneForPush(phone: string): { mobileNumber: string; countryCode: string } {
  const digits = phone.replace(/\D/g, '');
  if (digits.length <= 10) return { mobileNumber: digits, countryCode: '1' };
  return { mobileNumber: digits.slice(-10), countryCode: digits.slice(0, -10) };
}

/**
 * Counts steps into records and lists as well as parsed texts. The limit also ends the search in a
 * record that contains itself.
 */
const DEEPEST = 8;

/** The platform names the challenge in several shapes, some of them JSON inside a text. */
export function extractMfaIdFromUnknown(value: unknown, depth = 0): string | null {
  if (depth > DEEPEST || value === null || value === undefined) return null;
  if (typeof value === 'string') {
    try {
      // The parsed value goes through the same search, so JSON text within JSON text is found too.
      return extractMfaIdFromUnknown(JSON.parse(value), depth + 1);
    } catch {
      return null;
    }
  }
  if (!isRecord(value)) return null;
  const own = filledText(value.mfaId);
  if (own) return own;
  if (value.__type === 'ActionRequiresMfa' && typeof value.mfaId === 'string') return value.mfaId;
  const challenge = value.ActionRequiresMfa;
  if (isRecord(challenge) && typeof challenge.mfaId === 'string') return challenge.mfaId;
  // Goes depth first in key order, so the first branch that holds an id wins. Lists are walked the
  // same way, since `isRecord` accepts them.
  for (const entry of Object.values(value)) {
    const found = extractMfaIdFromUnknown(entry, depth + 1);
    if (found) return found;
  }
  return null;
}

export function extractTempAuthTokenFromLoginPayload(payload: unknown): string | null {
  if (!isRecord(payload)) return null;
  const identity = isRecord(payload.identity) ? payload.identity : {};
  // `??` can pass over an empty token only because `filledText` turns it into `null`.
  return filledText(payload.tempAuthToken) ?? filledText(identity.idToken);
}

export function parseActionRequiresMfa(body: unknown): string | null {
  const parsed = ActionRequiresMfaSchema.safeParse(body);
  return parsed.success ? (parsed.data.ActionRequiresMfa?.mfaId ?? null) : null;
}

export function buildMfaSubtitle(
  channel: MfaChannel | null | undefined,
  target: 'on-file' | 'new' = 'on-file',
  minutes = 5,
): string {
  const email = channel === 'email';
  const onFile = email ? 'the email on file' : 'the phone on file';
  const fresh = email ? 'your new email address' : 'your new phone number';
  const change = target === 'new' ? ' Enter the code to complete the change.' : '';
  const destination = target === 'new' ? fresh : onFile;
  return `A security code was sent to ${destination}.${change} This code will expire in ${minutes} minutes.`;
}
