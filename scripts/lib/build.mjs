import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './run.mjs';
import { seconds } from './say.mjs';
import { signComponents } from './signComponents.mjs';

const sources = [
  'app',
  'libs',
  'assets',
  'public',
  'scripts/metro',
  'app.config.ts',
  'package.json',
  'babel.config.js',
  'global.css',
  'metro.config.js',
  'package-lock.json',
];
const skipped = /(^|\/)(node_modules|\.expo)$|\.test\.tsx?$|\.md$/;

function addTo(hash, path) {
  if (!existsSync(path) || skipped.test(path)) return;
  if (statSync(path).isDirectory()) {
    for (const name of readdirSync(path).sort()) addTo(hash, join(path, name));
  } else {
    hash.update(path.slice(root.length)).update(readFileSync(path));
  }
}

/** Names what a bundle is made of: the same text means that building again would change nothing. */
function fingerprint(settings) {
  const hash = createHash('sha256').update(JSON.stringify(settings));
  for (const source of sources) addTo(hash, join(root, source));
  return hash.digest('hex');
}

/** Exports one bundle into dist/<name>, unless it is there already from the same sources. */
export async function build({ name, platform, flags = [], extraEnv = {}, quiet = true, project = root }) {
  const env = { EXPO_PUBLIC_INTEGRITY_SIGNATURES: JSON.stringify(signComponents()), ...extraEnv };
  const folder = join(root, 'dist', name);
  const stamp = join(root, 'dist', `${name}.built`);
  const wanted = fingerprint({
    platform,
    flags,
    env,
    splitter: process.env.WEB_BUNDLE_SPLITTER,
    project: project.slice(root.length),
  });
  if (existsSync(folder) && existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) {
    return { code: 0, output: '', unchanged: true, folder };
  }
  const since = Date.now();
  rmSync(stamp, { force: true });
  const result = await run('expo', ['export', '-p', platform, '--output-dir', folder, ...flags], {
    quiet,
    cwd: project,
    extraEnv: { EXPO_OFFLINE: '1', CI: '1', EXPO_NO_TELEMETRY: '1', ...env },
  });
  if (result.code === 0) writeFileSync(stamp, wanted);
  return { ...result, folder, time: seconds(since) };
}

export const bundles = {
  sandboxWeb: { name: 'sandbox-web', platform: 'web' },
  /** The sign-up as a web site of its own. */
  registrationSite: { name: 'registration-site', platform: 'web', extraEnv: { WEB_SITE: 'registration' } },
  // The JavaScript that Hermes would compile: the tests run it, and compile it too.
  android: { name: 'android', platform: 'android', flags: ['--no-bytecode', '--no-minify'] },
};
