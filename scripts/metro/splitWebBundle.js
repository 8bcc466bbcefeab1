const { createHash } = require('node:crypto');
const { basename, extname } = require('node:path');
const { planFiles } = require('./planFiles');

const WRITTEN_FOR = '57.0.14';

const resolveFromExpo = (name) => require.resolve(name, { paths: [require.resolve('expo/package.json')] });

/** `Chunk` is private to Expo: any release may change it, and a wrong split shows only in the browser. */
function loadChunkClass() {
  const { version } = require(resolveFromExpo('@expo/metro-config/package.json'));
  if (version !== WRITTEN_FOR) {
    throw new Error(
      `The web bundle splitter was written for @expo/metro-config ${WRITTEN_FOR}, but ${version} is installed. ` +
        'Set WRITTEN_FOR in scripts/metro/splitWebBundle.js to the new version and run the e2e tests, ' +
        "or build with WEB_BUNDLE_SPLITTER=off to use Expo's own splitting.",
    );
  }
  return require(resolveFromExpo('@expo/metro-config/build/serializer/serializeChunks')).Chunk;
}

function describe(module) {
  const described = { size: module.output[0].data.code.length, now: [], later: [] };
  for (const { absolutePath, data } of module.dependencies.values()) {
    const kind = data.data.asyncType;
    if (kind && kind !== 'async')
      throw new Error(`${module.path}: only import() can load later, not "${kind}" (${data.name}).`);
    // An optional import that was not found has no path.
    if (absolutePath) described[kind ? 'later' : 'now'].push(absolutePath);
  }
  return described;
}

/**
 * A browser compiles a function when it is first called, on the page's own thread. With this first line
 * Chromium compiles the whole file on another thread while it arrives. To other browsers it is a comment.
 */
function compiledAhead(artifact) {
  if (artifact.type === 'js') return { ...artifact, source: `//# allFunctionsCalledOnLoad\n${artifact.source}` };
  if (artifact.type !== 'map') return artifact;
  const map = JSON.parse(artifact.source);
  return { ...artifact, source: JSON.stringify({ ...map, mappings: `;${map.mappings}` }) };
}

async function writeScripts(config, { comesWithPage, isSpare }, [entry, preModules, graph, options]) {
  const Chunk = loadChunkClass();
  const modules = new Map([...graph.dependencies].map(([path, module]) => [path, describe(module)]));
  // Expo starts these only if they stand in the entry's own file, which the first roots do.
  const starters = [entry, ...options.runBeforeMainModule.filter((path) => modules.has(path))];
  const roots = [...starters, ...[...modules.keys()].filter(comesWithPage)];
  const { first, spare, filesOf } = planFiles(modules, roots, isSpare);

  const chunkOf = (name, paths, { isAsync = false, isVendor = false } = {}) =>
    new Chunk(
      name,
      paths.map((path) => graph.dependencies.get(path)),
      graph,
      options,
      isAsync,
      isVendor,
    );
  // The page runs its scripts in this order: the module system, the modules, and last the word to begin.
  const runtime = chunkOf('runtime', [], { isVendor: true });
  runtime.preModules = new Set(preModules);
  const [beginning, ...rest] = first;
  const startChunks = [...rest.map((paths) => chunkOf('shell', paths, { isVendor: true })), chunkOf(entry, beginning)];
  const pageChunks = [runtime, ...spare.map((paths) => chunkOf('spare', paths, { isVendor: true })), ...startChunks];
  const files = new Set([...filesOf.values()].flat());
  const laterChunks = new Map([...files].map((file) => [file, chunkOf(file.name, file.modules, { isAsync: true })]));
  const chunks = [...pageChunks, ...laterChunks.values()];

  // The files name each other and number their modules alike, so a change to one renames all.
  const hash = createHash('sha256');
  for (const chunk of chunks) hash.update(chunk.getStableChunkSource(config.serializer));
  const version = hash.digest('hex').slice(0, 12);
  const stem = ({ name }) => basename(name, extname(name)).replace(/[^\w.-]/g, '');
  const names = new Map(
    chunks.map((chunk, index) => [chunk, `_expo/static/js/web/${stem(chunk)}-${index}-${version}.js`]),
  );
  const addresses = Object.fromEntries(
    [...filesOf].map(([target, own]) => [target, own.map((file) => `/${names.get(laterChunks.get(file))}`)]),
  );

  const written = chunks.map(async (chunk) => {
    chunk.getComputedPathsForAsyncDependencies = () => addresses;
    const artifacts = await chunk.serializeToAssetsAsync(
      config.serializer,
      new Map(),
      names,
      options.serializerOptions,
    );
    return startChunks.includes(chunk) ? artifacts.map(compiledAhead) : artifacts;
  });
  return (await Promise.all(written)).flat();
}

/**
 * Expo puts whatever two routes share into one file that every visit loads, and that file grows with
 * every feature. Here an `import()` gets a list of files instead, which `importLater.js` fetches.
 * Style sheets and pictures, the phone's bundle and the development server stay Expo's.
 */
function splitWebBundle(config, rules) {
  const expoSerializer = config.serializer.customSerializer;
  const serializer = async (...input) => {
    const [entry, preModules, graph, options] = input;
    const { exporting, splitChunks } = options.serializerOptions ?? {};
    if (graph.transformOptions.platform !== 'web' || !exporting || !splitChunks) return expoSerializer(...input);
    const unsplit = {
      ...options,
      serializerOptions: { ...options.serializerOptions, splitChunks: false, includeSourceMaps: false },
    };
    const { artifacts, assets } = await expoSerializer(entry, preModules, graph, unsplit);
    const scripts = await writeScripts(config, rules, input);
    return { artifacts: [...scripts, ...artifacts.filter(({ type }) => type !== 'js')], assets };
  };
  // Expo knows its own serializer by the marks on it.
  config.serializer.customSerializer = Object.assign(serializer, expoSerializer);
}

module.exports = { splitWebBundle };
