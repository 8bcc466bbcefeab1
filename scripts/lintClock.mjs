// A lint rule (an oxlint plugin) against the device's clock, which a player can set and a traveller forgets.

const message =
  "The device's clock may be hours off. Use platformNow() of @varantis/platform for a time, performance.now() for a duration.";

const isDate = (node) => node?.type === 'Identifier' && node.name === 'Date';

const noDeviceTime = {
  create: (context) => ({
    MemberExpression(node) {
      if (isDate(node.object) && node.property.name === 'now') context.report({ node, message });
    },
    NewExpression(node) {
      if (isDate(node.callee) && node.arguments.length === 0) context.report({ node, message });
    },
  }),
};

export default { meta: { name: 'clock' }, rules: { 'no-device-time': noDeviceTime } };
