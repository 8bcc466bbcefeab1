/**
 * Who may import whom. A library may import those in lower layers, and in its own layer those that
 * stand before it where the layer is `inOrder`. Screens share nothing sideways: what two of them
 * need moves down, or travels over the message bus.
 */
export const layers = [
  { name: 'base', inOrder: true, libraries: ['state', 'platform'] },
  {
    name: 'core',
    inOrder: true,
    libraries: [
      'core-buildtime-config',
      'storage',
      'core-jurisdiction',
      'core-monitoring',
      'core-networking',
      'feature-flags',
      'core-updates',
      'core-data-stream',
    ],
  },
  { name: 'kit', inOrder: true, libraries: ['varantis-ui', 'branded'] },
  {
    name: 'session',
    inOrder: true,
    libraries: ['core-auth', 'core-geolocation', 'core-analytics', 'core-deeplinking', 'temp-sportsbook'],
  },
  {
    name: 'shared by screens',
    inOrder: true,
    libraries: ['sportsbook-shared', 'betslip-data', 'global-header', 'modal-shell', 'account-flow', 'live-chat'],
  },
  { name: 'screens', inOrder: false, libraries: ['onboarding-screens', 'login', 'settings'] },
  { name: 'app', inOrder: true, libraries: ['app-shell'] },
];

/** Packages wrapped by one library of ours: everybody else goes through it. */
export const wrappedPackages = {
  '@legendapp/state': { library: 'state', use: '@varantis/state' },
  'react-native-mmkv': { library: 'storage', use: '@varantis/storage' },
  'expo-secure-store': { library: 'storage', use: '@varantis/storage' },
  'react-native-webview': { library: 'platform', use: 'PageView of @varantis/platform' },
  'expo-web-browser': { library: 'platform', use: 'openUrl of @varantis/platform' },
  'tailwind-variants': { library: 'varantis-ui', use: 'tv of @varantis/ui/styling' },
};

/** What the sandbox, the e2e tests and the scripts may take from the app: nothing but its types. */
export const outside = ['sandbox', 'e2e'];
