const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { isIP } = require('node:net');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const { withUniwindConfig } = require('uniwind/metro');
const { splitWebBundle } = require('./scripts/metro/splitWebBundle');
const { themeNames } = require('./libs/2-kit/varantis-ui/src/theme/themeNames.json');

const escape = (text) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const config = getDefaultConfig(__dirname);

/** The sign-up alone: the same code with a route table of its own, so it shares the cache. */
const isRegistrationSite = process.env.WEB_SITE === 'registration';

// The release build holds no developer screen: its routes are not even seen by the router.
const isRelease = process.env.EXPO_PUBLIC_BUILD === 'release';
const below = (...folders) => new RegExp(`^${escape(__dirname)}[\\\\/](${folders.map(escape).join('|')})[\\\\/]`);
const hidden = [/[\\/]libs[\\/].*\.test\.tsx?$/, below('sandbox', 'e2e', 'dist', '.cache')];
if (isRelease) hidden.push(below('app/dev'));
config.resolver.assetExts.push('woff2');
config.resolver.blockList = [].concat(config.resolver.blockList ?? [], hidden);

// The app's manifest and the settings of the build are written into the code, so code translated
// for others must not be used again.
const buildSettings = Object.entries(process.env).filter(([name]) =>
  /^EXPO_PUBLIC_(?!INTEGRITY_SIGNATURES)/.test(name),
);
// Left out: what the code never sees, among it this folder's path, so that checkouts share the cache.
const { _internal, android, ios, plugins, mods, ...manifest } = getConfig(__dirname, { skipPlugins: true }).exp;
const seen = { ...manifest, web: { ...manifest.web, description: undefined } };
config.cacheVersion = JSON.stringify([seen, buildSettings.sort()]);

// The signatures change with the code that they sign. Only the one file that holds them is translated each
// time, since a key in the cache ends with the hash of its file.
const signed = readFileSync(require.resolve('./libs/9-shell/app-shell/src/monitoring/integritySignatures.ts'));
const signedHash = createHash('sha1').update(signed).digest();
for (const store of config.cacheStores) {
  const get = store.get.bind(store);
  store.get = async (key) => (key.subarray(-signedHash.length).equals(signedHash) ? null : get(key));
}

// A module runs when something of it is first used: the first screen pays for itself only. Modules
// imported for what they do, without a name, still run at once and in order.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

// In a browser the root, the frames of the tabs and the home page come with the page, all else when it is asked for.
const withThePage = isRegistrationSite
  ? /[\\/](registrationSite.routes._layout|app.registration.(_layout|index|credentials))\.tsx$/
  : new RegExp(
      `${below('app').source}((\\(tabs\\).*|\\((modal|modals_reward_center)\\).)?_layout|\\(tabs\\).\\(home\\).index)\\.tsx$|${below('libs/9-shell/app-shell/src/casinoApp/routes').source}`,
    );
// A start runs little of these packages, so the browser is not asked to compile them ahead.
const spare =
  /node_modules.(react-native-(reanimated|worklets|gesture-handler)|@egjs|@shopify|semver|ua-parser-js|zod.*(json-schema|compile))/;
const splitsWebBundle = process.env.WEB_BUNDLE_SPLITTER !== 'off';
if (splitsWebBundle) {
  splitWebBundle(config, { comesWithPage: (path) => withThePage.test(path), isSpare: (path) => spare.test(path) });
}
const routeTable = require.resolve('./scripts/metro/expo-router/_ctx.app');
const importLater = require.resolve('./scripts/metro/importLater');
const browserColors = require.resolve('./scripts/metro/browserColors');
const browserHistory = require.resolve('./scripts/metro/expo-router/browserHistory');
const suspenseFallback = require.resolve('./libs/9-shell/app-shell/src/root/SuspenseFallback.tsx');

