/*
 * Starts the sandbox from the command line. The settings are worked out first, then dependencies
 * are installed and the edition checked; `--players` prints that edition's players and ends there.
 * Otherwise the web bundles are built one after the other, and `main.ts` takes over in this same
 * process.
 */
import { createRequire } from 'node:module';
import { build, bundles } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { stop } from './lib/say.mjs';
import { checkEdition, startSettings } from './lib/startSettings.mjs';

const args = process.argv.slice(2);
const settings = await startSettings(args.filter((arg) => arg !== '--players'));
await ensureInstalled();
await checkEdition(settings.edition);
// Imported only now: before the installation there is nothing to read TypeScript with.
const { register } = await import('tsx/cjs/api');
register();
const require = createRequire(import.meta.url);
if (args.includes('--players')) {
  console.log(require('../sandbox/players.ts').describeAllPlayers(settings.edition));
  process.exit();
}

console.log('Building the web app, if its sources have changed …');
for (const bundle of [bundles.sandboxWeb, ...(settings.registrationSite ? [bundles.registrationSite] : [])]) {
  const built = await build(bundle);
  if (built.code !== 0) {
    console.error(built.output);
    stop('The web app could not be built: the lines above say where.');
  }
  console.log(built.unchanged ? 'Nothing has changed.' : `Built in ${built.time}.`);
}

// Set before the `require` below, since `main.ts` runs in this process and can read it while
// loading.
process.env.SANDBOX_SETTINGS = JSON.stringify(settings);
require('../sandbox/main.ts');
