/** @jest-environment node */
// The check and its parser are ES modules, which Node loads by itself and Jest does not.
const load = process.getBuiltinModule('node:module').createRequire(__filename);
/**
 * `createRequire` hands back an untyped module, so this cast alone tells TypeScript the shape: a
 * map from path to source text and the rules go in, and one sentence per problem comes out.
 * `rules` is a bare `object`, so the compiler won't notice a misspelt rule below.
 */
const { findImportProblems } = load('./findImportProblems.mjs') as {
  findImportProblems(files: Map<string, string>, rules: object): string[];
};

/**
 * Keys are paths from the project's root, values are whole file texts. An empty text is a file
 * that exists but imports and exports nothing. A case can add or replace files, but has no way to
 * remove one.
 */
type Files = Record<string, string>;

const library = (name: string, exports: object, ...dependencies: string[]) =>
  JSON.stringify({ name, exports, dependencies: Object.fromEntries(dependencies.map((each) => [each, '*'])) });

const project: Files = {
  'package.json': JSON.stringify({ dependencies: { mmkv: '1', xstate: '1' }, devDependencies: { jest: '1' } }),
  'libs/1-low/kit/package.json': library(
    '@v/kit',
    { './sbk/Market': './sbk/Market/index.ts', './Button': './core/Button/index.ts' },
    '@v/slip',
    'mmkv',
  ),
  'libs/1-low/kit/core/Button/index.ts': '',
  'libs/1-low/kit/sbk/Market/index.ts': '',
  'libs/2-high/slip/package.json': library(
    '@v/slip',
    { '.': './index.ts', './store': './store.ts' },
    '@v/kit',
    'mmkv',
    'xstate',
  ),
  'libs/2-high/slip/index.ts': "import '@v/kit/Button'; import '@v/kit/sbk/Market';",
  'libs/2-high/slip/store.ts': '',
  'app/_layout.tsx': "import '@v/slip/store';",
  'app/home.tsx': "import '@v/slip';",
};
/**
 * `entries` matches whatever lies below `app/` and any `main.ts` or `main.js` in a folder. Such
 * files need no importer, which is why many cases put their code in a `main.ts`; under another
 * name it would also be reported as imported by nobody. `mmkv` belongs to the kit, so slip is
 * refused it even though slip declares it.
 */
const rules = {
  wrappedPackages: { mmkv: { library: 'kit', use: '@v/kit' } },
  outside: ['sandbox'],
  sandboxForTests: 'sandbox/testPlatform',
  entries: /^app\/|\/main\.[jt]s$/,
  closedFolders: ['libs/1-low/kit/sbk'],
  firstVisit: { layouts: /_layout\.tsx$/, entryPoints: ['@v/slip/store'], packages: [] },
};
/**
 * The case's files are spread last, so they win over the project's at the same path. Each call
 * builds a new object and map, which keeps one case from changing the next.
 */
const check = (files: Files) => findImportProblems(new Map(Object.entries({ ...project, ...files })), rules);

/**
 * Expected for static, type, on-demand and `require()` imports alike. The names come from the
 * `name` in each `package.json`, not from the folders.
 */
const LATER = '@v/kit may not import @v/slip';

