// Lint rules (an oxlint plugin) that keep controls in the kit, where their keys and touch areas are made to work.

const INSTEAD = {
  link: 'Use Link of @varantis/ui/Link (`inline` inside a sentence), or `asLink` on a Button.',
  radio: 'Use RadioGroup of @varantis/ui/RadioGroup (`renderOption` for another look).',
  radiogroup: 'Use RadioGroup of @varantis/ui/RadioGroup.',
};

/** The strings that an expression can turn out to be, as far as it spells them out. */
function stringsOf(node) {
  // An attribute without a value, such as a bare `role`, has a null node here and ends in the
  // default, as do variables and calls.
  switch (node?.type) {
    case 'Literal':
      return [node.value];
    case 'TemplateLiteral':
      return node.quasis.map((part) => part.value.cooked);
    case 'JSXExpressionContainer':
    case 'TSAsExpression':
    case 'TSSatisfiesExpression':
      // Unwraps one layer at a time: `role={'link' as Role}` passes through the braces and the
      // assertion before it gives "link".
      return stringsOf(node.expression);
    case 'ConditionalExpression':
      // The condition is left out, since it never becomes the value: `isOn ? 'radio' : 'button'`
      // gives "radio" and "button".
      return [node.consequent, node.alternate].flatMap(stringsOf);
    case 'LogicalExpression':
      // Either side may be the result, so `role ?? 'link'` still gives "link", though the variable
      // gives nothing.
      return [node.left, node.right].flatMap(stringsOf);
    default:
      return [];
  }
}

const noHandWrittenRole = {
  create(context) {
    const check = (node, name) => {
      if (name !== 'role' && name !== 'accessibilityRole') return;
      // Asks for own keys, so a role named like an inherited member, such as "toString", finds no
      // advice. The first match is enough for one report.
      const role = stringsOf(node.value).find((value) => Object.hasOwn(INSTEAD, value));
      if (role)
        context.report({ node, message: `A hand-written "${role}" role ignores the keyboard. ${INSTEAD[role]}` });
    };
    return {
      JSXAttribute: (node) => check(node, node.name.name),
      // Catches props that are built as an object, `{ role: 'link' }`; a quoted key has its name
      // in `value`.
      Property: (node) => check(node, node.key.name ?? node.key.value),
    };
  },
};

const noRawPressable = {
  create: (context) => ({
    ImportDeclaration(node) {
      if (node.source.value !== 'react-native') return;
      for (const specifier of node.specifiers) {
        // Tests the exported name, so `Pressable as Raw` is caught too. `TouchableOpacity`
        // matches, but the types `PressableProps` and `TouchableOpacityProps` don't. A default or
        // namespace import has no `imported` and passes.
        if (!/^(Pressable|Touchable[A-Z]\w+(?<!Props))$/.test(specifier.imported?.name ?? '')) continue;
        context.report({
          node: specifier,
          message:
            'On the web this one ignores hitSlop and "selected". Use Button, Link or ListRow of @varantis/ui, ' +
            'or @varantis/ui/Pressable for another look.',
        });
      }
    },
  }),
};

const noRawModal = {
  create: (context) => ({
    ImportDeclaration(node) {
      if (node.source.value !== 'react-native') return;
      // The whole name must match, so importing the type `ModalProps` stays allowed.
      const modal = node.specifiers.find((specifier) => specifier.imported?.name === 'Modal');
      if (modal)
        context.report({ node: modal, message: 'An open sheet can hide it. Use Overlay or Layer of @varantis/ui.' });
    },
  }),
};

export default {
  meta: { name: 'controls' },
  rules: { 'no-hand-written-role': noHandWrittenRole, 'no-raw-pressable': noRawPressable, 'no-raw-modal': noRawModal },
};
