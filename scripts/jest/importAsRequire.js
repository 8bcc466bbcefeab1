/**
 * A Babel plugin for the tests. Metro resolves `import()` in the app, but Jest can only do so with Node's
 * experimental ES modules. As a `require` it stays lazy and asynchronous, and `jest.mock` applies to it.
 */
module.exports = ({ template }) => ({
  name: 'import-as-require',
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return;
      const [specifier] = path.node.arguments;
      const withDefault = path.hub.addHelper('interopRequireWildcard');
      path.replaceWith(template.expression.ast`Promise.resolve().then(() => ${withDefault}(require(${specifier})))`);
    },
  },
});