// Each row holds a title, the files laid over the project and a part of the expected sentence. In
// the two cycle cases `./b` stands for both `b.ts` and `b.web.ts`, and only one of them leads back
// to `a.ts`, so the expected path shows which platform's file closes the loop.
it.each<[string, Files, string]>([
  ['a later library', { 'libs/1-low/kit/main.ts': "import { a } from '@v/slip';" }, LATER],
  ['a later library, as a type', { 'libs/1-low/kit/main.ts': "type A = import('@v/slip').A;" }, LATER],
  ['a later library, on demand', { 'libs/1-low/kit/main.ts': 'const a = () => import(`@v/slip`);' }, LATER],
  [
    'a later library, in a .js file',
    { 'libs/1-low/kit/main.js': "const A = () => <b>{require('@v/slip')}</b>;" },
    LATER,
  ],
  [
    'a later library, after a string that looks like the start of a comment',
    { 'libs/1-low/kit/main.ts': "const accept = 'image/*';\nimport { a } from '@v/slip';\n/** end */" },
    LATER,
  ],
  ['a library without a layer', { 'libs/new/package.json': library('@v/new', {}) }, 'stands in no layer'],
  [
    'libraries of one layer that import each other',
    {
      'libs/1-low/odds/package.json': library('@v/odds', { '.': './a.ts' }, '@v/kit'),
      'libs/1-low/odds/a.ts': "import type { A } from '@v/kit/Button';",
      'libs/1-low/kit/package.json': project['libs/1-low/kit/package.json']!.replace('@v/slip', '@v/odds'),
      'libs/1-low/kit/main.ts': "import type { A } from '@v/odds';",
    },
    'import each other',
  ],
  [
    'a path into a library of a similar name',
    { 'libs/1-low/kit/main.ts': "import '../kit-two/a';" },
    'leaves the library',
  ],
  ['a path from a route into a library', { 'app/a.tsx': "import '../libs/2-high/slip/store';" }, 'past an entry point'],
  ['a file below an entry point', { 'app/a.tsx': "import '@v/kit/Button/styles';" }, 'no entry point'],
  ["the library's own name", { 'libs/2-high/slip/main.ts': "import '@v/slip/store';" }, 'own entry point'],
  ['a wrapped package', { 'libs/2-high/slip/main.ts': "import 'mmkv';" }, 'is wrapped'],
  ['an undeclared package', { 'libs/1-low/kit/main.ts': "import 'xstate';" }, 'libs/1-low/kit/package.json'],
  ['"export *"', { 'libs/2-high/slip/store.ts': "export * from './a';" }, 'Name the exports'],
  ['a file that does not parse', { 'libs/1-low/kit/main.ts': 'import {' }, "can't be parsed"],
  ["the app's code in the sandbox", { 'sandbox/main.ts': "import { type A, b } from '@v/slip';" }, 'but its types'],
  [
    'the sandbox in a library',
    { 'libs/1-low/kit/main.ts': "import '../../../sandbox/testPlatform';" },
    'leaves the library',
  ],
  [
    'sbk in the rest of the kit',
    { 'libs/1-low/kit/core/Button/index.ts': "import '../../sbk/Market';" },
    'libs/1-low/kit/sbk',
  ],
  [
    'a cycle on the web alone',
    { 'libs/1-low/kit/a.ts': "import './b';", 'libs/1-low/kit/b.ts': '', 'libs/1-low/kit/b.web.ts': "import './a';" },
    'libs/1-low/kit/a.ts > libs/1-low/kit/b.web.ts > libs/1-low/kit/a.ts',
  ],
  [
    'a cycle on the phone alone',
    { 'libs/1-low/kit/a.ts': "import './b';", 'libs/1-low/kit/b.ts': "require('./a');", 'libs/1-low/kit/b.web.ts': '' },
    'libs/1-low/kit/a.ts > libs/1-low/kit/b.ts > libs/1-low/kit/a.ts',
  ],
  [
    'an unlisted entry point deep in the first visit',
    {
      'libs/2-high/slip/store.ts': "import './view';",
      'libs/2-high/slip/view.tsx': '',
      'libs/2-high/slip/view.web.tsx': "const draw = () => require('@v/kit/sbk/Market');",
    },
    'libs/2-high/slip/view.web.tsx: every first visit would load "@v/kit/sbk/Market"',
  ],
  [
    'an unlisted package in the first visit',
    { 'libs/2-high/slip/store.ts': "import 'xstate/actors';" },
    'load "xstate"',
  ],
  [
    'a listed entry point that the first visit lacks',
    { 'app/_layout.tsx': '', 'app/slip.tsx': "import '@v/slip/store';" },
    'no longer loads "@v/slip/store"',
  ],
  ['an entry point without a visitor', { 'app/home.tsx': '' }, 'nobody imports "."'],
  ['an export without a user', { 'libs/2-high/slip/store.ts': 'export const a = 1; const b = a;' }, 'its export "a"'],
  [
    'an export that is only handed on',
    {
      'libs/2-high/slip/index.ts': "import '@v/kit/Button'; import '@v/kit/sbk/Market'; export { a } from './a';",
      'libs/2-high/slip/a.ts': 'export const a = 1;',
      'libs/2-high/slip/store.ts': "import { a } from './a';",
    },
    'its export "a"',
  ],
  [
    'a default export beside what an import() takes',
    {
      'libs/2-high/slip/store.ts': "import('./a').then(({ b }) => b);",
      'libs/2-high/slip/a.ts': 'export const b = 1; export default b;',
    },
    'its export "default"',
  ],
  [
    'a file without exports that nobody imports',
    { 'libs/2-high/slip/a.ts': "import './b'; globalThis.a = 1;", 'libs/2-high/slip/b.ts': '' },
    'libs/2-high/slip/a.ts: nobody imports it',
  ],
])('refuses %s', (_, files, problem) => {
  // The list must hold exactly one problem, so a case that also trips a second rule fails. That is
  // why the case of the export that is only handed on repeats both kit imports when it replaces
  // slip's index: without them the kit's entry points would lose their visitor.
  expect(check(files)).toEqual([expect.stringContaining(problem)]);
});