// What packages bring along and the app never calls, by who imports it.
const unused = [
  // Messages of the schema package in 50 languages.
  [/[\\/]zod[\\/]/, /^\.\.\/locales\/index\.js$/],
  [/[\\/]zod[\\/]/, /^\.\/from-json-schema\.js$/],
  // Gestures as browsers without pointer events needed them.
  [/[\\/]react-native-gesture-handler[\\/]/, /\/web_hammer\//],
  // Ready-made animations. Take one off this list before you use it: without its code a view just appears.
  [/[\\/]layoutReanimation[\\/]/, /\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Stretch|Zoom)(\.web)?(\.js)?$/],
];
const unusedInBrowsers = [
  // Schemas written as JSON Schema, and turned into code.
  [/[\\/]zod[\\/]/, /\/(json-schema-processors|compile)\.js$/],
  // Styles for the phone's own animations.
  [/[\\/]react-native-reanimated[\\/].*[\\/]css[\\/]component[\\/]/, /^\.\.\/native\/index\.js$/],
  // Animated lists, and lists in sections.
  [/[\\/]Animated(\.js)?$/, /\/(AnimatedFlatList|AnimatedSectionList|component\/FlatList\.js)$/],
  [
    /[\\/](uniwind[\\/]dist[\\/]module[\\/]components[\\/]web|react-native-web[\\/]dist)[\\/]index\.js$/,
    /\/SectionList(\.js)?$/,
  ],
  // What shows frames per second, and moves a native stack by hand.
  [
    /[\\/]react-native-reanimated[\\/]lib[\\/]module[\\/]index\.js$/,
    /\/(PerformanceMonitor|screenTransition\/index)\.js$/,
  ],
  // Browsers read an SVG's transforms themselves.
  [/[\\/]react-native-svg[\\/].*[\\/]extractTransform\.js$/, /^\.\/transform(ToRn)?$/],
  // Gestures of two fingers. Take one off this list before you use it: without its code nothing recognises it.
  [/[\\/]react-native-gesture-handler[\\/].*[\\/]web[\\/]Gestures\.js$/, /\/(Fling|Pinch|Rotation)GestureHandler$/],
  // Buttons, lists and swiped rows of the gesture package: the kit has its own.
  [
    /[\\/]react-native-gesture-handler[\\/]lib[\\/]module[\\/]index\.js$/,
    /^\.\/components\/(touchables|DrawerLayout|GestureButtons|GestureComponents|Pressable|Swipeable|Text)$/,
  ],
];
// Compares the versions of two packages, in development only.
const versionCheck = 'react-native-reanimated/scripts/validate-worklets-version';

const resolveRequest = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) => {
  if (
    splitsWebBundle &&
    platform === 'web' &&
    name === config.transformer.asyncRequireModulePath &&
    context.originModulePath !== importLater
  ) {
    return { type: 'sourceFile', filePath: importLater };
  }
  if (isRegistrationSite && platform === 'web' && name === 'expo-router/_ctx') {
    return { type: 'sourceFile', filePath: require.resolve('./scripts/metro/expo-router/_ctx.registration') };
  }
  if (name === 'expo-router/_ctx' && context.originModulePath !== routeTable) {
    return { type: 'sourceFile', filePath: routeTable };
  }
  // While a page's code is on its way the router shows an empty view, and takes no other from a layout.
  if (
    platform === 'web' &&
    name === './views/SuspenseFallback' &&
    /[\\/]expo-router[\\/]/.test(context.originModulePath)
  ) {
    return { type: 'sourceFile', filePath: suspenseFallback };
  }
  if (
    platform === 'web' &&
    name === './createMemoryHistory' &&
    /[\\/]expo-router[\\/]build[\\/]fork[\\/]/.test(context.originModulePath)
  ) {
    return { type: 'sourceFile', filePath: browserHistory };
  }
  if (platform === 'web' && name === 'culori') return { type: 'sourceFile', filePath: browserColors };
  const leftOut = platform === 'web' ? [...unused, ...unusedInBrowsers] : unused;
  const isUnused = leftOut.some(([from, wanted]) => from.test(context.originModulePath) && wanted.test(name));
  if (isUnused || (name === versionCheck && !context.dev)) return { type: 'empty' };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

// A site elsewhere can give its own name this machine's address, and would then be served the source code. An address
// belongs to nobody else; phones use one.
const devHosts = process.env.DEV_SERVER_HOSTS?.split(' ');
if (devHosts) {
  config.server.enhanceMiddleware = (serve) => (request, response, next) => {
    const host = (request.headers.host ?? '').replace(/:\d+$/, '').replace(/^\[|\]$/g, '');
    if (isIP(host) || devHosts.includes(host)) return serve(request, response, next);
    response.writeHead(403, { 'content-type': 'text/plain' });
    response.end('This server answers under its own names only: see --host in docs/run-on-a-phone.md.');
  };
}

module.exports = withUniwindConfig(config, {
  cssEntryFile: './global.css',
  extraThemes: themeNames,
  dtsFile: './uniwind-types.d.ts',
});
