/** What a file hands on from others: `{ local, taken, from }`, without a `local` for "export *". */
const passedOn = ({ imports }) =>
  imports.flatMap(({ name, names, passesOn }) => (passesOn ? names.map((each) => ({ ...each, from: name })) : []));
export const namesOf = (source) => [...source.exports, ...passedOn(source).flatMap(({ local }) => local ?? [])];

/**
 * Follows every import to the file that declares what it takes, and gives each as "file#name". An `import()` and a
 * path in a string name nothing, so they take each export that their file mentions.
 */
function findTaken({ sources, targetsOf }, isEntry) {
  const found = new Set();
  function take(file, name) {
    const source = sources.get(file);
    if (name === '*') {
      for (const each of namesOf(source)) take(file, each);
      return;
    }
    const key = `${file}#${name}`;
    if (found.has(key)) return;
    found.add(key);
    for (const { local, taken, from } of passedOn(source)) {
      if (local !== undefined && local !== name) continue;
      for (const target of targetsOf(file, from)) take(target, local ? taken : name);
    }
  }
  for (const [file, { imports, mentions }] of sources) {
    if (isEntry(file)) take(file, '*');
    const takeMentioned = (target) => {
      for (const name of namesOf(sources.get(target))) if (mentions.has(name)) take(target, name);
    };
    for (const { name, names, passesOn } of imports) {
      if (passesOn) continue;
      for (const target of targetsOf(file, name)) {
        if (names) for (const { taken } of names) take(target, taken);
        else takeMentioned(target);
      }
    }
    for (const word of mentions.keys()) {
      if (/^\.{1,2}\//.test(word)) for (const target of targetsOf(file, word)) takeMentioned(target);
    }
  }
  return found;
}

/** Exports that no other file takes, be it a test's: code that looks alive, or a door that nobody goes through. */
export function findUnusedExports(project, isEntry) {
  const taken = findTaken(project, isEntry);
  return [...project.sources].flatMap(([file, source]) =>
    namesOf(source).flatMap((name) => (taken.has(`${file}#${name}`) ? [] : { file, name })),
  );
}
