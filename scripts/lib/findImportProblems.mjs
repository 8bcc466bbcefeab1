/*
 * Checks a project's imports against a set of rules and returns a sentence for each breach.
 * readProject first parses all the files into one object of libraries, sources and lookups, which
 * the checks then share. Some checks look at one import at a time, others follow the import graph
 * for cycles, for what the first web visit loads and for what nobody uses. The disk is never asked
 * whether a target exists: an import resolves only to a path among the files passed in.
 */
import { builtinModules } from 'node:module';
import { posix } from 'node:path';
import { findUnusedExports, namesOf } from './findUnusedExports.mjs';
import { readImports } from './readImports.mjs';

/**
 * Only the messages use this path; the rules themselves come in as an argument.
 */
const RULES = 'scripts/importRules.mjs';
const EXTENSIONS = ['.ts', '.tsx', '.js', '.jsx', '.mjs', '.cjs'];
/** The bundler prefers `name.web.ts` to `name.ts`, so each platform has an import graph of its own. */
const PLATFORM_SUFFIXES = { web: ['.web', ''], android: ['.android', '.native', ''], ios: ['.ios', '.native', ''] };

export const isSourceFile = (path) => EXTENSIONS.includes(posix.extname(path)) && !path.endsWith('.d.ts');
const isTestOrTool = (path) => /\.(test|gallery)\.[jt]sx?$|\/(testing|bench|artwork)\//.test(path);
/**
 * The added slash keeps "libs/ab" from counting as part of "libs/a".
 */
const isIn = (folder, path) => path === folder || path.startsWith(`${folder}/`);
const isRelative = (name) => name.startsWith('.');
const packageOf = (name) => name.split('/', name.startsWith('@') ? 2 : 1).join('/');

/** A library's folder names its layer: "libs/2-kit/branded". */
function readLibraries(files) {
  return [...files].flatMap(([path, text]) => {
    // "libs/2-kit/branded/package.json" gives layer 2. Without a numbered folder the layer becomes
    // NaN: findImportProblems reports that, and the layer comparisons, all false for NaN, pass
    // over the library.
    const [, root, layer] = /^(libs\/(?:(\d)-[^/]+\/)?[^/]+)\/package\.json$/.exec(path) ?? [];
    if (!root) return [];
    const { name, exports = {}, dependencies = {} } = JSON.parse(text);
    return { name, folder: posix.basename(root), root, layer: Number(layer), exports, dependencies };
  });
}

/** The file behind one of a library's entry points. */
function entryPointFile(library, name) {
  const file = library.exports[`.${name.slice(library.name.length)}`];
  return file && posix.join(library.root, file);
}

function readProject(files, rules) {
  const libraries = readLibraries(files);
  // The root's package.json has to be among the files, or parsing throws.
  const { dependencies, devDependencies } = JSON.parse(files.get('package.json'));
  const sources = new Map(
    [...files].filter(([path]) => isSourceFile(path)).map(([path, text]) => [path, readImports(path, text)]),
  );
  const libraryNamed = (name) => libraries.find((library) => library.name === packageOf(name));

  /** The source file that an import leads to on a platform; undefined for a package or an asset. */
  function resolve(file, name, platform) {
    const library = libraryNamed(name);
    // A file named under "exports" is taken as it is, whatever the platform.
    if (library) return [entryPointFile(library, name)].find((path) => sources.has(path));
    if (!isRelative(name)) return undefined;
    const base = posix.join(posix.dirname(file), name);
    // The suffix changes faster than the extension. For the web the order is .web.ts, .ts,
    // .web.tsx, .tsx and so on, so `name.ts` wins over `name.web.tsx`.
    const endings = EXTENSIONS.flatMap((extension) => PLATFORM_SUFFIXES[platform].map((suffix) => suffix + extension));
    // The path as written comes first, then the path with each ending, then an index file in a
    // folder of that name.
    const candidates = [base, ...[base, posix.join(base, 'index')].flatMap((stem) => endings.map((end) => stem + end))];
    return candidates.find((path) => sources.has(path));
  }

  // One import can lead to a different file on each platform, and all of them count as used.
  const targetsOf = (file, name) =>
    new Set(Object.keys(PLATFORM_SUFFIXES).flatMap((platform) => resolve(file, name, platform) ?? []));
  const rootDependencies = { ...dependencies, ...devDependencies };
  return { rules, libraries, sources, rootDependencies, libraryNamed, resolve, targetsOf };
}

