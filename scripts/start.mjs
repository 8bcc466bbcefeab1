import { createRequire } from 'node:module';
import { build, bundles } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { stop } from './lib/say.mjs';
import { checkEdition, startSettings } from './lib/startSettings.mjs';

const settings = await startSettings(process.argv.slice(2));
await ensureInstalled();
await checkEdition(settings.edition);
console.log('Building the web app, if its sources have changed …');
for (const bundle of [bundles.sandboxWeb, ...(settings.registrationSite ? [bundles.registrationSite] : [])]) {
  const built = await build({ ...bundle, quiet: false });
  if (built.code !== 0) stop('The web app could not be built: the lines above say where.');
  console.log(built.unchanged ? 'Nothing has changed.' : `Built in ${built.time}.`);
}

process.env.SANDBOX_SETTINGS = JSON.stringify(settings);
// Imported only now: before the installation there is nothing to read TypeScript with.
const { register } = await import('tsx/cjs/api');
register();
createRequire(import.meta.url)('../sandbox/main.ts');
