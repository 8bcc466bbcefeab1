/**
 * Builds the texts and contact details that go with an outage, from a small table keyed by
 * lower-case region code. A code that isn't in the table gives undefined, which the route turns
 * into a 404.
 */
const states: Record<string, { name: string; hotline: string; help?: string }> = {
  ms: { name: 'Mississippi', hotline: '1-800-522-4700' },
  nj: { name: 'New Jersey', hotline: '1-800-GAMBLER' },
  pa: { name: 'Pennsylvania', hotline: '1-800-GAMBLER' },
  'wa-ov': { name: 'Washington', hotline: '1-800-547-6133' },
  'nv-bq': { name: 'Nevada', hotline: '1-800-GAMBLER', help: 'https://help.brockfield.example' },
  mi: { name: 'Michigan', hotline: '1-800-270-7117' },
  'ca-on': { name: 'Ontario', hotline: '1-866-531-2600' },
};

/** Some states have a document, as the operator writes one when it is needed. */
export function documentFor(region: string) {
  // Object.hasOwn keeps inherited names such as "constructor" from passing as a state.
  const state = Object.hasOwn(states, region) ? states[region] : undefined;
  if (!state) return undefined;
  const messages = {
    outage_message: 'We’re offline for the moment and working on it. News at {{ support_link }}',
    system_upgrade_message: 'We’re installing an upgrade. News at {{ support_link }}',
    scheduled_maintenance_message: 'We’re offline for scheduled maintenance. News at {{ support_link }}',
  };
  // The messages stand both at the top and in the Android block, with {{ support_link }} still
  // unfilled; only the block carries the link.
  return {
    full_state_name: state.name,
    gamblers_hotline: state.hotline,
    display_cs_phone_number: 'NO',
    display_cs_section: 'YES',
    ...messages,
    'android-sportsbook': { ...messages, support_link: state.help ?? 'https://help.varantis.example' },
  };
}
