/** @jest-environment node */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { readIntegritySignatures } from '../../libs/9-shell/app-shell/src/monitoring/integritySignatures';

// An ES module, which Node loads by itself and Jest does not.
const load = process.getBuiltinModule('node:module').createRequire(__filename);
/**
 * The cast gives types only to what the test calls; nothing checks at run time that the loaded
 * module matches them.
 */
const { signComponents, signSource } = load('./signComponents.mjs') as {
  signComponents(): Record<string, string>;
  signSource(folder: string, paths: string[]): string;
};

let folder = '';
// `void` turns the assigned path into undefined, because Jest refuses a hook that returns anything
// but a promise or undefined.
beforeEach(() => void (folder = mkdtempSync(join(tmpdir(), 'component-'))));
afterEach(() => {
  rmSync(folder, { recursive: true });
  delete process.env.EXPO_PUBLIC_INTEGRITY_SIGNATURES;
});

function write(files: Record<string, string>): void {
  for (const [path, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), text);
  }
}

it('signs each component that the app reports, every one differently', () => {
  const unsigned = readIntegritySignatures();
  const signatures = signComponents();
  // Compares arrays, so the order of the keys counts as well as the names.
  expect(Object.keys(signatures)).toEqual(Object.keys(unsigned));
  expect(new Set([...Object.values(signatures), ...Object.values(unsigned)]).size).toBe(13);

  // The signatures travel to the app as JSON in this variable, so the same reader must now give
  // back what was signed.
  process.env.EXPO_PUBLIC_INTEGRITY_SIGNATURES = JSON.stringify(signatures);
  expect(readIntegritySignatures()).toEqual(signatures);
});

/**
 * A path may be a folder or a single file. `send.ts` stands in two lists, while `limits/view.ts`
 * stands in none.
 */
const components = { bets: ['bets', 'send.ts'], limits: ['limits/api.ts', 'send.ts'], closure: ['closure.ts'] };

// Moving `place();` to a second file leaves the joined text of both files as it was, so the
// signature has to depend on where files begin and end.
it.each([
  ['code of one component', { 'bets/slip/b.tsx': 'draw(2);' }, ['bets']],
  ['code that two of them use', { 'send.ts': 'send(2);' }, ['bets', 'limits']],
  ['a new file', { 'bets/c.ts': '' }, ['bets']],
  ['code that moves to another file', { 'bets/a.ts': 'stake();\n', 'bets/b.ts': 'place();\n' }, ['bets']],
  ['a test', { 'bets/a.test.ts': 'test();' }, []],
  ['a file beside a component', { 'limits/view.ts': 'show(2);' }, []],
  ['other line endings', { 'bets/a.ts': 'stake();\r\nplace();\r\n' }, []],
])('%s: a change signs anew what it belongs to, and nothing else', (_, changes, expected) => {
  write({
    'bets/a.ts': 'stake();\nplace();\n',
    'bets/slip/b.tsx': 'draw();',
    'limits/api.ts': 'limit();',
    'limits/view.ts': 'show();',
    'send.ts': 'send();',
    'closure.ts': 'close();',
  });
  // Reads the folder afresh at each call, so `before` must be taken ahead of the second `write`.
  const sign = () => Object.entries(components).map(([name, paths]) => [name, signSource(folder, paths)] as const);
  const before = new Map(sign());
  write(changes);
  // Keeps the names whose signature differs, in the order of `components`: a new `send.ts` gives
  // "bets", then "limits".
  expect(sign().flatMap(([name, signature]) => (signature === before.get(name) ? [] : [name]))).toEqual(expected);
});

it.each(['gone.ts', 'emptied'])('refuses to sign without %s', (path) => {
  // `emptied` holds a test alone, which counts as no code. The empty `a.ts` is accepted, as the
  // error must name the other path.
  write({ 'emptied/a.test.ts': '', 'a.ts': '' });
  expect(() => signSource(folder, ['a.ts', path])).toThrow(`${path} holds no code`);
});
