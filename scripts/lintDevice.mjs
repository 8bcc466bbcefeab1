// Lint rules (an oxlint plugin) against what a device has of its own: a clock, which a player can set and a traveller
// forgets, and a language, which writes "9.750" beside dollars that read "$97.50".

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

const isMissing = (locale) => !locale || (locale.type === 'Identifier' && locale.name === 'undefined');

const noDeviceLocale = {
  create: (context) => ({
    CallExpression(node) {
      const name = node.callee.property?.name ?? '';
      if (/^toLocale(Date|Time)?String$/.test(name) && isMissing(node.arguments[0])) {
        context.report({ node, message: `Name the language: ${name}('en-US').` });
      }
    },
    NewExpression(node) {
      if (node.callee.object?.name === 'Intl' && isMissing(node.arguments[0])) {
        context.report({ node, message: "Name the language: 'en-US'." });
      }
    },
  }),
};

export default {
  meta: { name: 'device' },
  rules: { 'no-device-time': noDeviceTime, 'no-device-locale': noDeviceLocale },
};
