/*
 * Gathers the values that many reports share and hands each finished report to `logEvent`. The
 * helpers read the flow, form, offer and attribution stores at the moment of the call, so a report
 * shows the state as it is then. Missing values are handled in two ways that must not be mixed up:
 * `ifSet` drops the key altogether, while `orNull` keeps the key and sends null.
 */
import { logEvent } from '@varantis/core-analytics';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { getGlobalParams, getMarketingParams } from '../attribution/attributionParams';
import { registrationFlowState } from '../flow/flowStore';
import { ID, rafStatus$, registrationFormState } from '../flow/form';
import { welcomeOffer$ } from '../flow/welcomeOfferStore';
import { getProductCode } from '../offerContent/brands';
import { getRegistrationVersion } from './registrationVersion';
import { COMPONENT, Components, Params } from './vocabulary';

export type Parameters = Record<string, unknown>;
type Text = string | null | undefined;

/** A later part replaces what an earlier one says. */
export const report = (name: string, ...parts: Parameters[]): void =>
  logEvent({ name, parameters: Object.assign({}, ...parts) });

/** Leaves out what is empty, false or zero. */
export const ifSet = (parameters: Parameters): Parameters =>
  Object.fromEntries(Object.entries(parameters).filter(([, value]) => value));

/** Says of an absent or blank value that it is absent. */
export const orNull = (value: unknown): unknown =>
  value === undefined || (typeof value === 'string' && !value.trim()) ? null : value;

export const lower = (value: Text): string | undefined => value?.toLowerCase();

/** "Welcome Offer Banner" gives "welcome_offer_banner". */
export const toSnake = (value: string): string =>
  value
    .toLowerCase()
    .replaceAll(/[^a-z0-9]+/g, '_')
    .replaceAll(/^_|_$/g, '');

export const defaultComponent = (): string =>
  registrationFlowState.context.flowType.peek() === 'rewards' ? Components.REWARDS_REGISTRATION : COMPONENT;

export const version = (): Parameters => ({ [Params.REGISTRATION_VERSION]: getRegistrationVersion() });

const getRegisteredState = (): string | undefined => lower(getCurrentJurisdiction()?.jurisdictionCode);

/**
 * The first value that isn't empty wins: the promo validated last, then what the form holds, then
 * the raw parameter. An empty form field falls through to the raw one, because `||` skips empty
 * strings.
 */
const getPromo = (): Text =>
  welcomeOffer$.lastValidatedPromo.peek() ||
  registrationFormState.values[ID.PROMO].peek() ||
  welcomeOffer$.rawBcParam.peek();

/** The state and the promotion that a registration counts for. */
export const registrationAttribution = (): Parameters =>
  ifSet({ [Params.REGISTERED_STATE]: getRegisteredState(), [Params.REGISTRATION_PROMO]: getPromo() });

/**
 * The order decides. A `pid` of "raf" settles it at once; after that a verdict outranks the code,
 * so `ar` "RAF-7" with a verdict other than "valid" gives no. The text of the code counts only
 * while there is no verdict, and its letter case matters.
 */
function isReferred(): boolean {
  if (getMarketingParams().pid === 'raf') return true;
  const verdict = rafStatus$.peek();
  return verdict ? verdict === 'valid' : (getGlobalParams().ar ?? '').includes('RAF-');
}

/** Whether a friend sent the player, in the words of reports. */
export const getReferAFriend = (): 'yes' | 'no' => (isReferred() ? 'yes' : 'no');

/** Who sent the player. */
export function schemaAttribution({ referAFriend = false, utm = false } = {}): Parameters {
  // The affiliate code is part of the result even when there is none, as null; the other keys
  // appear only when the caller asks for them.
  const parameters: Parameters = { [Params.AFFILIATE_CODE]: orNull(getGlobalParams().ar) };
  if (referAFriend) parameters[Params.REFER_A_FRIEND] = getReferAFriend();
  if (utm) {
    const marketing = getMarketingParams();
    parameters[Params.UTM_SOURCE] = orNull(marketing.utm_source);
    parameters[Params.UTM_MEDIUM] = orNull(marketing.utm_medium);
    parameters[Params.UTM_CAMPAIGN] = orNull(marketing.utm_campaign);
  }
  return parameters;
}

/**
 * One promotion goes out under two keys, and both are left out when `getPromo` finds nothing.
 */
export const rewardsAttribution = (): Parameters => ({
  [Params.COMPONENT]: Components.REWARDS_REGISTRATION,
  ...version(),
  [Params.REGISTRATION_PRODUCT]: `${getProductCode()} varantis rewards registration`,
  ...registrationAttribution(),
  ...ifSet({ [Params.AR_CODE]: getPromo() }),
});