function* checkRelativeImport({ rules }, file, library, name) {
  // The path stays as the import spells it, with no ending added, so `sandboxForTests` has to be
  // written the same way.
  const target = posix.join(posix.dirname(file), name);
  // This exception has to come first: for a library's test, the next check would report the import
  // as leaving the library.
  if (isTestOrTool(file) && target === rules.sandboxForTests) return;
  if (library && !isIn(library.root, target)) {
    yield `"${name}" leaves the library. Import the other library by its name, through its entry point.`;
  } else if (!library && isIn('libs', target)) {
    yield `"${name}" goes past an entry point. Import the library by its name.`;
  }
  // Files inside a closed folder may still import one another.
  const closed = rules.closedFolders.find((folder) => isIn(folder, target) && !isIn(folder, file));
  if (library && closed && !isTestOrTool(file)) {
    yield `"${name}": the rest of the library may not import from ${closed}. Move what both need out of it.`;
  }
}

function* checkPackageImport({ rules, libraryNamed, rootDependencies }, file, library, { name, kind }) {
  const target = packageOf(name);
  // The package part is compared, so "fs/promises" counts as built in through "fs".
  if (name.startsWith('node:') || builtinModules.includes(target)) return;
  const isTest = isTestOrTool(file);

  const wrapper = rules.wrappedPackages[target];
  // A file outside all libraries is reported too, because its folder is undefined and never equals
  // the wrapper's.
  if (wrapper && library?.folder !== wrapper.library && !isTest) {
    yield `"${target}" is wrapped by a library of ours. Use ${wrapper.use}.`;
  }

  const imported = libraryNamed(name);
  if (imported) {
    if (!entryPointFile(imported, name)) {
      yield `"${name}" is no entry point of ${target}. Use one listed under "exports" of its package.json.`;
    }
    if (imported === library) {
      yield `"${name}" is the library's own entry point. Import the file itself.`;
    } else if (library && imported.layer > library.layer) {
      // Imports within one layer pass here; findLibraryCycles looks for circles among them.
      yield `${library.name} may not import ${target}, which stands in a later layer. Move what both need down, or pass it as a prop.`;
    }
    if (kind !== 'type' && !isTest && rules.outside.some((folder) => isIn(folder, file))) {
      yield `"${name}": the sandbox and the e2e tests take nothing from the app but its types. Use "import type".`;
    }
    // Our libraries are workspaces: the root needs no entry for them.
    if (!library || imported === library) return;
  }
  // A library declares its own dependencies, and files outside the libraries use the root's. A
  // library's tests may use both: a test tool declared at the root passes in `x.test.ts` but is
  // reported in `x.ts`.
  if (target in (library?.dependencies ?? rootDependencies) || (isTest && target in rootDependencies)) return;
  yield `"${target}" is not declared. Add it to "dependencies" of ${posix.join(library?.root ?? '', 'package.json')}.`;
}

function* checkFile(project, file, { imports, exportsAll, syntaxError }) {
  if (syntaxError) yield `can't be parsed: ${syntaxError}`;
  if (exportsAll) yield '"export *" runs the whole file for whoever imports this entry point. Name the exports.';
  const library = project.libraries.find(({ root }) => isIn(root, file));
  for (const entry of imports) {
    if (isRelative(entry.name)) yield* checkRelativeImport(project, file, library, entry.name);
    else yield* checkPackageImport(project, file, library, entry);
  }
}

/** Every way that leads back to where it began; `importsOf` tells what a file or a library imports. */
function findCycles(all, importsOf) {
  const cycles = [];
  // Places whose imports have all been followed. Skipping them means that each place is visited
  // once, however many others import it.
  const done = new Set();
  const path = [];
  function visit(place) {
    path.push(place);
    for (const next of importsOf(place)) {
      if (done.has(next)) continue;
      // With the path a, b, c and an import from c to b, the cycle is b > c > b. Its last but one
      // place is the one whose import closes the circle, and the messages name it first.
      if (path.includes(next)) cycles.push([...path.slice(path.indexOf(next)), next]);
      else visit(next);
    }
    done.add(path.pop());
  }
  for (const place of all) if (!done.has(place)) visit(place);
  return cycles;
}

/** Files that import one another while they load. */
function findFileCycles({ sources, resolve }, platform) {
  // Type imports and `import()` don't count, as neither runs the other file while this one loads.
  // Packages and assets resolve to undefined and drop out.
  const importsOf = (file) =>
    sources.get(file).imports.flatMap(({ name, kind }) => (kind === 'static' && resolve(file, name, platform)) || []);
  return findCycles(sources.keys(), importsOf).map(
    (cycle) => `${cycle.at(-2)}: import cycle: ${cycle.join(' > ')}. Move what they share into a file of its own.`,
  );
}

