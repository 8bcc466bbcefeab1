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

/**
 * What a source file imports. The `kind` of an import is one of:
 * - "type": gone after compiling;
 * - "static": bundled with the file, and run while it loads;
 * - "deferred": a `require()` inside a function, bundled with the file but run later;
 * - "dynamic": an `import()`, which the web build fetches when it is asked for.
 */
export function readImports(path, text) {
  const { program, errors } = parseSync(path, text, path.endsWith('.js') ? { lang: 'jsx' } : {});
  const imports = [];
  let exportsAll = false;
  const add = (source, kind) => {
    const name = textOf(source);
    if (name !== undefined) imports.push({ name, kind });
  };
  function visit(node, isInFunction) {
    if (!node) return;
    if (node.type === 'ImportExpression') add(node.source, 'dynamic');
    else if (node.type === 'TSImportType') add(node.source, 'type');
    else if (node.type === 'TSExternalModuleReference') add(node.expression, 'static');
    else if (node.type === 'CallExpression' && node.callee.name === 'require') {
      add(node.arguments[0], isInFunction ? 'deferred' : 'static');
    } else if (/^(Import|Export\w+)Declaration$/.test(node.type)) {
      add(node.source, kindOfStatement(node));
      exportsAll ||= node.type === 'ExportAllDeclaration' && !node.exported && node.exportKind !== 'type';
    }
    for (const key of visitorKeys[node.type] ?? []) {
      for (const child of [node[key]].flat()) visit(child, isInFunction || isFunction(node));
    }
  }
  visit(program, false);
  return { imports, exportsAll, syntaxError: errors[0]?.message };
}
