import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { stop } from './lib/say.mjs';

/** What a release can't do without; everything else has a harmless default. */
const required = [
  'edition',
  'runtimeEnv',
  'prodOrigin',
  'splashApiBaseUrl',
  'sportsbookWebOrigin',
  'mainWebOrigin',
  'helpBaseUrl',
];

/** Marks of what only the sandbox build holds: the gallery, and whatever a page may tell the app. */
const forbidden = ['gallery-', '__VARANTIS_', '/dev/gallery'];

function readSettings(path) {
  if (!path) stop('A release needs its settings: npm run release -- settings.json');
  let settings;
  try {
    settings = JSON.parse(readFileSync(path, 'utf8'));
  } catch {
    stop(`${path} can't be read: it must be a file with one JSON record of settings.`);
  }
  const missing = required.filter((name) => !settings[name]);
  if (missing.length > 0) stop(`${path} lacks ${missing.map((name) => `"${name}"`).join(', ')}. Add what is missing.`);
  return settings;
}

const filesBelow = (folder) =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory() ? filesBelow(join(folder, entry.name)) : [join(folder, entry.name)],
  );

function checkContents(folder) {
  for (const file of filesBelow(folder).filter((name) => /\.(js|html|hbc)$/.test(name))) {
    const text = readFileSync(file, 'latin1');
    const found = forbidden.find((mark) => text.includes(mark));
    if (found) stop(`${file} holds "${found}", which belongs to the sandbox build only. Find out who imports it.`);
  }
}

const settings = readSettings(process.argv[2]);
await ensureInstalled();
const extraEnv = {
  EXPO_PUBLIC_BUILD: 'release',
  EXPO_PUBLIC_EDITION: settings.edition,
  EXPO_PUBLIC_SETTINGS: JSON.stringify(settings),
};
for (const platform of ['web', 'android']) {
  console.log(`Building the release for ${platform} …`);
  const built = await build({ name: `release-${platform}`, platform, extraEnv, quiet: false });
  if (built.code !== 0) stop('The release could not be built: the lines above say where.');
  checkContents(built.folder);
  console.log(`${built.folder} is ready.`);
}