/** Libraries of one layer may import one another, but not in a circle. */
function findLibraryCycles({ libraries, sources, libraryNamed }) {
  const imported = new Map(libraries.map((library) => [library, new Set()]));
  for (const [file, { imports }] of sources) {
    // Tests and tools are left out, so they may import in a direction that would close a circle
    // for the library's own code.
    const library = !isTestOrTool(file) && libraries.find(({ root }) => isIn(root, file));
    // The kind of import doesn't matter here, so a type import can close a circle too. Packages
    // from outside add undefined, which importsOf filters out.
    if (library) for (const { name } of imports) imported.get(library).add(libraryNamed(name));
  }
  const importsOf = (library) =>
    [...imported.get(library)].filter((other) => other && other !== library && other.layer === library.layer);
  return findCycles(libraries, importsOf).map(
    (cycle) =>
      `${cycle.at(-2).root}: libraries import each other: ${cycle.map(({ name }) => name).join(' > ')}. Move what they share down.`,
  );
}

/** Compares what the web build's first visit loads with the list of what it may load. */
function* checkFirstVisit({ rules, sources, resolve, libraryNamed }) {
  const { layouts, entryPoints, packages } = rules.firstVisit;
  const allowed = new Set([...entryPoints, ...packages]);
  // Starts as the whole list and loses each name the walk meets; what is left at the end is
  // reported as no longer loaded.
  const unused = new Set(allowed);
  // A set's loop also visits what is added meanwhile.
  const loaded = new Set([...sources.keys()].filter((file) => layouts.test(file)));
  for (const file of loaded) {
    for (const { name, kind } of sources.get(file).imports) {
      if (kind === 'type' || kind === 'dynamic') continue;
      if (!isRelative(name)) {
        const listedAs = libraryNamed(name) ? name : packageOf(name);
        unused.delete(listedAs);
        if (!allowed.has(listedAs)) {
          yield `${file}: every first visit would load "${listedAs}". Reach it with import(), or, if the first screen needs it, add it to "firstVisit" in ${RULES}.`;
        }
      }
      // The walk goes on into our libraries' files as well, so what an entry point imports in turn
      // has to be on the list too.
      const next = resolve(file, name, 'web');
      if (next) loaded.add(next);
    }
  }
  for (const name of unused) yield `${RULES}: the first visit no longer loads "${name}". Take it off "firstVisit".`;
}

function* checkUse(project) {
  const { rules, libraries, sources, libraryNamed, targetsOf } = project;
  for (const { file, name } of findUnusedExports(project, (path) => rules.entries.test(path))) {
    yield `${file}: nobody uses its export "${name}". Take the word "export" away, or the code, or give it its user.`;
  }
  // Holds the entry points imported by name and the files that galleries import by path. `loaded`
  // holds every file that some import leads to.
  const visited = new Set();
  // Entry points count as loaded from the start: if nobody imports one, the last loop reports the
  // entry instead of the file.
  const loaded = new Set(
    libraries.flatMap(({ root, exports }) => Object.values(exports).map((file) => posix.join(root, file))),
  );
  for (const [file, { imports, mentions }] of sources) {
    for (const name of [...imports.map((each) => each.name), ...mentions.keys()]) {
      const targets = targetsOf(file, name);
      for (const target of targets) loaded.add(target);
      if (libraryNamed(name)) visited.add(name);
      // Whoever chooses a component in the gallery must be able to import it.
      else if (/\.gallery\.tsx$/.test(file)) for (const target of targets) visited.add(target);
    }
  }
  for (const [file, source] of sources) {
    // A file that exports something is left to findUnusedExports, so that it isn't reported twice.
    if (loaded.has(file) || namesOf(source).length > 0 || isTestOrTool(file) || rules.entries.test(file)) continue;
    yield `${file}: nobody imports it, and it exports nothing. Take it away, or give it its user.`;
  }
  for (const { name, root, exports } of libraries) {
    for (const [entry, file] of Object.entries(exports)) {
      if (visited.has(posix.join(name, entry)) || visited.has(posix.join(root, file))) continue;
      yield `${root}/package.json: nobody imports "${entry}". Take it off "exports".`;
    }
  }
}

/**
 * Everything that breaks the import rules, a sentence each. `files` maps paths, relative to the
 * project and with forward slashes, to their text: the sources and every package.json.
 */
export function findImportProblems(files, rules) {
  const project = readProject(files, rules);
  const problems = [
    ...project.libraries
      .filter(({ layer }) => Number.isNaN(layer))
      .map(({ root }) => `${root}: stands in no layer. Move it into one of the numbered folders of libs.`),
    ...findLibraryCycles(project),
    // Commands and settings of tools stand outside the order: they only count as users of what they take.
    ...[...project.sources]
      .filter(([file]) => /^(app|libs|sandbox|e2e)\//.test(file))
      .flatMap(([file, source]) => [...checkFile(project, file, source)].map((problem) => `${file}: ${problem}`)),
    ...Object.keys(PLATFORM_SUFFIXES).flatMap((platform) => findFileCycles(project, platform)),
    ...checkFirstVisit(project),
    ...checkUse(project),
  ];
  // A file cycle that exists on all three platforms is found three times; the set keeps one
  // sentence and the order.
  return [...new Set(problems)];
}
