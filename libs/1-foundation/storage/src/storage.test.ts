/*
 * Checks the storages through the package's entry, with the device's store and the keystore both
 * answered from memory. Failures are made by spying on the shared `memoryKeeper`, whose methods
 * the secure and encrypted storages look up at each call, so a mocked rejection strikes in the
 * middle of an operation. Both stores and the reporter mock are emptied before each test. The set
 * of keys already reported lives on in its module, so a test that counts reports needs a key no
 * other test has used.
 */
import { observable, syncState, when } from '@varantis/state';
import { synced } from '@varantis/state/synced';
import { z } from 'zod';
import {
  clearStorageForTests,
  createEncryptedStorage,
  createObservablePersistPlugin,
  createPersistentStorage,
  createSecureStorage,
  type KeyValueStorage,
  readStoredRecord,
  registerStorageReporter,
} from './index';
import { memoryKeeper } from './memoryStorage';

const report = jest.fn();

beforeEach(() => {
  clearStorageForTests();
  report.mockClear();
  registerStorageReporter(report);
});

describe.each([
  ['persistent', createPersistentStorage],
  ['secure', createSecureStorage],
  ['encrypted', createEncryptedStorage],
])('%s storage', (_kind, create) => {
  test('keeps, replaces and removes texts', async () => {
    const storage = create('kyc_journey_');
    expect([await storage.get('a'), await storage.has('a')]).toEqual([undefined, false]);
    await storage.set('a', 'one');
    await storage.set('a', '');
    expect([await storage.get('a'), await storage.has('a')]).toEqual(['', true]);
    await storage.remove('a');
    expect(await storage.has('a')).toBe(false);
  });

  test('namespaces stay apart, one being the beginning of the other', async () => {
    // Joined without a separator, all three would land on the one key "biometric_pref_on" and the
    // last write would win.
    await create('biometric_').set('pref_on', 'key');
    await create('biometric_pref_').set('on', 'preference');
    await create().set('biometric_pref_on', 'none');
    expect(await create('biometric_').get('pref_on')).toBe('key');
    expect(await create('biometric_pref_').get('on')).toBe('preference');
  });
});

describe('encrypted storage', () => {
  const storage = createEncryptedStorage('pam_');
  // Taken before any spy is set, so a test can let chosen calls through to the real store and fail
  // the next one.
  const { write, erase } = memoryKeeper;

  test.each(['t', '€', '🔑'])('keeps a long text of %s within the limit of the keystore', async (character) => {
    const writes = jest.spyOn(memoryKeeper, 'write');
    // The text starts like the stored "<number of parts>:" itself. 5002 plain letters give parts
    // of 2000, 2000 and 1002, and the first entry reads "3:1:ttt…"; only the leading 3 may be
    // taken as the count.
    const text = `1:${character.repeat(5000)}`;
    await storage.set('token', text);
    expect(await storage.get('token')).toBe(text);
    expect(Math.max(...writes.mock.calls.map(([, value]) => Buffer.byteLength(value)))).toBeLessThanOrEqual(2048);

    await storage.remove('token');
    // Asks the keeper for each key that was written, because the storage itself answers undefined
    // as soon as the first entry is gone, even with parts left over.
    for (const [key] of writes.mock.calls) expect(await memoryKeeper.read(key)).toBeUndefined();
  });

  test('an interrupted write reads as nothing, not as a mix of two texts', async () => {
    await storage.set('token', 'a'.repeat(5000));
    // The new text needs three writes: part 1 succeeds, part 2 fails, and the key's own entry is
    // never reached. The old entry was erased beforehand, so nothing points to the parts.
    jest.spyOn(memoryKeeper, 'write').mockImplementationOnce(write).mockRejectedValueOnce(new Error('full'));
    await expect(storage.set('token', 'b'.repeat(5000))).rejects.toThrow('full');
    expect(await storage.get('token')).toBeUndefined();
  });

  test('an interrupted removal reads as nothing, and the next one leaves no part behind', async () => {
    const writes = jest.spyOn(memoryKeeper, 'write');
    await storage.set('token', 'a'.repeat(7000));
    const erases = jest.spyOn(memoryKeeper, 'erase');
    // 7000 letters make four parts. The erasures run over the key's own entry, then part 3, then
    // part 2, which fails. Parts 1 and 2 stay without a gap, so the next removal can count them
    // again from 1.
    erases.mockImplementationOnce(erase).mockImplementationOnce(erase).mockRejectedValueOnce(new Error('locked'));
    await expect(storage.remove('token')).rejects.toThrow('locked');
    expect(await storage.get('token')).toBeUndefined();

    await storage.remove('token');
    for (const [key] of writes.mock.calls) expect(await memoryKeeper.read(key)).toBeUndefined();
  });

  test('a text in the clear is read once and removed even when the keystore fails', async () => {
    await createPersistentStorage('pam_').set('token', 'old');
    // Moving the text erases the clear copy before it writes to the keystore, so this failure
    // comes too late to keep it there; the caller still gets the value that was already read.
    jest.spyOn(memoryKeeper, 'write').mockRejectedValue(new Error('locked'));
    expect(await storage.get('token')).toBe('old');
    expect(await createPersistentStorage('pam_').has('token')).toBe(false);
  });
});

