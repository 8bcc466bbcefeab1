/*
 * Builds a release from one JSON file of settings: a web and an Android bundle, or the web alone
 * for a registration site, plus a native Android app with `--native`. Dependencies are installed
 * and the settings checked before anything is built. Settings and component signatures reach the
 * builds as `EXPO_PUBLIC_*` variables; the finished output is then searched for sandbox marks and
 * for those same signatures, and the third-party notices are added. Failures end in `stop`, which
 * the code relies on not to return.
 */
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { androidFolder, findAndroidSdk, generateAndroidProject } from './lib/android.mjs';
import { build, bundles } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { collectNotices } from './lib/notices.mjs';
import { root, run } from './lib/run.mjs';
import { stop } from './lib/say.mjs';
import { signComponents } from './lib/signComponents.mjs';

const noticesFile = 'third-party-notices.txt';
/** Marks of what only the sandbox build holds: the gallery, and whatever a page may tell the app. */
const forbidden = ['gallery-', '__VARANTIS_', '/dev/gallery'];

function readSettings(path) {
  try {
    const settings = JSON.parse(readFileSync(path, 'utf8'));
    // `null`, `3` and `[]` are valid JSON but no record, so they fall through to the same message
    // as a missing or broken file.
    if (typeof settings === 'object' && settings !== null && !Array.isArray(settings)) return settings;
  } catch {
    // Told below, in the same words as a file that holds something else.
  }
  return stop(`${path} can't be read: it must be a file with one JSON record of settings.`);
}

/** A file that the settings name, or null where none is. */
function readText(path) {
  // Relative names count from the project root, whereas the settings file itself is read from the
  // working directory. A folder gives null too.
  const file = resolve(root, path);
  return existsSync(file) && statSync(file).isFile() ? readFileSync(file, 'utf8') : null;
}

async function checkSettings(settings) {
  // Imported only now: before the installation there is nothing to read TypeScript with.
  const tsx = await import('tsx/cjs/api');
  const { checkRelease, checkReleaseFiles } = tsx.require(
    '../libs/1-foundation/core-buildtime-config/src/packaging/checkRelease.ts',
    import.meta.url,
  );
  const problems = checkRelease(settings);
  // The named files are looked at only once the settings themselves have passed, so one run may
  // not show every problem.
  if (problems.length === 0) problems.push(...checkReleaseFiles(settings, readText));
  if (problems.length > 0) stop(problems.join('\n'));
}

const filesBelow = (folder) =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory() ? filesBelow(join(folder, entry.name)) : [join(folder, entry.name)],
  );

const signatures = signComponents();

function checkContents(folder) {
  const missing = new Map(Object.entries(signatures));
  for (const file of filesBelow(folder).filter((name) => /\.(js|html|hbc|bundle)$/.test(name))) {
    // Latin-1 turns each byte into one character, so binary `.hbc` files can be searched for ASCII
    // text just like scripts.
    const text = readFileSync(file, 'latin1');
    const found = forbidden.find((mark) => text.includes(mark));
    if (found) stop(`${file} holds "${found}", which belongs to the sandbox build only. Find out who imports it.`);
    // A signature may sit in any of the files, so each one found is struck off, and what remains
    // after the loop was in none of them.
    for (const [component, signature] of missing) if (text.includes(signature)) missing.delete(component);
  }
  if (missing.size > 0) {
    stop(`${folder} lacks the signature of ${[...missing.keys()].join(', ')}, so no regulator could certify it.`);
  }
}

/** What an update's manifest must hold as `extra.expoClient`: the bundle alone doesn't know the app's scheme. */
async function writePublicConfig(folder, extraEnv) {
  const { code, output } = await run('expo', ['config', '--type', 'public', '--json'], {
    quiet: true,
    extraEnv: { ...extraEnv, NODE_NO_WARNINGS: '1' },
  });
  // Skips whatever else was printed and takes the first line that opens with `{`, so the JSON must
  // come on a single line.
  const config = output.split('\n').find((line) => line.startsWith('{'));
  if (code !== 0 || !config) stop(`${output}\nThe app's public configuration can't be read.`);
  writeFileSync(join(folder, 'expoConfig.json'), config);
}

/** Gradle bundles the JavaScript by itself, so it gets the same environment and its bundle the same check. */
async function buildNative(sdk, extraEnv) {
  await generateAndroidProject(extraEnv, { clean: true });
  const gradle = await run(process.platform === 'win32' ? 'gradlew.bat' : './gradlew', [':app:bundleRelease'], {
    cwd: androidFolder,
    extraEnv: { ...extraEnv, ANDROID_HOME: sdk, NODE_ENV: 'production' },
  });
  if (gradle.code !== 0) stop('Gradle could not build the app: the lines above say where.');
  checkContents(join(androidFolder, 'app/build/generated/assets'));
  const folder = join(androidFolder, 'app/build/outputs/bundle/release');
  writeFileSync(join(folder, noticesFile), collectNotices());
  console.log(`${join(folder, 'app-release.aab')} is ready.`);
}

const args = process.argv.slice(2);
/**
 * The flag may stand before or after the path. Anything else left over, such as a second path or a
 * mistyped flag, ends the run.
 */
const [path, ...others] = args.filter((arg) => arg !== '--native');
if (!path || others.length > 0) stop('A release needs its settings: npm run release -- settings.json [--native]');
const settings = readSettings(path);
await ensureInstalled();
await checkSettings(settings);
const { isRegistrationSite = false } = settings;
if (isRegistrationSite && args.includes('--native')) stop('A site for the sign-up alone has no Android app.');
/**
 * Looked up before the long builds, not after them; null, without `--native`, skips the Gradle
 * step at the end.
 */
const sdk = args.includes('--native') ? findAndroidSdk() : null;
/**
 * Spreading `false` adds nothing, and the keys below win over the same ones from the registration
 * site's bundle.
 */
const extraEnv = {
  ...(isRegistrationSite && bundles.registrationSite.extraEnv),
  EXPO_PUBLIC_BUILD: 'release',
  EXPO_PUBLIC_EDITION: settings.edition,
  EXPO_PUBLIC_SETTINGS: JSON.stringify(settings),
  EXPO_PUBLIC_INTEGRITY_SIGNATURES: JSON.stringify(signatures),
};
for (const platform of isRegistrationSite ? ['web'] : ['web', 'android']) {
  console.log(`Building the release for ${platform} …`);
  const name = isRegistrationSite ? 'release-registration-site' : `release-${platform}`;
  const built = await build({ name, platform, extraEnv, quiet: false });
  if (built.code !== 0) stop('The release could not be built: the lines above say where.');
  checkContents(built.folder);
  writeFileSync(join(built.folder, noticesFile), collectNotices());
  if (platform === 'android') await writePublicConfig(built.folder, extraEnv);
  console.log(`${built.folder} is ready.`);
}
if (sdk) await buildNative(sdk, extraEnv);
