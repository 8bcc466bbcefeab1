/**
 * Decides whether an event is accepted: the event's type selects a list of keys, and the body must
 * hold a value for each. Types with the same needs share one array.
 */
const betTracking = ['appSource', 'domainCode', 'betTrackingMetadata'];
const conversion = ['appSource', 'appVersion', 'brand', 'correlationId', 'meta', 'snap', 'userData', 'adPartnerData'];

/** What the service insists on, by the kind of event. */
const REQUIRED: Readonly<Record<string, readonly string[]>> = {
  registration_success: [...conversion, 'playerId', 'state'],
  deposit_success: [...conversion, 'amount', 'eventId', 'jurisdiction', 'currencyCode'],
  canned_sgp: betTracking,
  upsell_click: betTracking,
  upsell_impression: betTracking,
  upsell_bet_placement: betTracking,
};

/** Why the service turns an event away, or null. */
export function refusalOf(eventType: string, body: unknown): string | null {
  // A plain lookup would also find inherited names: "toString" would give a function here, not
  // undefined.
  const required = Object.hasOwn(REQUIRED, eventType) ? REQUIRED[eventType] : undefined;
  if (!required) return `unknown event "${eventType}"`;
  if (typeof body !== 'object' || body === null) return 'a record is expected';
  // The test is for truthy values, so 0, false and '' count as missing, while an empty object
  // passes.
  const missing = required.filter((key) => !(body as Record<string, unknown>)[key]);
  return missing.length > 0 ? `missing: ${missing.join(', ')}` : null;
}
