/*
 * Fetches the operator's document about a state and reduces it to what the outage screen can show.
 * `fetchStateConfig` delivers a record or null, and `resolveOutageConfig` then picks the fields
 * for one platform and one kind of outage. Every field is checked as it is read, so a wrong type
 * counts as missing. Where no document could be had, `getDefaultOutageConfig` takes its place.
 */
import { fetchWithTimeout } from '@varantis/core-networking';
import { splashOutageConfig } from './splashOutageConfig';

export type OutageKind = 'OUTAGE' | 'UPGRADE' | 'MAINTENANCE';

/** What the operator publishes about a state. Nothing in it is certain to be there. */
type StateOutageDocument = Readonly<Record<string, unknown>>;

/** What the outage screen shows. */
export interface OutageConfig {
  fullStateName: string;
  gamblersHotline: string;
  displayCsPhoneNumber: boolean;
  displayCsSection: boolean;
  /**
   * Undefined when the part that speaks has no text for this kind; `completeOutageConfig` decides
   * whether built-in words step in.
   */
  message?: string;
  supportLink?: string;
  customHeaderMessage?: string;
  customBodyMessage?: string;
}

export const DEFAULT_OUTAGE_MESSAGES: Readonly<Record<OutageKind, string>> = {
  OUTAGE: "Our app and site are currently offline, but we're working to get everything back up and running.",
  UPGRADE:
    "Our app and site are currently offline as we install a system upgrade, we're working to get everything back up and running.",
  MAINTENANCE:
    "Our app and site are currently offline due to scheduled maintenance, we're working to get everything back up and running.",
};

const messageFields: Readonly<Record<OutageKind, string>> = {
  OUTAGE: 'outage_message',
  UPGRADE: 'system_upgrade_message',
  MAINTENANCE: 'scheduled_maintenance_message',
};

/**
 * `typeof` also says "object" for null and for lists, so both are ruled out by name.
 */
const isRecord = (value: unknown): value is StateOutageDocument =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Reads only the record's own fields, and only text: a hotline of 7 comes back as undefined, not
 * as "7".
 */
function textOf(record: StateOutageDocument, field: string | undefined): string | undefined {
  const value = field !== undefined && Object.hasOwn(record, field) ? record[field] : undefined;
  return typeof value === 'string' ? value : undefined;
}

/**
 * Case doesn't matter, but the whole word does: "yes" counts, while "Y" and a missing field mean
 * no.
 */
const isYes = (text: string | undefined): boolean => text?.toUpperCase() === 'YES';

/**
 * The empty `gamblersHotline` makes `OutageScreen` fall back to the helpline of the state.
 */
export const getDefaultOutageConfig = (kind: OutageKind): OutageConfig => ({
  fullStateName: '',
  gamblersHotline: '',
  displayCsPhoneNumber: false,
  displayCsSection: false,
  message: DEFAULT_OUTAGE_MESSAGES[kind],
});

/** The platform's own part of the document speaks alone where there is one, even if it is silent. */
export function resolveOutageConfig(document: StateOutageDocument, key: string, kind: OutageKind): OutageConfig {
  // The own-property check keeps a key such as `constructor` from finding what every object
  // inherits.
  const own = Object.hasOwn(document, key) ? document[key] : undefined;
  // A part that isn't a record counts as absent, so the message is then read from the top of the
  // document.
  const part = isRecord(own) ? own : undefined;
  return {
    fullStateName: textOf(document, 'full_state_name') ?? '',
    gamblersHotline: textOf(document, 'gamblers_hotline') ?? '',
    displayCsPhoneNumber: isYes(textOf(document, 'display_cs_phone_number')),
    displayCsSection: isYes(textOf(document, 'display_cs_section')),
    message: textOf(part ?? document, messageFields[kind]),
    supportLink: part && textOf(part, 'support_link'),
    customHeaderMessage: part && textOf(part, 'custom_header_message'),
    customBodyMessage: part && textOf(part, 'custom_body_message'),
  };
}

/** A plain request past the gateway, which may be what is down. Null for everything but a document. */
export async function fetchStateConfig(key: string): Promise<StateOutageDocument | null> {
  try {
    const { splashApiBaseUrl } = splashOutageConfig;
    const response = await fetchWithTimeout(`${splashApiBaseUrl}/us/outage/states/${encodeURIComponent(key)}.json`);
    const body: unknown = response.ok ? await response.json() : null;
    return isRecord(body) ? body : null;
  } catch {
    return null;
  }
}
