import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppBuildGradle,
  withMainActivity,
} from 'expo/config-plugins';
import { require as requireTypeScript } from 'tsx/cjs/api';
import { version } from './package.json';

// Expo translates this file alone, not the TypeScript that it imports.
const { getNativeConfig, getVersionCode } = requireTypeScript(
  './libs/1-foundation/core-buildtime-config/src/packaging/nativeConfig.ts',
  __filename,
) as typeof import('./libs/1-foundation/core-buildtime-config/src/packaging/nativeConfig');
const { palettes } = requireTypeScript(
  './libs/2-kit/varantis-ui/src/theme/tables/palettes.ts',
  __filename,
) as typeof import('./libs/2-kit/varantis-ui/src/theme/tables/palettes');

const {
  name,
  description,
  bundleId,
  scheme,
  intentFilters,
  googleServicesFile,
  updates,
  googleMaps,
  iconFolder,
  theme,
} = getNativeConfig();
const { ground } = palettes[theme as keyof typeof palettes];

const config: ExpoConfig = {
  name,
  slug: 'varantis',
  version,
  // An update reaches the installed apps of its own version only: their native code is known to fit.
  runtimeVersion: version,
  updates,
  scheme,
  orientation: 'portrait',
  icon: `${iconFolder}/icon.png`,
  platforms: ['android', 'web'],
  userInterfaceStyle: 'automatic',
  android: {
    package: bundleId,
    versionCode: getVersionCode(version),
    adaptiveIcon: { foregroundImage: `${iconFolder}/adaptive-icon.png`, backgroundColor: ground },
    googleServicesFile,
    config: { googleMaps },
    intentFilters,
    permissions: [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      // Up to Android 11 the state of Bluetooth is read with this one.
      'BLUETOOTH',
      'BLUETOOTH_CONNECT',
      'BLUETOOTH_SCAN',
      'POST_NOTIFICATIONS',
      'USE_BIOMETRIC',
    ],
    // Expo's template and packages ask for these; the app uses none of them.
    blockedPermissions: ['SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE', 'READ_MEDIA_IMAGES'],
  },
  web: { bundler: 'metro', output: 'single', description, favicon: `${iconFolder}/favicon.png` },
  plugins: [
    ['expo-router', { asyncRoutes: { web: true }, sitemap: false }],
    ['expo-splash-screen', { image: `${iconFolder}/splash-icon.png`, backgroundColor: ground, imageWidth: 180 }],
    'expo-location',
    // Android draws only the icon's outline. The app's own icon has none: it would be a white square.
    ['expo-notifications', { icon: `${iconFolder}/splash-icon.png`, color: ground, defaultChannel: 'default' }],
    'expo-secure-store',
    'expo-local-authentication',
    'expo-speech-recognition',
    ['expo-video', { supportsPictureInPicture: true }],
    [
      'expo-camera',
      {
        cameraPermission: 'To verify your identity, take pictures of your ID and of yourself.',
        recordAudioAndroid: false,
        barcodeScannerEnabled: false,
      },
    ],
  ],
  experiments: { reactCompiler: true, typedRoutes: false },
};

/** Gradle bundles the JavaScript itself: without a release's environment it would ship the developer pages. */
const releaseGuard = `
gradle.taskGraph.whenReady { graph ->
    def bundlesRelease = graph.allTasks.any { it.name == 'createBundleReleaseJsAndAssets' }
    if (bundlesRelease && System.getenv('EXPO_PUBLIC_BUILD') != 'release') {
        throw new GradleException('A release needs its settings: npm run release -- settings.json --native')
    }
}
`;

/** Android tells an app only about those other apps that it names. These show the way to a venue. */
const MAP_LINKS = ['http', 'uber', 'lyft'];

const withOwnManifest = withAndroidManifest(config, (build) => {
  const { manifest } = build.modResults;
  // The app speaks English alone: a phone set to Arabic would mirror its pages, and leave its texts as they are.
  for (const application of manifest.application ?? []) application.$['android:supportsRtl'] = 'false';
  const intent = MAP_LINKS.map((scheme) => ({
    action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
    data: [{ $: { 'android:scheme': scheme } }],
  }));
  manifest.queries = [...(manifest.queries ?? []), { intent }];
  return build;
});

/** Android hands over the intent that first opened the app again whenever it restores the app. */
const FORGET_OLD_LINK = `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)`;

/** The JavaScript reads the activity's intent when it starts, and is told of later ones only while it runs. */
const KEEP_NEW_LINK = `  private var leftAt = 0L

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onStop() {
    super.onStop()
    leftAt = SystemClock.elapsedRealtime()
  }

  // An update may start the JavaScript again now, which would follow the last link once more.
  // After a shorter absence it may be about to read that link for the first time.
  override fun onRestart() {
    super.onRestart()
    if (SystemClock.elapsedRealtime() - leftAt > 60_000) intent = Intent(Intent.ACTION_MAIN)
  }
`;

const withLinksFollowedOnce = withMainActivity(withOwnManifest, (activity) => {
  // Throws if Expo's template no longer has the line.
  const insert = (src: string, tag: string, newSrc: string, anchor: RegExp, offset: number) =>
    CodeGenerator.mergeContents({ src, tag, newSrc, anchor, offset, comment: '//' }).contents;
  const imports = ['android.content.Intent', 'android.os.SystemClock'];
  const template = AndroidConfig.CodeMod.addImports(activity.modResults.contents, imports, false);
  const withNewLink = insert(template, 'keep-new-link', KEEP_NEW_LINK, /^class MainActivity\b.*\{$/, 1);
  activity.modResults.contents = insert(withNewLink, 'forget-old-link', FORGET_OLD_LINK, /super\.onCreate\(null\)/, 0);
  return activity;
});

export default withAppBuildGradle(withLinksFollowedOnce, (gradle) => {
  if (!gradle.modResults.contents.includes(releaseGuard)) gradle.modResults.contents += releaseGuard;
  return gradle;
});
