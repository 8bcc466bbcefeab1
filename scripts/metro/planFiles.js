/** Shared code below this size is copied into each file that needs it: a request would cost more. */
const WORTH_A_REQUEST_BYTES = 8000;
/** A browser reads several files side by side, but one large file on a single thread while the page waits. */
const FIRST_FILE_BYTES = 600_000;

/**
 * @typedef {{ size: number, now: string[], later: string[] }} Module What it imports, at once and with `import()`.
 * @typedef {{ name: string, modules: string[] }} File
 */

function neededBy(modules, roots, loaded = new Set()) {
  const needed = new Set(roots.filter((path) => !loaded.has(path)));
  for (const path of needed) for (const next of modules.get(path).now) if (!loaded.has(next)) needed.add(next);
  return needed;
}

/** Modules that exactly the same imports need can travel together. */
function groupByUsers(modules, targets, loaded) {
  const usersOf = new Map();
  for (const target of targets) {
    for (const path of neededBy(modules, [target], loaded)) usersOf.set(path, [...(usersOf.get(path) ?? []), target]);
  }
  const groups = new Map();
  for (const [path, users] of usersOf) {
    const key = users.join('\n');
    if (!groups.has(key)) groups.set(key, { users, paths: [], size: 0 });
    groups.get(key).paths.push(path);
    groups.get(key).size += modules.get(path).size;
  }
  return groups.values();
}

function inPortions(modules, paths) {
  const portions = [];
  let size = Infinity;
  for (const path of paths) {
    if (size >= FIRST_FILE_BYTES) {
      portions.push([]);
      size = 0;
    }
    portions.at(-1).push(path);
    size += modules.get(path).size;
  }
  return portions;
}

/**
 * Deals the modules out to files, so that every `import()` fetches what it needs and nothing else.
 *
 * @param {Map<string, Module>} modules
 * @param {string[]} roots What every visit needs: it comes with the page.
 * @param {(path: string) => boolean} isSpare What comes with the page, though a start runs little of it.
 * @returns {{ first: string[][], spare: string[][], filesOf: Map<string, File[]> }}
 */
function planFiles(modules, roots, isSpare = () => false) {
  const first = neededBy(modules, roots);
  const targets = new Set([...modules.values()].flatMap(({ later }) => later).filter((path) => !first.has(path)));
  const filesOf = new Map([...targets].map((target) => [target, [{ name: target, modules: [] }]]));
  for (const { users, paths, size } of groupByUsers(modules, targets, first)) {
    const shared = users.length > 1 && size >= WORTH_A_REQUEST_BYTES && { name: paths[0], modules: paths };
    for (const user of users) {
      const files = filesOf.get(user);
      if (shared) files.push(shared);
      else files[0].modules.push(...paths);
    }
  }
  for (const files of filesOf.values()) if (files[0].modules.length === 0) files.shift();
  const portionsOf = (wanted) => inPortions(modules, [...first].filter(wanted));
  return { first: portionsOf((path) => !isSpare(path)), spare: portionsOf(isSpare), filesOf };
}

module.exports = { planFiles };
