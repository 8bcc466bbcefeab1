import { parseSync, visitorKeys } from 'oxc-parser';

const isFunction = (node) => /Function(Declaration|Expression)$/.test(node.type);

function textOf(node) {
  if (node?.type === 'TemplateLiteral' && node.expressions.length === 0) return node.quasis[0].value.cooked;
  return typeof node?.value === 'string' ? node.value : undefined;
}

function kindOfStatement({ importKind, exportKind, specifiers = [] }) {
  const isType = (node) => (node.importKind ?? node.exportKind) === 'type';
  return isType({ importKind, exportKind }) || (specifiers.length > 0 && specifiers.every(isType)) ? 'type' : 'static';
}

const nameOf = (node) => node?.name ?? node?.value;

/** What a statement takes of another file: `{ local, taken }`, where "*" is everything. */
function takenBy({ type, specifiers, exported }) {
  if (type === 'ExportAllDeclaration') return [{ local: nameOf(exported), taken: '*' }];
  return specifiers.map((node) => {
    if (node.type === 'ImportNamespaceSpecifier') return { local: node.local.name, taken: '*' };
    if (node.type === 'ImportDefaultSpecifier') return { local: node.local.name, taken: 'default' };
    if (node.type === 'ImportSpecifier') return { local: node.local.name, taken: nameOf(node.imported) };
    return { local: nameOf(node.exported), taken: nameOf(node.local) };
  });
}

/** The names that an `export` in front of a declaration gives away. */
function declaredNames({ type, id, declarations = [] }) {
  const namesIn = (pattern) => {
    if (pattern?.type === 'ObjectPattern') return pattern.properties.flatMap((each) => namesIn(each.value ?? each));
    if (pattern?.type === 'ArrayPattern') return pattern.elements.flatMap(namesIn);
    return pattern?.name ? [pattern.name] : namesIn(pattern?.left ?? pattern?.argument);
  };
  return type === 'VariableDeclaration' ? declarations.flatMap((each) => namesIn(each.id)) : namesIn(id);
}

/**
 * What a source file imports and exports. The `kind` of an import is one of:
 * - "type": gone after compiling;
 * - "static": bundled with the file, and run while it loads;
 * - "deferred": a `require()` inside a function, bundled with the file but run later;
 * - "dynamic": an `import()`, which the web build fetches when it is asked for.
 *
 * `names` are those that it takes, where the statement tells; `passesOn` marks an `export … from`. `exports` are the
 * names that the file declares itself, and `mentions` counts how often each word stands in its code.
 */
export function readImports(path, text) {
  const { program, errors } = parseSync(path, text, path.endsWith('.js') ? { lang: 'jsx' } : {});
  const imports = [];
  const exports = [];
  const mentions = new Map();
  let exportsAll = false;
  const add = (source, kind, names, passesOn = false) => {
    const name = textOf(source);
    if (name !== undefined) imports.push({ name, kind, names, passesOn });
  };
  const mention = (word) => mentions.set(word, (mentions.get(word) ?? 0) + 1);
  function visit(node, isInFunction) {
    if (!node) return;
    if (node.type === 'ImportExpression') add(node.source, 'dynamic');
    else if (node.type === 'TSImportType') add(node.source, 'type', [{ taken: node.qualifier?.name ?? '*' }]);
    else if (node.type === 'TSExternalModuleReference') add(node.expression, 'static');
    else if (node.type === 'CallExpression' && node.callee.name === 'require') {
      add(node.arguments[0], isInFunction ? 'deferred' : 'static');
    } else if (/^(Import|Export\w+)Declaration$/.test(node.type)) {
      if (node.source) add(node.source, kindOfStatement(node), takenBy(node), node.type !== 'ImportDeclaration');
      else if (node.type === 'ExportDefaultDeclaration') exports.push('default');
      else if (node.declaration) exports.push(...declaredNames(node.declaration));
      else exports.push(...node.specifiers.map(({ exported }) => nameOf(exported)));
      exportsAll ||= node.type === 'ExportAllDeclaration' && !node.exported && node.exportKind !== 'type';
    }
    if (/^(JSX)?Identifier$/.test(node.type)) mention(node.name);
    else if (node.type === 'Literal' && typeof node.value === 'string') mention(node.value);
    for (const key of visitorKeys[node.type] ?? []) {
      for (const child of [node[key]].flat()) visit(child, isInFunction || isFunction(node));
    }
  }
  visit(program, false);
  return { imports, exports, mentions, exportsAll, syntaxError: errors[0]?.message };
}
