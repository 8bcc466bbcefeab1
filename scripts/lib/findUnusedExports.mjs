/** What a file hands on from others: `{ local, taken, from }`, without a `local` for "export *". */
const passedOn = ({ imports }) =>
  imports.flatMap(({ name, names, passesOn }) => (passesOn ? names.map((each) => ({ ...each, from: name })) : []));
const namesOf = (source) => [...source.exports, ...passedOn(source).flatMap(({ local }) => local ?? [])];

/**
 * Follows every import to the file that declares what it takes. The answer maps "file#name" to who takes it: `app` or
 * `test`. An `import()` and a path in a string name nothing, so they take each export that their file mentions.
 */
function findUsers({ sources, targetsOf }, { isTest, isEntry }) {
  const users = new Map();
  function take(file, name, user) {
    const source = sources.get(file);
    if (name === '*') {
      for (const each of namesOf(source)) take(file, each, user);
      return;
    }
    const key = `${file}#${name}`;
    if (users.get(key)?.has(user)) return;
    users.set(key, new Set(users.get(key)).add(user));
    for (const { local, taken, from } of passedOn(source)) {
      if (local !== undefined && local !== name) continue;
      for (const target of targetsOf(file, from)) take(target, local ? taken : name, user);
    }
  }
  for (const [file, { imports, mentions }] of sources) {
    if (isEntry(file)) take(file, '*', 'app');
    const takeMentioned = (target, user) => {
      for (const name of namesOf(sources.get(target))) {
        if (name === 'default' || mentions.has(name)) take(target, name, user);
      }
    };
    for (const { name, names, passesOn } of imports) {
      if (passesOn) continue;
      // A test reaches another library through its entry points alone, so what it takes there must stand there.
      const user = isTest(file) && name.startsWith('.') ? 'test' : 'app';
      for (const target of targetsOf(file, name)) {
        if (names) for (const { taken } of names) take(target, taken, user);
        else takeMentioned(target, user);
      }
    }
    for (const word of mentions.keys()) {
      if (!/^\.{1,2}\//.test(word)) continue;
      for (const target of targetsOf(file, word)) takeMentioned(target, isTest(file) ? 'test' : 'app');
    }
  }
  return users;
}

/**
 * Exports that nobody takes: code that looks alive, or a door that nobody goes through. A test may take what its file
 * also uses itself; what exists for tests alone says so by its name or its folder.
 */
export function findUnusedExports(project, { isTest, isEntry }) {
  const users = findUsers(project, { isTest, isEntry });
  const isForTests = (file, name) => isTest(file) || /ForTests$/.test(name);
  return [...project.sources].flatMap(([file, source]) => {
    const isUnused = (name, isUsedHere) => {
      const by = users.get(`${file}#${name}`);
      return !by?.has('app') && !(by?.has('test') && (isUsedHere || isForTests(file, name)));
    };
    return [
      ...source.exports.filter((name) => isUnused(name, source.mentions.get(name) > 1)).map((name) => ({ file, name })),
      ...passedOn(source).flatMap(({ local }) => (local && isUnused(local, false) ? { file, name: local } : [])),
    ];
  });
}