const Settings = z.object({ odds: z.string() });

test.each(['{"odds":', '{"odds":5}', 'null', '"text"', ''])(
  'a stored %p falls back, told once and kept',
  async (text) => {
    // The text is part of the record's key because a key is reported once as long as the module
    // lives; with a shared key the later cases would count no report.
    const storage = createPersistentStorage(`prefs${text}`);
    await storage.set(`record${text}`, text);
    const read = () =>
      readStoredRecord(storage, `record${text}`, (value) => Settings.parse(value), { odds: 'american' });
    // The unreadable text stays under its key, so the second read fails in the same way and shows
    // that only the report is held back.
    expect([await read(), await read()]).toEqual([{ odds: 'american' }, { odds: 'american' }]);
    expect(report).toHaveBeenCalledTimes(1);
    expect(await storage.get(`record${text}#unreadable`)).toBe(text);
  },
);

describe('observable records', () => {
  // Each call makes a new plugin with empty tables, so opening a name again has to read the stored
  // text and can't answer from the first plugin's memory.
  const open = async (storage: KeyValueStorage, name: string) => {
    const record$ = observable(
      synced({
        initial: { odds: 'american', recent: [] as string[], at: undefined as number | undefined },
        persist: { name, plugin: createObservablePersistPlugin(storage) },
      }),
    );
    // A synced observable loads with its first read; without this one the wait below would not
    // end.
    record$.get();
    await when(syncState(record$).isPersistLoaded);
    return record$;
  };
  // The store hands its changes on after a few turns of the event loop.
  const settle = async () => {
    // Needs Jest's fake timers. Each turn moves the clock by 10 ms and lets pending promises run,
    // so a save that starts in one turn can finish in a later one.
    for (let turn = 0; turn < 5; turn += 1) await jest.advanceTimersByTimeAsync(10);
  };

  test('come back as they were left', async () => {
    const storage = createPersistentStorage('appearance_');
    const record$ = await open(storage, 'look');
    record$.odds.set('decimal');
    record$.recent.push('nfl', 'nba');
    record$.at.set(5);
    record$.at.delete();
    await settle();
    expect(JSON.parse((await storage.get('look')) ?? '')).toMatchObject({ odds: 'decimal', recent: ['nfl', 'nba'] });
    expect((await open(storage, 'look')).get()).toMatchObject({ odds: 'decimal', recent: ['nfl', 'nba'] });
  });

  test('a text that is no record leaves the first values and is kept aside', async () => {
    const storage = createPersistentStorage('appearance_');
    await storage.set('broken', '[{');
    const record$ = await open(storage, 'broken');
    expect(record$.odds.get()).toBe('american');
    record$.odds.set('decimal');
    await settle();
    expect(await storage.get('broken#unreadable')).toBe('[{');
    // The change above has replaced the broken text by now, which is why the copy aside matters.
    // The metadata key holds nothing, and an absent text is no error, so it adds no report.
    expect(report).toHaveBeenCalledTimes(1);
  });

  test('a storage that can not be read is never written over', async () => {
    const set = jest.fn(async () => {});
    // Loading fails for the record and its metadata alike, which marks both as unfetched: later
    // changes stay in memory and saving returns before it touches the storage.
    const failing = { ...createPersistentStorage(), get: () => Promise.reject(new Error('locked')), set };
    const record$ = await open(failing, 'locked');
    record$.odds.set('decimal');
    await settle();
    expect(record$.odds.get()).toBe('decimal');
    expect(set).not.toHaveBeenCalled();
  });
});
