/** @jest-environment node */
// The check and its parser are ES modules, which Node loads by itself and Jest does not.
const load = process.getBuiltinModule('node:module').createRequire(__filename);
const { findImportProblems } = load('./findImportProblems.mjs') as {
  findImportProblems(files: Map<string, string>, rules: object): string[];
};

type Files = Record<string, string>;

const library = (name: string, exports: object, ...dependencies: string[]) =>
  JSON.stringify({ name, exports, dependencies: Object.fromEntries(dependencies.map((each) => [each, '*'])) });

const project: Files = {
  'package.json': JSON.stringify({ dependencies: { mmkv: '1', xstate: '1' }, devDependencies: { jest: '1' } }),
  'libs/kit/package.json': library(
    '@v/kit',
    { './sbk/*': './sbk/*/index.ts', './*': './core/*/index.ts' },
    '@v/slip',
    'mmkv',
  ),
  'libs/kit/core/Button/index.ts': '',
  'libs/kit/sbk/Market/index.ts': '',
  'libs/slip/package.json': library(
    '@v/slip',
    { '.': './index.ts', './store': './store.ts' },
    '@v/kit',
    'mmkv',
    'xstate',
  ),
  'libs/slip/index.ts': '',
  'libs/slip/store.ts': '',
  'app/_layout.tsx': "import '@v/slip/store';",
};
const rules = {
  layers: { low: ['kit'], high: ['not-built-yet', 'slip'] },
  wrappedPackages: { mmkv: { library: 'kit', use: '@v/kit' } },
  outside: ['sandbox'],
  sandboxForTests: 'sandbox/testPlatform',
  closedFolders: ['libs/kit/sbk'],
  firstVisit: { layouts: /_layout\.tsx$/, entryPoints: ['@v/slip/store'], packages: [] },
};
const check = (files: Files) => findImportProblems(new Map(Object.entries({ ...project, ...files })), rules);

const LATER = '@v/kit may not import @v/slip';

it.each<[string, Files, string]>([
  ['a later library', { 'libs/kit/a.ts': "import { a } from '@v/slip';" }, LATER],
  ['a later library, as a type', { 'libs/kit/a.ts': "type A = import('@v/slip').A;" }, LATER],
  ['a later library, on demand', { 'libs/kit/a.ts': 'const a = () => import(`@v/slip`);' }, LATER],
  ['a later library, in a .js file', { 'libs/kit/a.js': "const A = () => <b>{require('@v/slip')}</b>;" }, LATER],
  [
    'a later library, after a string that looks like the start of a comment',
    { 'libs/kit/a.ts': "const accept = 'image/*';\nexport { a } from '@v/slip';\n/** end */" },
    LATER,
  ],
  ['a library without a place', { 'libs/new/package.json': library('@v/new', {}) }, 'no place in the order'],
  ['a path into a library of a similar name', { 'libs/kit/a.ts': "import '../kit-two/a';" }, 'leaves the library'],
  ['a path from a route into a library', { 'app/a.tsx': "import '../libs/slip/store';" }, 'past an entry point'],
  ['a file below an entry point', { 'app/a.tsx': "import '@v/kit/Button/styles';" }, 'no entry point'],
  ["the library's own name", { 'libs/slip/a.ts': "import '@v/slip/store';" }, 'own entry point'],
  ['a wrapped package', { 'libs/slip/a.ts': "import 'mmkv';" }, 'is wrapped'],
  ['an undeclared package', { 'libs/kit/a.ts': "import 'xstate';" }, 'libs/kit/package.json'],
  ['"export *"', { 'libs/slip/index.ts': "export * from './store';" }, 'Name the exports'],
  ['a file that does not parse', { 'libs/kit/a.ts': 'import {' }, "can't be parsed"],
  ["the app's code in the sandbox", { 'sandbox/a.ts': "import { type A, b } from '@v/slip';" }, 'but its types'],
  ['the sandbox in a library', { 'libs/kit/a.ts': "import '../../sandbox/testPlatform';" }, 'leaves the library'],
  ['sbk in the rest of the kit', { 'libs/kit/core/Button/index.ts': "import '../../sbk/Market';" }, 'libs/kit/sbk'],
  [
    'a cycle on the web alone',
    { 'libs/kit/a.ts': "import './b';", 'libs/kit/b.ts': '', 'libs/kit/b.web.ts': "import './a';" },
    'libs/kit/a.ts > libs/kit/b.web.ts > libs/kit/a.ts',
  ],
  [
    'a cycle on the phone alone',
    { 'libs/kit/a.ts': "import './b';", 'libs/kit/b.ts': "require('./a');", 'libs/kit/b.web.ts': '' },
    'libs/kit/a.ts > libs/kit/b.ts > libs/kit/a.ts',
  ],
  [
    'an unlisted entry point deep in the first visit',
    {
      'libs/slip/store.ts': "import './view';",
      'libs/slip/view.tsx': '',
      'libs/slip/view.web.tsx': "const draw = () => require('@v/kit/sbk/Market');",
    },
    'libs/slip/view.web.tsx: every first visit would load "@v/kit/sbk/Market"',
  ],
  ['an unlisted package in the first visit', { 'libs/slip/store.ts': "import 'xstate/actors';" }, 'load "xstate"'],
  ['a listed entry point that the first visit lacks', { 'app/_layout.tsx': '' }, 'no longer loads "@v/slip/store"'],
])('refuses %s', (_, files, problem) => {
  expect(check(files)).toEqual([expect.stringContaining(problem)]);
});

it.each<[string, Files]>([
  ['an earlier library', { 'libs/slip/index.ts': "import '@v/kit/Button'; import '@v/kit/sbk/Market';" }],
  ['an import in a comment or a string', { 'libs/kit/a.ts': "// import '@v/slip';\nconst a = \"import('@v/slip')\";" }],
  ['types in the sandbox', { 'sandbox/a.ts': "import type { A } from '@v/slip'; import { type B } from '@v/slip';" }],
  ["the root's tools in a test", { 'libs/slip/a.test.ts': "import 'jest'; import 'mmkv';" }],
  ['the sandbox in a test', { 'libs/kit/a.test.ts': "import '../../sandbox/testPlatform';" }],
  ['the rest of the kit in sbk', { 'libs/kit/sbk/Market/index.ts': "import '../../core/Button'; import '../Odds';" }],
  [
    'a cycle that is closed by a type, or only after loading',
    {
      'libs/kit/a.ts': "import './b';",
      'libs/kit/b.ts': "import type { A } from './a'; const later = () => [import('./a'), require('./a')];",
    },
  ],
  [
    'types and import() in the first visit',
    { 'libs/slip/store.ts': "import type { A } from 'xstate'; const view = () => import('@v/kit/Button');" },
  ],
])('allows %s', (_, files) => {
  expect(check(files)).toEqual([]);
});
