/**
 * Libraries stand in one fixed order, and each may import those before it. The layers only group the
 * names; some belong to libraries that are not built yet. To reach something later in the order, move
 * it down, pass it as a prop from the route file or `app-shell`, or use a topic of the message bus.
 */
export const layers = {
  base: ['state', 'platform'],
  core: [
    'core-buildtime-config',
    'storage',
    'core-jurisdiction',
    'core-monitoring',
    'core-networking',
    'feature-flags',
    'core-updates',
    'core-data-stream',
  ],
  kit: ['varantis-ui', 'branded'],
  session: ['core-auth', 'core-analytics', 'core-deeplinking', 'temp-sportsbook'],
  shared: ['sportsbook-shared', 'modal-shell', 'live-chat', 'account-flow'],
  services: [
    'core-geolocation',
    'core-kyc',
    'cashier',
    'global-header',
    'reward-center-data',
    'controlled-cashout',
    'controlled-bet-referral',
    'betslip-data',
  ],
  entry: ['onboarding-screens', 'settings', 'responsible-gaming', 'login', 'registration'],
  casino: [
    'casino-bridge',
    'casino-ui',
    'game-launcher',
    'casino-quickplay',
    'casino-lobby',
    'casino-promos',
    'casino-leaderboards',
    'casino-shop',
    'casino-dominara-builder',
  ],
  pages: ['reward-center', 'betslip-ui', 'my-account', 'sportsbook-pages'],
  app: ['app-shell'],
};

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

/** The one file of the sandbox that a library's tests may import: the back-end in the test's own process. */
export const sandboxForTests = 'sandbox/testPlatform';
