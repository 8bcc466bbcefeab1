import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { root, run } from './run.mjs';
import { stop } from './say.mjs';

export const androidFolder = join(root, 'android');

/** The SDK's folder: where the environment says, else where Android Studio puts it. */
export function findAndroidSdk() {
  const usual = ['Android/Sdk', 'Library/Android/sdk', 'AppData/Local/Android/Sdk'].map((path) =>
    join(homedir(), path),
  );
  return (
    [process.env.ANDROID_HOME, process.env.ANDROID_SDK_ROOT, ...usual].find((path) => path && existsSync(path)) ??
    stop('No Android SDK was found. Install Android Studio, or set ANDROID_HOME: see docs/run-on-a-phone.md.')
  );
}

/** Generates android/ from app.config.ts; from scratch unless it was last made for the same edition and kind of build. */
export async function generateAndroidProject(extraEnv, { clean = false } = {}) {
  const stamp = join(androidFolder, '.generated-for');
  const wanted = `${extraEnv.EXPO_PUBLIC_BUILD ?? 'sandbox'} ${extraEnv.EXPO_PUBLIC_EDITION}`;
  const isReusable = !clean && existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted;
  // Expo adds scripts of its own to package.json.
  const manifest = join(root, 'package.json');
  const before = readFileSync(manifest);
  const { code } = await run(
    'expo',
    ['prebuild', '-p', 'android', '--no-install', isReusable ? '--no-clean' : '--clean'],
    {
      extraEnv: { EXPO_OFFLINE: '1', EXPO_NO_GIT_STATUS: '1', CI: '1', ...extraEnv },
    },
  );
  writeFileSync(manifest, before);
  if (code !== 0) stop('The Android project could not be generated: the lines above say why.');
  writeFileSync(stamp, wanted);
}

/** Makes "localhost:<port>" on the phone lead to this machine. */
export async function forwardPort(sdk, port) {
  const adb = await run(join(sdk, 'platform-tools', 'adb'), ['reverse', `tcp:${port}`, `tcp:${port}`], { quiet: true });
  if (adb.code !== 0) {
    stop(`Connect one phone with USB debugging on, or start one emulator (adb says: ${adb.output.trim()}).`);
  }
}
