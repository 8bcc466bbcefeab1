/** Packages wrapped by one library of ours: everybody else goes through it. */
export const wrappedPackages = {
  '@legendapp/state': { library: 'state', use: '@varantis/state' },
  'react-native-mmkv': { library: 'storage', use: '@varantis/storage' },
  'expo-secure-store': { library: 'storage', use: '@varantis/storage' },
  'react-native-webview': { library: 'platform', use: 'PageView of @varantis/platform' },
  'expo-web-browser': { library: 'platform', use: 'openUrl of @varantis/platform' },
  'tailwind-variants': { library: 'varantis-ui', use: 'tv of @varantis/ui/styling' },
};

/** Folders that take nothing from the app but its types. */
export const outside = ['sandbox', 'e2e'];

/** The one file of the sandbox that a library's tests may import: the back-end in the test's own process. */
export const sandboxForTests = 'sandbox/testPlatform';

/** The rest of their library may not import from these, so that only the pages that use them load them. */
export const closedFolders = ['libs/2-kit/varantis-ui/src/components/sbk'];

/** Files that nobody imports by name: routes, what is found by its file name, and what a tool or a command runs. */
export const entries =
  /^([^/]+|(app|bench|modules|scripts)\/.*|sandbox\/(areas|pages)\/.*|libs\/9-shell\/app-shell\/src\/(\w+\/routes\/.*|root\/SuspenseFallback\.tsx))$|\.(gallery|e2e)\.tsx?$|\/playwright\.config\.ts$/;

/**
 * What every visit of the web build loads: all that the root layout and the tabs' layouts import
 * without `import()`. An entry point brings all it exports, so before you add one here, give the
 * library a small one (`/store`, `/root`) that reaches its views with `import()`.
 */
export const firstVisit = {
  layouts:
    /^(app\/(\(tabs\).*|\((modal|modals_reward_center)\)\/)?|libs\/9-shell\/app-shell\/src\/casinoApp\/routes\/.*)_layout\.tsx$/,
  entryPoints: [
    '@varantis/account-flow/routes',
    '@varantis/app-shell',
    '@varantis/app-shell/HomeLayout',
    '@varantis/app-shell/ModalsRewardCenterLayout',
    '@varantis/app-shell/PromosLayout',
    '@varantis/app-shell/TabStack',
    '@varantis/betslip-data/store',
    '@varantis/branded',
    '@varantis/cashier/open',
    '@varantis/casino-leaderboards/layout',
    '@varantis/core-analytics',
    '@varantis/core-auth',
    '@varantis/core-auth/keepalive',
    '@varantis/core-auth/modals',
    '@varantis/core-buildtime-config',
    '@varantis/core-data-stream',
    '@varantis/core-data-stream/diffusion',
    '@varantis/core-data-stream/sportsbook',
    '@varantis/core-deeplinking',
    '@varantis/core-deeplinking/click-ids',
    '@varantis/core-deeplinking/push',
    '@varantis/core-geolocation/store',
    '@varantis/core-jurisdiction',
    '@varantis/core-kyc/store',
    '@varantis/core-monitoring',
    '@varantis/core-networking',
    '@varantis/core-networking/answers',
    '@varantis/core-updates',
    '@varantis/feature-flags',
    '@varantis/global-header',
    '@varantis/login/needHelpScreenOptions',
    '@varantis/modal-shell',
    '@varantis/onboarding-screens',
    '@varantis/platform',
    '@varantis/reward-center-data/routes',
    '@varantis/settings/appearance',
    '@varantis/sportsbook-pages/recentSearches',
    '@varantis/sportsbook-pages/shell',
    '@varantis/sportsbook-shared',
    '@varantis/sportsbook-shared/ComponentErrorBoundary',
    '@varantis/sportsbook-shared/pageNotice',
    '@varantis/sportsbook-shared/sportsMenu',
    '@varantis/state',
    '@varantis/storage',
    '@varantis/ui/Background',
    '@varantis/ui/Body',
    '@varantis/ui/Button',
    '@varantis/ui/Disclaimer',
    '@varantis/ui/Display',
    '@varantis/ui/GlobalHeader',
    '@varantis/ui/Heading',
    '@varantis/ui/Icon',
    '@varantis/ui/Layer',
    '@varantis/ui/Link',
    '@varantis/ui/Loading',
    '@varantis/ui/Overlay',
    '@varantis/ui/Portal',
    '@varantis/ui/Pressable',
    '@varantis/ui/Skeleton',
    '@varantis/ui/StatusBar',
    '@varantis/ui/Typography',
    '@varantis/ui/sbk/Teams',
    '@varantis/ui/setup',
    '@varantis/ui/styling',
    '@varantis/ui/theme',
  ],
  packages: [
    '@expo-google-fonts/albert-sans',
    '@expo-google-fonts/oswald',
    '@expo-google-fonts/roboto-condensed',
    '@expo-google-fonts/tilt-neon',
    '@legendapp/state',
    '@openfeature/react-sdk',
    '@openfeature/web-sdk',
    '@tanstack/react-query',
    'expo-application',
    'expo-constants',
    'expo-crypto',
    'expo-device',
    'expo-image',
    'expo-linear-gradient',
    'expo-network',
    'expo-router',
    'react',
    'react-dom',
    'react-native',
    'react-native-gesture-handler',
    'react-native-mmkv',
    'react-native-reanimated',
    'react-native-safe-area-context',
    'react-native-svg',
    'react-native-worklets',
    'tailwind-merge',
    'tailwind-variants',
    'uniwind',
    'zod',
  ],
};
