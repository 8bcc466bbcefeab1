/*
 * Checks that entries of all channels reach the sink together after a delay, and that the recorder
 * holds on to a limited number of them.
 */
import { createRecorder } from './recorder';

it('hands entries on in one parcel, and a sink that throws disturbs nobody', () => {
  const recorder = createRecorder();
  const parcels: string[][] = [];
  recorder.setSink((entries) => {
    parcels.push(entries.map((entry) => `${entry.channel}:${entry.name}`));
    throw new Error('away');
  });
  recorder.record('analytics', 'login');
  recorder.record('monitoring', 'hang');
  expect(parcels).toEqual([]);
  jest.advanceTimersByTime(250);
  expect(parcels).toEqual([['analytics:login', 'monitoring:hang']]);
  // Handing entries on doesn't use them up: they can still be read afterwards, even though the
  // sink threw.
  expect(recorder.entries('monitoring')).toHaveLength(1);
});

it('keeps a bounded number of entries', () => {
  const recorder = createRecorder();
  for (let i = 0; i < 2000; i += 1) recorder.record('analytics', String(i));
  // The oldest go first: of 0 to 1999, the entries 1500 to 1999 are left.
  expect(recorder.entries()).toHaveLength(500);
  expect(recorder.entries().at(-1)?.name).toBe('1999');
});
