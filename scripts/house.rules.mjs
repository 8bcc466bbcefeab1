/**
 * Who may import whom. A library may import those on lower floors, and on its own floor those that
 * stand before it where the floor is `inOrder`. Screens share nothing sideways: what two of them
 * need moves down, or travels over the message bus.
 */
export const floors = [
  { name: 'ground', inOrder: true, libraries: ['state', 'platform'] },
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

/** Packages with one door of ours: everybody else goes through it. */
export const oneDoor = {
  '@legendapp/state': { door: 'state', use: '@varantis/state' },
  'react-native-mmkv': { door: 'storage', use: '@varantis/storage' },
  'expo-secure-store': { door: 'storage', use: '@varantis/storage' },
  'react-native-webview': { door: 'platform', use: 'PageView of @varantis/platform' },
  'expo-web-browser': { door: 'platform', use: 'openUrl of @varantis/platform' },
  'tailwind-variants': { door: 'varantis-ui', use: 'tv of @varantis/ui/styling' },
};

/** What the sandbox, the journeys and the scripts may take from the app: nothing but its types. */
export const outside = ['sandbox', 'e2e'];
