import { execFile, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, test } from '@playwright/test';
import type { BrandId } from '@varantis/core-buildtime-config';
import { androidApi } from './native/androidApi';

const root = join(__dirname, '..', '..');
const packages = join(root, 'node_modules');
const run = promisify(execFile);

// A minute on a machine that does nothing else.
test.describe.configure({ timeout: 600_000 });

/** A path below every installed package that has it. */
const inPackages = (path: string) =>
  readdirSync(packages)
    .flatMap((name) =>
      name.startsWith('@') ? readdirSync(join(packages, name)).map((inner) => join(name, inner)) : name,
    )
    .map((name) => join(packages, name, path))
    .filter((found) => existsSync(found));

/** What the store and the player are told that the app wants. Each has a feature that asks for it. */
const PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'ACCESS_WIFI_STATE',
  'BLUETOOTH',
  'BLUETOOTH_CONNECT',
  'BLUETOOTH_SCAN',
  'CAMERA',
  'DETECT_SCREEN_CAPTURE',
  'INTERNET',
  'POST_NOTIFICATIONS',
  // Scheduled notifications outlive a restart of the phone.
  'RECEIVE_BOOT_COMPLETED',
  'RECORD_AUDIO',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  'VIBRATE',
];

/** Expo writes into the folder it is given, so each edition gets one that only points to the project's files. */
async function generateProject(edition: string): Promise<string> {
  const folder = test.info().outputPath('project');
  mkdirSync(folder);
  for (const name of ['app.config.ts', 'assets', 'libs', 'modules', 'node_modules', 'tsconfig.json']) {
    symlinkSync(join(root, name), join(folder, name));
  }
  writeFileSync(join(folder, 'package.json'), readFileSync(join(root, 'package.json')));
  const expo = join(packages, 'expo', 'bin', 'cli');
  await run(process.execPath, [expo, 'prebuild', '.', '-p', 'android', '--no-install'], {
    cwd: folder,
    env: { ...process.env, EXPO_PUBLIC_EDITION: edition, EXPO_OFFLINE: '1', EXPO_NO_GIT_STATUS: '1', CI: '1' },
  });
  return join(folder, 'android', 'app');
}

const permissionsIn = (manifest: string) =>
  [...manifest.matchAll(/<uses-permission[^>]*"android\.permission\.(\w+)"([^>]*)/g)].map(([, name, rest]) => ({
    name: name!,
    isRemoved: rest!.includes('tools:node="remove"'),
  }));

test('the native code of this app and of its packages fits the installed versions', async () => {
  const hasJava = spawnSync('java', ['-version']).status === 0;
  test.skip(!hasJava && !process.env.CI, 'Install a Java runtime (default-jre-headless on Debian) to compile it.');

  const out = test.info().outputPath('compiled');
  const codegen = join(packages, 'react-native', 'scripts', 'generate-codegen-artifacts.js');
  await run(process.execPath, [codegen, '-p', root, '-t', 'android', '-o', out]);

  const stubs = Object.entries(androidApi).map(([name, code]) => {
    const file = test.info().outputPath(`${name}.kt`);
    writeFileSync(file, `package ${name}\n${code}\n`);
    return file;
  });
  const checked = [
    ...readdirSync(join(root, 'modules')).map((name) => join(root, 'modules', name, 'android', 'src')),
    ...inPackages('nitrogen/generated/android/kotlin'),
  ];
  expect(checked.length).toBeGreaterThan(1);
  const expoInterfaces = 'expo-modules-core/android/src/main/java/expo/modules/core/interfaces';
  const reactNetwork = 'react-native/ReactAndroid/src/main/java/com/facebook/react/modules/network';
  // These need far more of Android than stands in for it here: their own errors don't count.
  const used = [
    join('expo-modules-core', 'android', 'src', 'main', 'java', 'expo', 'modules', 'kotlin'),
    join('expo-modules-core', 'android', 'src', 'withoutCompose'),
    join('react-native-nitro-modules', 'android', 'core', 'main', 'java'),
    ...['ApplicationLifecycleListener.java', 'Package.java'].map((name) => join(expoInterfaces, name)),
    ...['OkHttpClientFactory.kt', 'OkHttpClientProvider.kt'].map((name) => join(reactNetwork, name)),
  ];
  const kotlin = join(packages, 'kotlin-compiler');
  const coroutines = join(kotlin, 'lib', 'kotlinx-coroutines-core-jvm.jar');
  const compile = ['-cp', join(kotlin, 'lib', '*'), 'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler'];
  const options = ['-kotlin-home', kotlin, '-nowarn', '-jvm-target', '17', '-cp', coroutines, '-d', out];
  const { stderr } = await run(
    'java',
    [...compile, ...options, ...stubs, ...used.map((path) => join(packages, path)), ...checked],
    {
      maxBuffer: 100_000_000,
    },
  ).catch((failure: { stderr: string }) => failure);
  // There are always some: without any, the compiler never came to read the code.
  expect(stderr).toContain(': error: ');
  const problems = stderr.split('\n').filter((line) => line.includes(': error: '));
  expect(problems.filter((line) => !used.some((path) => line.includes(path)))).toEqual([]);
});

