/*
 * Checks the start of monitoring with and without the vendor, then the flattening of attributes.
 * Reports are read back from the shared recorder, which stands behind the agent, so a test sees an
 * event after the modifiers and the provider have handled it. Clock and device id are fixed to
 * make the session marker predictable.
 */
import * as analytics from '@varantis/core-analytics';
import { authService } from '@varantis/core-auth';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import monitoring from '@varantis/core-monitoring';
import { recorder } from '@varantis/platform';
import { bootstrapMonitoring } from './bootstrapMonitoring';
import { dynatraceConfig } from './dynatraceConfig';
import { DynatraceRNMonitoring } from './DynatraceRNMonitoring';
import { flattenAttributes } from './flattenAttributes';

jest.mock('@varantis/core-analytics', () => ({ getUniqueDeviceID: jest.fn() }));

/**
 * Gives the data of the entries with this name, in the order in which they were recorded.
 */
const told = (name: string) =>
  recorder
    .entries('monitoring')
    .filter((entry) => entry.name === name)
    .map(({ data }) => data);

test('without the vendor there is a debug record and nothing else', () => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Read when bootstrapMonitoring runs, so replacing it here is early enough.
  jest.replaceProperty(dynatraceConfig, 'enabled', false);
  const init = jest.spyOn(monitoring, 'init');
  bootstrapMonitoring();
  expect(warn).toHaveBeenCalledWith('[Core Monitoring] Dynatrace is not enabled for this environment.');
  expect(init).not.toHaveBeenCalled();
  const { __vrn_debug: record } = globalThis as unknown as { __vrn_debug: { integritySignatures: object } };
  expect(Object.keys(record.integritySignatures)).toHaveLength(12);
});

test('the session is marked, follows region and player', async () => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  jest.mocked(analytics.getUniqueDeviceID).mockResolvedValue('device-1');
  jest.setSystemTime(1000);
  bootstrapMonitoring();
  // Lets the promise of the device id settle; the marker is set only after it.
  await jest.advanceTimersByTimeAsync(0);
  expect(told('session_marker')).toEqual([{ kind: 'sessionAttribute', value: 'device-1-1000' }]);

  // The null that follows must not erase the region: the last one recorded is still "nj".
  setCurrentJurisdiction('nj');
  setCurrentJurisdiction(null);
  expect(told('region').at(-1)).toMatchObject({ value: 'nj' });

  // Signing out, unlike losing the region, is passed on, so the ids are "g1" and then null.
  authService.authState.user.set({ globalId: 'g1' } as never);
  authService.authState.user.set(null);
  expect(told('identify_user').map((data) => (data as { id: unknown }).id)).toEqual(['g1', null]);

  // The value gets its prefix from flattenAttributes, while is_dev_build comes from the modifier
  // added at the start.
  monitoring.captureUserEvent({ domain: 'betting', metric: 'bet.placed', value: 3 });
  expect(told('bet.placed')[0]).toMatchObject({
    domain: 'betting',
    'event_properties.value': 3,
    'event_properties.is_dev_build': false,
  });
  expect(new DynatraceRNMonitoring()).toBe(new DynatraceRNMonitoring());
});

test('long texts are cut, nested records become dotted names', () => {
  // Exactly at the limit, so a stays whole, while b with 4001 characters loses its last one and
  // gets the mark.
  const text = 'x'.repeat(4000);
  expect(flattenAttributes({ a: text, b: `${text}y`, c: { d: 1, e: [1, 2] } })).toEqual({
    'event_properties.a': text,
    'event_properties.b': `${text}…[truncated]`,
    'event_properties.c.d': 1,
    'event_properties.c.e': '[1,2]',
  });
});
