/** @jest-environment node */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readIntegritySignatures } from '../../libs/app-shell/src/monitoring/integritySignatures';

// An ES module, which Node loads by itself and Jest does not.
const load = process.getBuiltinModule('node:module').createRequire(__filename);
const { signComponents, signSource } = load('./signComponents.mjs') as {
  signComponents(): Record<string, string>;
  signSource(folder: string, paths: string[]): string;
};

afterEach(() => delete process.env.EXPO_PUBLIC_INTEGRITY_SIGNATURES);

it('signs each component that the app reports, every one differently', () => {
  const unsigned = readIntegritySignatures();
  const signatures = signComponents();
  expect(Object.keys(signatures)).toEqual(Object.keys(unsigned));
  expect(new Set([...Object.values(signatures), ...Object.values(unsigned)]).size).toBe(13);

  process.env.EXPO_PUBLIC_INTEGRITY_SIGNATURES = JSON.stringify(signatures);
  expect(readIntegritySignatures()).toEqual(signatures);
});

it('gives another signature when the source changes or grows, and the same when its tests do', () => {
  const folder = mkdtempSync(join(tmpdir(), 'component-'));
  const write = (name: string, text: string) => writeFileSync(join(folder, 'bets', name), text);
  const sign = () => signSource(folder, ['bets']);
  try {
    mkdirSync(join(folder, 'bets'));
    write('place.ts', 'one');
    const first = sign();
    write('place.test.ts', 'a test');
    expect(sign()).toBe(first);
    write('place.ts', 'two');
    const changed = sign();
    write('limits.ts', '');
    expect(new Set([first, changed, sign()]).size).toBe(3);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