// Many of these are near misses of the refused cases: `require('./a')` closes a cycle at the top
// of a file, but not inside a function. An import that finds no file here, such as `../Odds`, is
// no problem either.
it.each<[string, Files]>([
  ['an earlier library', { 'libs/2-high/slip/index.ts': "import '@v/kit/Button'; import '@v/kit/sbk/Market';" }],
  [
    'an import in a comment or a string',
    { 'libs/1-low/kit/main.ts': "// import '@v/slip';\nconst a = \"import('@v/slip')\";" },
  ],
  [
    'types in the sandbox',
    { 'sandbox/main.ts': "import type { A } from '@v/slip'; import { type B } from '@v/slip';" },
  ],
  [
    'what only a test takes',
    {
      'libs/2-high/slip/a.ts': 'export const a = 1; export const b = 2;',
      'libs/2-high/slip/a.test.ts': "import { a } from './a';",
      'libs/2-high/slip/store.ts': "import { b } from './a';",
    },
  ],
  [
    'what a page takes by import(), or through an entry point',
    {
      'libs/2-high/slip/store.ts': "export { a as c } from './a';",
      'libs/2-high/slip/a.ts': 'export const a = 1; export const b = 2;',
      'app/a.ts': "import { c } from '@v/slip/store';",
      'libs/2-high/slip/main.ts': "import('./a').then(({ b }) => b);",
    },
  ],
  [
    'a default export that is taken by import()',
    {
      'libs/2-high/slip/store.ts': "const load = async () => (await import('./a')).default;",
      'libs/2-high/slip/a.ts': 'export default 1;',
    },
  ],
  ["the root's tools in a test", { 'libs/2-high/slip/a.test.ts': "import 'jest'; import 'mmkv';" }],
  ['the sandbox in a test', { 'libs/1-low/kit/a.test.ts': "import '../../../sandbox/testPlatform';" }],
  [
    'the rest of the kit in sbk',
    { 'libs/1-low/kit/sbk/Market/index.ts': "import '../../core/Button'; import '../Odds';" },
  ],
  [
    'a cycle that is closed by a type, or only after loading',
    {
      'libs/1-low/kit/a.ts': "import './b';",
      'libs/1-low/kit/b.ts': "import type { A } from './a'; const later = () => [import('./a'), require('./a')];",
    },
  ],
  [
    'types and import() in the first visit',
    { 'libs/2-high/slip/store.ts': "import type { A } from 'xstate'; const view = () => import('@v/kit/Button');" },
  ],
])('allows %s', (_, files) => {
  // Comparing with an empty list prints the unexpected sentences when a case fails. The first row
  // replaces slip's index with the same text, so it tests the bare project: if that row fails,
  // look at the base or the rules first.
  expect(check(files)).toEqual([]);
});
