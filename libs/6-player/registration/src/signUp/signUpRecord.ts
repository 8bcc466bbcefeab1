import { toPlainText } from '@varantis/account-flow';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { type FieldId, type FieldValues, ID, requiresCanadaScreens } from '@varantis/sign-up-journey/flow';
import { platformNow } from '@varantis/platform';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';

/** The platform's names where they differ from the form's. */
const WIRE_NAMES: Partial<Record<FieldId, string>> = { [ID.SSN]: 'personNationalID', [ID.ZIP]: 'zipCode' };

/** What helps to fill in the form and is no part of the account. */
const OWN_FIELDS: ReadonlySet<string> = new Set([ID.ADDRESS_SEARCH, ID.TERMS_CHECKBOXES]);

/** Read by people, who compare it with the player's papers. */
const PLAIN_TEXTS: ReadonlySet<string> = new Set([
  ID.FIRST_NAME,
  ID.MIDDLE_NAME,
  ID.LAST_NAME,
  ID.ADDRESS_LINE_ONE,
  ID.ADDRESS_LINE_TWO,
  ID.CITY,
]);

function toIsoDate(value: string): string {
  const date = parse(value, 'MM/dd/yyyy', new Date(platformNow()));
  return isValid(date) ? format(date, 'yyyy-MM-dd') : value;
}

function wireValue(id: string, value: string): string {
  if (id === ID.DOB) return toIsoDate(value);
  // A login takes the password as it was typed.
  if (id === ID.PASSWORD) return value;
  return PLAIN_TEXTS.has(id) ? toPlainText(value) : value.trim();
}

/** The account as the player-account platform takes it, with all that the player has entered. */
export function buildSignUpRecord(values: FieldValues, region: string | null): Record<string, string> {
  const entered = Object.entries(values)
    .filter(([id, value]) => value?.trim() && !OWN_FIELDS.has(id))
    .map(([id, value]) => [WIRE_NAMES[id as FieldId] ?? id, wireValue(id, value)] as const);
  return {
    universe: getCurrentApiUniverse() ?? '',
    country: requiresCanadaScreens(region) ? 'CA' : 'US',
    ...Object.fromEntries(entered),
  };
}
