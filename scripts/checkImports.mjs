import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { builtinModules } from 'node:module';
import { dirname, join, relative, resolve } from 'node:path';
import { root } from './lib/run.mjs';
import { layers, wrappedPackages, outside, sandboxForTests } from './importRules.mjs';

const problems = [];
const tell = (file, sentence) => problems.push(`${relative(root, file)}: ${sentence}`);

const libraries = new Map();
for (const folder of readdirSync(join(root, 'libs'))) {
  const path = join(root, 'libs', folder, 'package.json');
  if (!existsSync(path)) continue;
  const { name, exports, dependencies = {} } = JSON.parse(readFileSync(path, 'utf8'));
  const layer = Object.values(layers).flat().indexOf(folder);
  libraries.set(name, { folder, name, exports, dependencies, layer });
  if (layer < 0) tell(path, `"${folder}" is in no layer. Give it one in scripts/importRules.mjs.`);
}
const rootPackage = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
const rootDependencies = { ...rootPackage.dependencies, ...rootPackage.devDependencies };

function filesBelow(folder) {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return entry.name === 'node_modules' ? [] : filesBelow(path);
    return /\.(ts|tsx)$/.test(entry.name) && !entry.name.endsWith('.d.ts') ? [path] : [];
  });
}

const statement =
  /(?:^|\n)\s*(?:import|export)\s+(type\s+)?(?:[\w*{}\s,$]+?\s+from\s+)?['"]([^'"\n]+)['"]|(?:\bimport|\brequire)\(\s*['"]([^'"\n]+)['"]\s*\)/g;

function importsOf(text) {
  const withoutComments = text.replace(/\/\*[\s\S]*?\*\//g, '').replace(/(^|\s)\/\/.*$/gm, '$1');
  return [...withoutComments.matchAll(statement)].map(([, type, fixed, dynamic]) => ({
    name: fixed ?? dynamic,
    isType: Boolean(type),
    isLater: !fixed,
  }));
}

const packageOf = (name) =>
  name
    .split('/')
    .slice(0, name.startsWith('@') ? 2 : 1)
    .join('/');

function hasEntryPoint(library, name) {
  const entryPoint = `.${name.slice(library.name.length)}`;
  if (typeof library.exports === 'string') return entryPoint === '.';
  return Object.keys(library.exports ?? {}).some((key) =>
    key.includes('*')
      ? entryPoint.startsWith(key.split('*')[0]) && !entryPoint.slice(key.split('*')[0].length).includes('/')
      : key === entryPoint,
  );
}

function mayImport(from, to) {
  return to.layer < from.layer;
}

function checkImport(file, library, { name }) {
  const isTest = /\.(test|gallery)\.tsx?$/.test(file) || /\/(testing|bench)\//.test(file);
  if (name.startsWith('.')) {
    const target = resolve(dirname(file), name);
    if (isTest && target === join(root, sandboxForTests)) return;
    if (library && !target.startsWith(join(root, 'libs', library.folder))) {
      tell(file, `"${name}" leaves the library. Import the other library by its name, through its entry point.`);
    } else if (!library && target.startsWith(join(root, 'libs')) && !file.startsWith(join(root, 'scripts'))) {
      tell(file, `"${name}" goes past an entry point. Import the library by its name.`);
    }
    return;
  }
  const target = packageOf(name);
  if (name.startsWith('node:') || builtinModules.includes(target)) return;

  const owner = wrappedPackages[target];
  if (owner && library?.folder !== owner.library && !isTest)
    tell(file, `"${target}" is wrapped by a library of ours. Use ${owner.use}.`);

  const own = libraries.get(target);
  if (own) {
    if (!hasEntryPoint(own, name))
      tell(file, `"${name}" is no entry point of ${target}. Use one listed under "exports" of its package.json.`);
    if (library && own !== library && !mayImport(library, own)) {
      tell(
        file,
        `${library.name} may not import ${target}, which stands higher or beside it. Move what both need down, or register it from above.`,
      );
    }
    if (own === library) tell(file, `"${name}" is the library's own entry point. Import the file itself.`);
    if (!isTest && outside.some((folder) => file.startsWith(join(root, folder)))) {
      tell(file, `"${name}": the sandbox and the e2e tests know the app from outside only.`);
    }
  }
  const declared = library ? library.dependencies : own ? { [target]: '*' } : rootDependencies;
  if (!(target in declared) && own !== library && !(isTest && target in rootDependencies)) {
    const where = library ? `libs/${library.folder}/package.json` : 'package.json';
    tell(file, `"${target}" is not declared. Add it to "dependencies" of ${where}.`);
  }
}

/** Reports each ring of files that import one another while they load. */
function findCircles(graph) {
  const state = new Map();
  const path = [];
  function visit(file) {
    state.set(file, 'open');
    path.push(file);
    for (const next of graph.get(file) ?? []) {
      if (state.get(next) === 'open') {
        const ring = [...path.slice(path.indexOf(next)), next].map((entry) => relative(root, entry));
        tell(file, `imports in a circle: ${ring.join(' > ')}. Move what they share into a file of its own.`);
      } else if (!state.has(next)) visit(next);
    }
    path.pop();
    state.set(file, 'done');
  }
  for (const file of graph.keys()) if (!state.has(file)) visit(file);
}

function fileBehind(file, name) {
  const own = libraries.get(packageOf(name));
  let base;
  if (name.startsWith('.')) base = resolve(dirname(file), name);
  else if (own) {
    const entryPoint = `.${name.slice(own.name.length)}`;
    const exact = own.exports?.[entryPoint];
    const star = Object.entries(own.exports ?? {}).find(
      ([key]) => key.includes('*') && entryPoint.startsWith(key.split('*')[0]),
    );
    const found = exact ?? star?.[1].replace('*', entryPoint.slice(star[0].indexOf('*')));
    if (!found) return undefined;
    base = join(root, 'libs', own.folder, found);
  } else return undefined;
  return [base, `${base}.ts`, `${base}.tsx`, join(base, 'index.ts'), join(base, 'index.tsx')].find((path) =>
    texts.has(path),
  );
}

const texts = new Map();
for (const folder of ['libs', 'app', 'sandbox', 'e2e']) {
  for (const file of filesBelow(join(root, folder))) texts.set(file, readFileSync(file, 'utf8'));
}

const graph = new Map();
for (const [file, text] of texts) {
  const folder = /[\\/]libs[\\/]([^\\/]+)/.exec(file)?.[1];
  const library = [...libraries.values()].find((entry) => entry.folder === folder);
  const imports = importsOf(text);
  for (const entry of imports) checkImport(file, library, entry);
  if (/^export \* from/m.test(text))
    tell(file, '"export *" runs the whole file for whoever imports this entry point. Name the exports.');
  graph.set(
    file,
    imports
      .filter((entry) => !entry.isType && !entry.isLater)
      .map((entry) => fileBehind(file, entry.name))
      .filter(Boolean),
  );
}
findCircles(graph);

const unique = [...new Set(problems)];
for (const problem of unique) console.error(problem);
console.log(
  unique.length === 0 ? `Imports are in order: ${texts.size} files.` : `${unique.length} things to put in order.`,
);
process.exit(unique.length === 0 ? 0 : 1);