test('a build links all native code of this app', async () => {
  const autolinking = join(packages, 'expo-modules-autolinking', 'bin', 'expo-modules-autolinking.js');
  const { stdout } = await run(process.execPath, [autolinking, 'resolve', '-p', 'android', '--json'], { cwd: root });
  type Project = { modules: unknown[]; packages: unknown[] };
  const { modules } = JSON.parse(stdout) as { modules: { packageName: string; projects: Project[] }[] };
  const linked = modules
    .filter(({ projects }) => projects.some((project) => project.modules.length + project.packages.length > 0))
    .map(({ packageName }) => packageName);
  expect(linked).toEqual(expect.arrayContaining(readdirSync(join(root, 'modules'))));
});

/** How many states' links open each app, and the schemes by which other apps and pages know it. */
const LINKS: Record<BrandId, [stateCount: number, ...schemes: string[]]> = {
  'varantis-sportsbook': [27, 'derovivizarezadu', 'varantissportsbook'],
  'varantis-mississippi': [1, 'derovivizarezaduzuv'],
  'varantis-washington-orvanic': [1, 'derovivizarezaduwa'],
  'brockfield-nevada': [1, 'brockfieldnv'],
  'varantis-orlenza-online': [7, 'orlenzaonline', 'varantisorlenzaonline'],
  'quenmark-online-casino': [7, 'quenmarkonline'],
  'varantis-poker': [3, 'varantispoker'],
};

for (const [edition, [stateCount, ...schemes]] of Object.entries(LINKS)) {
  test(`the Android project of ${edition} opens the links of its states, and asks for no more than the app uses`, async () => {
    const app = await generateProject(edition);
    const manifest = readFileSync(join(app, 'src/main/AndroidManifest.xml'), 'utf8');
    const gradle = readFileSync(join(app, 'build.gradle'), 'utf8');
    const kotlin = readdirSync(join(app, 'src/main/java'), { recursive: true, encoding: 'utf8' });
    const activityPath = kotlin.find((path) => path.endsWith('MainActivity.kt'))!;
    const activity = readFileSync(join(app, 'src/main/java', activityPath), 'utf8');

    // Gradle adds what the packages ask for, except where the app's own manifest removes it.
    const own = permissionsIn(manifest);
    const removed = own.filter(({ isRemoved }) => isRemoved).map(({ name }) => name);
    const ofPackages = inPackages('android/src/main/AndroidManifest.xml');
    expect(ofPackages.length).toBeGreaterThan(20);
    const asked = [...own, ...ofPackages.flatMap((path) => permissionsIn(readFileSync(path, 'utf8')))];
    const names = new Set(asked.map(({ name }) => name).filter((name) => !removed.includes(name)));
    expect([...names].sort()).toEqual(PERMISSIONS);

    const { version } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')) as { version: string };
    const [major, minor, patch] = version.split('.').map(Number) as [number, number, number];
    expect(gradle).toContain(`versionName "${version}"`);
    expect(gradle).toContain(`versionCode ${(major * 1000 + minor) * 1000 + patch}`);

    const states = new Set(
      [...manifest.matchAll(/android:path="\/\w\w\/([\w-]+)\/registration"/g)].map(([, state]) => state),
    );
    expect(states.size).toBe(stateCount);
    const claimed = [...manifest.matchAll(/<data android:scheme="([\w.+-]+)"\/>/g)].map(([, scheme]) => scheme);
    expect(claimed).toEqual(expect.arrayContaining(schemes));
    // A phone set to Arabic would mirror the pages, whose texts are English.
    expect(manifest).toContain('android:supportsRtl="false"');
    // A restored app forgets the link that first opened it before anything reads it, and keeps one that brought it back.
    const [beforeStart] = activity.split('super.onCreate(null)');
    expect(beforeStart).toMatch(/if \(savedInstanceState != null .*\) intent = Intent\(Intent\.ACTION_MAIN\)\n/);
    expect(activity).toMatch(/setIntent\(intent\)\s+super\.onNewIntent\(intent\)/);
  });
}
