/*
 * Pins down the pure rules behind the outage screen: which region a code belongs to, which words
 * of a document win, and what fills the gaps. The last table goes through `fetchStateConfig` with
 * a stubbed `fetch`, to show that only a JSON record survives. Nothing is rendered and the store
 * isn't involved.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { getApiRegion } from './getApiRegion';
import { DEFAULT_OUTAGE_MESSAGES, fetchStateConfig, getDefaultOutageConfig, resolveOutageConfig } from './outageConfig';
import { completeOutageConfig } from './outageTexts';

afterEach(() => setSettingsForTests());

// An undefined brand lets the parameter's default apply, so those rows run with the brand of the
// current settings.
test.each([
  ['on', undefined, 'ca-on'],
  ['ab-pam', undefined, 'ca-ab'],
  ['nj', undefined, 'nj'],
  ['nv', 'varantis-sportsbook', 'nv'],
  ['nv', 'brockfield-nevada', 'nv-bq'],
  ['mi', 'quenmark-online-casino', 'mi-qmk'],
] as const)('the region of %s for %s is %s', (code, brand, region) => {
  expect(getApiRegion(code, brand)).toBe(region);
});

/**
 * Some values are wrong on purpose: the hotline is a number and must end up empty, and "Y" must
 * not pass for "yes".
 */
const document = {
  full_state_name: 'New Jersey',
  gamblers_hotline: 7,
  display_cs_section: 'yes',
  display_cs_phone_number: 'Y',
  outage_message: 'All down',
  system_upgrade_message: 'Upgrade',
  'android-sportsbook': { outage_message: 'App down', support_link: 'https://help.example' },
};

// `android-casino` has no part of its own and gets the general words. `constructor` must do the
// same, although every object inherits a property of that name.
test.each([
  ['android-sportsbook', 'OUTAGE', 'App down', 'https://help.example'],
  // The platform's own part is silent about upgrades, and nobody speaks for it.
  ['android-sportsbook', 'UPGRADE', undefined, 'https://help.example'],
  ['android-casino', 'UPGRADE', 'Upgrade', undefined],
  ['constructor', 'OUTAGE', 'All down', undefined],
] as const)('%s, %s: %s', (key, kind, message, supportLink) => {
  expect(resolveOutageConfig(document, key, kind)).toMatchObject({
    fullStateName: 'New Jersey',
    gamblersHotline: '',
    displayCsSection: true,
    displayCsPhoneNumber: false,
    message,
    supportLink,
  });
});

test('the screen always has something to say and somewhere to lead', () => {
  // The message is removed, so the built-in one has to come from the kind passed in, UPGRADE, and
  // not from the OUTAGE config.
  const silent = { ...getDefaultOutageConfig('OUTAGE'), message: undefined };
  expect(completeOutageConfig(silent, 'UPGRADE', 'https://help.example/ms')).toMatchObject({
    message: DEFAULT_OUTAGE_MESSAGES.UPGRADE,
    supportLink: 'https://help.example/ms',
  });
  // One custom text is explanation enough, so no built-in message is added beside it.
  expect(completeOutageConfig({ ...silent, customBodyMessage: 'Own words' }, 'UPGRADE', '').message).toBeUndefined();
});

// The answers are functions so that the rejection only comes into being when `fetch` is called,
// with someone there to catch it.
test.each([
  ['a refusal', () => Promise.resolve(new Response('{}', { status: 500 })), null],
  ['no JSON', () => Promise.resolve(new Response('<html>')), null],
  ['a list', () => Promise.resolve(new Response('[]')), null],
  ['no answer', () => Promise.reject(new Error('offline')), null],
  ['a document', () => Promise.resolve(new Response('{"a":1}')), { a: 1 }],
])('the document after %s', async (_what, answer, result) => {
  setSettingsForTests({ splashApiBaseUrl: 'https://splash.example' });
  const asked = jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  expect(await fetchStateConfig('ca-on')).toEqual(result);
  // Just a signal goes along: this request carries no header and no cache option, unlike the one
  // for the status.
  expect(asked).toHaveBeenCalledWith('https://splash.example/us/outage/states/ca-on.json', {
    signal: expect.any(AbortSignal),
  });
});
