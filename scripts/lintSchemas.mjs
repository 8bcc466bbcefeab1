// A lint rule (an oxlint plugin) for schemas. The installed zod asks for the key of every field, also of one that may
// hold anything or nothing: an answer that leaves it out would be refused as a whole.

const OBJECTS = ['object', 'strictObject', 'looseObject', 'extend', 'safeExtend'];
const ANYTHING = ['unknown', 'undefined', 'any'];
const MAY_LACK = ['optional', 'nullish', 'catch', 'default', 'prefault'];

const message = 'An answer without this key would be refused. Add .optional().';

/** The methods called on `z`, in their order: `z.unknown().nullish()` gives "unknown", "nullish". */
function callsOf(node) {
  if (node?.type !== 'CallExpression' || node.callee.type !== 'MemberExpression') return [];
  const { object, property } = node.callee;
  return [...(object.type === 'Identifier' && object.name === 'z' ? [] : callsOf(object)), property.name];
}

const isPartial = ({ parent }) => parent?.type === 'MemberExpression' && parent.property.name === 'partial';

const noRequiredAnything = {
  create: (context) => ({
    CallExpression(node) {
      if (!OBJECTS.includes(node.callee.property?.name) || isPartial(node)) return;
      for (const field of node.arguments[0]?.properties ?? []) {
        const calls = callsOf(field.value);
        if (ANYTHING.includes(calls[0]) && !calls.some((name) => MAY_LACK.includes(name)))
          context.report({ node: field, message });
      }
    },
  }),
};

export default { meta: { name: 'schemas' }, rules: { 'no-required-anything': noRequiredAnything } };
